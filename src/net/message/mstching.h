/*
 * Lays out the exchanges of the card game: the opening reply brings the whole board with tickets,
 * free turns and the period, a turn names one card by its position, and an empty pair claims the
 * reward.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"
#include "net/wire/message.h"

// The matching game: pairs among sixteen cards.

struct MstchingCard {
    enum Side : int32_t { DOWN, UP };
    enum State : int32_t { IN_PLAY, MATCHED };
    // Two separate facts: itemType holds a Side and state a State, so a card can be UP and still
    // IN_PLAY.
    int32_t row = 0, column = 0, itemType = DOWN, state = IN_PLAY;
    int32_t index = 0;  // its picture, 0 while it lies face down
    void fields(Fields& f) { f(row, column, itemType, state, index); }
};
using CG_Mstching_OpenMessage = Empty<3140>;
struct GC_Mstching_OpenMessage {
    static constexpr int type = 3141;
    std::vector<MstchingCard> dataList{};
    int32_t itemNum = 0;  // tickets
    int32_t freeTimes = 0;
    Long beginTime{}, endTime{};
    ClaimState rewardState{};
    void fields(Fields& f) { f(dataList, itemNum, freeTimes, beginTime, endTime, rewardState); }
};

struct CG_Mstching_TurnoverMessage {
    static constexpr int type = 3142;
    int32_t row = 0, column = 0;
    void fields(Fields& f) { f(row, column); }
};
struct GC_Mstching_TurnoverMessage {
    static constexpr int type = 3143;
    // The answer repeats neither row nor column, so the receiver must remember which card it asked
    // about.
    int32_t index = 0;
    std::vector<Prize> rewards{};
    void fields(Fields& f) { f(index, rewards); }
};

using CG_Mstching_RewardMessage = Empty<3144>;
using GC_Mstching_RewardMessage = Empty<3145>;
