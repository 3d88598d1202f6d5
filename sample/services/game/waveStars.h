#pragma once
#include <algorithm>

#include "../game.h"
#include "data/wave.h"
#include "rolls.h"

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

// The same of the dungeons.
struct DungeonStars {
    static constexpr const char* name = "dungeonStars";
    struct Best {
        int32_t dungeon = 0, stars = 0;
        void fields(Fields& f) { f(dungeon, stars); }
    };
    std::vector<Best> best;

    int32_t of(int32_t dungeon) const {
        const auto found = std::ranges::find(best, dungeon, &Best::dungeon);
        return found != best.end() ? found->stars : 0;
    }
    void keep(int32_t dungeon, int32_t stars) {
        if (stars <= of(dungeon)) return;
        std::erase_if(best, [dungeon](const Best& one) { return one.dungeon == dungeon; });
        best.push_back({dungeon, stars});
    }
    void fields(Fields& f) { f(best); }
};

int32_t starsFor(const BaseWarTemplateData&, int32_t killed);  // of a victory

inline int32_t rollCard() { return rollBetween(1, 10); }  // of those that the window of a passed wave promises
