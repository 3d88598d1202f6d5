/*
 * Lays out the messages of five separate rewards tied to bought gold. The first purchase asks and
 * claims with one message and a mode; the others ask for a snapshot with an empty request and then
 * send a claim, which names a tier where there are tiers to choose from. A reply's number is one
 * above that of its request. Several types keep their own numbers for the state of a claim, so a
 * state means something only beside its own enum.
 */
#pragma once
#include "net/message/claimState.h"
#include "net/wire/message.h"

// Rewards for buying gold.

struct CG_First_BuyGoldMessage {
    static constexpr int type = 11404;
    // Both modes travel under one number and ASK is the default, so a claim has to set mode
    // itself.
    enum Mode : int32_t { ASK, CLAIM };
    int32_t mode = ASK;
    void fields(Fields& f) { f(mode); }
};
struct GC_First_BuyGoldMessage {
    static constexpr int type = 11405;
    enum State : int32_t { UNPAID, READY, TAKEN };
    int32_t state = UNPAID;
    void fields(Fields& f) { f(state); }
};

// Tiers, and points for which gold cards can be used.
using CG_RechargeStandard_ListMessage = Empty<3180>;
struct GC_RechargeStandard_ListMessage {
    static constexpr int type = 3181;
    struct Tier {
        int32_t aid = 0, num = 0, giftId = 0;
        ClaimState status{};
        void fields(Fields& f) { f(aid, num, giftId, status); }
    };
    Long start{}, end{};
    int32_t recharged = 0;
    std::vector<Tier> tiers{};
    std::vector<int32_t> cards{};
    int32_t points = 0;
    void fields(Fields& f) { f(start, end, recharged, tiers, cards, points); }
};
struct CG_RechargeStandard_RewardMessage {
    static constexpr int type = 3182;
    int32_t aid = 0;
    void fields(Fields& f) { f(aid); }
};
using GC_RechargeStandard_RewardMessage = Empty<3183>;
struct CG_RechargeStandard_ItemMessage {
    static constexpr int type = 3184;
    // 5132 lies between CHARM and FIRST_CARD and has no name here, so the place of a card has to
    // be counted from FIRST_CARD, not from CHARM.
    static constexpr int32_t CHARM = 5131, FIRST_CARD = 5133, CARDS = 3;
    static constexpr int32_t FIRST_CARD_TEXT = 27;  // of globalDes: "points|gold"
    int32_t code = 0;
    void fields(Fields& f) { f(code); }
};
using GC_RechargeStandard_ItemMessage = Empty<3185>;

// Tiers of the table continueRechargeData.
using CG_MoreRecharge_InfoMessage = Empty<5350>;
struct GC_MoreRecharge_InfoMessage {
    static constexpr int type = 5351;
    struct Tier {
        // READY is 2 here but 1 in GC_First_BuyGoldMessage::State, so a bare number must not be
        // carried from one to the other.
        enum Status : int32_t { BELOW, UNDER_WAY, READY, TAKEN };
        int32_t rechargeId = 0, status = BELOW;
        void fields(Fields& f) { f(rechargeId, status); }
    };
    int32_t actId = 0, recharged = 0;
    std::string end{};
    std::vector<Tier> tiers{};
    void fields(Fields& f) { f(actId, recharged, end, tiers); }
};
struct CG_MoreRecharge_AwardMessage {
    static constexpr int type = 5352;
    int32_t actId = 0, rechargeId = 0;
    void fields(Fields& f) { f(actId, rechargeId); }
};
// Names the tier but not the actId that the request carried; whoever needs the activity has to
// remember it.
struct GC_MoreRecharge_AwardMessage {
    static constexpr int type = 5353;
    int32_t rechargeId = 0;
    void fields(Fields& f) { f(rechargeId); }
};

// One gift for three steps.
using CG_Act_RechargeGift_OpenpanelMessage = Empty<5378>;
struct GC_Act_RechargeGift_OpenpanelMessage {
    static constexpr int type = 5379;
    ClaimState status{};
    std::string statusStr{};  // "1=1,2=0,3=0": each step and whether it is done
    int32_t giftId = 0, goldNum = 0;
    void fields(Fields& f) { f(status, statusStr, giftId, goldNum); }
};
using CG_Act_RechargeGift_AwardMessage = Empty<5380>;
using GC_Act_RechargeGift_AwardMessage = Empty<5381>;

// Who has bought most.
using CG_RECHARGE_ACTIVE_OPENPANELMessage = Empty<19924>;
struct GC_RECHARGE_ACTIVE_OPENPANELMessage {
    static constexpr int type = 19925;
    // An entry carries no rank, so the order of ranks is all that tells who stands where.
    struct Ranked {
        std::string name;
        int32_t gold = 0;
        void fields(Fields& f) { f(name, gold); }
    };
    int32_t seconds = 0;
    ClaimState state{};
    int32_t rank = 0, gold = 0;
    std::vector<Ranked> ranks{};
    void fields(Fields& f) { f(seconds, state, rank, gold, ranks); }
};
using CG_RECHARGE_ACTIVE_AWARDMessage = Empty<19922>;
using GC_RECHARGE_ACTIVE_AWARDMessage = Empty<19923>;
