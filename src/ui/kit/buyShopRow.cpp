/*
 * Sends purchases and shows what they brought. Each way to buy goes through purchase, which picks
 * the message for the platform; the two reply handlers then lead both kinds of answer into
 * showBought, together with the request that was asked. The id and the number therefore come from
 * the request, and only the payment text from the reply.
 */
#include "ui/kit/buyShopRow.h"

#include "data/shop.h"
#include "globals/platformParam.h"
#include "net/message/shop.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/rewards.h"
#include "ui/common/session.h"
#include "ui/kit/texts.h"
#include "util/jsUtil.h"

namespace {

Request purchase(int froms, int id, int num, std::string_view first = {}, std::string_view second = {}) {
    if (Launch.platform == PlatformParam.OGP)
        return CG_Shop_Buy_Item_tgpMessage{froms, id, num, std::string(first), std::string(second)};
    return CG_Shop_Buy_ItemMessage{froms, id, num, std::string(first), std::string(second)};
}

// Where the platform takes the money, its page has the last word; elsewhere the goods are the player's now.
void showBought(std::string_view payment, int froms, int id, int num) {
    // A payment text means that the goods are not paid yet, so no reward is shown here.
    if (!payment.empty()) return JSUtil::buyItem(payment, num);
    if (froms == GoodsSource::ITEMS) return showRewards({{Prize::ITEM, id, num}});
    // Only the shop table is searched; with another source, or an id it does not have, the
    // purchase ends without a message.
    const auto* const article = froms == GoodsSource::SHOP ? shopData().find(id) : nullptr;
    if (!article) return;
    // A row may hold several pieces: one with 5 of an item, bought 3 times, shows 15.
    if (article->itemNum > 0) return showRewards({{article->itemType, article->itemId, article->itemNum * num}});
    AutoTip::addItem(substitute("Đã mua {0}.", {article->name}));  // a deposit, a membership
}
void onShop(const GC_Shop_Buy_ItemMessage& reply, const CG_Shop_Buy_ItemMessage& asked) {
    showBought(reply.urlparam, asked.froms, asked.id, asked.num);
}
void onPlatform(const GC_Shop_Buy_Item_tgpMessage& reply, const CG_Shop_Buy_Item_tgpMessage& asked) {
    showBought(reply.urlparam, asked.froms, asked.id, asked.num);
}
const OnReply<&onShop> shopReply;
const OnReply<&onPlatform> platformReply;

}  // namespace

void BuyUtil::buyItem(int froms, int id, int num, std::string_view first, std::string_view second) {
    send(purchase(froms, id, num, first, second));
}
void buyShopRow(int id, int num) { BuyUtil::buyItem(GoodsSource::SHOP, id, num); }
void buyShopRow(int id, int num, Life& life, FollowUp then) {
    send(purchase(GoodsSource::SHOP, id, num), life, std::move(then));
}
// Hands over the purchase together with the request for the new state, and passes `rest` along to
// keep the buttons back meanwhile.
void buyShopRow(int id, int num, const Request& state, const std::shared_ptr<void>& rest) {
    Session::sendThenAsk(purchase(GoodsSource::SHOP, id, num), state, rest);
}

bool isShopRow(int id) { return shopData().find(id) != nullptr; }

std::string shopPriceHtml(int id) {
    // The row can be missing, so it is tested before its price is read.
    const auto* const article = shopData().find(id);
    return article ? labelValueHtml("Giá (vàng): ", article->due()) : "";
}
