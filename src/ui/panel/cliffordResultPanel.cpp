/*
 * Shows the prizes of ten draws and offers to draw ten more. show() takes over the whole result,
 * chooses the button words by its type and keeps the call behind the second button.
 */
#include "ui/kit/prizeGrid.h"
#include "ui/kit/window.h"
#include "ui/panel/cliffordResult.h"

namespace {

class CliffordResultPanel final : public BasePanel, public Shows<CliffordResult> {
public:
    CliffordResultPanel()
        : BasePanel({.panelId = 313,
                     .isMask = true,
                     .isPopType = true,
                     .size = {450, 300},
                     .picture = "clifford_smallBg",
                     .title = "clifford_smalltitle"}) {}

    void show(CliffordResult result) override {
        const bool isBlessing = result.panelType == CliffordResult::BLESSING;
        _prizes->show(std::move(result.prizes));
        _sure->setIcon2(isBlessing ? "clifford_sureBtn" : "clifford_sure1Btn");
        _again->setIcon2(isBlessing ? "clifford_againBtn" : "clifford_buyTenBtn");
        // Moving leaves result.again in an unspecified state, so the next line has to test
        // _askAgain instead.
        _askAgain = std::move(result.again);
        // The button's handler runs _askAgain without checking it, so the button must be off while
        // the call is empty.
        _again->enable(bool(_askAgain));
    }

private:
    void initChildUI() override {
        // Five columns by two rows make room for the ten prizes.
        _prizes = put(makePrizeGrid({.columns = 5, .rows = 2, .step = {80, 94}}, "clifford_itemBg", 0.8), {26, 44});
        _sure = button({.at = {100, 246}, .background = "clifford_btn1Bg"}, [this] { closePanel(); });
        _again = button({.at = {240, 246}, .background = "clifford_btn2Bg", .id = 1}, [this] { _askAgain(); });
    }

    Call _askAgain;
    Ref<PrizeGrid> _prizes;
    Ref<Button> _sure, _again;
};
const PanelEntry<CliffordResultPanel> entry{"cliffordResultPanel"};

}  // namespace
