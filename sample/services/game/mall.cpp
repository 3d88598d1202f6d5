/*
 * Sells articles of the shop, single items and the limited offers of the day. Both purchase
 * messages run through the same sell: it checks the limit, works out the offer, takes the gold,
 * gives the goods and, for shop articles, counts the sale and tells the features that wait for it.
 * The offers of the day go their own way, with a stock for each player that is filled again on a
 * new day.
 */
#include "base/clock.h"
#include "calendar.h"
#include "data/discount.h"
#include "data/item.h"
#include "data/shop.h"
#include "net/message/shop.h"
#include "purse.h"
#include "refusals.h"
#include "saleTerms.h"
#include "stock.h"
#include "till.h"

namespace {

const Serves goods(CG_Shop_TimeMessage::type,
                   [](Visit& visit) { visit.reply.add(GC_Shop_TimeMessage{.now = Long::of(epochMilliseconds())}); });

Prize contentsOf(const ShopTemplateData& article, int32_t count) {
    return {article.itemType, article.itemId, article.itemNum * count};
}

struct Offer {
    int32_t price = 0;  // of one
    Prize contents{};   // of all that were asked for
};
// Gives nothing if the article is unknown, the terms set no price, or fewer than one is asked for,
// since such a count would make the total zero or negative. Items have their discount in tenths: a
// cost of 50 at 8 is 50 * 8 / 10 = 40, rounded down.
std::optional<Offer> offerOf(Player& player, const CG_Shop_Buy_ItemMessage& asked) {
    if (asked.num < 1) return {};
    if (const auto* const item = asked.froms == GoodsSource::ITEMS ? propData().find(asked.id) : nullptr)
        return Offer{item->cost * item->discount / 10, {ITEM, asked.id, asked.num}};
    const auto* const article = asked.froms == GoodsSource::SHOP ? shopData().find(asked.id) : nullptr;
    if (!article) return {};
    const auto price = SaleTerms::priceOf(player, *article);
    return price ? std::optional(Offer{*price, contentsOf(*article, asked.num)}) : std::nullopt;
}

// With a limit of 5 and 3 bought, asking for 2 passes and asking for 3 is refused as a whole. A
// limit of 0 means none, and single items have no limit.
bool isSoldOut(Player& player, const CG_Shop_Buy_ItemMessage& asked) {
    const auto* const article = asked.froms == GoodsSource::SHOP ? shopData().find(asked.id) : nullptr;
    return article && article->limitNum > 0 && asked.num > article->limitNum - player.record<Till>().count(asked.id);
}

template <class Reply>
void sell(Visit& visit) {
    const auto asked = visit.asked<CG_Shop_Buy_ItemMessage>();
    if (isSoldOut(visit.player, asked)) return visit.reply.refuse(GC_Item_Not_EnoughMessage::type, Refusal::SOLD_OUT);
    const auto offer = offerOf(visit.player, asked);
    if (!offer) return visit.reply.refuse(GC_Item_Not_EnoughMessage::type, Refusal::FAILED);
    // Multiplied in 64 bits, because 50,000 * 50,000 is already beyond 32. A total too large for
    // pay is refused like a lack of gold.
    const int64_t price = int64_t(offer->price) * asked.num;
    if (price > INT32_MAX || !pay(visit, GOLD, int32_t(price)))
        return visit.reply.refuse(GC_Item_Not_EnoughMessage::type, Refusal::NO_GOLD);
    visit.reply.add(Reply{.froms = asked.froms});
    // An article may hold nothing itself; what it brings then comes from the features told below.
    if (offer->contents.itemNum > 0) give(visit, {offer->contents});
    if (asked.froms != GoodsSource::SHOP) return;
    // Counted before the others are told, because they may read the count: the main tasks check it
    // to mark a purchase as done.
    visit.player.record<Till>().sell(asked.id, asked.num);
    OnPurchase::tell(visit, asked);
}
const Serves purchase(CG_Shop_Buy_ItemMessage::type, sell<GC_Shop_Buy_ItemMessage>);
const Serves platformPurchase(CG_Shop_Buy_Item_tgpMessage::type, sell<GC_Shop_Buy_Item_tgpMessage>);

// Offers of the day, from a table of their own.
struct Offers {
    static constexpr const char* name = "offers";
    std::vector<LimitedGoods> goods{};
    int32_t day = 0;
    void fields(Fields& f) { f(goods, day); }
};
// On a new day the old stock is dropped and each row starts again at its full limit. Both handlers
// come through here, so a purchase cannot use yesterday's stock.
std::vector<LimitedGoods>& offersOf(Visit& visit) {
    auto& offers = visit.player.record<Offers>();
    if (!Calendar::isNewDay(offers.day)) return offers.goods;
    offers.goods.clear();
    for (const auto& row : offPriceData()) offers.goods.push_back({row.id, row.limit});
    return offers.goods;
}
const Serves offers(CG_LimitedGoodsShowMessage::type, [](Visit& visit) {
    visit.reply.add(GC_LimitedGoodsShowMessage{.goods = offersOf(visit),
                                               .start = Calendar::midnight(0),
                                               .end = Calendar::midnight(1),
                                               .now = Long::of(epochMilliseconds())});
});
const Serves offerTaken(CG_LimitedGoodsBuyMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_LimitedGoodsBuyMessage>().id;
    auto& goods = offersOf(visit);
    // The player's list knows how many are left, the table knows the price and the goods; the
    // offer must be in both.
    const auto offer = std::ranges::find(goods, id, &LimitedGoods::id);
    const auto row = std::ranges::find(offPriceData(), id, &OffPriceTempData::id);
    if (offer == goods.end() || offer->left < 1 || row == offPriceData().end())
        return visit.reply.refuse(GC_LimitedGoodsBuyMessage::type, Refusal::SOLD_OUT);
    if (!pay(visit, GOLD, row->nowPrice)) return visit.reply.refuse(GC_LimitedGoodsBuyMessage::type, Refusal::NO_GOLD);
    // Lowered after the payment and before the reply, so a refusal uses up nothing and the client
    // sees the new number.
    --offer->left;
    visit.reply.add(GC_LimitedGoodsBuyMessage{*offer});
    give(visit, {{row->type, row->itemId, 1}});
});

}  // namespace
