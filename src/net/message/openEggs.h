/*
 * Carries the egg event from panel to prize. The panel brings the period, the offers, the player's
 * rank and the ranking lists; a trigger names an egg and a count, and its answer gives points and
 * prizes. Yesterday's reward and the log of gifts have exchanges of their own.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"
#include "net/wire/message.h"

// Eggs that are opened for prizes and points. Two events share these messages; the window that is open takes them.

struct OpenEggOffer {
    // One opening and ten have separate prices, so the price of ten need not be ten times the
    // other.
    int32_t kind = 1, price = 0, priceOfTen = 0;
    void fields(Fields& f) { f(kind, price, priceOfTen); }
};
struct OpenEggRank {
    int32_t rank = 1;
    std::string name{};
    int32_t score = 0;
    void fields(Fields& f) { f(rank, name, score); }
};
using CG_Act_OpenEggs_OpenpanelMessage = Empty<5370>;
struct GC_Act_OpenEggs_OpenpanelMessage {
    static constexpr int type = 5371;
    Long start{}, end{};
    int32_t rank = 0;    // 0: not on the list
    ClaimState claim{};  // of yesterday's reward
    std::vector<OpenEggOffer> eggs{};
    std::vector<OpenEggRank> today{}, yesterday{};
    void fields(Fields& f) {
        f(start, end, rank, claim, eggs, today);
        // Handed over last and apart from the rest, as a part that may not be sent; the fields
        // before it keep their places either way.
        f.ifSent(yesterday);
    }
};

struct CG_Act_OpenEggs_TriggerMessage {
    static constexpr int type = 5372;
    int32_t egg = 1, count = 1;
    void fields(Fields& f) { f(egg, count); }
};
struct GC_Act_OpenEggs_TriggerMessage {
    static constexpr int type = 5373;
    // Both are plain numbers, so swapping them here or in fields() would still compile.
    int32_t pointsWon = 0, points = 0;
    std::vector<Prize> prizes{};
    void fields(Fields& f) { f(pointsWon, points, prizes); }
};

using CG_Act_OpenEggs_AwardMessage = Empty<5374>;
using GC_Act_OpenEggs_AwardMessage = Empty<5375>;
using CG_Act_OpenEggs_AwardLogMessage = Empty<5376>;
struct GC_Act_OpenEggs_AwardLogMessage {
    static constexpr int type = 5377;
    std::vector<Prize> gifts{};
    void fields(Fields& f) { f(gifts); }
};
