/*
 * Lists all formulas with a radio button each, and sends the id of the chosen one. The rows, the
 * radio buttons and _formulas are filled in one pass and share one order, which is what lets
 * confirm() turn the selected index into an id. The furnace learns of the choice through the
 * server's reply, not from this window.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "data/alchemy.h"
#include "net/message/alchemy.h"
#include "ui/common/errorTip.h"
#include "ui/component/tickBox.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

// The formulas, of which the furnace works on one.
class AlchemyProductPanel final : public BasePanel {
public:
    AlchemyProductPanel()
        : BasePanel({.panelId = 498,
                     .isMask = true,
                     .isPopType = true,
                     .size = {600, 470},
                     .title = "Alchemy_formulaTitle"}) {}

    // An index of -1 means that none is chosen, which confirm() refuses.
    void clear() override { _choice->selectedIndex(-1); }

private:
    void initChildUI() override {
        inset({20, 40, 560, 334});
        const auto list = put(make<ScrollContainer>(530, 320, make<ScrollBar>()), {28, 47});
        // Each round must add exactly one radio button and one id. Skipping either would shift
        // every later choice to the wrong formula.
        for (const auto& formula : alchemyData()) {
            const auto row = productItem(formula);
            // Taken before the id is pushed, so the first row is at 0 and the third at 212.
            row->y = 106.0 * double(_formulas.size());
            list->addMyChild(row);
            _formulas.push_back(formula.id);
        }
        list->updateDisplayList();
        text({.at = {20, 382}, .width = 560, .color = Ink::faint, .align = "center"})
            ->myHtmlText("说明：1.每天可为自己添加1次材料并为好友添加1次；2.每天炼制上限为1次。");
        centreAcross(*button({.at = {0, 416}, .word = "Alchemy_sure", .background = ButtonUtil::BigYellow},
                             [this] { confirm(); }));
    }

    Ref<View> productItem(const AlchemyTemplateData& formula) {
        const auto row = make<View>();
        _choice->addRadioButton(row->put(make<RadioButton>(), {4, 38}));
        row->text({.at = {124, 34}, .color = Ink::gold, .size = 18, .bold = true})->mytext("=");
        // Item 0 is the product and stands left of the equals sign at x 32; the materials follow
        // on its right at 150, 240, 330 and so on.
        for (size_t i = 0; i < formula.items.size(); ++i) {
            const auto cell = row->put(make<PrizeItem>(), {i ? 60 + 90 * double(i) : 32, 0});
            cell->update(formula.items[i]);
            // The product alone shows an amount, as a range: min 1 and max 3 give "1-3".
            cell->numTxt()->mytext(i ? "" : substitute("{0}-{1}", {formula.min, formula.max}));
        }
        return row;
    }

    void confirm() {
        // Also keeps -1 from being turned into a huge index below.
        if (_choice->selectedIndex() < 0) return ErrorTip::getInstance().alert("请先选择一个配方");
        send(CG_Act_Alchemy_OptMessage{.formula = _formulas[size_t(_choice->selectedIndex())]});
        closePanel();
    }

    std::vector<int> _formulas;
    const Ref<RadioButtonGroup> _choice = make<RadioButtonGroup>();
};
const PanelEntry<AlchemyProductPanel> entry{"alchemyProductPanel"};

}  // namespace
