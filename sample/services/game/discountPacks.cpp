/*
 * Serves several discount offers side by side: packs for four days, boxes that change price as
 * more are bought, a ladder of packs, a bundle of goods, a shooting game and a group purchase.
 * Packs sold through the shop are recognised by their count in the Till, while the boxes, the
 * shooting score and the group purchase are kept in DiscountPacks. The box and group handlers take
 * gold themselves, and check everything else before they do.
 */
#include "net/message/discountPacks.h"

#include "../game.h"
#include "base/number.h"
#include "calendar.h"
#include "data/discount.h"
#include "data/groupBuy.h"
#include "data/shop.h"
#include "net/message/groupPurchase.h"
#include "net/message/packLadder.h"
#include "purse.h"
#include "refusals.h"
#include "saleTerms.h"
#include "stock.h"
#include "till.h"

namespace {

using GroupState = GC_GroupBuyNew_OpenPanelMessage;

struct DiscountPacks {
    static constexpr const char* name = "discountPacks";
    std::vector<int32_t> boxes{};
    int32_t shootingDay = 0, shot = 0, groupDay = 0, refund = 0;
    std::vector<GroupState::Goods> group{};
    std::vector<Prize> cart{};
    // Returns a reference, so the caller adds to the stored score after any reset for the new day.
    int32_t& shotToday() { return Calendar::isNewDay(shootingDay) ? shot = 0 : shot; }
    // A new day starts the counts again from fixed numbers of earlier buyers, with none of the
    // player's own. Cart and refund are left alone, so goods and money from an earlier day can
    // still be claimed.
    std::vector<GroupState::Goods>& groupToday() {
        if (Calendar::isNewDay(groupDay)) group = {{1, 130, 0}, {2, 45, 0}, {3, 198, 0}};
        return group;
    }
    void fields(Fields& f) { f(boxes, shootingDay, shot, groupDay, refund, group, cart); }
};
bool hasBought(Visit& visit, int32_t shopId) { return visit.player.record<Till>().count(shopId); }

// Each of the four days has an article of its own, so that it can be bought once.
constexpr int32_t FIRST_DAY_PACK = 13101, DAYS = 4, FOUR_DAY_GIFT = 13102;
// Counts the packs bought without a gap from the first: with 13101, 13102 and 13104 bought, the
// result is 2.
int32_t daysDone(Visit& visit) {
    int32_t days = 0;
    while (days < DAYS && hasBought(visit, FIRST_DAY_PACK + days)) ++days;
    return days;
}
const Serves fourDays(CG_SHOPBUY_OPENPANELMessage::type, [](Visit& visit) {
    using State = GC_SHOPBUY_OPENPANELMessage;
    const int32_t done = daysDone(visit);
    // The next pack has to wait if the latest one was bought today. Testing done first matters,
    // since with no purchase there is no latest pack to look up.
    const bool rests =
        done == DAYS || (done && visit.player.record<Till>().find(FIRST_DAY_PACK + done - 1)->day == Calendar::today());
    State state{Long::of(Calendar::millisecondsTo(Calendar::end())),
                FIRST_DAY_PACK + std::min(done, DAYS - 1),
                rests ? State::DONE : State::READY,
                std::vector(size_t(done), State::DONE),
                visit.player.record<Claims>().state(GC_Act_RechargeSuperGift_AwardMessage::type, 0, done == DAYS),
                FOUR_DAY_GIFT};
    // The vector holds one DONE for each finished day, and the resize fills the remaining days
    // with zero values. After two days it holds two DONE and two zeros.
    state.days.resize(DAYS);
    visit.reply.add(state);
});
const Serves fourDayGift(CG_Act_RechargeSuperGift_AwardMessage::type, [](Visit& visit) {
    if (claim(visit, GC_Act_RechargeSuperGift_AwardMessage::type, 0, daysDone(visit) == DAYS,
              {{Prize::GIFT_BOX, FOUR_DAY_GIFT, 1}}))
        visit.reply.add(GC_Act_RechargeSuperGift_AwardMessage{});
});

const Serves boxes(CG_NewSale_InfoMessage::type, [](Visit& visit) {
    visit.reply.add(GC_NewSale_InfoMessage{visit.player.record<DiscountPacks>().boxes});
});
const Serves boxSale(CG_NewSale_BuyMessage::type, [](Visit& visit) {
    const auto& [discounts, gifts] = fourDiscountData();
    auto& bought = visit.player.record<DiscountPacks>().boxes;
    const int32_t id = visit.asked<CG_NewSale_BuyMessage>().itemId;
    // A box can be bought once, and bought keeps the ids of those that are gone.
    const auto box = std::ranges::find(gifts, id, [](const auto& gift) { return toInt(gift.items.itemId); });
    if (box == gifts.end() || std::ranges::count(bought, id))
        return visit.reply.refuse(GC_NewSale_BuyMessage::type, Refusal::SOLD_OUT);
    // The discount depends on how many boxes were bought before, not on which box it is, so the
    // size must be read before the new id is added. An entry of 80 turns a price of 200 into 160;
    // fractions are dropped.
    if (!pay(visit, GOLD, toInt(box->price) * discounts[bought.size()] / 100))
        return visit.reply.refuse(GC_NewSale_BuyMessage::type, Refusal::NO_GOLD);
    bought.push_back(id);
    visit.reply.add(GC_NewSale_BuyMessage{{bought}});
    give(visit, {Prize(box->items)});
});

const Serves ladder(CG_BUY_YUEYAOMessage::type, [](Visit& visit) {
    GC_BUY_YUEYAOMessage reply;
    // hasBought yields a bool, so a pack bought twice still adds only 1.
    for (const auto& pack : offPriceGiftTempData()) reply.num += hasBought(visit, pack.id1);
    visit.reply.add(reply);
});

// The three goods are sold together only while none of them has been bought.
constexpr int32_t FIRST_BUNDLED = 13121, FIRST_GOODS = FIRST_BUNDLED + 3, ALL_GOODS = FIRST_GOODS + 3;
const SaleTerms bundled(FIRST_BUNDLED, ALL_GOODS, SaleTerms::wholeCost);
const Serves bundle(CG_Act_Buy_Discount_OpenPanelMessage::type, [](Visit& visit) {
    GC_Act_Buy_Discount_OpenPanelMessage reply{Calendar::start(), Calendar::end()};
    bool allAreLeft = true;
    for (int32_t id = FIRST_BUNDLED; id < ALL_GOODS; ++id) {
        // Buying the whole set, 13127, also marks its three goods, 13124 to 13126, as sold. The
        // packs 13121 to 13123 stand apart and depend on their own purchase alone.
        const bool isSold = hasBought(visit, id) || (id >= FIRST_GOODS && hasBought(visit, ALL_GOODS));
        // Only the goods count here: one of them sold is enough to close the set, while the first
        // three packs leave it open.
        allAreLeft &= id < FIRST_GOODS || !isSold;
        reply.offers.push_back({id, isSold ? 2 : 1});
    }
    reply.offers.push_back({ALL_GOODS, allAreLeft ? 1 : 2});
    visit.reply.add(reply);
});

constexpr int32_t SHOOTING_PACK = 13131, SHOOTING_PRIZE = 13132, PRIZE_SCORE = 20, BEST_GAME = 15;
const Serves shooting(CG_Act_BuyGift_Game_OpenPanelMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Act_BuyGift_Game_OpenPanelMessage{
        Calendar::start(), Calendar::end(), 1 + hasBought(visit, SHOOTING_PACK), SHOOTING_PACK, SHOOTING_PACK,
        visit.player.record<DiscountPacks>().shotToday()});
});
const Serves shots(CG_Act_BuyGift_Game_AddScoreMessage::type, [](Visit& visit) {
    if (!hasBought(visit, SHOOTING_PACK))
        return visit.reply.refuse(GC_Act_BuyGift_Game_AddScoreMessage::type, Refusal::FAILED);
    int32_t& total = visit.player.record<DiscountPacks>().shotToday();
    // One game adds between 0 and 15 points, whatever score is sent, so the 20 for the prize take
    // at least two games.
    const int32_t before = std::exchange(
        total, total + std::clamp(visit.asked<CG_Act_BuyGift_Game_AddScoreMessage>().score, 0, BEST_GAME));
    // True only for the game that crosses the limit: going from 12 to 27 wins, and the next game,
    // starting from 27, does not. As the score restarts each day, the prize can be won again on
    // another day.
    const bool wins = before < PRIZE_SCORE && total >= PRIZE_SCORE;
    visit.reply.add(GC_Act_BuyGift_Game_AddScoreMessage{wins ? SHOOTING_PRIZE : 0, total});
    if (wins) give(visit, {{Prize::GIFT_BOX, SHOOTING_PRIZE, 1}});
});

