/*
 * Carries several independent gifts: the members' gift with its hero, a pack from the shop, a
 * daily gift and role rewards. Each is asked for or claimed by its own request, and the replies to
 * the first two claims have no content or only flags.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"
#include "net/wire/message.h"

// What yellow and blue diamond members are given.

using CG_Vip_Gift_InfoMessage = Empty<28003>;
struct GC_Vip_Gift_InfoMessage {
    static constexpr int type = 28004;
    // The values start at 1, so 0 names no state. The heroStatus beside it is a different number
    // with its own range and must not be compared with these.
    enum HeroState : int32_t { TO_TAKE = 1, TO_HEAL, FROZEN };
    Prize gift{};
    ClaimState giftState{};
    int32_t heroCode = 0, heroState = TO_TAKE;
    int32_t heroStatus = 0;  // 1 to 8
    void fields(Fields& f) { f(gift, giftState, heroCode, heroState, heroStatus); }
};
using CG_Vip_Get_GiftMessage = Empty<28005>;
using GC_Vip_Get_GiftMessage = Empty<28006>;

using CG_Shop_Buy_3366Message = Empty<10405>;
struct GC_Shop_Buy_3366Message {
    static constexpr int type = 10406;
    int32_t bought = 0;  // 1: he has the pack
    int32_t joined = 0;
    void fields(Fields& f) { f(bought, joined); }
};

struct CG_NewYear_DailyGiftMessage {
    static constexpr int type = 11232;
    int32_t gift = 1;  // or 2
    void fields(Fields& f) { f(gift); }
};
using GC_NewYear_DailyGiftMessage = Empty<11233>;

struct CG_GetRoleAct_RewardMessage {
    static constexpr int type = 11234;
    int32_t giftType = 1;
    void fields(Fields& f) { f(giftType); }
};
struct GC_GetRoleAct_RewardMessage {
    static constexpr int type = 11235;
    int32_t giftType = 0;
    // All claimed rewards come as one text, so the receiver has to take it apart before it can
    // look for a single one.
    std::string param{};  // the rewards claimed so far
    void fields(Fields& f) { f(giftType, param); }
};
