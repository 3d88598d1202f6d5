/*
 * Gives the two-for-one window its pictures, its two items, a price and a countdown. The buying,
 * the claiming and the state of the button belong to the base, which calls showOffer() for each
 * offer before it sets the button.
 */
#include "ui/component/timerLabel.h"
#include "ui/kit/buyShopRow.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/nowMoney/twoForOnePanel.h"

namespace {

class NowMoneyPanel final : public TwoForOnePanel {
public:
    NowMoneyPanel()
        : TwoForOnePanel(
              {.panelId = 161, .isMask = true, .size = {615, 460}, .picture = "nowMoney_bg", .title = "nowMoney_title"},
              {"word_nowBuy", "word_getReward", "word_haveReceive"}) {}

    void clear() override {
        // The base is cleared first, then the parts that this class adds. The price is left as it
        // is, and the next showOffer() overwrites it.
        TwoForOnePanel::clear();
        _pack->clear();
        _gift->clear();
        _time->clear();
    }

private:
    void initChildUI() override {
        picture("nowMoney_pony", {20, 90}, {170, 230});
        picture("nowMoney_des", {200, 48}, {390, 30});
        picture("nowMoney_itemBg", {200, 90}, {390, 160});
        picture("nowMoney_buy", {250, 100});
        picture("nowMoney_use", {250, 222});
        picture("nowMoney_send", {362, 155});
        picture("nowMoney_gifts", {462, 100});
        picture("nowMoney_get", {462, 222});
        _pack = put(make<GiftItem>(), {248, 122});
        _gift = put(make<GiftItem>(), {460, 122});
        _price = text({.at = {200, 270}, .width = 122, .align = "right"});
        // The base's handlers use this button without a check, so it has to be added while the
        // window is built.
        addActionButton({330, 260}, ButtonUtil::BigActBtn);
        const auto label = picture("nowMoney_activityTime", {35, 328});
        // The countdown is placed 8 to the right of the label's edge, so it follows the width of
        // that picture.
        _time = put(make<TimerLabel>(getString("countDown"), TimeForm::days), {label->bounds().right() + 8, 328});
        text({.at = {35, 358}, .width = 545, .color = Ink::faint})->myHtmlText(getString("activityRules"));
    }

    void showOffer(const GC_TWOFORONE_OPENMessage& offer) override {
        // Both items come from the same pack but from different ids: the left one is the article
        // that is bought, the right one the gift that it brings.
        _pack->setIconPng(offer.pack.shopId, GiftItem::article);
        _gift->setIconPng(offer.pack.giftId, GiftItem::gift);
        _price->myHtmlText(shopPriceHtml(offer.pack.shopId));
        // Cleared in each case, so an offer without a running time doesn't keep the former one.
        // The countdown starts only before the claiming phase and with seconds left, and it clears
        // itself at its end.
        _time->clear();
        if (offer.phase < offer.CLAIMING && offer.seconds > 0)
            _time->countDown(offer.seconds, [this] { _time->clear(); });
    }

    Ref<GiftItem> _pack, _gift;
    Ref<GameTextField> _price;
    Ref<TimerLabel> _time;
};
const PanelEntry<NowMoneyPanel> entry{"nowMoneyPanel", 244};

}  // namespace