// A purchase that reaches a lower price gets the difference back, with its goods.
const Serves group(CG_GroupBuyNew_OpenPanelMessage::type, [](Visit& visit) {
    auto& packs = visit.player.record<DiscountPacks>();
    visit.reply.add(GroupState{Long::of(Calendar::millisecondsTo(Calendar::midnight(1))), packs.groupToday(),
                               packs.cart, packs.refund});
});
const Serves groupSale(CG_GroupBuyNew_BuyMessage::type, [](Visit& visit) {
    const auto [id, count] = visit.asked<CG_GroupBuyNew_BuyMessage>();
    auto& packs = visit.player.record<DiscountPacks>();
    auto& group = packs.groupToday();
    const auto goods = std::ranges::find(group, id, &GroupState::Goods::goodId);
    const auto* const row = groupBuyNewData().find(id);
    // The null and end tests come first, since the limits after them dereference both. The count
    // must fit what is left of the player's own limit and of the group's.
    if (goods == group.end() || !row || count < 1 ||
        count > std::min(row->selfNumMax - goods->ownBuyNum, row->groupLimit - goods->buyNum))
        return visit.reply.refuse(GC_GroupBuyNew_BuyMessage::type, Refusal::SOLD_OUT);
    // The price follows the number sold before this purchase, and all of its units pay that price.
    const int32_t price = priceAt(*row, goods->buyNum);
    if (!pay(visit, GOLD, price * count)) return visit.reply.refuse(GC_GroupBuyNew_BuyMessage::type, Refusal::NO_GOLD);
    goods->buyNum += count;
    goods->ownBuyNum += count;
    // The drop in price is paid back on all units the player has bought today, not just the new
    // ones, so both counts must be raised first. Two units bought at 100 and three more that bring
    // the price down to 90 give 10 * 5 = 50. Earlier drops were refunded in the same way, so the
    // net cost per unit is always the current price.
    packs.refund += (price - priceAt(*row, goods->buyNum)) * goods->ownBuyNum;
    // Goods wait in the cart until groupClaim hands them over.
    packs.cart.push_back({row->itemType, row->itemId, row->itemNum * count});
    visit.reply.add(GC_GroupBuyNew_BuyMessage{});
});
const Serves groupClaim(CG_GroupBuyNew_AwardMessage::type, [](Visit& visit) {
    auto& packs = visit.player.record<DiscountPacks>();
    // The refund travels as one more prize in the cart. Setting it to 0 at the same time keeps it
    // from being paid twice.
    if (packs.refund) packs.cart.push_back({CURRENCY, GOLD, std::exchange(packs.refund, 0)});
    if (packs.cart.empty()) return visit.reply.refuse(GC_GroupBuyNew_AwardMessage::type, Refusal::TAKEN);
    visit.reply.add(GC_GroupBuyNew_AwardMessage{});
    // The cart is emptied as it is handed over, so a second claim finds nothing and is refused.
    give(visit, std::exchange(packs.cart, {}));
});

}  // namespace
