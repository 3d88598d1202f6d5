// Packs that are bought in the shop: what follows from a purchase is read from the till.
#include "calendar.h"
#include "data/discount.h"
#include "data/recharge.h"
#include "mailBox.h"
#include "net/message/limitedBuy.h"
#include "net/message/nowMoney.h"
#include "net/message/packLadder.h"
#include "net/message/suggestBuy.h"
#include "stock.h"
#include "till.h"

namespace {

bool hasBought(Visit& visit, int32_t shopId) { return visit.player.record<Till>().count(shopId) > 0; }
// 0 means bought today, so "from the day after" is tested as > 0, and "bought at all" as >= 0.
int32_t daysSince(Player& player, int32_t shopId) {  // -1: not bought
    const auto* const bought = player.record<Till>().find(shopId);
    return bought ? Calendar::today() - bought->day : -1;
}

const Serves suggestions(CG_Suggest_Buy_InfoMessage::type, [](Visit& visit) {
    GC_Suggest_Buy_InfoMessage list;
    for (const auto& row : upgradeBuyData())
        if (hasBought(visit, row.id)) list.dataProvider.push_back({row.lv, row.id});
    visit.reply.add(list);
});
// The ids for which this runs are listed here, while the gifts come from the table. A new row
// there needs its id here as well, or its purchase brings no gift.
const OnPurchase suggested({14051, 14052, 30020, 30021, 30022, 30023, 30024, 30025, 30026, 30027, 31004},
                           [](Visit& visit, const auto& bought) {
                               if (const auto* const row = upgradeBuyData().find(bought.id))
                                   give(visit, row->presentItems);
                           });

// The gift of the pack can be taken from the day after the purchase.
constexpr int32_t TWO_FOR_ONE = 14001, ONE_FOR_ONE = 14002, GIFT = 14007, DAILY_GIFT = 14003;
// Days are offsets from today. Not bought, the sale day is today; bought two days ago, it is -2,
// and the sale ended at midnight(-1). The same moment opens the claim, which lasts until the
// activity ends.
PackWithGift packOf(int32_t shopId, int32_t giftId, int32_t daysSince) {
    const int32_t saleDay = -std::max(daysSince, 0);
    const Long saleEnd = Calendar::midnight(saleDay + 1);
    return {shopId, giftId, Calendar::midnight(saleDay - 1), saleEnd, saleEnd, Calendar::end()};
}
const Serves twoForOne(CG_TWOFORONE_OPENMessage::type, [](Visit& visit) {
    using Offer = GC_TWOFORONE_OPENMessage;
    const int32_t days = daysSince(visit.player, TWO_FOR_ONE);
    visit.reply.add(
        Offer{.pack = packOf(TWO_FOR_ONE, GIFT, days),
              .seconds = Calendar::secondsTo(Calendar::midnight(1)),
              .phase = days > 0 ? Offer::CLAIMING : Offer::BUYING,
              .buyState = days < 0 ? 1 : 2,
              .claimState = 1 + visit.player.record<Claims>().state(GC_TWOFORONE_AWARDMessage::type, 0, days > 0),
              .first = 200,
              .second = 500});
});
const Serves twoForOneGift(CG_TWOFORONE_AWARDMessage::type, [](Visit& visit) {
    // The key is always 0, so the gift comes once, however long ago the purchase was.
    if (claim(visit, GC_TWOFORONE_AWARDMessage::type, 0, daysSince(visit.player, TWO_FOR_ONE) > 0, giftContents(GIFT)))
        visit.reply.add(GC_TWOFORONE_AWARDMessage{});
});

// Takes midday rather than midnight, so that an hour's shift of the clock cannot push it into the
// neighbouring day. The result reads as year, month, day: 7 March ends in 0307.
int32_t dateOf(int32_t inDays) {
    const LocalTime day = localTime(Calendar::midnight(inDays).value() + Calendar::DAY / 2);
    return day.year * 10000 + day.month * 100 + day.day;
}
constexpr int32_t DAYS = 3;  // on each of which a gift comes with the pack
const Serves oneForOne(CG_Act_OneForOne_OpenpanelMessage::type, [](Visit& visit) {
    constexpr int32_t MISSED = 3;
    const int32_t days = daysSince(visit.player, ONE_FOR_ONE);
    const int32_t first = -std::max(days, 0);  // the day of the purchase
    GC_Act_OneForOne_OpenpanelMessage offer{.pack = packOf(ONE_FOR_ONE, DAILY_GIFT, days), .canBuy = days < 0};
    // Replaces the window from packOf(): here the gifts start on the day of purchase itself and
    // run for three days.
    offer.pack.claimStart = Calendar::midnight(first);
    offer.pack.claimEnd = Calendar::midnight(first + DAYS);
    for (int32_t day = 0; day < DAYS; ++day) {
        const int32_t date = dateOf(first + day);
        // Only today's gift can be open. Bought yesterday, days is 1: day 0 is taken or missed,
        // day 1 can be claimed and day 2 is still to come. Not bought, days is -1, so no day is
        // open or missed.
        const int32_t state =
            visit.player.record<Claims>().state(GC_Act_OneForOne_awardMessage::type, date, day == days);
        offer.days.push_back({date, state == 0 && day < days ? MISSED : state});
    }
    visit.reply.add(offer);
});
const Serves oneForOneGift(CG_Act_OneForOne_awardMessage::type, [](Visit& visit) {
    const int32_t date = visit.asked<CG_Act_OneForOne_awardMessage>().intDate;
    const int32_t days = daysSince(visit.player, ONE_FOR_ONE);
    // The date sent must be today's, so a missed day cannot be claimed later, nor a coming one
    // early. It also serves as the claim key, one for each day.
    if (claim(visit, GC_Act_OneForOne_awardMessage::type, date, date == dateOf(0) && days >= 0 && days < DAYS,
              giftContents(DAILY_GIFT)))
        visit.reply.add(GC_Act_OneForOne_awardMessage{});
});
const Perishable missedGifts(  // come once the days are over, also to who was not there
    "Mua 1 Nhận 3",
    [](Player& player) {
        std::vector<Prize> left;
        const int32_t days = daysSince(player, ONE_FOR_ONE);
        // day - days is the gift's distance from today: four days after the purchase, the second
        // gift (day 1) lies at -3. Without a purchase the loop does not run.
        for (int32_t day = 0; days >= 0 && day < DAYS; ++day)
            if (!player.record<Claims>().has(GC_Act_OneForOne_awardMessage::type, dateOf(day - days)))
                std::ranges::copy(giftContents(DAILY_GIFT), std::back_inserter(left));
        return left;
    },
    [](Player& player) { return Calendar::today() - daysSince(player, ONE_FOR_ONE) + DAYS - 1; });

// Two windows show the ladder that starts free: one its gift boxes, one its first three as stacks. Both mean the box.
using Pack = GC_Get_Buy_Next_InfoMessage::Pack;
constexpr int32_t BOX = 4;
const std::vector<Pack> PAID{
    {14003, 14013, 300, 390, 3}, {14001, 14011, 50, 120, 1}, {14004, 14014, 600, 920, 4}, {14002, 14012, 120, 300, 2}};
const std::vector<Pack> FIRST_FREE{{14002, 14022, 60, 300, 0, BOX, 1},
                                   {14001, 0, 0, 120, 0, BOX, 1},
                                   {14003, 14023, 150, 390, 0, BOX, 1},
                                   {14004, 14024, 400, 920, 0, BOX, 1},
                                   {14005, 14025, 800, 2490, 0, BOX, 1}};
const Serves ladder(CG_Get_Buy_Next_InfoMessage::type, [](Visit& visit) {
    const bool startsFree = visit.asked<CG_Get_Buy_Next_InfoMessage>().kind == CG_Get_Buy_Next_InfoMessage::FIRST_FREE;
    GC_Get_Buy_Next_InfoMessage offer{.dataProvider = startsFree ? FIRST_FREE : PAID,
                                      .startTime = Long::of(Calendar::start().value() / 1000),
                                      .endTime = Long::of(Calendar::end().value() / 1000)};
    // num counts the steps already done. The pack without a price never reaches the till, so its
    // claim is counted instead.
    for (const Pack& pack : offer.dataProvider)
        offer.num += pack.price ? hasBought(visit, pack.id1)
                                : visit.player.record<Claims>().has(GC_BuyNextInfoAwardMessage::type, 0);
    // The first rows of the table are the tiers already counted from PAID, so this goes on behind
    // them; the ladder that starts free has no such continuation.
    for (size_t tier = PAID.size(); !startsFree && tier < offPriceGiftData().size(); ++tier)  // the path goes on
        offer.num += hasBought(visit, offPriceGiftData()[tier].id1);
    visit.reply.add(offer);
});
const Serves freePack(CG_BuyNextInfoAwardMessage::type, [](Visit& visit) {
    // The condition is always true, so the claim under key 0 alone limits the free box to one.
    if (claim(visit, GC_BuyNextInfoAwardMessage::type, 0, true, {{BOX, 14001, 1}}))
        visit.reply.add(GC_BuyNextInfoAwardMessage{});
});

// The second offer opens at midnight, once the first has been bought in both ways.
const Serves limited(CG_Act_Limited_Buy_OpenMessage::type, [](Visit& visit) {
    // An offer is two packs with neighbouring ids. While it is closed both show as BOUGHT, which
    // keeps them from being offered, and the first time counts down to its opening at midnight.
    // The second time drops to zero once both are bought and the first of them not today.
    const auto offer = [&](int32_t single, int32_t giftId, bool isOpen) {
        const auto status = [&](int32_t shopId) {
            return !isOpen || hasBought(visit, shopId) ? LimitedOffer::BOUGHT : LimitedOffer::FOR_SALE;
        };
        const Long tonight = Long::of(Calendar::millisecondsTo(Calendar::midnight(1)));
        const bool isOver =
            hasBought(visit, single) && hasBought(visit, single + 1) && daysSince(visit.player, single) > 0;
        return LimitedOffer{status(single),
                            status(single + 1),
                            isOpen ? Long() : tonight,
                            isOver ? Long() : tonight,
                            single,
                            single + 1,
                            giftId};
    };
    const bool isFinished = hasBought(visit, 14031) && hasBought(visit, 14032);
    // Having both packs is not enough for the second offer: 14031 must also have been bought
    // before today, so a player who buys both today sees it open tomorrow.
    GC_Act_Limited_Buy_OpenMessage offers{
        {offer(14031, 14003, true), offer(14033, 14002, isFinished && daysSince(visit.player, 14031) > 0)}};
    // Comes after the offers are built, as it overwrites the BOUGHT that status() gave the first
    // pack.
    if (isFinished) offers.offers[0].status1 = LimitedOffer::FINISHED;
    visit.reply.add(offers);
});

}  // namespace
