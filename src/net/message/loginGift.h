#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// Gifts for the first days and for time spent online.
struct ActivityBean {
    enum State : int32_t { NOT_YET, READY, TAKEN, MISSED };
    int32_t id = 0, actId = 0;  // the second is its place in the chain
    int32_t state = NOT_YET;
    int32_t param = 0;  // seconds until it is ready
    std::vector<Prize> items{};
    bool isPast() const { return state == TAKEN || state == MISSED; }
    void fields(Fields& f) { f(id, actId, state, param, items); }
};
struct CG_Get_Activity_InfoMessage {
    static constexpr int type = 11202;
    int32_t kind = 0;
    void fields(Fields& f) { f(kind); }
};
struct GC_Get_Activity_InfoMessage {
    static constexpr int type = 11203;
    enum Kind : int32_t { THREE_DAYS = 101, SEVEN_DAYS = 102, ONLINE = 104 };
    int32_t kind = 0, day = 0;
    std::vector<ActivityBean> gifts;  // the next one first; of the seven days all
    bool isOver() const { return std::ranges::all_of(gifts, &ActivityBean::isPast); }  // the last may stay listed
    void fields(Fields& f) { f(kind, day, gifts); }
};
template <int Type>
struct LoginGiftClaim {
    static constexpr int type = Type;
    int32_t id = 0, kind = 0, actId = 0;
    void fields(Fields& f) { f(id, kind, actId); }
};
using CG_Act_RewardMessage = LoginGiftClaim<11204>;
using GC_Act_RewardMessage = LoginGiftClaim<11205>;

// A present for an old friend of the game.
using CG_Old_User_Gift_InfoMessage = Empty<11216>;
struct GC_Old_User_InfoMessage {
    static constexpr int type = 11217;
    bool waits = false;
    int32_t giftId = 0;
    int32_t state = 0;     // 0: it can be claimed
    int32_t readCode = 0;  // of the promotion
    void fields(Fields& f) { f(waits, giftId, state, readCode); }
};
using CG_Old_User_Get_GiftMessage = Empty<11218>;
using GC_Old_User_Get_GiftMessage = Empty<11219>;

// Whether the player belongs to the union of platforms.
using CG_IS_IWAN_AUTHORMessage = Empty<11925>;
struct GC_IS_IWAN_AUTHORMessage {
    static constexpr int type = 11926;
    int32_t flag = 0;
    void fields(Fields& f) { f(flag); }
};
using CG_Loading_PositionInfoMessage = Empty<10211>;
using GC_Loading_PositionInfoMessage = Empty<10212>;

struct GC_Mail_InfoMessage {
    static constexpr int type = 20602;
    int32_t unread = 0;
    void fields(Fields& f) { f(unread); }
};
