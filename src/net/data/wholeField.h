#pragma once
#include "base/long.h"

// A real that travels as its whole part.
void wholeField(auto& f, double& real) {
    Long whole = Long::of(real);
    f(whole);
    real = whole.number();
}
