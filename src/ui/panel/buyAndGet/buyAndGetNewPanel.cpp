/*
 * Lays out and fills one look of the two-for-one offer; TwoForOnePanel supplies the rest and takes
 * the three button pictures given to the constructor. initChildUI() places the fixed pictures and
 * the empty fields, and showOffer() fills those fields from the offer, the shop table and the
 * parsed gift. It runs on the same offer message and the same two text templates as
 * BuyAndGetPanel.
 */
#include "data/shop.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/common/prizeIcons.h"
#include "ui/panel/nowMoney/twoForOnePanel.h"
#include "util/bagItem.h"

namespace {

class BuyAndGetNewPanel final : public TwoForOnePanel {
public:
    BuyAndGetNewPanel()
        : TwoForOnePanel({.panelId = 322,
                          .isMask = true,
                          .size = {620, 480},
                          .picture = "BuyAndGetNew_bg",
                          .title = "BuyAndGetNew_title"},
                         {"BuyAndGetNew_buyBtn", "BuyAndGetNew_getRewardBtn", "BuyAndGetNew_haveReceiveBtn"}) {}

    void open(bool centred) override {
        TwoForOnePanel::open(centred);
        // A shift from where the base has put the panel, so it has to follow the base call.
        x += 50;
    }

private:
    void initChildUI() override {
        picture("BuyAndGetNew_hero", {20, 150}, {170, 240});
        picture("BuyAndGetNew_subtitle", {110, 42}, {400, 26});
        _description = text({.at = {30, 76}, .width = 560, .size = 13, .align = "center"});
        picture("BuyAndGetNew_giftFrame", {200, 108}, {394, 130});
        // The first pair fixes the type for both, so 250.0 must stay a double: an int x could not
        // go into the Point without narrowing. This x hides the panel's own within the loop.
        for (const auto& [icon, x] : {std::pair{&_pack, 250.0}, {&_gift, 464}})
            (*icon = put(make<GiftItem>(), {x, 116}))->setBgVisible(false);
        picture("BuyAndGetNew_free", {362, 150}, {72, 26});
        _packName = text({.at = {210, 210}, .width = 160, .color = Ink::gold, .align = "center"});
        _giftText = text({.at = {414, 210}, .width = 176, .color = Ink::gold, .align = "center"});
        picture("BuyAndGetNew_prizeTitle", {297, 244}, {200, 22});
        _contents = put(make<PrizeIcons>(PrizeIcons::Look{.columns = 4, .step = {70, 66}, .side = 56}), {264, 274});
        _periods = text({.at = {30, 416}, .width = 400, .color = Ink::gain});
        addActionButton({456, 412}, ButtonUtil::BigActBtn);
    }
    void showOffer(const GC_TWOFORONE_OPENMessage& offer) override {
        const auto& pack = offer.pack;
        const auto* const row = shopData().find(pack.shopId);
        const auto gift = EquipUtil::parseGift(pack.giftId);
        _contents->show(gift);
        // Four columns of step 66: nine to twelve gifts make three lines, and 3 * 66 * 2/3 is 132,
        // as high as two full lines. The scale is set on every offer, so a short gift after a long
        // one gets its full size back.
        _contents->scale(gift.size() > 8 ? 2.0 / 3 : 1);  // a third line in the height of two
        _pack->setIconPng(pack.shopId, GiftItem::article);
        _gift->setIconPng(pack.giftId, GiftItem::gift);
        // The shop table may lack the row; the name is then left empty while the rest of the offer
        // still shows.
        _packName->mytext(row ? row->name : "");
        _periods->myHtmlText(substitute(getString("buyAndGetNew_txt4"),
                                        {periodText(pack.buyStart, pack.buyEnd, "-", DateForm::withoutYear),
                                         periodText(pack.claimStart, pack.claimEnd, "-", DateForm::withoutYear)}));
        _description->myHtmlText(substitute(getString("buyAndGet_txt1"), {offer.first, offer.second}));
        _giftText->myHtmlText(substitute(getString("buyAndGet_txt2"), {offer.second}));
    }

    Ref<GameTextField> _description, _packName, _giftText, _periods;
    Ref<GiftItem> _pack, _gift;
    Ref<PrizeIcons> _contents;
};
const PanelEntry<BuyAndGetNewPanel> entry{"buyAndGetNewPanel", TwoForOnePanel::ACTIVITY};

}  // namespace
