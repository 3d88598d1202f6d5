/*
 * Shows received items in a pop-up window, in a row of four columns. showGiftBox() is the way in,
 * for callers of the header and for the gift reply handled here; it opens the window and hands
 * title and items to update(). Clearing the window can also move the new player's guide on.
 */
#include "ui/panel/giftBoxPanel.h"

#include "globals/userData.h"
#include "net/message/gift.h"
#include "ui/common/newGuide.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/panel.h"
#include "ui/kit/replyTo.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"

namespace {

class GiftBoxPanel final : public BasePanel {
public:
    GiftBoxPanel() : BasePanel({.panelId = 20, .isMask = true, .isPopType = true, .picture = "panel_giftBoxBg"}) {}

    void update(std::vector<BagItemVo> items, GiftTitle title) {
        // The order must follow GiftTitle, whose value is the index: prize is 2 and takes the
        // third name.
        constexpr std::string_view titles[]{"bag_panelTitle_giftBox", "activity_panelTitle_robFood",
                                            "activity_panelTitle_getPrize"};
        _title->show(titles[static_cast<size_t>(title)]);
        centreAcross(*_title);
        _items->show(std::move(items));
    }

    void clear() override {
        _items->show(std::vector<BagItemVo>());
        // The step is raised before the call, so the stored step and the started one agree. It
        // then differs from GIFT_BOX, so another clear() does not raise it again.
        if (UserData.newGuidIndex == GuideStep::GIFT_BOX) NewGuide::getInstance().toStepGuide(++UserData.newGuidIndex);
    }

private:
    void initChildUI() override {
        _title = picture("", {0, -14});
        // Centres four cells of 90: in a frame 500 wide, left is (500 - 360) / 2 = 70.
        const double left = (frameWidth() - 4 * STEP) / 2, middle = frameHeight() / 2;
        _items = put(make<PagedCells<PrizeItem>>(CellGrid{.columns = 4,
                                                          .step = {STEP, 0},
                                                          .empty = EmptyCell::hidden,
                                                          .pager = Point{2 * STEP - 35, 110},
                                                          .leastPages = 0}),
                     {left, middle - 60});
    }

    void closeHandler() override {
        BasePanel::closeHandler();
        NewGuide::getInstance().goOn();
    }

    static constexpr double STEP = 90;
    Ref<Image> _title;
    Ref<PagedCells<PrizeItem>> _items;
};
const PanelEntry<GiftBoxPanel> entry{"giftBoxPanel"};

void showContents(const GC_Gift_OpenMessage& gift) {
    // An empty gift or a late reply opens no window.
    if (!gift.items.empty() && !replyIsLate()) showGiftBox(EquipUtil::parseArr(gift.items));
}
const OnReply<&showContents> onOpened;

}  // namespace

void showGiftBox(std::vector<BagItemVo> items, GiftTitle title) {
    // Without a window from openPanel() the items are dropped and nothing is shown.
    if (auto* const window = openPanel<GiftBoxPanel>()) window->update(std::move(items), title);
}
