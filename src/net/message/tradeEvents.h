/*
 * Gives the layouts for four independent activities, each opened by a request without content.
 * Their answers carry the entries with their progress or state, and most also the times that bound
 * the activity. Rebates and exchanges are then acted on by an entry's id, which the answer
 * repeats; refining needs no id, and the ladder has no buying request here.
 */
#pragma once
#include "net/message/claimState.h"
#include "net/wire/message.h"

// Small activities in which something is spent: a ladder of packs, rebates, refining, and an exchange.

using CG_Act_Ladder_BuyMessage = Empty<7060>;  // only asks; the packs are bought in the shop
struct GC_Act_Ladder_BuyMessage {
    static constexpr int type = 7061;
    // The values are 0, 1 and 2 in the order that a step passes through them, and a new step
    // starts as `NOT_YET`.
    enum State : int32_t { NOT_YET, FOR_SALE, PAST };
    struct Step {
        // `shopId` is what leads to the purchase, since the packs are bought in the shop; `giftId`
        // is a separate number.
        int32_t giftId = 0, shopId = 0, state = NOT_YET;
        void fields(Fields& f) { f(giftId, shopId, state); }
    };
    Long millisecondsLeft{};
    std::vector<Step> steps{};
    void fields(Fields& f) { f(millisecondsLeft, steps); }
};

using CG_Act_Rebate_OpenpanelMessage = Empty<5384>;
struct GC_Act_Rebate_OpenpanelMessage {
    static constexpr int type = 5385;
    struct Rebate {
        int32_t tableId = 0, useNum = 0, returnNum = 0;
        ClaimState status{};
        void fields(Fields& f) { f(tableId, useNum, returnNum, status); }
    };
    // Two spans, one for the activity and one for claiming; being open in one does not tell
    // anything about the other.
    Long openStart{}, openEnd{}, claimStart{}, claimEnd{};
    std::vector<Rebate> rebates{};
    void fields(Fields& f) { f(openStart, openEnd, claimStart, claimEnd, rebates); }
};
struct CG_Act_Rebate_AwardMessage {
    static constexpr int type = 5386;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
struct GC_Act_Rebate_AwardMessage {
    static constexpr int type = 5387;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};

using CG_RefineExp_InfoMessage = Empty<5581>;
struct GC_RefineExp_InfoMessage {
    static constexpr int type = 5582;
    struct Winner {
        std::string roleName{};
        int32_t gold = 0;
        void fields(Fields& f) { f(roleName, gold); }
    };
    // The unused number comes first, so dropping it would move `done` and `pool` one place
    // forward.
    int32_t unused = 0, done = 0, pool = 0;
    std::vector<Winner> winners{};
    void fields(Fields& f) { f(unused, done, pool, winners); }
};
using CG_RefineExp_AwardMessage = Empty<5583>;
struct GC_RefineExp_AwardMessage {
    static constexpr int type = 5584;
    // `pool` precedes `done` here, while the panel's answer has them the other way round; the two
    // calls must not be made alike.
    int32_t win = 0, pool = 0, done = 0;
    void fields(Fields& f) { f(win, pool, done); }
};

using CG_Act_Exchange_OpenPanelMessage = Empty<7770>;
struct GC_Act_Exchange_OpenPanelMessage {
    static constexpr int type = 7771;
    struct Offer {
        // `id` is what the exchange request sends back to pick this offer.
        int32_t id = 0, done = 0;
        void fields(Fields& f) { f(id, done); }
    };
    Long start{}, end{};
    std::vector<Offer> offers{};
    void fields(Fields& f) { f(start, end, offers); }
};
struct CG_Act_Exchange {
    static constexpr int type = 7772;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
struct GC_Act_ExchangeMessage {
    static constexpr int type = 7773;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
