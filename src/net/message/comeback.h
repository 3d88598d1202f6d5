#pragma once
#include "net/message/claimState.h"
#include "net/wire/message.h"

// The events for players who have been away. The server alone decides who is one.

// The hub with two gifts, its chain of tasks and its shop.

using CG_ReBack_PanelMessage = Empty<5543>;
struct GC_ReBack_PanelMessage {
    static constexpr int type = 5544;
    struct Gift {
        int32_t giftId = 0;
        ClaimState state{};
        void fields(Fields& f) { f(giftId, state); }
    };
    Long returned{}, start{}, end{};
    Gift left{}, right{};
    int32_t unused = 0;
    void fields(Fields& f) { f(returned, start, end, left, right, unused); }
};
struct CG_ReBack_GetGiftMessage {
    static constexpr int type = 5545;
    enum Side : int32_t { LEFT = 1, RIGHT };
    int32_t side = LEFT;
    void fields(Fields& f) { f(side); }
};
using GC_ReBack_GetGiftMessage = Empty<5546>;

struct ComebackTask {
    ClaimState state{};
    int32_t has = 0;
    void fields(Fields& f) { f(state, has); }
};
using CG_ReBack_TasksMessage = Empty<5547>;
struct GC_ReBack_TasksMessage {
    static constexpr int type = 5548;
    std::vector<ComebackTask> tasks{};  // in the order of their table
    void fields(Fields& f) { f(tasks); }
};
struct CG_ReBack_TaskAwardMessage {
    static constexpr int type = 5549;
    int32_t task = 1;  // from 1
    void fields(Fields& f) { f(task); }
};
using GC_ReBack_TaskAwardMessage = Empty<5550>;

struct CG_ReBack_BuyMessage {
    static constexpr int type = 5551;
    int32_t id = 0, count = 1;
    void fields(Fields& f) { f(id, count); }
};
using GC_ReBack_BuyMessage = Empty<5552>;
struct ComebackPurchases {
    int32_t shopId = 0, num = 0;
    void fields(Fields& f) { f(shopId, num); }
};
using CG_ReBack_ShopMessage = Empty<5553>;
struct GC_ReBack_ShopMessage {
    static constexpr int type = 5554;
    std::vector<ComebackPurchases> bought{};
    void fields(Fields& f) { f(bought); }
};

// The earlier event, which pairs those who return with the friends who have called them.

struct CallBackState {
    enum : int32_t { CLAIMED, NOT_YET, READY };
};
struct CallBackAward {
    enum Kind : int32_t { PER_FRIEND = 1, FRIEND_GIFT, BACK_USER_GIFT };
    int32_t awardType = 0, itemId = 0, state = CallBackState::NOT_YET;
    void fields(Fields& f) { f(awardType, itemId, state); }
};
struct CalledFriend {
    Long uid{};
    std::string name{};
    int32_t lv = 0, backState = 0, state = CallBackState::NOT_YET;  // backState 1: he has come back
    void fields(Fields& f) { f(uid, name, lv, backState, state); }
};
using CG_OPEN_BACKUSER_PANNALMessage = Empty<13800>;
struct GC_OPEN_BACKUSER_PANNALMessage {
    static constexpr int type = 13801;
    std::vector<CalledFriend> friends{};
    std::vector<CallBackAward> awards{};
    int32_t inputState = 0;  // 0: the caller has been named, or nobody may be
    std::string inputText{};
    void fields(Fields& f) { f(friends, awards, inputState, inputText); }
};
struct CG_GET_HUILIU_GIFTMessage {
    static constexpr int type = 13802;
    Long uid{};  // zero for the two gifts
    int32_t awardType = CallBackAward::PER_FRIEND;
    void fields(Fields& f) { f(uid, awardType); }
};
using GC_GET_HUILIU_GIFTMessage = Empty<13803>;

template <int Type>
struct ComebackCaller {
    static constexpr int type = Type;
    Long commondUid{};
    void fields(Fields& f) { f(commondUid); }
};
using CG_TO_COMMONDMessage = ComebackCaller<13804>;
using GC_TO_COMMONDMessage = ComebackCaller<13805>;

// Four pages of return rewards.

struct RebackTask {
    int32_t taskId = 0;
    ClaimState state{};
    int32_t param = 0;  // how far it has come
    void fields(Fields& f) { f(taskId, state, param); }
};
using CG_ReBack_InfoMessage = Empty<5454>;
struct GC_ReBack_InfoMessage {
    static constexpr int type = 5455;
    int32_t leftDay = 0;
    Long startTime{}, endTime{};
    std::vector<RebackTask> tasks{};
    void fields(Fields& f) { f(leftDay, startTime, endTime, tasks); }
};
struct CG_ReBack_Award {
    static constexpr int type = 5456;
    int32_t taskId = 0;
    void fields(Fields& f) { f(taskId); }
};
using GC_ReBack_AwardMessage = Empty<5457>;

// Three single gifts, which the server offers unasked.

template <int Type>
struct ComebackGiftOffer {
    static constexpr int type = Type;
    int32_t mayClaim = 0;
    void fields(Fields& f) { f(mayClaim); }
};
using GC_BACKACTIVITYY_OPENPANELMessage = ComebackGiftOffer<13621>;
using CG_BACKACTIVITY_AWARDMessage = Empty<13622>;
using GC_BACKACTIVITYD_AWARDMessage = Empty<13623>;
using GC_JUMP_BACKUSER_PANNALMessage = ComebackGiftOffer<5070>;
using CG_GETJUMP_BACKUSERGIFTMessage = Empty<5071>;
using GC_GETJUMP_BACKUSERGIFTMessage = Empty<5072>;
using GC_TENYEAR_BACKUSER_PANNALMessage = ComebackGiftOffer<5074>;
using CG_GETTENYEAR_BACKUSERGIFTMessage = Empty<5075>;
using GC_GETTENYEAR_BACKUSERGIFTMessage = Empty<5076>;
