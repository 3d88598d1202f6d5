/*
 * Carries the game of the golden eggs: the panel, the smashing of eggs, a fresh set, and the
 * awards by score. The panel and a refresh both bring the list of eggs, while the answer to a
 * smash holds only the held count, the score and a flag.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"

// Eight eggs. Whichever is smashed k-th brings the prize of the k-th record.
struct GoldenEgg {
    int32_t index = 0;
    Prize prize;
    int32_t quality = 0;
    // If the fifth egg is smashed first, its status is 1 and its prize is that of the first
    // record, not of the fifth.
    int32_t status = 0;  // 0: intact; else it was smashed k-th
    void fields(Fields& f) { f(index, prize, quality, status); }
};
struct GoldenEggTier {
    int32_t need = 0;
    ClaimState state{};
    void fields(Fields& f) { f(need, state); }
};

struct CG_Egg_DropMessage {
    static constexpr int type = 5400;
    // Lies beyond the indexes of eight eggs, so it cannot be taken for one. It is the default, so
    // a request for a single egg must set index.
    static constexpr int32_t ALL = 100;
    int32_t index = ALL;
    void fields(Fields& f) { f(index); }
};
struct GC_Egg_DropMessage {
    static constexpr int type = 5401;
    int32_t held = 0, score = 0, prizeFlag = 0;
    void fields(Fields& f) { f(held, score, prizeFlag); }
};

using CG_Egg_FreshMessage = Empty<5402>;
struct GC_Egg_FreshMessage {
    static constexpr int type = 5403;
    std::vector<GoldenEgg> eggs;
    int32_t freeNum = 0;
    void fields(Fields& f) { f(eggs, freeNum); }
};

using CG_Egg_InfoMessage = Empty<5404>;
struct GC_Egg_InfoMessage {
    static constexpr int type = 5405;
    std::vector<GoldenEgg> eggs;
    std::string timeText{};
    int32_t freeNum = 0, held = 0, score = 0;
    std::vector<GoldenEggTier> tiers{};
    void fields(Fields& f) { f(eggs, timeText, freeNum, held, score, tiers); }
};

struct CG_Egg_GetPointAwardMessage {
    static constexpr int type = 5408;
    // The tiers list counts from 0, so tier 1 is its first entry.
    int32_t tier = 1;  // from 1
    void fields(Fields& f) { f(tier); }
};
struct GC_Egg_GetPointAwardMessage {
    static constexpr int type = 5409;
    int32_t point = 0;
    void fields(Fields& f) { f(point); }
};
