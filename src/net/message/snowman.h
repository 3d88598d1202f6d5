/*
 * Lays out the messages for opening the snowman panel, donating and claiming a prize, with a
 * ranking beside them. The replies to those three requests are numbered one above them. Donating
 * returns prizes, but a claim gets an Empty reply, so the asker must remember its tier.
 */
#pragma once
#include <array>

#include "base/prize.h"
#include "net/message/claimState.h"

// The snowman that all players build together.

using CG_SnowmanPanelOpenMessage = Empty<6892>;
struct GC_SnowmanPanelOpenMessage {
    static constexpr int type = 6893;
    Long start{}, end{};
    int32_t own = 0, world = 0, stock = 0;
    std::array<int32_t, 5> equipment{};  // the items, or 0
    std::array<ClaimState, 10> states{};
    // The arrays go in element by element, 5 and then 10 values after stock, with no count passed
    // along. Changing either size changes the message's length, so both ends must change together.
    void fields(Fields& f) {
        f(start, end, own, world, stock);
        for (auto& piece : equipment) f(piece);
        for (auto& state : states) f(state);
    }
};
struct CG_SnowmanDonateMessage {
    static constexpr int type = 6894;
    int32_t count = 0;
    void fields(Fields& f) { f(count); }
};
struct GC_SnowmanDonateMessage {
    static constexpr int type = 6895;
    std::vector<Prize> prizes{};
    void fields(Fields& f) { f(prizes); }
};
struct CG_SnowmanPrizeMessage {
    static constexpr int type = 6896;
    int32_t tier = 0;
    void fields(Fields& f) { f(tier); }
};
using GC_SnowmanPrizeMessage = Empty<6897>;
using GC_SNOW_RANK_AWARDMessage = Empty<13513>;
struct SnowmanRank {
    int32_t rank = 0;
    std::string name{};
    int32_t level = 0, score = 0;
    void fields(Fields& f) { f(rank, name, level, score); }
};
struct GC_SNOW_RANKMessage {
    static constexpr int type = 13515;
    static constexpr bool hasResult = false;
    int32_t myRank = 0, totalPage = 0, award = 0, score = 0;
    std::vector<SnowmanRank> rows{};
    // Stands behind the rows in the order, apart from totalPage.
    int32_t page = 0;
    void fields(Fields& f) { f(myRank, totalPage, award, score, rows, page); }
};
