/*
 * Lays out three requests and their replies: opening the panel, claiming a prize and making a
 * wish. The panel's reply carries the whole state. A wish brings back only goldNum and gifts, and
 * a claim gets an Empty reply, so neither refreshes freeNum.
 */
#pragma once
#include "net/message/claimState.h"

// The wishing tree: tasks earn charms, and each wish hangs a gift on the tree.
struct SendWarmGift {
    static constexpr int32_t HANGING = 1;
    int32_t id = 0, itemId = 0, state = 0;  // the item is a gift box
    void fields(Fields& f) { f(id, itemId, state); }
};

using CG_Act_SendWarmOpenpanelMessage = Empty<7018>;
struct GC_Act_SendWarmOpenpanelMessage {
    static constexpr int type = 7019;
    Long start, end;
    int32_t stage = 1;
    ClaimState stageState{};
    int32_t progress = 0, progressMax = 0;
    int32_t goldNum = 0, cardShopId = 0;  // blessing cards
    int32_t freeNum = 0;                  // charms
    // The counts carry no ids: a count is known by its position alone.
    std::vector<int32_t> taskCounts{};
    std::vector<SendWarmGift> gifts{};
    void fields(Fields& f) {
        f(start, end, stage, stageState, progress, progressMax, goldNum, cardShopId, freeNum, taskCounts, gifts);
    }
};

struct CG_Act_SendWarmAwardMessage {
    static constexpr int type = 7020;
    enum Kind : int32_t { STAGE = 1, TREE };
    // The default place 0 names nothing, so the sender must set it: the second place on the tree
    // is kind 2, place 2.
    int32_t kind = STAGE, place = 0;  // from 1
    void fields(Fields& f) { f(kind, place); }
};
using GC_Act_SendWarmAwardMessage = Empty<7021>;

struct CG_Act_SendWarmAddSoceMessage {
    static constexpr int type = 7022;
    enum Kind : int32_t { FREE = 1, PREMIUM };
    int32_t kind = FREE;
    void fields(Fields& f) { f(kind); }
};
struct GC_Act_SendWarmAddSoceMessage {
    static constexpr int type = 7023;
    int32_t goldNum = 0;
    std::vector<SendWarmGift> giftList;
    void fields(Fields& f) { f(goldNum, giftList); }
};
