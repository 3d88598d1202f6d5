/*
 * Shows the gift for installing the desktop client, with one button that either opens the
 * installer's page or claims the gift. The server's state decides which: updata() stores it
 * through showState(), and act() reads it when the button is pressed. A claim closes the window at
 * once, so a free function reports its success.
 */
#include "base/settings.h"
#include "globals/platformParam.h"
#include "net/message/microClient.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/jsUtil.h"

namespace {

using Info = GC_WeiDuan_InfoMessage;

// Leads to the installer of the desktop client, and gives a gift once that is installed.
class DownLoadGiftPanel final : public BasePanel {
public:
    DownLoadGiftPanel()
        : BasePanel({.panelId = 248, .isMask = true, .size = {540, 370}, .title = "installGift_down_title"}) {}

    void updata(const Info& info) {
        _prizes->showGift(info.giftId);
        showState(info.state);
    }

private:
    void initChildUI() override {
        put(PanelBgFactory::getBgDecorate(500, 300), {20, 46});
        centreAcross(*picture("installGift_down_label", {0, 60}, {360, 30}));
        text({.at = {46, 102}, .width = 448, .align = "center"})->myHtmlText(getString("installGift_txt3"));
        const RewardLook look{
            .centred = true, .keys = {"activity_equipBg_default", "activity_equipBg_over"}, .room = 480};
        _prizes = put(make<RewardRow>(look), {270, 168});
        _action = button({.at = {0, 288}, .background = ButtonUtil::BigActBtn}, [this] { act(); });
        centreAcross(*_action);
        // Until the server's state arrives, the window offers the download.
        showState(Info::NOT_INSTALLED);
    }
    // In the two states handled here the button has an action; in any other it is hidden, so act()
    // need not deal with those.
    void showState(int state) {
        _state = state;
        _action->visible = state == Info::NOT_INSTALLED || state == Info::READY;
        _action->setIcon2(state == Info::READY ? "installGift_getIcon" : "installGift_getDown");
    }
    void act() {
        // This leaves the window open, whereas claiming below closes it.
        if (_state == Info::NOT_INSTALLED)
            return JSUtil::openURL(setting(PlatformParam.isOnlyQzone() ? "qzone_installer_url" : "installer_url"));
        send(CG_WeiDuan_InfoMessage{CG_WeiDuan_InfoMessage::CLAIM});
        closePanel();
    }

    int _state = Info::NOT_INSTALLED;
    Ref<RewardRow> _prizes;
    Ref<Button> _action;
};
const PanelEntry<DownLoadGiftPanel> entry{"downLoadGiftPanel", 271};
const ReplyTo<&DownLoadGiftPanel::updata> onInfo;

// The same message type answers other requests too, so the request is checked along with the
// state; otherwise news of an old claim would be announced again.
void tellClaimed(const Info& info, const CG_WeiDuan_InfoMessage& asked) {  // the window has closed by then
    if (asked.operation == asked.CLAIM && info.state == Info::CLAIMED) AutoTip::claimed();
}
const OnReply<&tellClaimed> onClaimed;

}  // namespace
