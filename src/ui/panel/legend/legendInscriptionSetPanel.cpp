/*
 * Lets the player set the kind, the grade and the number of rolls for the automatic inscription.
 * show() fills the choices for one row of an item, and start() closes this window and hands the
 * goal to the inscription window, which does the rolling.
 */
#include "com/zolt/views/component/comboBox.h"
#include "manager/link/link.h"
#include "ui/component/inputTxt.h"
#include "ui/panel/legend/legendPanel.h"

namespace {

// The goal of the automatic inscription.
class LegendInscriptionSetPanel final : public BasePanel, public Shows<LegendMwBean, LegendVo> {
public:
    LegendInscriptionSetPanel()
        : BasePanel(
              legendWindow({.panelId = 776, .isPopType = true, .size = {340, 240}, .title = "legendMwSet_title"})) {}

    void show(LegendMwBean row, LegendVo item) override {
        constexpr int EXCELLENT = 3;
        _kinds = LegendRules::autoKinds(row, item);
        std::vector<std::string> labels;
        // Labels keep the order of _kinds, so start() can use the chosen index for both. Each kind
        // needs a row in the table, since the result is dereferenced at once.
        for (const int kind : _kinds)
            labels.push_back(
                std::ranges::find(legendInscriptAutoData(), kind, &LegendInscriptAutoTemplateData::skillType)->name);
        _kind->dataProvider(labels);
        const auto* current = legendInscriptionInfoData().find(row.curCode);
        // The row's present inscription is preselected by name; without a match the first kind is.
        const auto own = current ? std::ranges::find(labels, current->name) : labels.end();
        _kind->selectedIndex(own == labels.end() ? 0 : int(own - labels.begin()));
        // An index from 0, so 3 selects grade 4 once start() has added 1.
        _grade->selectedIndex(EXCELLENT);
        _count->num(10);
    }

private:
    void initChildUI() override {
        inset({24, 44, 292, 132});
        double top = 18;
        for (const char* label : {"铭文类型：", "铭文品质：", "铭文次数："})
            text({.at = {56, top += 40}, .color = Ink::label})->mytext(label);
        _count = put(make<InputTxt>(InputLook{.maxChars = 3, .width = 140},
                                    [this] {
                                        // An empty field or a leading zero becomes 1, so "05"
                                        // gives 1 and not 5.
                                        if (_count->text().empty() || _count->text()[0] == '0') _count->num(1);
                                    }),
                     {140, 136});
        centreAcross(*button({.at = {0, 188}, .word = "legendMwSet_word", .background = "legendMwSet_btn"},
                             [this] { start(); }));
        _grade = put(make<ComboBox>(140), {140, 96});
        _grade->rowCount(5);
        _grade->dataProvider({std::begin(LEGEND_GRADE_NAMES), std::end(LEGEND_GRADE_NAMES)});
        _kind = put(make<ComboBox>(140), {140, 56});
        _kind->rowCount(6);
    }
    void start() {
        constexpr uint32_t INSCRIPTION = 768;
        closePanel();
        // With no kinds to choose from, the window just closes and no run begins.
        if (const auto chosen = size_t(_kind->selectedIndex()); chosen < _kinds.size())
            showIn(INSCRIPTION,
                   given(LegendRules::AutoGoal{_kinds[chosen], _grade->selectedIndex() + 1, _count->num()}));
    }

    std::vector<int> _kinds;
    Ref<ComboBox> _kind, _grade;
    Ref<InputTxt> _count;
};
const PanelEntry<LegendInscriptionSetPanel> entry{"legendInscriptionSetPanel"};

}  // namespace
