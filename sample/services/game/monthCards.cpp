// Plain cards and star cards come with each payment of who has their VIP level; the new ones are bought.
#include "calendar.h"
#include "data/recharge.h"
#include "lord.h"
#include "memberships.h"
#include "net/message/monthCard.h"
#include "refusals.h"
#include "till.h"

namespace {

// The claim key for one card on one day: day 20000 and card 3 give 2000003. Card numbers must stay
// below 100, or keys of different days would meet.
int32_t todays(int32_t cardId) { return Calendar::today() * 100 + cardId; }

// The first day counts in full: 30 days from day 100 leave 1 on day 129 and 0 from day 130 on.
int32_t daysFrom(int32_t firstDay, int32_t days) { return std::max(0, firstDay + days - Calendar::today()); }

// Counts from the day of the last recharge in the till, and only while the player's level reaches
// the card's.
int32_t daysLeft(Visit& visit, const MonthCardTempateData& row) {
    const bool hasLevel = vipLevelOf(visit.player) >= row.vipLv;
    return hasLevel ? daysFrom(visit.player.record<Till>().dailyRecharge.day, row.time) : 0;
}
// The overload for bought cards, chosen by the row's type: it counts from the purchase, and a card
// not bought has no days.
int32_t daysLeft(Visit& visit, const MonthNewCardTempateData& row) {
    const auto* const bought = visit.player.record<Till>().find(row.shopId);
    return bought ? daysFrom(bought->day, row.time) : 0;
}

// Reply::type and the day's key must be the same as in payDay, or the panel would show another
// claim than the one being paid.
template <class Reply>
MonthCard cardOf(Visit& visit, const auto& row) {
    const int32_t days = daysLeft(visit, row);
    return {row.cardId, visit.player.record<Claims>().state(Reply::type, todays(row.cardId), days > 0), days};
}
// Reply serves both to read the request and to answer it, so its cardId must suit both. The table
// is a template argument, which gives each instance the plain signature that Serves takes.
template <class Reply, auto table>
void payDay(Visit& visit) {
    const auto* const row = table().find(visit.asked<Reply>().cardId);
    if (!row) return visit.reply.refuse(Reply::type, Refusal::FAILED);
    if (claim(visit, Reply::type, todays(row->cardId), daysLeft(visit, *row) > 0, row->items))
        visit.reply.add(Reply{row->cardId});
}

const Serves plain(CG_MONTHCARD_OPENPANELMessage::type, [](Visit& visit) {
    GC_MONTHCARD_OPENPANELMessage state{.starTab = vipLevelOf(visit.player) > 0};
    for (const auto& row : monthCardData()) state.cards.push_back(cardOf<GC_MONTHCARD_GETMessage>(visit, row));
    visit.reply.add(state);
});
const Serves plainDay(CG_MONTHCARD_GETMessage::type, payDay<GC_MONTHCARD_GETMessage, monthCardData>);

const Serves stars(CG_BEGINMONTHCARD_OPENPANALMSGMessage::type, [](Visit& visit) {
    GC_BBEGINMONTHCARD_OPENPANALMSGMessage state{Long::of(Calendar::millisecondsTo(Calendar::end()))};
    // The same rows as the plain cards, but claimed under the star reply's type, so a day's star
    // claim is kept apart from the plain one.
    for (const auto& row : monthCardData())
        if (row.isUp) state.cards.push_back({row.cardId, cardOf<GC_BEGINMONTHCARD_GETMSGMessage>(visit, row).status});
    visit.reply.add(state);
});
const Serves starDay(CG_BEGINMONTHCARD_GETMSGMessage::type, payDay<GC_BEGINMONTHCARD_GETMSGMessage, monthCardData>);

const Serves sold(CG_MONTHCARD_OPENPANEL_NEWMessage::type, [](Visit& visit) {
    GC_MONTHCARD_OPENPANEL_NEWMessage state;
    for (const auto& row : newMonthCardData())
        (row.cardId <= 2 ? state.oldCards : state.newCards).push_back(cardOf<GC_MONTHCARD_GET_NEWMessage>(visit, row));
    visit.reply.add(state);
});
const Serves soldDay(CG_MONTHCARD_GET_NEWMessage::type, payDay<GC_MONTHCARD_GET_NEWMessage, newMonthCardData>);

}  // namespace
