/*
 * Sorts a player's bought gold into one of three tiers and lays out the messages for opening,
 * claiming and buying the offer. The opening reply holds one state for each bonus and one for the
 * purchase.
 */
#pragma once
#include "net/wire/message.h"

// Who has bought gold may buy seven days of rewards; how much he has bought decides which.
struct RebateTier {
    int32_t gold, firstRow;  // of rebateData
};
inline constexpr RebateTier REBATE_TIERS[]{{100, 10001}, {1000, 100001}, {5000, 500001}};
inline constexpr int32_t REBATE_DAYS = 7, REBATE_BONUS_ROWS = 200'000'000;
// Counts the thresholds reached above the first: 999 gives 0, 1000 gives 1 and 5000 gives 2. Less
// than 100 also gives 0, so compare with the first tier separately.
constexpr int rebateTierOf(int32_t gold) { return (gold >= REBATE_TIERS[1].gold) + (gold >= REBATE_TIERS[2].gold); }

using CG_MidAutumn_Return_OpenMessage = Empty<3130>;
struct GC_MidAutumn_Return_OpenMessage {
    static constexpr int type = 3131;
    enum State : int32_t { SHUT, READY, TAKEN };
    Long start{}, end{}, middle{}, millisecondsToBuy{};
    int32_t bonus3 = SHUT, bonus7 = SHUT, buyState = SHUT, gold = 0;
    std::vector<int32_t> days{};
    void fields(Fields& f) { f(start, end, middle, millisecondsToBuy, bonus3, bonus7, buyState, gold, days); }
};
struct CG_MidAutumn_Return_RewardMessage {
    static constexpr int type = 3132;
    enum Kind : int32_t { DAY = 1, BONUS };
    int32_t kind = DAY, number = 0;
    void fields(Fields& f) { f(kind, number); }
};
using GC_MidAutumn_Return_RewardMessage = Empty<3133>;
using CG_MidAutumn_Return_BuyMessage = Empty<3134>;
using GC_MidAutumn_Return_BuyMessage = Empty<3135>;
