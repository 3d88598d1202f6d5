/*
 * Shows two ladders of gift packs, one along a bent path of seven boxes and one as a row of four.
 * Each panel sends a request when asked, and the reply supplies only a count: the packs come from
 * the client's own tables, turned into tiers by tiersOf and handed with that count to showTiers.
 * The first panel adds a side area with picture, name and price ratio for one tier; the second
 * adds only a slogan and a backing.
 */
#include <cmath>

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/discount.h"
#include "data/gift.h"
#include "net/message/packLadder.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/tierLadder.h"
#include "ui/kit/window.h"
#include "util/colorUtil.h"
#include "util/utils.h"

// The two ladders whose packs stand in tables of the client.
namespace {

std::vector<Tier> tiersOf(const std::vector<OffPriceGiftData>& packs) {
    std::vector<Tier> tiers;
    // The fields go in by position, so this order has to match that of Tier. The order of the
    // table is kept and becomes the order of the boxes.
    for (const auto& pack : packs) tiers.push_back({pack.id, pack.id1, pack.price, pack.worth});
    return tiers;
}

// Seven tiers along a path that turns at the right.
class OffPriceGiftPanel final : public TierLadder {
public:
    // Seven boxes need six segments, one between each box and the next. The segments are measured
    // from the line's own corner: the first starts at 145, and with the line's 95 that gives 240,
    // the x of the first box.
    OffPriceGiftPanel()
        : TierLadder({.panelId = 204, .isMask = true, .size = {626, 500}, .title = "offPriceGift_title"},
                     {.prefix = "offPriceGift_",
                      .boxes = {{240, 110}, {385, 110}, {530, 110}, {530, 260}, {385, 260}, {240, 260}, {95, 260}},
                      .line = {95, 100},
                      .segments = {{145, 4, 145, 12},
                                   {290, 4, 145, 12},
                                   {429, 10, 12, 150},
                                   {290, 154, 145, 12},
                                   {145, 154, 145, 12},
                                   {0, 154, 145, 12}},
                      .tip = "offPriceGift_tip",
                      .button = ButtonUtil::SmallActBtn,
                      .tipWidth = 170,
                      .bottom = 356}) {}

    void ask() override { send(CG_Get_Buy_Next_InfoMessage{}); }
    void update(const GC_Get_Buy_Next_InfoMessage& offer) { showTiers(tiersOf(offPriceGiftData()), offer.num); }

private:
    void initChildUI() override { buildLadder(); }
    void buildDetails() override {
        inset({40, 58, 110, 110});
        _large = put(make<SWFLoader>(), {60, 73});
        _large->resize(70, 80);
        _name = text({.at = {30, 170}, .width = 130, .align = "center"});
        text({.at = {400, _look.bottom}, .color = Ink::gold})->mytext("Giá còn (/10):");
        (_about = picture("offPriceGift_about", {490, _look.bottom}, {22, 20}))->visible = false;
        (_off = put(make<DigitSlot>(), {515, _look.bottom}))->show(0);
    }
    void showDetails(int, const Tier& tier) override {
        // A worth of 0 would divide by zero, so it gives 0 instead. A price of 50 for a worth of
        // 100 gives 5 out of 10.
        const double exact = tier.worth ? double(tier.price) / tier.worth * 10 : 0;
        _off->show(Utils::formatNum(exact, 2));
        // The mark appears only when two decimals can't hold the ratio. 98 of 300 is 3.2666...,
        // which rounds to 3.27 and differs, so it shows; 5 stays 5, so it stays hidden.
        _about->visible = std::round(exact * 100) / 100 != exact;
        // A gift that isn't in the table leaves picture, name and tooltip empty, so nothing of the
        // tier shown before remains.
        const auto* const gift = gifBoxData().find(tier.giftId);
        _large->load(gift ? ResourcePath.getPropUrl(gift->imgKey) : "");
        _name->mytext(gift ? gift->name : "");
        tooltip(*_large, gift ? gift->des : "", 170);
    }
    void paintBox(View& box, Image& frame, bool selected, bool reached) const override {
        frame.show(symbol(selected ? "giftBg1" : "giftBg"));
        ColorUtil::greyUnless(reached, box);
    }
    double pictureSize(int place) const override { return place == 2 || place == 6 ? 80 : 65; }
    void take(int, const Tier& tier) override { buy(tier); }

    Ref<SWFLoader> _large;
    Ref<GameTextField> _name;
    Ref<Image> _about;
    Ref<DigitSlot> _off;
};
const PanelEntry<OffPriceGiftPanel> path{"offPriceGiftPanel", 257};
const ReplyTo<&OffPriceGiftPanel::update> onPath;

class OffPriceGiftNewTempPanel final : public TierLadder {
public:
    OffPriceGiftNewTempPanel()
        : TierLadder({.panelId = 299, .isMask = true, .size = {626, 520}, .title = "offPriceGiftTempNew_title"},
                     {.prefix = "offPriceGiftTempNew_", .boxes = {{100, 170}, {240, 170}, {380, 170}, {520, 170}}}) {}

    void ask() override { send(CG_BUY_YUEYAOMessage{}); }
    void update(const GC_BUY_YUEYAOMessage& bought) { showTiers(tiersOf(offPriceGiftTempData()), bought.num); }

private:
    // The slogan and the backing are added before the ladder, so that the boxes come after them
    // among the children.
    void initChildUI() override {
        picture("offPriceGiftTempNew_slogan", {113, 62}, {400, 30});
        inset({30, 264, 566, 112});
        buildLadder();
    }
};
const PanelEntry<OffPriceGiftNewTempPanel> row{"offPriceGiftNewTempPanel"};
const ReplyTo<&OffPriceGiftNewTempPanel::update> onRow;

}  // namespace
