/*
 * Shows gifts and lines of text on two pages that occupy the same spot of one window, with two
 * tabs to change between them. Both pages are filled at once by show, so changing tabs needs no
 * new data. The tabs merely switch which page is visible.
 */
#include "ui/kit/prizeGrid.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/textRow.h"
#include "ui/kit/window.h"

namespace {

// A page of gifts and a page of lines about them.
class CostTurnGiftPanel final : public BasePanel, public Shows<std::vector<Prize>, std::vector<std::string>> {
public:
    CostTurnGiftPanel()
        : BasePanel({.panelId = 389,
                     .isMask = true,
                     .isPopType = true,
                     .size = {540, 370},
                     .picture = "panel2_bg",
                     .title = "costTurn_title",
                     .close = {"button2_close"}}) {}

    // Choosing tab 0 runs the chosen callback, which hides the lines; until then both pages would
    // lie over each other.
    void ask() override { _tabs.choose(0); }
    void show(std::vector<Prize> gifts, std::vector<std::string> info) override {
        _gifts->show(std::move(gifts));
        std::vector<TextLine> lines;
        for (const auto& html : info) lines.push_back({{html}});
        _info->show(lines);
    }
    void clear() override { show({}, {}); }

private:
    void initChildUI() override {
        picture("costTurn_contentBg", {22, 74}, {496, 276});
        for (const int page : {0, 1}) {
            const std::string word = "costTurn_word" + std::to_string(page);
            _tabs.add(tab({.at = {28 + 110.0 * page, 42},
                           .background = "costTurn_btn_default",
                           .selected = "costTurn_btn_over",
                           .word = word + "_default",
                           .selectedWord = word + "_selected"}));
        }
        // Both pages are 208 high, 2 rows of 104 or 8 rows of 26, so one pager place at 216 serves
        // both.
        constexpr Point CONTENT{39, 90}, PAGER{170, 216};
        _gifts = put(makePrizeGrid({.columns = 5, .rows = 2, .step = {94, 104}, .pager = PAGER}), CONTENT);
        _info = put(make<PagedCells<TextRow>>(CellGrid{.rows = 8, .step = {0, 26}, .pager = PAGER},
                                              TextRow::maker({.columns = {{460, "left", true}}})),
                    CONTENT);
        // Must keep exactly one page visible, since both are put at CONTENT.
        _tabs.chosen = [this](int page) {
            _gifts->visible = page == 0;
            _info->visible = page == 1;
        };
    }

    TabGroup<> _tabs;
    Ref<PrizeGrid> _gifts;
    Ref<PagedCells<TextRow>> _info;
};
const PanelEntry<CostTurnGiftPanel> entry{"costTurnGiftPanel"};

}  // namespace
