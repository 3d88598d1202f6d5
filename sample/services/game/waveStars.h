#pragma once
#include "../game.h"
#include "data/wave.h"

// The best result of each wave, from one star to three.
struct WaveStars {
    static constexpr const char* name = "waveStars";
    std::vector<int32_t> best;  // from the first wave on

    int32_t of(int32_t wave) const { return size_t(wave) <= best.size() ? best[size_t(wave - 1)] : 0; }
    void keep(int32_t wave, int32_t stars) {
        if (best.size() < size_t(wave)) best.resize(size_t(wave));
        best[size_t(wave - 1)] = std::max(best[size_t(wave - 1)], stars);
    }
    void fields(Fields& f) { f(best); }
};

int32_t starsFor(const WaveTemplateData&, int32_t killed);  // of a victory
