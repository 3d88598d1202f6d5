/*
 * Sells packs in steps, two side by side: the first step, and the earliest later one that is not
 * yet done with. Each reply rebuilds the contents of both places, with prices from the shop table
 * and a button that is enabled only while the pack is for sale. Buying closes the window, and so
 * does the end of the countdown. The server decides the state of each step; the window only
 * chooses which to show.
 */
#include "base/seconds.h"
#include "data/shop.h"
#include "globals/constObject.h"
#include "net/message/tradeEvents.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"
#include "util/bagItem.h"
#include "util/itemTooltips.h"

namespace {

using Ladder = GC_Act_Ladder_BuyMessage;
// Stands outside the panel because ActLadderItem, defined before it, needs the panel's id to close
// the window after a purchase.
constexpr PanelFlags WINDOW{.panelId = 490,
                            .isMask = true,
                            .size = {530, 390},
                            .picture = "actLadder_bg",
                            .title = "actLadder_title",
                            .close = {"actLadder_closeBtn"}};

// One pack of the ladder. From the third on its list price is struck through.
class ActLadderItem final : public View {
public:
    explicit ActLadderItem(bool isFirst) {
        picture(isFirst ? "actLadder_gift1Bg" : "actLadder_gift2Bg", {}, {WIDTH, 270});
        // Everything that changes goes into this view, so clear can drop it whole and the
        // background stays.
        _offer = put(make<View>(), {});
    }
    void updata(size_t index, const Ladder::Step& step) {
        clear();
        const auto pack = EquipUtil::getBagItemVo({Prize::GIFT_BOX, step.giftId, 1});
        _offer->text({.at = {0, 14}, .width = WIDTH, .color = Ink::gold, .size = 14, .bold = true, .align = "center"})
            ->mytext(pack.name);
        const auto picture = _offer->put(make<GiftItem>(), {70, 48});
        picture->setIconPng(step.giftId, GiftItem::gift);
        tooltip(*picture, BagItemUtil::getBagItemToolTip(pack), 160);
        // A step without a row in the shop table is shown without prices.
        if (const auto* const row = shopData().find(step.shopId)) addPrices(index, *row);

        const auto buy = _offer->button({.word = "actLadder_buyBtm",
                                         .background = index ? ButtonUtil::LongYellow : "actLadder_sureBtn",
                                         .id = uint32_t(index + 1)},
                                        [id = step.shopId] {
                                            buyShopRow(id);
                                            UIManager::closePanel(WINDOW.panelId);
                                        });
        buy->moveTo({(WIDTH - buy->width()) / 2, 220});
        buy->enable(step.state == Ladder::FOR_SALE);
    }
    void clear() { _offer->removeChildren(); }

private:
    static constexpr double WIDTH = 220;

    // The first pack shows its cost alone and the second one price. From the third on there are
    // two prices: with a badge and a cost of 300, that is 1000 struck through and 300 beneath it.
    void addPrices(size_t index, const ShopTemplateData& row) {
        constexpr int LIST_PRICE = 1000;
        // Two shop rows named in ConstObject carry a badge, and with it the fixed list price; for
        // other rows the list price is simply the cost.
        const std::string_view badge = row.id == ConstObject.shop1Id   ? "actLadder_zhekou"
                                       : row.id == ConstObject.shop2Id ? "actLadder_zhekou2"
                                                                       : "";
        _offer->picture(badge, {156, 44});
        const int listed = badge.empty() ? row.cost : LIST_PRICE;
        if (index == 0) return addPrice("actLadder_oPrice", row.cost, 168);
        if (index == 1) return addPrice("actLadder_price", listed, 168);
        addPrice("actLadder_price1", listed, 156);
        // Added after the upper price, so that it is drawn over it: the line at 165 crosses the
        // figure that begins at 156.
        _offer->picture("actLadder_line", {116, 165}, {52, 4});
        addPrice("actLadder_price2", row.cost, 184);
    }
    void addPrice(std::string_view label, int gold, double top) {
        _offer->picture(label, {40, top});
        _offer->text({.at = {120, top}, .color = Ink::gold, .size = 14, .bold = true})->mytext(std::to_string(gold));
        _offer->picture("common_smallGoldIcon", {170, top});
    }

    Ref<View> _offer;
};

// Packs that are bought one after the other: the first is always on show, and beside it the next within reach.
class ActLadderPanel final : public BasePanel {
public:
    ActLadderPanel() : BasePanel(WINDOW) {}

    void updata(const Ladder& ladder) {
        const int seconds = wholeSeconds(ladder.millisecondsLeft.value());
        // No time left means that the activity is over, so the window closes before any pack is
        // drawn.
        if (!seconds) return closePanel();
        _time->countDown(seconds, [this] { closePanel(); });
        const auto& steps = ladder.steps;
        if (!steps.empty()) _first->updata(0, steps[0]);
        if (steps.size() < 2) return;
        size_t next = 1;
        // Passes over steps that are neither waiting nor for sale. If step 1 is done and step 2 is
        // for sale, step 2 is shown; if all are done, the loop stops at the last, so the index
        // stays valid.
        while (next + 1 < steps.size() && steps[next].state != Ladder::NOT_YET && steps[next].state != Ladder::FOR_SALE)
            ++next;
        _next->updata(next, steps[next]);
    }
    void clear() override {
        _time->clear();
        _first->clear();
        _next->clear();
    }

private:
    void initChildUI() override {
        _time = put(make<TimerLabel>("Còn lại: ", TimeForm::days), {195, 54});
        _first = put(make<ActLadderItem>(true), {34, 90});
        _next = put(make<ActLadderItem>(false), {276, 90});
    }
    Ref<TimerLabel> _time;
    Ref<ActLadderItem> _first, _next;
};
const PanelEntry<ActLadderPanel> entry{"actLadderPanel", 361};
const ReplyTo<&ActLadderPanel::updata> onLadder;

}  // namespace
