// The shopping festival. Its days are counted from the player's first look at it.
#include "net/message/doubleEleven.h"

#include "calendar.h"
#include "data/sale.h"
#include "data/shop.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

using Gifts = GC_DoubleElevenOpenMessage;
using Sale = GC_Act_SecondKill_OpenPanelMessage;

// firstDay gets its value when the record is first made, which starts the player's own count of
// days. A chosen prize with itemType 0 marks a slot without a choice. chosen keeps the choices for
// display, while waiting holds what must still be delivered.
struct ShoppingDays {
    static constexpr const char* name = "shoppingDays";
    int32_t firstDay = Calendar::today();
    std::vector<Prize> chosen{{}, {}, {}}, waiting{};  // those that have not been received yet
    void fields(Fields& f) { f(firstDay, chosen, waiting); }
};
int32_t daysGone(Player& player) { return Calendar::today() - player.record<ShoppingDays>().firstDay; }
Long restOfToday() { return Long::of(Calendar::millisecondsTo(Calendar::midnight(1))); }

// Builds the panel from the purchases in the till and the stored choices. The choice handler
// relies on it too, so what is shown as open is also what can be chosen.
Gifts giftsOf(Player& player) {
    const Till till = player.record<Till>();
    constexpr int32_t WEEK = 7;  // of three days to buy, and the others to receive
    const int32_t gone = daysGone(player);
    // Both ends are given relative to today: on the third day gone is 2, so the week began at
    // midnight(-2), ends at midnight(5), and the stage is 3.
    Gifts state{Calendar::midnight(-gone), Calendar::midnight(WEEK - gone), restOfToday(), gone + 1, Gifts::NO_OFFER};
    for (int32_t day = 1; day <= Gifts::DAYS; ++day) {
        const Prize chosen = player.record<ShoppingDays>().chosen[size_t(day - 1)];
        // Each day has two offers with neighbouring numbers, and buying either one opens the slot.
        const int32_t bought = till.count(Gifts::firstOffer(day)) + till.count(Gifts::firstOffer(day) + 1);
        // A choice outranks the purchase, so a slot leaves OPEN for good once its prize is chosen.
        state.slots.push_back({chosen.itemType ? Gifts::CHOSEN : bought ? Gifts::OPEN : Gifts::LOCKED, chosen});
        state.count += chosen.itemType != 0;
        // Only the current day's purchases set buyState; once the buying days are over it stays at
        // NO_OFFER.
        if (day == state.stage) state.buyState = bought;
    }
    state.canReceive = !player.record<ShoppingDays>().waiting.empty();
    return state;
}
const Serves gifts(CG_DoubleElevenOpenMessage::type, [](Visit& visit) { visit.reply.add(giftsOf(visit.player)); });
const Serves choice(CG_DoubleElevenSelectiveMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_DoubleElevenSelectiveMessage>();
    const auto slots = giftsOf(visit.player).slots;
    // Slot 0 or a negative number wraps to a huge value, so the single size comparison below
    // rejects both ends.
    const auto slot = size_t(asked.slot - 1);
    // OPEN means bought and not yet chosen, which allows one choice per slot. The prize must also
    // be among the contents of that day's first offer, whichever of the two was bought.
    if (slot >= slots.size() || slots[slot].itemCode != Gifts::OPEN ||
        !std::ranges::count(giftContents(shopData().find(Gifts::firstOffer(asked.slot))->giveGift), asked.prize))
        return visit.reply.refuse(GC_DoubleElevenSelectiveMessage::type, Refusal::FAILED);
    auto& days = visit.player.record<ShoppingDays>();
    days.chosen[slot] = asked.prize;
    days.waiting.push_back(asked.prize);
    visit.reply.add(GC_DoubleElevenSelectiveMessage{});
});
const Serves receiving(CG_DoubleElevenReceiveMessage::type, [](Visit& visit) {
    auto& waiting = visit.player.record<ShoppingDays>().waiting;
    // Delivery begins only when the buying days have passed. Choices made after a delivery gather
    // in waiting again and can be received later.
    if (daysGone(visit.player) < Gifts::DAYS || waiting.empty())
        return visit.reply.refuse(GC_DoubleElevenReceiveMessage::type, Refusal::TAKEN);
    // Exchanging the list for an empty one prevents a second delivery, while chosen still shows
    // the slots as used.
    give(visit, std::exchange(waiting, {}));
    visit.reply.add(GC_DoubleElevenReceiveMessage{});
});

