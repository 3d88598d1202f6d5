#include "base/settings.h"
#include "com/zolt/utils/sharedObjectUtil.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/platform.h"
#include "net/message/activityList.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/offer.h"
#include "ui/kit/window.h"
#include "ui/panel/common/codeEntry.h"
#include "util/jsUtil.h"

namespace {

// Takes the code that a player has won in the yellow diamond's event.
class QQYellowCdkeyPanel final : public BasePanel, public Shows<> {
public:
    QQYellowCdkeyPanel()
        : BasePanel({.panelId = 75,
                     .isMask = true,
                     .size = {440, 240},
                     .picture = "qqYellowCdkey_panelBg",
                     .close = {"qqYellowCdkey_panelCloseBtn"}}) {}

    void show() override { _code->text(""); }

    void autoOpen() {  // once on this machine, after a login
        constexpr std::string_view FLAG = "qq_yellow_cdk_num";
        if (std::exchange(_wasAsked, true) || Launch.platform != PlatformParam.QQ_YELLOW) return;
        if (UserData.inTutorial() || SharedObjectUtil::read(FLAG) >= 1) return;
        SharedObjectUtil::write(FLAG, 1);
        offer(LinkManager::toYellowCdkeyPanel);
    }

private:
    void initChildUI() override {
        text({.at = {0, 30}, .width = frameWidth(), .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
            ->mytext("Mã Quà Hoàng Toản");
        const InputLook look{
            .maxChars = 50, .allowed = "A-Z a-z 0-9", .width = 340, .prompt = "输入从本活动获得的游戏兑换码"};
        _code = put(make<InputTxt>(look), {50, 100});
        button({.at = {90, 165}, .background = "qqYellowCdkey_linkBtn"},
               [] { JSUtil::openURL(setting("yellow_code_url")); });
        button({.at = {250, 165}, .background = "qqYellowCdkey_okBtn"}, [this] { redeem(); });
    }
    void redeem() {
        CodeEntry::redeem(StringUtil::trim(_code->text()), "cdkey_201");
        _code->text("");
    }

    bool _wasAsked = false;
    Ref<InputTxt> _code;
};
const PanelEntry<QQYellowCdkeyPanel> entry{"qqYellowCdkeyPanel"};

void offerOnce(const GC_Get_Act_Type_ListMessage&) {
    if (auto* const window = panel<QQYellowCdkeyPanel>()) window->autoOpen();
}
const OnReply<&offerOnce> onActivities;

}  // namespace
