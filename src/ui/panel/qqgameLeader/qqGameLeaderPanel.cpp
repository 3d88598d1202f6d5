/*
 * Shows one fixed gift as a row of rewards, above a button and a text link that open two different
 * web addresses from the settings. The panel is registered under its name at the end and keeps no
 * state of its own. A GC_OPEN_CDKEYGIFT_PANALMessage is not read for its content; its arrival just
 * hands LinkManager::toQQGameLeader to offer.
 */
#include "base/settings.h"
#include "manager/link/platform.h"
#include "net/message/giftCodes.h"
#include "ui/common/linkText.h"
#include "ui/kit/offer.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/jsUtil.h"

namespace {

// Shows a gift of the game hall, and leads to the pages where its code is fetched and redeemed.
class QQGameLeaderPanel final : public BasePanel {
public:
    QQGameLeaderPanel()
        : BasePanel({.panelId = 267,
                     .isMask = true,
                     .size = {520, 310},
                     .picture = "qqgameLeader_bg",
                     .title = "qqgameLeader_title"}) {}

private:
    void initChildUI() override {
        constexpr int GIFT = 2445;
        const RewardLook look{
            .centred = true, .keys = {"activity_equipBg_default", "activity_equipBg_over"}, .room = 480};
        put(make<RewardRow>(look), {frameWidth() / 2, 60})->showGift(GIFT);
        // The x of 0 is a mere start, as centreAcross places the button. The address is looked up
        // at the click, not when the panel is built.
        centreAcross(*button({.at = {0, 186}, .word = "qqgameLeader_cdkeyWord", .background = ButtonUtil::BigActBtn},
                             [] { JSUtil::openURL(setting("hall_code_url")); }));
        put(makeLinkText("<u>兑换cdkey</u>", [] { JSUtil::openURL(setting("hall_redeem_url")); }), {350, 194});
        text({.at = {30, 244}, .width = 460, .color = Ink::faint, .align = "center"})
            ->myHtmlText(getString("qqgameLeader_tip"));
    }
};
const PanelEntry<QQGameLeaderPanel> entry{"qqGameLeaderPanel"};

void offerCode(const GC_OPEN_CDKEYGIFT_PANALMessage&) { offer(LinkManager::toQQGameLeader); }
const OnReply<&offerCode> onCode;

}  // namespace
