#include "globals/platformParam.h"
#include "globals/userData.h"
#include "ui/common/membership.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"

namespace {

// What those get who open or renew their diamond while the activity runs.
class QQYellowActivePanel final : public BasePanel {
public:
    QQYellowActivePanel() : BasePanel({.panelId = 38, .isMask = true, .size = {540, 400}}) {}

    void updata(const GC_Vip_GiftMessage& reply) {
        if (reply.kind != CG_Vip_GiftMessage::ACTIVITY || !_open) return;
        _offer = {reply.openId, reply.token, reply.mid, reply.actId};
        const bool isMember = (Launch.platform == PlatformParam.QQ_YELLOW ? UserData.yellowLv : UserData.blueLv) > 0;
        _open->visible = !isMember;
        _renew->visible = isMember;
        enableButtons(reply.state == reply.JOINABLE);
        _rewards->showGift(reply.giftId);
    }
    void clear() override {
        _rewards->show({});
        if (_open) enableButtons(false);
    }

private:
    void initChildUI() override {
        stretched("panel_noticeBg", {12, 12, 13, 13}, {20, 160, 500, 160});
        picture("qqVipActive_label_1", {34, 168});
        _rewards =
            put(make<RewardRow>(RewardLook{.step = {125, 0}, .centred = true, .room = 500}), {frameWidth() / 2, 205});
        if (Launch.platform != PlatformParam.QQ_YELLOW && Launch.platform != PlatformParam.QQ_BLUE) return;

        const std::string colour = Launch.platform == PlatformParam.QQ_YELLOW ? "yellow" : "blue";
        centreAcross(*picture("qqVipActive_panelTitle_" + colour, {0, -10}));
        centreAcross(*picture("qqVipActive_desc_" + colour, {0, 65}));
        centreAcross(*picture("qqVipActive_active_time", {0, 115}));
        _open = addButton("qqVipActive_openBtn_" + colour);
        _renew = addButton("qqVipActive_renewBtn_" + colour);
    }
    Ref<Button> addButton(std::string_view background) {
        const auto made = button({.at = {0, 336}, .background = background}, [this] { JSUtil::qqVipActive(_offer); });
        centreAcross(*made);
        made->visible = false;
        return made;
    }
    void enableButtons(bool on) {
        _open->enable(on);
        _renew->enable(on);
    }

    JSUtil::VipOffer _offer;
    Ref<RewardRow> _rewards;
    Ref<Button> _open, _renew;  // null on other platforms
};
const PanelEntry<QQYellowActivePanel> entry{"qqYellowActivePanel"};
const ReplyTo<&QQYellowActivePanel::updata> onOffer;

}  // namespace
