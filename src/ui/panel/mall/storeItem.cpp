/*
 * Draws the cells of a shop and offers two kinds that differ in how they buy. The base class shows
 * an article and keeps a copy of it, which the purchase later reads. One kind buys the article's
 * own number through buyHandler; the other has a counter and hands its value to a panel that asks
 * again. createStoreItem chooses between them by the platform's number.
 */
#include "ui/panel/mall/storeItem.h"

#include "com/zolt/resource/resourcePath.h"
#include "globals/userData.h"
#include "manager/link/shops.h"
#include "ui/common/autoTip.h"
#include "ui/kit/ask.h"
#include "ui/kit/buyShopRow.h"

StoreItem::StoreItem() : _picture(make<SWFLoader>()) {
    _bg = picture("mall_mallItemBg_new");
    put(_picture, {30, 15});
    _picture->scale(0.8);
    _badge = picture("", {85, -9});
    _name = text({.at = {0, 80}, .width = _bg->width(), .height = 22, .align = "center"});
    _price = text({.at = {85, 108}});
}

void StoreItem::update(const ShopTemplateData& article) {
    _data = article;
    // A discount goes before the hot mark: a hot article at 80 gets only the discount badge, and
    // at 100 it gets the hot one.
    _badge->show(article.discount < 100 ? "mall_discount" : article.isHot ? "mall_hot" : "");
    _picture->load(ResourcePath.getPropUrl(article.imgKey));
    _name->mytext(article.name);
    // The price is for the whole bundle: 5 each with a num of 10 shows 50.
    _price->mytext(std::to_string(article.due() * article.num));
    tooltip(*_picture,
            substitute(getString("mall_propTip"), {Ink::label.code(), article.name, Ink::label.code(), article.des}),
            170);
}

void StoreItem::clear() {
    // Dropping the article is what stops a purchase from an empty cell, because buyHandler returns
    // on id 0 and the button stays as it is.
    _data = {};
    _badge->show("");
    _picture->clear();
    _name->mytext("");
    _price->mytext("");
    tooltip(*_picture, "");
}

void StoreItem::buyHandler() {
    if (!_data.id) return;
    // With a waveId of 10, a player who has reached 9 gets the article's own tip instead, and one
    // at 10 can buy.
    if (_data.waveId > UserData.maxWaveId) return AutoTip::addItem(_data.waveTip);
    BuyUtil::buyItem(_data.froms, _data.id, _data.num);
}

namespace {

class MallStoreItem final : public StoreItem {
public:
    MallStoreItem() {
        picture("mall_goldIcon", {58, 103});
        const auto buy = button({.word = "mall_wordBuy"}, [this] { buyHandler(); });
        // The button is moved only after it has been made, because its width is needed to centre
        // it: 130 of background and 70 of button leave 30 on the left.
        buy->moveTo({middle(buy->width()), 133});
    }
};

// Asks how many, and once more before it buys.
class FacebookStoreItem final : public StoreItem {
public:
    FacebookStoreItem() {
        _count = put(make<CountField>(CountField::Look{.width = 60, .minus = "mall_reduceBtn", .plus = "mall_addBtn"}),
                     {6, 106});
        const auto buy =
            button({.word = "facebookMall_buyLabel", .background = ButtonUtil::BigBlue}, [this] { ask(); });
        buy->moveTo({middle(buy->width()), 133});
        picture("face_goldIcon", {-14, -11})->scale(0.8);
        // The base class writes to _price, so putting another field in its place is enough for the
        // price to appear in the corner.
        _price->removeFromParent();
        _price = text({.at = {-15, 11}, .width = 50, .size = 15, .bold = true, .align = "center"});
    }
    // The base gets a copy with a num of 1 and so shows the price of a single piece, while the
    // article's own number becomes the counter's first value. At 5 each and a num of 10, the price
    // reads 5 and the counter 10.
    void update(const ShopTemplateData& article) override {
        auto single = article;
        single.num = 1;
        StoreItem::update(single);
        _count->value(article.num);
    }
    void clear() override { _count->value(1); }  // what it shows can still be bought

private:
    void ask() {
        if (!_data.id) return;
        LinkManager::toAlertMallBuyPanel(Lives(lifeAround(*this)), _data, _count->value());
        // Reset only after the count has been handed over, so the next purchase starts from one.
        _count->value(1);
    }
    Ref<CountField> _count;
};

}  // namespace

Ref<StoreItem> createStoreItem(int platform) {
    constexpr int FACEBOOK = 4;
    if (platform == FACEBOOK) return make<FacebookStoreItem>();
    return make<MallStoreItem>();
}
