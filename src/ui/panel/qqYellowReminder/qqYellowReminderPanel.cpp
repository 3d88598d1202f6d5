#include "globals/userData.h"
#include "manager/link/platform.h"
#include "net/message/vipGift.h"
#include "ui/kit/offer.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/jsUtil.h"

namespace {

using Due = GC_Vip_DueRemindMessage;

// Tells that the membership runs out or has, and what its renewal brings.
class QQYellowReminderPanel final : public BasePanel, public Shows<int> {
public:
    QQYellowReminderPanel()
        : BasePanel({.panelId = 116,
                     .isMask = true,
                     .size = {480, 330},
                     .picture = "qqMemeberReminder_reminderBg",
                     .close = {"qqMemeberReminder_reminderCloseBtn"}}) {}

    void show(int kind) override {
        if (kind != Due::RAN_OUT && kind != Due::RUNS_OUT) return;
        const auto when = getString(kind == Due::RAN_OUT ? "qqYellowReminder_txt1" : "qqYellowReminder_txt2");
        _message->myHtmlText(substitute(getString("QQYellowReminderDesc"), {when}));
    }
    void sendToJS(const GC_Vip_GiftMessage& reply) {
        if (reply.kind == CG_Vip_GiftMessage::REMINDER)
            JSUtil::qqVipActive({reply.openId, reply.token, reply.mid, reply.actId});
    }

private:
    void initChildUI() override {
        constexpr int GIFT = 1243;
        text({.at = {34, 36}, .color = Ink::gold, .size = 20, .bold = true})->mytext(UserData.userName);
        _message = text({.at = {34, 76}, .width = 412, .size = 13});
        const RewardLook look{.centred = true,
                              .iconScale = 0.75,
                              .keys = {"activity_equipBg_default", "activity_equipBg_over"},
                              .room = 430};
        put(make<RewardRow>(look), {frameWidth() / 2, 144})->showGift(GIFT);
        centreAcross(*button({.at = {0, 268}, .background = "qqMemeberReminder_renewVipBtn"},
                             [] { send(CG_Vip_GiftMessage{.kind = CG_Vip_GiftMessage::REMINDER}); }));
    }
    Ref<GameTextField> _message;
};
const PanelEntry<QQYellowReminderPanel> entry{"qqYellowReminderPanel"};
const ReplyTo<&QQYellowReminderPanel::sendToJS> onOffer;

void remind(const Due& due) {
    if (due.kind == Due::RAN_OUT || due.kind == Due::RUNS_OUT)
        offer(LinkManager::toQQYellowReminderPanel, int(due.kind));
}
const OnReply<&remind> onDue;

}  // namespace
