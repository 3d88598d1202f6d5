/*
 * Another look of the two-for-one offer, built on TwoForOnePanel with its own pictures, button
 * skins and places. The hero stands at the left, and the pack, its free gift and the gift's
 * contents fill the column from x 240. initChildUI() makes the fields once, and showOffer()
 * overwrites every one of them, so nothing of an earlier offer remains.
 */
#include "data/shop.h"
#include "ui/kit/texts.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/common/prizeIcons.h"
#include "ui/panel/nowMoney/twoForOnePanel.h"
#include "util/bagItem.h"

namespace {

class BuyAndGetPanel final : public TwoForOnePanel {
public:
    BuyAndGetPanel()
        : TwoForOnePanel({.panelId = 238,
                          .isMask = true,
                          .size = {680, 520},
                          .picture = "BuyAndGet_bg2",
                          .title = "BuyAndGet_title",
                          .close = {"BuyAndGet_close_default"}},
                         {"BuyAndGet_buyBtn", "BuyAndGet_getRewardBtn", "BuyAndGet_haveReceiveBtn"}) {}

private:
    void initChildUI() override {
        picture("BuyAndGet_heroImg", {20, 150}, {200, 280});
        picture("BuyAndGet_littleTitle", {240, 42}, {400, 28});
        _terms = text({.at = {240, 74}, .width = 400, .color = Ink::gold, .align = "center"});
        picture("BuyAndGet_getGiftBg", {240, 100}, {400, 125});
        _pack = addCell({290, 110});
        _gift = addCell({510, 110});
        picture("BuyAndGet_freeWord", {404, 140});
        _packName = text({.at = {250, 195}, .width = 160, .align = "center"});
        _giftName = text({.at = {470, 195}, .width = 160, .align = "center"});
        picture("BuyAndGet_prizeTitle", {240, 232}, {160, 26});
        // Five columns, so ten gifts fill two lines that end at 266 + 74 + 56 = 396, above the
        // button at 416. In width they reach 272 + 4 * 70 + 56 = 608, inside the frame that ends
        // at 640.
        _contents = put(make<PrizeIcons>(PrizeIcons::Look{.columns = 5, .step = {70, 74}, .side = 56}), {272, 266});
        addActionButton({385, 416}, "BuyAndGet_btn_default");
        _periods = text({.at = {35, 462}, .width = 610, .color = Ink::faint});
    }
    // Makes an icon cell without its own background, since the wide frame picture placed before it
    // already lies behind.
    Ref<GiftItem> addCell(Point at) {
        const auto cell = put(make<GiftItem>(), at);
        cell->setBgVisible(false);
        return cell;
    }

    void showOffer(const GC_TWOFORONE_OPENMessage& offer) override {
        const PackWithGift& pack = offer.pack;
        _pack->setIconPng(pack.shopId, GiftItem::article);
        _gift->setIconPng(pack.giftId, GiftItem::gift);
        _contents->show(EquipUtil::parseGift(pack.giftId));
        const auto* const article = shopData().find(pack.shopId);
        // Without a row in the shop table the name is cleared, so that the one from an earlier
        // offer does not stay.
        _packName->mytext(article ? article->name : "");

        // Gives both spans the same form, without the year; the template takes the buying period
        // first and the claiming period second.
        const auto period = [](Long start, Long end) { return periodText(start, end, "-", DateForm::withoutYear); };
        _periods->myHtmlText(substitute(getString("buyAndGet_txt4"),
                                        {period(pack.buyStart, pack.buyEnd), period(pack.claimStart, pack.claimEnd)}));
        _terms->myHtmlText(substitute(getString("buyAndGet_txt1"), {offer.first, offer.second}));
        _giftName->myHtmlText(substitute(getString("buyAndGet_txt2"), {offer.second}));
    }

    Ref<GiftItem> _pack, _gift;
    Ref<PrizeIcons> _contents;
    Ref<GameTextField> _terms, _packName, _giftName, _periods;
};
const PanelEntry<BuyAndGetPanel> entry{"buyAndGetPanel", TwoForOnePanel::ACTIVITY};

}  // namespace
