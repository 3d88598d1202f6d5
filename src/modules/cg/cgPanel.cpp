/*
 * Registers the black panel of a cut-scene, which closes on a click, and a listener that copies
 * the count from the server's reply into it.
 */
#include "net/message/notice.h"
#include "ui/kit/veil.h"
#include "ui/kit/window.h"

namespace {

// The black screen of a cut-scene.
class CGPanel final : public BasePanel {
public:
    CGPanel() : BasePanel({.panelId = 1126, .isPopType = true, .close = {""}}) {}
    // Whatever the caller asks for, the base is opened with false.
    void open(bool) override { BasePanel::open(false); }
    int showTimes = 0;

private:
    void updateBg() override { drawVeil(graphics(), 1); }
    void initChildUI() override {
        text({.at = {0, 540}, .width = double(Global.GAME_WIDTH()), .color = Ink::faint, .size = 14, .align = "center"})
            ->mytext("Nhấn để tiếp tục");
        onClick([this] { closePanel(); });
    }
};
const PanelEntry<CGPanel> entry{"cgPanel"};

void keepCount(const GC_CgShowMessage& reply) {
    // Without a panel the count is dropped.
    if (auto* const window = panel<CGPanel>()) window->showTimes = reply.showTimes;
}
const OnReply<&keepCount> onCount;

}  // namespace
