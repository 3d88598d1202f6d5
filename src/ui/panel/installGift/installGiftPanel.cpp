/*
 * Offers a gift for saving a desktop shortcut to the game, using one button for two steps. The
 * first press saves the shortcut and writes a flag to local storage; with that flag set, a press
 * claims the gift from the server. The icon is read from the same flag, so both steps carry over
 * to a later visit on the same machine.
 */
#include "base/launch.h"
#include "base/settings.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/utils/sharedObjectUtil.h"
#include "globals/platformParam.h"
#include "net/message/platformGifts.h"
#include "runtime/html.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/giftShelf.h"
#include "util/jsUtil.h"

namespace {

// The first match wins, so the order matters. The pf value counts only when the launch platform is
// neither WEBSITE nor TGP; on those two even PF_PENGYOU gives the general game page.
std::string_view pageSetting() {  // of the game's page on the player's platform
    if (PlatformParam.isOnlyQzone()) return "qzone_page_url";
    if (PlatformParam.isOnlyUnion) return "iwan_page_url";
    if (PlatformParam.isQQ3366) return "thr366_page_url";
    const bool onOwnSite = Launch.platform == PlatformParam.WEBSITE || Launch.platform == PlatformParam.TGP;
    return !onOwnSite && GameParam.pf == PlatformParam.PF_PENGYOU ? "pengyou_page_url" : "game_page_url";
}

// A gift for saving a shortcut to the game. The machine remembers the shortcut, the server the gift.
class InstallGiftPanel final : public BasePanel {
public:
    InstallGiftPanel()
        : BasePanel({.panelId = 124, .isMask = true, .size = {500, 350}, .title = "installGift_title"}) {}

    // claim() has closed the window before this reply comes, so it works on the built panel and
    // leaves its button disabled.
    void granted(const GC_FastIcon_AwardMessage&) {
        AutoTip::claimed();
        _button->enable(false);
    }

private:
    static constexpr int GIFT_BOX_ID = 1221;
    static constexpr std::string_view INSTALLED = "alreadyInstall";

    void initChildUI() override {
        put(PanelBgFactory::createGradualShape(464, 235), {18, 42});
        centreAcross(*picture("installGift_label", {0, 56}));
        put(makeGiftShelf(), {frameWidth() / 2, 100})->showGift(GIFT_BOX_ID);
        text({.at = {40, 215}, .width = 420, .align = "center"})->myHtmlText(getString("installGift_txt1"));
        _button = button({.at = {0, 286}, .background = ButtonUtil::BigActBtn}, [this] {
            // Decided at each press, not when the button is made, so it turns from saving to
            // claiming without being rebuilt.
            if (alreadyInstall())
                claim();
            else
                install();
        });
        centreAcross(*_button);
        changeBtnStatus();
    }

    // Writes false on first use, so the key exists before it is read.
    static bool alreadyInstall() {
        if (!SharedObjectUtil::hasKey(INSTALLED)) SharedObjectUtil::write(INSTALLED, false);
        return SharedObjectUtil::read(INSTALLED) != 0;
    }
    void changeBtnStatus() { _button->setIcon2(alreadyInstall() ? "installGift_getIcon" : "installGift_installIcon"); }

    void install() {
        JSUtil::addDesktopUrl(getString("installGift_txt2"), setting(pageSetting()), [this](const std::string& place) {
            // The place is plain text going into a message that takes markup, so it is escaped
            // first.
            AutoTip::addItem("Đã lưu: " + escapeHtml(place));
            installSuccess();
        });
    }
    void installSuccess() {
        // The flag is written before changeBtnStatus(), which reads it back to pick the icon.
        SharedObjectUtil::write(INSTALLED, true);
        AlertNotice::show(getString("install_Success"));
        changeBtnStatus();
    }
    void claim() {
        send(CG_FastIcon_AwardMessage{});
        closePanel();
    }

    Ref<Button> _button;
};
const PanelEntry<InstallGiftPanel> entry{"installGiftPanel", 231};
const ReplyToBuilt<&InstallGiftPanel::granted> onGift;

}  // namespace
