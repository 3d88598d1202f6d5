#pragma once
#include "draws.h"

struct PrizeRing {
    static constexpr const char* name = "prizeRing";
    int32_t points = 0;  // which its shop takes
    Winnings won;
    void fields(Fields& f) { f(points, won); }
};

void drawOnRing(Visit&, int32_t mode);  // it shares its request with the lamp wheels
