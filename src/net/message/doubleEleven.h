/*
 * Carries three parts of the festival, each with its own opening request and panel reply. In the
 * first, the player buys on one of three days, chooses prizes for slots and receives them in a
 * later stage. The second claims one of two gifts, and the third buys an offer by its orderId.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"
#include "net/wire/message.h"

// The shopping festival: gifts of three purchase days, stage rewards and the flash sale.

using CG_DoubleElevenOpenMessage = Empty<6884>;
struct GC_DoubleElevenOpenMessage {
    static constexpr int type = 6885;
    static constexpr int32_t DAYS = 3;  // the stages after them are for receiving
    // Days count from 1: day 1 gives 11181 and 11182, day 3 gives 11185 and 11186.
    static constexpr int32_t firstOffer(int32_t day) { return (day - 1) * 2 + 11181; }  // the second follows it
    // FIRST_OFFER and SECOND_OFFER are 0 and 1, the same as the offsets from firstOffer. NO_OFFER
    // is 2 and must not be added: on day 1 it would give 11183, the first offer of day 2.
    enum BuyState : int32_t { FIRST_OFFER, SECOND_OFFER, NO_OFFER };
    enum SlotState : int32_t { LOCKED, OPEN, CHOSEN };
    struct Slot {
        // Holds a SlotState, despite its name.
        int32_t itemCode = LOCKED;
        Prize prize{};
        void fields(Fields& f) { f(itemCode, prize); }
    };
    Long start{}, end{}, left{};
    int32_t stage = 1, buyState = FIRST_OFFER;
    std::vector<Slot> slots{};
    int32_t count = 0, canReceive = 0;
    void fields(Fields& f) { f(start, end, left, stage, buyState, slots, count, canReceive); }
};
// Sends the chosen prize itself along with the slot, not a position in some list.
struct CG_DoubleElevenSelectiveMessage {
    static constexpr int type = 6888;
    int32_t slot = 0;
    Prize prize{};
    void fields(Fields& f) { f(slot, prize); }
};
using GC_DoubleElevenSelectiveMessage = Empty<6889>;
using CG_DoubleElevenReceiveMessage = Empty<6890>;
using GC_DoubleElevenReceiveMessage = Empty<6891>;

using CG_Act_BuyInitStage_OpenPanelMessage = Empty<7118>;
struct GC_Act_BuyInitStage_OpenPanelMessage {
    static constexpr int type = 7119;
    int32_t gift1 = 0, gift2 = 0, number = 0;
    ClaimState state1{}, state2{};
    int32_t have = 0, need = 0;
    void fields(Fields& f) { f(gift1, gift2, number, state1, state2, have, need); }
};
struct CG_Act_BuyInitStage_AwardMessage {
    static constexpr int type = 7120;
    int32_t gift = 0;  // 1 or 2
    void fields(Fields& f) { f(gift); }
};
using GC_Act_BuyInitStage_AwardMessage = Empty<7121>;

using CG_Act_SecondKill_OpenPanelMessage = Empty<7126>;
struct GC_Act_SecondKill_OpenPanelMessage {
    static constexpr int type = 7127;
    // Runs from 1 to 4, so the default 0 of an offer's status is none of these.
    enum Status : int32_t { BUYABLE = 1, BOUGHT, SOLD_OUT, OVER };
    struct Offer {
        int32_t orderId = 0, surplusNum = 0, status = 0;
        void fields(Fields& f) { f(orderId, surplusNum, status); }
    };
    Long start{}, end{}, left{};
    int32_t daysLeft = 0;  // also the running day's row of secondKill()
    std::vector<Offer> offers{};
    void fields(Fields& f) { f(start, end, left, daysLeft, offers); }
};
struct CG_Act_SecondKill_buyMessage {
    static constexpr int type = 7128;
    int32_t orderId = 0;
    void fields(Fields& f) { f(orderId); }
};
using GC_Act_SecondKill_buyMessage = Empty<7129>;
