/*
 * Offers four buttons: one leads to the privileges, one opens the web page for codes, one asks the
 * server for the player's codes and one buys membership. The last depends on the server's status,
 * which setBtnState applies: 0 disables it, and other values enable it.
 */
#include "base/settings.h"
#include "manager/link/platform.h"
#include "net/message/giftCodes.h"
#include "ui/common/membership.h"
#include "ui/kit/window.h"

namespace {

// The ways to all that the blue diamond offers.
class QQBlueWelfarePanel final : public BasePanel {
public:
    QQBlueWelfarePanel()
        : BasePanel(
              {.panelId = 310, .size = {500, 350}, .picture = "qqBlueWelfare_bg", .title = "qqBlueWelfare_title"}) {}

    void setBtnState(const GC_GetBlueCdkStatusMessage& status) { _buy->enable(status.state != 0); }

private:
    void initChildUI() override {
        picture("qqBlueWelfare_people", {26, 70}, {180, 240});
        text({.at = {220, 56}, .width = 256, .color = Ink::gain, .align = "center"})
            ->myHtmlText(getString("qqBlue_time"));
        add(0, ButtonUtil::SmallYellow, [] { LinkManager::toQQBlueVipPanel(); });
        add(1, "qqBlueWelfare_cdkeyBtn", [] { JSUtil::openURL(setting("blue_code_url")); });
        add(2, "qqBlueWelfare_cdkeyBtn", [] { send(CG_GetBlueCdkStrsMessage{}); });
        _buy = untilTold(add(3, "qqBlueWelfare_btn_3", [this] {
            closePanel();
            buyMembership(1);
        }));
    }
    // The id sets both the word and the place: button 0 stands at height 108 and button 3 at 264,
    // each centred on 348.
    Ref<Button> add(uint32_t id, std::string_view look, Call press) {
        const auto made = button({.background = look, .id = id}, std::move(press));
        // The fourth button's background already is its word picture, so no second one is laid
        // over it.
        if (const std::string word = substitute("qqBlueWelfare_btn_{0}", {id}); word != look) made->setIcon2(word);
        made->moveTo({348 - made->width() / 2, 108 + 52.0 * id});
        return made;
    }
    Ref<Button> _buy;
};
const PanelEntry<QQBlueWelfarePanel> entry{"qqBlueWelfarePanel"};
const ReplyTo<&QQBlueWelfarePanel::setBtnState> onStatus;

}  // namespace
