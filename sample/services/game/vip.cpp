/*
 * Shows the player's VIP level and serves what it brings each day: a gift and two offers at a
 * lower price. What was taken is kept in `Claims` under a key that contains the day, so everything
 * opens again on the next day without being reset. The info handlers and the handlers that give
 * must therefore build their keys alike.
 */
#include "net/message/vip.h"

#include "calendar.h"
#include "data/shop.h"
#include "data/vip.h"
#include "lord.h"
#include "memberships.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

const Serves level(CG_Vip_InfoMessage::type, [](Visit& visit) {
    const auto& lord = visit.player.record<Lord>();
    visit.reply.add(
        GC_Vip_InfoMessage{lord.vipLevel, lord.vipScore,
                           visit.player.record<Claims>().has(GC_Vip_Get_DayGiftMessage::type, Calendar::today())});
});

const Serves dayGift(CG_Vip_Get_DayGiftMessage::type, [](Visit& visit) {
    // The gift follows the row of the present level. Without a row the id is 0 and the condition
    // of the claim is false; a `vipLv` of 1 gets nothing either.
    const auto* const row = vipData().find(vipLevelOf(visit.player));
    const int32_t giftId = row ? row->dayGiftId : 0;
    if (claim(visit, GC_Vip_Get_DayGiftMessage::type, Calendar::today(), row && row->vipLv > 1, giftContents(giftId)))
        visit.reply.add(GC_Vip_Get_DayGiftMessage{std::to_string(giftId)});
});

// Each of the two offers can be taken once a day.
constexpr int32_t OFFERS[]{14041, 14042};
// Puts the last digit of the shop id behind the day: on day 12 the offers get 121 and 122. The
// last digits of OFFERS must differ, or one offer would use up the other.
int32_t todays(int32_t shopId) { return Calendar::today() * 10 + shopId % 10; }

const Serves offers(CG_Vgift_InfoMessage::type, [](Visit& visit) {
    GC_Vgift_InfoMessage today{Calendar::start(), Calendar::end(), Calendar::secondsTo(Calendar::midnight(1))};
    for (const int32_t id : OFFERS)
        today.offers.push_back({id, !visit.player.record<Claims>().has(GC_Vgift_BuyMessage::type, todays(id))});
    visit.reply.add(today);
});

const Serves offerTaken(CG_Vgift_BuyMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_Vgift_BuyMessage>().shopId;
    // Looks in the shop for ids from OFFERS only, so no other article can be had at this price.
    const auto* const article = std::ranges::count(OFFERS, id) ? shopData().find(id) : nullptr;
    const auto& lord = visit.player.record<Lord>();
    // The price is a tenth of the shop's: a cost of 500 becomes 50. The gold is checked here
    // because `pay` comes after the claim and its result is not read; both places must use the
    // same price.
    if (!article || lord.gold < article->cost / 10)
        return visit.reply.refuse(GC_Vgift_BuyMessage::type, article ? Refusal::NO_GOLD : Refusal::FAILED);
    if (!claim(visit, GC_Vgift_BuyMessage::type, todays(id), vipLevelOf(visit.player) >= article->vipLv, {*article}))
        return;
    pay(visit, GOLD, article->cost / 10);
    visit.reply.add(GC_Vgift_BuyMessage{});
});

}  // namespace
