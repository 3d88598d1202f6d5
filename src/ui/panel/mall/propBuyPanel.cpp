/*
 * Two small windows around a purchase. The first offers one article on the spot: offer() looks it
 * up in the shop, item or banner table and the result fills a store cell. The second asks before a
 * purchase, keeping it as a stored call until the player agrees. The two do not call each other.
 */
#include "data/banner.h"
#include "data/item.h"
#include "globals/platformParam.h"
#include "manager/link/shops.h"
#include "net/message/shop.h"
#include "ui/kit/ask.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/question.h"
#include "ui/kit/window.h"
#include "ui/panel/mall/storeItem.h"
#include "util/jsUtil.h"

namespace {

// The article as it is offered here: a copy with the count and the discount of the offer.
std::optional<ShopTemplateData> offer(int froms, int id, int num, int discount) {
    ShopTemplateData article;
    // Items and banners share this filling. Fields it does not name keep their defaults, unlike an
    // article from the shop, whose row is copied whole.
    const auto describe = [&](const BagItemTemplate& item, int cost) {
        article.name = item.name;
        article.des = item.des;
        article.imgKey = item.imgKey;
        article.id = item.id;
        article.cost = cost;
    };
    if (froms == GoodsSource::SHOP) {
        const auto* const row = shopData().find(id);
        if (!row) return {};
        article = *row;
    } else if (const auto* const item = froms == GoodsSource::ITEMS ? propData().find(id) : nullptr) {
        describe(*item, item->cost);
    } else if (const auto* const banner = froms == GoodsSource::BANNERS ? vexilData().find(id) : nullptr) {
        describe(*banner, banner->cost);
    } else {
        // Reached for an unknown source as well as for an id missing from the item or banner
        // table.
        return {};
    }
    article.froms = froms;
    // A count of 0 or less becomes 1, and a discount of 0 or less becomes 100; a discount of 80
    // stays 80. Both replace what the shop row held, and since the article is a copy the table is
    // untouched.
    article.num = std::max(num, 1);
    article.discount = discount > 0 ? discount : 100;
    return article;
}

// What the player lacks, bought where he stands.
class PropBuyPanel final : public BasePanel, public Shows<int, int, int, int> {
public:
    PropBuyPanel()
        : BasePanel({.panelId = 27,
                     .isMask = true,
                     .isPopType = true,
                     .frame = FrameStyle::small,
                     .title = "propBuy_title"}) {}

    void show(int froms, int itemId, int num, int discount) override {
        _count->myHtmlText(labelValueHtml("Số lượng: ", num));
        const auto article = offer(froms, itemId, num, discount);
        // Without an article the cell is hidden, so that one from an earlier call is not offered
        // again.
        _goods->visible = bool(article);
        if (article) _goods->update(*article);
    }
    void clear() override {
        _goods->clear();
        _count->mytext("");
    }

private:
    void initChildUI() override {
        // The platform decides the kind of cell, so it is made by the factory and placed
        // afterwards.
        _goods = createStoreItem(Launch.platform);
        put(_goods, {30, 48});
        _count = text({.at = {184, 62}, .width = 150, .size = 14, .align = "center"});
        button({.at = {210, 96}, .background = ButtonUtil::BigYellow, .label = "Cửa hàng"},
               [] { LinkManager::toMall(); });
        // What follows is for this one platform; anything meant for the others too has to stand
        // above this line.
        if (Launch.platform != PlatformParam.QQ_YELLOW) return;
        button({.at = {210, 138}, .background = ButtonUtil::BigYellow, .label = "Hội viên"}, JSUtil::rechargeMoney);
        text({.at = {184, 178}, .width = 150, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("qqVipFavorable"));
    }
    Ref<GameTextField> _count;
    Ref<StoreItem> _goods;
};
const PanelEntry<PropBuyPanel> quickBuy{"propBuyPanel"};

// Asks once more before a purchase, where the platform wants it so.
class AlertMallBuyPanel final : public QuestionPanel, public Shows<Lives, ShopTemplateData, int> {
public:
    AlertMallBuyPanel()
        : QuestionPanel({.panelId = 76, .isMask = true, .isPopType = true, .picture = "panel_smallBg"}) {}

    void show(Lives about, ShopTemplateData article, int count) override {
        speakOf(std::move(about));
        // The price asked about is the due price of one times the count: 80 for one and a count of
        // 3 gives 240.
        _question->myHtmlText(
            substitute("Mua <b>{0}</b> * {1}<br>{2} Vàng?", {article.name, count, article.due() * count}));
        // Article and count are copied into the call, so it buys just what the question named,
        // even though the arguments are gone by then.
        _buy = [article, count] { BuyUtil::buyItem(article.froms, article.id, count); };
    }
    // Drops the stored purchase so that it cannot outlast its question.
    void clear() override { _buy = {}; }

private:
    void initChildUI() override {
        _question = text({.at = {20, 50}, .width = frameWidth() - 40, .size = 14, .align = "center"});
        button({.at = {frameWidth() / 2 - 100, 140}, .word = "word_sure1"}, [this] {
            // The purchase runs before the panel closes, since clear() empties _buy.
            act(_buy);
            closePanel();
        });
        button({.at = {frameWidth() / 2 + 20, 140}, .word = "word_cancel1"}, [this] { closePanel(); });
    }
    Call _buy;
    Ref<GameTextField> _question;
};
const PanelEntry<AlertMallBuyPanel> question{"alertMallBuyPanel"};

}  // namespace
