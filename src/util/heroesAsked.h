#pragma once
#include <map>

#include "base/long.h"

// What the question for the heroes carries after a lost answer: those whom the client knew by then, and their forms.
// Who is missing from the answer has gone, and who has another form in it has been raised.
struct HeroesAsked {
    std::map<Long, int> forms{};
};
