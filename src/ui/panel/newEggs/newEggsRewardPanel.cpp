/*
 * Shows a list of prizes in a grid of five columns and two rows, so ten fit on a page. The list is
 * moved into the grid and no copy is kept in the panel.
 */
#include "ui/kit/prizeGrid.h"
#include "ui/kit/window.h"

namespace {

class NewEggsRewardPanel final : public BasePanel, public Shows<std::vector<Prize>> {
public:
    NewEggsRewardPanel()
        : BasePanel({.panelId = 445,
                     .isMask = true,
                     .isPopType = true,
                     .size = {540, 335},
                     .frame = FrameStyle::tidings,
                     .title = "newEggs_rewardTitle"}) {}

    void show(std::vector<Prize> gifts) override { _giftBoxs->show(std::move(gifts)); }
    // Showing an empty list is the way to clear, so the prizes of the last opening don't remain in
    // the grid.
    void clear() override { show({}); }

private:
    void initChildUI() override {
        _giftBoxs =
            put(makePrizeGrid({.columns = 5, .rows = 2, .step = {96, 106}, .pager = Point{187, 222}}), {35, 58});
    }

    Ref<PrizeGrid> _giftBoxs;
};
const PanelEntry<NewEggsRewardPanel> entry{"newEggsRewardPanel", 340};

}  // namespace
