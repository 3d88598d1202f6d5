/*
 * Lays out the messages of the anniversary's war. The overview lists the waves with their state
 * and stars; a wave is then either played, with a start and an end message, or settled at once by
 * CG_RobWar_FastMessage for count times. Both ways finish with prizes.
 */
#pragma once
#include "net/message/warEnd.h"

// The anniversary's war, in which the player leads the monsters.

struct RobWarWave {
    enum State : int32_t { LOCKED, OPEN, WON };
    static constexpr int32_t BEST = 3;
    int32_t wave = 0, state = LOCKED, rating = 0;  // in stars
    void fields(Fields& f) { f(wave, state, rating); }
};
using CG_RobWar_InfoMessage = Empty<5528>;
struct GC_RobWar_InfoMessage {
    static constexpr int type = 5529;
    int32_t vitality = 0, currentWave = 0;
    std::vector<int32_t> usableMonsters{};
    std::vector<RobWarWave> waves{};
    void fields(Fields& f) { f(vitality, currentWave, usableMonsters, waves); }
};

struct CG_RobWar_FastMessage {
    static constexpr int type = 5541;
    int32_t wave = 0, count = 1;
    void fields(Fields& f) { f(wave, count); }
};
struct GC_RobWar_FastMessage {
    static constexpr int type = 5542;
    std::vector<Prize> prizes{};
    void fields(Fields& f) { f(prizes); }
};

struct CG_RobWar_StartMessage {
    static constexpr int type = 5532;
    int32_t wave = 0;
    void fields(Fields& f) { f(wave); }
};
struct GC_RobWar_StartMessage {
    static constexpr int type = 5533;
    // A field named ran also goes back in CG_RobWar_EndMessage, so keep it until the battle is
    // over.
    int32_t curLimit = 0, magicLimit = 0, ran = 0;
    void fields(Fields& f) { f(curLimit, magicLimit, ran); }
};

struct CG_RobWar_EndMessage {
    static constexpr int type = 5534;
    // The wave is called wave in the start message and stage here.
    int32_t stage = 0, ran = 0, stars = 0;
    std::vector<int32_t> monsters{};
    void fields(Fields& f) { f(stage, ran, stars, monsters); }
};
struct GC_RobWar_EndMessage : BattlePrizes {
    static constexpr int type = 5535;
};
