/*
 * Lets the player pick one of two qualities and hands it to the function given when the window was
 * opened. It sends nothing itself; ExtractPanel passes a function that asks for confirmation
 * first. The radio buttons' order and the quality numbers must agree, as start() derives one from
 * the other.
 */
#include "ui/common/errorTip.h"
#include "ui/component/tickBox.h"
#include "ui/kit/window.h"
#include "util/constUtil.h"

namespace {

// Asks of which quality all fragments are to be extracted.
class ExtractFragmentPanel final : public BasePanel, public Shows<std::function<void(int)>> {
public:
    ExtractFragmentPanel()
        : BasePanel({.panelId = 447,
                     .isMask = true,
                     .isPopType = true,
                     .size = {280, 200},
                     .picture = "panel_smallBg3",
                     .title = "word_extraceTitel"}) {}

    void show(std::function<void(int)> chosen) override { _callbackFun = std::move(chosen); }
    void clear() override { _choice->selectedIndex(-1); }

private:
    // Must stay consecutive and in the order of the radio buttons: index 0 gives 4 and index 1
    // gives 5.
    static constexpr int RED = 4, GOLD = 5;

    void initChildUI() override {
        for (const int quality : {RED, GOLD}) {
            // Puts the first choice at y 56 and the second at 94.
            const auto radio = put(make<RadioButton>(), {72, 56 + (quality - RED) * 38.0});
            radio->htmlText("<b>" + coloured(quality, quality == RED ? "   Tv Tướng Đỏ" : "   Tv Tướng Vàng") + "</b>");
            _choice->addRadioButton(radio);
        }
        centreAcross(*button({.at = {0, 146}, .word = "word_extraceBtnLabel"}, [this] { start(); }));
    }

    void start() {
        if (_choice->selectedIndex() < 0) return ErrorTip::getInstance().alert(getString("horse_batch_error"));
        // Worked out before the window closes, because clear() sets the index back to -1.
        const int quality = RED + _choice->selectedIndex();
        closePanel();
        // Calling an empty std::function would throw.
        if (_callbackFun) _callbackFun(quality);
    }

    std::function<void(int)> _callbackFun;
    const Ref<RadioButtonGroup> _choice = make<RadioButtonGroup>();
};
const PanelEntry<ExtractFragmentPanel> entry{"extractFragmentPanel"};

}  // namespace