// One gift each day, and another for having taken three.
constexpr int32_t DAILY_GIFT = 17751, LOYAL_GIFT = 17752, LOYAL = 3, STAGE = GC_Act_BuyInitStage_AwardMessage::type;
// Daily gifts are claimed under the day's number and the loyalty gift under 0, so testing for a
// reward other than 0 leaves the loyalty gift out of the count.
int32_t dailyGiftsTaken(const Claims& claims) {
    return int32_t(
        std::ranges::count_if(claims.taken, [](const auto& one) { return one.feature == STAGE && one.reward; }));
}
const Serves stage(CG_Act_BuyInitStage_OpenPanelMessage::type, [](Visit& visit) {
    const Claims claims = visit.player.record<Claims>();
    const int32_t taken = dailyGiftsTaken(claims);
    visit.reply.add(GC_Act_BuyInitStage_OpenPanelMessage{
        DAILY_GIFT, LOYAL_GIFT, std::max(0, 5 - daysGone(visit.player)), claims.state(STAGE, Calendar::today(), true),
        claims.state(STAGE, 0, taken >= LOYAL), std::min(taken, LOYAL), LOYAL});
});
const Serves stageGift(CG_Act_BuyInitStage_AwardMessage::type, [](Visit& visit) {
    const bool isDaily = visit.asked<CG_Act_BuyInitStage_AwardMessage>().gift == 1;
    // Using today as the claim number gives the daily gift a fresh claim each day. The fixed 0
    // allows the other gift a single claim, which needs three daily ones first.
    if (claim(visit, STAGE, isDaily ? Calendar::today() : 0,
              isDaily || dailyGiftsTaken(visit.player.record<Claims>()) >= LOYAL,
              {{Prize::GIFT_BOX, isDaily ? DAILY_GIFT : LOYAL_GIFT, 1}}))
        visit.reply.add(GC_Act_BuyInitStage_AwardMessage{});
});

// Yesterday was the first of the sale's four days, and then it begins anew.
const SecondKillTemplateData& saleDay(Player& player) { return *secondKill().find(4 - (daysGone(player) + 1) % 4); }
// Joins day and offer into one claim number, so the same offer can be bought again on another day.
// If today is 20000, offer 3 becomes 200003, and 200013 a day later. Offer ids from 1 to 10 cannot
// clash between days.
int32_t purchaseOf(int32_t orderId) { return Calendar::today() * 10 + orderId; }
Sale saleOf(Player& player) {
    // The row counts down as days pass: 3 on the player's first day, then 2, 1, 4 and 3 again.
    const auto& day = saleDay(player);
    Sale state{Calendar::start(), Calendar::end(), restOfToday(), day.id};
    for (const auto& good : day.items) {
        // Ids are places in the row's list, counted from 1; bargain turns them back into an index.
        const auto id = int32_t(state.offers.size()) + 1;
        const bool bought = player.record<Claims>().has(GC_Act_SecondKill_buyMessage::type, purchaseOf(id));
        // The player's own purchase takes one from the stock shown, and BOUGHT is tested before
        // the stock, so a last piece bought does not appear as sold out.
        state.offers.push_back({id, good.num - bought,
                                bought     ? Sale::BOUGHT
                                : good.num ? Sale::BUYABLE
                                           : Sale::SOLD_OUT});
    }
    return state;
}
const Serves sale(CG_Act_SecondKill_OpenPanelMessage::type,
                  [](Visit& visit) { visit.reply.add(saleOf(visit.player)); });
const Serves bargain(CG_Act_SecondKill_buyMessage::type, [](Visit& visit) {
    using Reply = GC_Act_SecondKill_buyMessage;
    const int32_t id = visit.asked<CG_Act_SecondKill_buyMessage>().orderId;
    const auto offers = saleOf(visit.player).offers;
    const auto place = size_t(id - 1);
    if (place >= offers.size() || offers[place].status != Sale::BUYABLE)
        return visit.reply.refuse(Reply::type, Refusal::TAKEN);
    // Offers were built from these items in the same order, so one index serves both lists.
    const auto& good = saleDay(visit.player).items[place];
    if (!pay(visit, GOLD, good.curPrice)) return visit.reply.refuse(Reply::type, Refusal::NO_GOLD);
    // The claim both hands over the goods and leaves the mark that saleOf reads as BOUGHT. Repeat
    // purchases are already turned away by the status check, before any gold is taken.
    if (claim(visit, Reply::type, purchaseOf(id), true, {good})) visit.reply.add(Reply{});
});

}  // namespace
