/*
 * Carries three panels of cards, the usual one, the star cards and one that splits old cards from
 * new, with a claim for each. The claims and their replies all share the MonthCardClaim layout and
 * differ only in their type numbers, so a claim has to be sent with the number that belongs to its
 * panel.
 */
#pragma once
#include "net/message/claimState.h"

// Cards that bring a gift on each of their days.
struct MonthCard {
    int32_t cardId = 0;
    ClaimState status{};  // of today's gift
    int32_t daysLeft = 0;
    void fields(Fields& f) { f(cardId, status, daysLeft); }
};
// A member added here would change all the claims and their replies, for the three panels alike.
template <int Type>
struct MonthCardClaim {
    static constexpr int type = Type;
    int32_t cardId = 0;
    void fields(Fields& f) { f(cardId); }
};

using CG_MONTHCARD_OPENPANELMessage = Empty<19860>;
struct GC_MONTHCARD_OPENPANELMessage {
    static constexpr int type = 19861;
    std::vector<MonthCard> cards{};
    int32_t starTab = 0;  // 1: the star cards are offered
    void fields(Fields& f) { f(cards, starTab); }
};
using CG_MONTHCARD_GETMessage = MonthCardClaim<19864>;
using GC_MONTHCARD_GETMessage = MonthCardClaim<19865>;

using CG_BEGINMONTHCARD_OPENPANALMSGMessage = Empty<5872>;
struct GC_BBEGINMONTHCARD_OPENPANALMSGMessage {
    static constexpr int type = 5873;
    // Has no days of its own, unlike MonthCard: the time left is given once for the whole panel.
    // Its status is a plain number and not a ClaimState.
    struct Star {
        int32_t id = 0, status = 0;
        void fields(Fields& f) { f(id, status); }
    };
    Long millisecondsLeft{};
    std::vector<Star> cards{};
    void fields(Fields& f) { f(millisecondsLeft, cards); }
};
using CG_BEGINMONTHCARD_GETMSGMessage = MonthCardClaim<5870>;
using GC_BEGINMONTHCARD_GETMSGMessage = MonthCardClaim<5871>;

using CG_MONTHCARD_OPENPANEL_NEWMessage = Empty<19862>;
struct GC_MONTHCARD_OPENPANEL_NEWMessage {
    static constexpr int type = 19863;
    // Both lists hold the same type, so only their order in fields tells old from new.
    std::vector<MonthCard> oldCards{}, newCards{};
    void fields(Fields& f) { f(oldCards, newCards); }
};
using CG_MONTHCARD_GET_NEWMessage = MonthCardClaim<19868>;
using GC_MONTHCARD_GET_NEWMessage = MonthCardClaim<19869>;
