/*
 * Covers the panel of a guild's boss: its state, the price of opening it, the two ways to pay, and
 * the fund with its offers and past openings. The reply to an opening is empty, so it says nothing
 * of the boss's new state.
 */
#pragma once
#include "net/wire/message.h"

// A guild opens its boss, and saves up for that in a fund. The fight itself: superBoss.h.
using CG_ARMYBOSS_OPENPANELMessage = Empty<13400>;
struct UnionBossInfoBean {
    // There are three states, so isOpen is not a yes or no: unavailable is 2 and would pass a
    // plain test for non-zero. Compare it with open.
    enum State : int32_t { closed, open, unavailable };
    int32_t isOpen = closed, leftTime = 0, bossId = 0;
    Long bossHp{};
    void fields(Fields& f) { f(isOpen, leftTime, bossId, bossHp); }
};
// Adds just the type to the fields of its base, so the bean itself stays free to be nested in
// other messages.
struct GC_ARMYBOSS_OPENPANELMessage : UnionBossInfoBean {
    static constexpr int type = 13401;
};

using CG_Boss_DoorMessage = Empty<5096>;
struct GC_Boss_DoorMessage {
    static constexpr int type = 5097;
    int32_t price = 0;
    void fields(Fields& f) { f(price); }
};

struct CG_ARMYBOSS_STARTMessage {
    static constexpr int type = 13414;
    enum Way : int32_t { fromFund = 1, withOwnGold };
    int32_t way = fromFund;
    void fields(Fields& f) { f(way); }
};
using GC_ARMYBOSS_STARTMessage = Empty<13415>;

using CG_BossFund_PanelMessage = Empty<5098>;
struct GC_BossFund_PanelMessage {
    static constexpr int type = 5099;
    struct Offer {
        std::string userName{};
        int32_t offerNum = 0;
        void fields(Fields& f) { f(userName, offerNum); }
    };
    int32_t total = 0;
    std::vector<Offer> offers{};
    void fields(Fields& f) { f(total, offers); }
};

// Level and count come back in the same shape. The numbers are 5105 and 5108, as 5106 and 5107
// belong to the history.
template <int Type>
struct BossFundOffer {
    static constexpr int type = Type;
    int32_t level = 1, count = 1;
    void fields(Fields& f) { f(level, count); }
};
using CG_BossFund_OfferMessage = BossFundOffer<5105>;
using GC_BossFund_OfferMessage = BossFundOffer<5108>;

using CG_BossFund_OpenHistoryMessage = Empty<5106>;
struct GC_BossFund_OpenHistoryMessage {
    static constexpr int type = 5107;
    struct Opening {
        std::string userName{}, timeStr{};
        void fields(Fields& f) { f(userName, timeStr); }
    };
    std::vector<Opening> openings{};
    void fields(Fields& f) { f(openings); }
};
