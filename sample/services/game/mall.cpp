#include "base/clock.h"
#include "data/shop.h"
#include "net/message/shop.h"
#include "stock.h"

namespace {

const Serves goods(CG_Shop_TimeMessage::type,
                   [](Visit& visit) { visit.reply.add(GC_Shop_TimeMessage{.now = Long::of(epochMilliseconds())}); });

constexpr int32_t GOLD = 2;
const Serves purchase(CG_Shop_Buy_ItemMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Shop_Buy_ItemMessage>();
    const auto* const article = asked.froms == GoodsSource::SHOP ? shopData().find(asked.id) : nullptr;
    const int64_t price = article ? int64_t(article->discount ? article->price() : article->cost) * asked.num : 0;
    if (!article || asked.num < 1 || price > INT32_MAX || !pay(visit, GOLD, int32_t(price)))
        return visit.reply.refuse(GC_Item_Not_EnoughMessage::type, -1);
    visit.reply.add(GC_Shop_Buy_ItemMessage{.froms = asked.froms});
    give(visit, {{article->itemType, article->itemId, article->itemNum * asked.num}});
});

}  // namespace
