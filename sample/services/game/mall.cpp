#include "base/clock.h"
#include "data/shop.h"
#include "net/message/shop.h"
#include "purse.h"
#include "saleTerms.h"
#include "stock.h"
#include "till.h"

namespace {

const Serves goods(CG_Shop_TimeMessage::type,
                   [](Visit& visit) { visit.reply.add(GC_Shop_TimeMessage{.now = Long::of(epochMilliseconds())}); });

Prize contentsOf(const ShopTemplateData& article, int32_t count) {
    return {article.itemType, article.itemId, article.itemNum * count};
}

template <class Reply>
void sell(Visit& visit) {
    constexpr int FAILED = -1, TOO_DEAR = -2;
    const auto asked = visit.asked<CG_Shop_Buy_ItemMessage>();
    const auto* const article = asked.froms == GoodsSource::SHOP ? shopData().find(asked.id) : nullptr;
    auto& till = visit.player.record<Till>();
    if (!article || asked.num < 1 || (article->limitNum > 0 && asked.num > article->limitNum - till.count(asked.id)))
        return visit.reply.refuse(GC_Item_Not_EnoughMessage::type, FAILED);
    const auto each = SaleTerms::priceOf(visit.player, *article);
    if (!each) return visit.reply.refuse(GC_Item_Not_EnoughMessage::type, FAILED);
    const int64_t price = int64_t(*each) * asked.num;
    if (price > INT32_MAX || !pay(visit, GOLD, int32_t(price)))
        return visit.reply.refuse(GC_Item_Not_EnoughMessage::type, TOO_DEAR);
    till.sell(asked.id, asked.num);
    visit.reply.add(Reply{.froms = asked.froms});
    if (article->itemNum > 0) give(visit, {contentsOf(*article, asked.num)});
    OnPurchase::tell(visit, asked);
}
const Serves purchase(CG_Shop_Buy_ItemMessage::type, sell<GC_Shop_Buy_ItemMessage>);
const Serves platformPurchase(CG_Shop_Buy_Item_tgpMessage::type, sell<GC_Shop_Buy_Item_tgpMessage>);

struct Offers {
    static constexpr const char* name = "offers";
    std::vector<LimitedGoods> goods{{8, 20}, {3, 5}, {5, 1}};
    void fields(Fields& f) { f(goods); }
};
const Serves offers(CG_LimitedGoodsShowMessage::type, [](Visit& visit) {
    constexpr int64_t DAY = 86'400'000;
    const int64_t now = epochMilliseconds();
    visit.reply.add(GC_LimitedGoodsShowMessage{.goods = visit.player.record<Offers>().goods,
                                               .start = Long::of(now - DAY),
                                               .end = Long::of(now + 2 * DAY),
                                               .now = Long::of(now)});
});
const Serves offerTaken(CG_LimitedGoodsBuyMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_LimitedGoodsBuyMessage>().id;
    auto& goods = visit.player.record<Offers>().goods;
    const auto offer = std::ranges::find(goods, id, &LimitedGoods::id);
    const auto* const article = shopData().find(id);
    if (offer == goods.end() || offer->left < 1 || !article || !pay(visit, GOLD, article->due()))
        return visit.reply.refuse(GC_LimitedGoodsBuyMessage::type, -1);
    --offer->left;
    visit.reply.add(GC_LimitedGoodsBuyMessage{*offer});
    give(visit, {contentsOf(*article, 1)});
});

}  // namespace
