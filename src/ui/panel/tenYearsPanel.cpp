/*
 * Shows a fixed greeting and one button that opens the address stored under the setting
 * "ten_years_url" and then closes the panel. It sends no message and keeps no state of its own, so
 * changing the destination means changing the setting.
 */
#include "base/settings.h"
#include "ui/kit/window.h"
#include "util/jsUtil.h"

namespace {

// The poster of the platform's tenth anniversary, which leads to its page.
class TenYearsPanel final : public BasePanel {
public:
    TenYearsPanel()
        : BasePanel(
              {.panelId = 293, .isMask = true, .size = {440, 230}, .picture = "tenYear_bg", .title = "tenYear_title"}) {
    }

private:
    void initChildUI() override {
        text({.at = {40, 70}, .width = 360, .size = 15, .align = "center", .leading = 10})
            ->myHtmlText("Nền tảng tròn " + Ink::gold("mười tuổi") + "!<br>Mời chúa công ghé góp ý cho trò chơi.");
        centreAcross(*button({.at = {0, 160}, .word = "tenYear_txtBtn", .background = ButtonUtil::BigActBtn}, [this] {
            JSUtil::openURL(setting("ten_years_url"));
            closePanel();
        }));
    }
};
const PanelEntry<TenYearsPanel> entry{"tenYearsPanel"};

}  // namespace
