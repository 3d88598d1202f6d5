/*
 * Shows a list of prizes handed to it in pages of five columns by two rows. show passes the list
 * on to the paged cells, which fill the slots, and clear does the same with an empty list, so both
 * need initChildUI to have run. The panel keeps no copy of its own.
 */
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

class Slot final : public PrizeItem {
public:
    Slot() : PrizeItem({}, {"activity_equipBg_default", "activity_equipBg_over"}) {}
    // A prize whose itemType is zero stands for an empty place and clears the slot, so that
    // nothing of an earlier page stays in it.
    void update(const Prize& prize) {
        if (prize.itemType)
            PrizeItem::update(prize);
        else
            clear();
    }
};

// Any list of rewards, ten to a page.
class MonoPolyRewardPanel final : public BasePanel, public Shows<std::vector<Prize>> {
public:
    MonoPolyRewardPanel()
        : BasePanel({.panelId = 219,
                     .isMask = true,
                     .isPopType = true,
                     .size = {540, 310},
                     .picture = "monoPoly_bg4",
                     .title = "monoPoly_title2"}) {}

    void show(std::vector<Prize> gifts) override { _slots->show(std::move(gifts)); }
    void clear() override { show({}); }

private:
    void initChildUI() override {
        _slots = put(make<PagedCells<Slot>>(CellGrid{.columns = 5,
                                                     .rows = 2,
                                                     .step = {96, 110},
                                                     .empty = EmptyCell::cleared,
                                                     .pager = Point{195, 226},
                                                     .pagerLook = {.gap = 42}}),
                     {32, 40});
    }
    Ref<PagedCells<Slot>> _slots;
};
const PanelEntry<MonoPolyRewardPanel> entry{"monoPolyRewardPanel"};

}  // namespace
