/*
 * Carries the state of a platform's member gifts and the claims on them, in three separate
 * exchanges. The Blue and threeSix ones each have an info message and a claim by a list of gift
 * ids, while Tgp uses one request whose operation either asks or claims.
 */
#pragma once
#include "net/message/claimState.h"
#include "net/wire/message.h"

// What members of a platform are given each day, by their level there.

using CG_Vip_Gift_BlueInfoMessage = Empty<28007>;
struct GC_Vip_Gift_BlueInfoMessage {
    static constexpr int type = 28008;
    static constexpr bool hasResult = false;
    // Starts at 1, so the default 0 of newstatus matches none of these.
    enum NewStatus : int32_t { TO_TAKE = 1, TO_HEAL, FROZEN };
    struct Gift {
        int32_t giftId = 0, status = 0;
        void fields(Fields& f) { f(giftId, status); }
    };
    int32_t giftid = 0;
    ClaimState status{};                   // of the day's gifts
    int32_t newgiftid = 0, newstatus = 0;  // the members' hero
    int32_t yeargiftid = 0, yearstatus = 0;
    std::vector<Gift> items{};
    int32_t hp = 0;
    int32_t heroState = 0;  // his health, 1 to 8
    int32_t tgp = 0;
    void fields(Fields& f) {
        f(giftid, status, newgiftid, newstatus, yeargiftid, yearstatus, items, hp, heroState, tgp);
    }
};

// Claim and reply have the same layout, a list, so several gifts fit into one message.
template <int Type>
struct DayGiftIds {
    static constexpr int type = Type;
    std::vector<int32_t> giftIds{};
    void fields(Fields& f) { f(giftIds); }
};
using CG_Vip_Get_BlueGiftMessage = DayGiftIds<28009>;
using GC_Vip_Get_BlueGiftMessage = DayGiftIds<28010>;

namespace DayGift {
inline constexpr int32_t SUPER_BLUE = 1510, YEAR = 1990;
// Level 3 gives 1030. Level 51 would give 1510, the same as SUPER_BLUE, and level 99 would give
// 1990, the same as YEAR, so the ids stay distinct only for levels below 51.
constexpr int32_t ofLevel(int64_t level) { return int32_t(1000 + 10 * level); }
}  // namespace DayGift

struct CG_Tgp_InfoMessage {
    static constexpr int type = 5433;
    enum Operation : int32_t { ASK, CLAIM };
    int32_t operation = ASK;
    void fields(Fields& f) { f(operation); }
};
struct GC_Tgp_InfoMessage {
    static constexpr int type = 5434;
    ClaimState state{};  // of the special prize
    int32_t giftId = 0;
    void fields(Fields& f) { f(state, giftId); }
};

using CG_Vip_Gift_threeSixInfoMessage = Empty<28015>;
struct GC_Vip_Gift_threeSixInfoMessage {
    static constexpr int type = 28016;
    // Here 0 means claimed and 1 means ready, so a message left at its defaults offers nothing.
    enum Status : int32_t { CLAIMED, READY };
    int32_t status = CLAIMED;
    void fields(Fields& f) { f(status); }
};
using CG_Vip_Get_threeSixGiftMessage = DayGiftIds<28017>;
using GC_Vip_Get_threeSixGiftMessage = DayGiftIds<28018>;
