/*
 * Shows the poster of an event chosen by number, with a button to open or renew the membership and
 * two buttons that claim gifts. show loads the poster and sets the membership button; each gift
 * button sends its own number, and the reply brings a tip.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "net/message/memberGifts.h"
#include "ui/kit/window.h"
#include "util/jsUtil.h"

namespace {

// A year event of the blue diamond. Its poster tells all; the window adds the buttons.
class QQBlueYearActivePanel final : public BasePanel, public Shows<int> {
public:
    QQBlueYearActivePanel()
        : BasePanel({.panelId = 74, .isMask = true, .size = {600, 400}, .close = {"commons_closeBtn", Point{568, 0}}}) {
    }

    void show(int number) override {
        UIManager::openPanel(*this);
        // Number 2 gives activity/3366_2 on that platform and activity/qqgame_2 elsewhere.
        const std::string key = substitute("activity/{0}_{1}", {PlatformParam.isQQ3366 ? "3366" : "qqgame", number});
        _poster->load(ResourcePath.getPropUrl(key, ".jpg"));
        _buy->resetBgBitmapData(
            ButtonPictures::named(UserData.blueLv > 1 ? "qqBlueVip_renewBtn" : "qqBlueVip_openBtn"));
        // Centred after the picture is set, since the width may change with it.
        centreAcross(*_buy);
    }
    void claimed(const GC_NewYear_DailyGiftMessage&) { AutoTip::claimed(); }

private:
    void initChildUI() override {
        _poster = make<SWFLoader>();
        _poster->resize(frameWidth(), frameHeight());
        addChildAt(_poster, 1);
        _buy = button({.at = {0, 280}, .background = "qqBlueVip_openBtn"}, JSUtil::rechargeMoney);
        // The number is raised before it is copied, so the left button sends 1 and the right one
        // 2.
        for (int gift = 0; const double left : {90, 411})
            button({.at = {left, 284}, .background = "commons_getGiftBtn"},
                   [gift = ++gift] { send(CG_NewYear_DailyGiftMessage{.gift = gift}); });
    }

    Ref<SWFLoader> _poster;
    Ref<Button> _buy;
};
const PanelEntry<QQBlueYearActivePanel> entry{"qqBlueYearActivePanel"};
const ReplyTo<&QQBlueYearActivePanel::claimed> onGift;

}  // namespace
