/*
 * Lists the materials that can be taken back and sends the request for them. The list decides
 * whether the button is enabled, and the confirmation turns it off again.
 */
#include "net/message/treasure.h"
#include "ui/kit/prizeGrid.h"
#include "ui/kit/window.h"

namespace {

// Gives back what was staked on treasures that never became full.
class TreasureGetPanel final : public BasePanel {
public:
    TreasureGetPanel()
        : BasePanel({.panelId = 428,
                     .isMask = true,
                     .size = {460, 310},
                     .picture = "panel2_bg",
                     .title = "treasureGet_title",
                     .close = {"button2_close"}}) {}

    void updata(const GC_BACK_MATERIAL_LISTMessage& list) {
        _materials->show(list.materials);
        // With nothing to take back there is nothing to ask for.
        _take->enable(!list.materials.empty());
    }
    void success(const GC_PICK_BACK_MATERIALMessage&) {
        // The materials stay in view, but the button is off so that they are not asked for twice.
        _take->enable(false);
        AutoTip::claimed();
    }
    // An empty list does both jobs: it empties the grid and disables the button.
    void clear() override { updata({}); }

private:
    void initChildUI() override {
        centreAcross(*picture("treasureGet_wordInfo", {0, 46}));
        picture("treasureGet_contentBg", {26, 80}, {408, 160});
        const PageLook arrows{.left = "button2_pre1Btn", .right = "button2_next1Btn"};
        _materials = put(makePrizeGrid({.columns = 4, .step = {96, 0}, .pager = Point{127, 106}, .pagerLook = arrows},
                                       "treasureGet_itemBg"),
                         {43, 92});
        _take = button({.at = {0, 254}, .word = "treasureGet_btnWord", .background = "button2_dailyBtn"},
                       [] { send(CG_PICK_BACK_MATERIALMessage{}); });
        centreAcross(*_take);
        // Must follow the making of the grid and the button, as it uses both.
        clear();
    }

    Ref<PrizeGrid> _materials;
    Ref<Button> _take;
};
const PanelEntry<TreasureGetPanel> entry{"treasureGetPanel"};
const ReplyTo<&TreasureGetPanel::updata> onList;
const ReplyTo<&TreasureGetPanel::success> onTaken;

}  // namespace
