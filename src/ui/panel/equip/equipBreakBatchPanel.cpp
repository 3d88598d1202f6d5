/*
 * Offers three ticks, one for each quality, and sends a single request for the ticked ones. The
 * confirm button joins their numbers with commas, closes the window and leaves the sending to a
 * callback that behindLock() supplies with a password.
 */
#include "net/message/refine.h"
#include "ui/common/errorTip.h"
#include "ui/component/tickBox.h"
#include "ui/kit/window.h"
#include "ui/panel/securityLock/behindLock.h"
#include "util/constUtil.h"

namespace {

// Breaks up all equipment of the qualities that are ticked.
class EquipBreakBatchPanel final : public BasePanel {
public:
    EquipBreakBatchPanel()
        : BasePanel(
              {.panelId = 433, .isMask = true, .isPopType = true, .size = {280, 220}, .picture = "panel_smallBg3"}) {}

    void clear() override {
        for (const auto& box : _boxes) box->selected(false);
    }

private:
    // Distance between the id of a tick and its quality: ids 1 to 3 stand for qualities 4 to 6.
    // Label colour and request both add it, so they must go on using the same value.
    static constexpr int QUALITY_BELOW_FIRST = 3;

    void initChildUI() override {
        centreAcross(*picture("panel_littlePanelTitleBg", {0, -12}));
        centreAcross(*picture("equipStrong_breakTitle", {0, -10}));
        for (const int id : {1, 2, 3}) {
            const auto box = _boxes.emplace_back(put(make<CheckBox>(), {70, 18 + id * 34.0}));
            box->id = static_cast<uint32_t>(id);
            box->textWidth(120);
            box->htmlText(
                substitute(getString("equipBreak_" + std::to_string(id)), {"#" + colorStr(id + QUALITY_BELOW_FIRST)}));
        }
        centreAcross(*button({.at = {0, 168}, .word = "equipStrong_breakWord", .id = 1}, [this] { sureBreakUp(); }));
    }

    void sureBreakUp() {
        std::vector<std::string> qualities;
        for (const auto& box : _boxes)
            if (box->selected()) qualities.push_back(std::to_string(box->id + QUALITY_BELOW_FIRST));
        // With nothing ticked, the player is told so and the window stays open.
        if (qualities.empty()) return ErrorTip::getInstance().alert(getString("horse_batch_error"));
        closePanel();
        // The joined list moves into the callback, so the request no longer depends on the boxes,
        // which clear() unticks.
        behindLock([list = StringUtil::join(qualities, ",")](std::string password) {
            sendUnlocked(CG_Split_Fast_EquipMessage{.qualities = list, .password = std::move(password)});
        });
    }

    std::vector<Ref<CheckBox>> _boxes;
};
const PanelEntry<EquipBreakBatchPanel> entry{"equipBreakBatchPanel"};

}  // namespace
