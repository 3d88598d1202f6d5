#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/gift.h"
#include "data/globalDes.h"
#include "manager/link/platform.h"
#include "net/message/activityList.h"
#include "net/message/platformGifts.h"
#include "ui/common/session.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/offer.h"
#include "ui/kit/starLines.h"
#include "ui/kit/window.h"

namespace {

// Welcomes a player who has come back, with a gift.
class QQSummerUserBackPanel final : public BasePanel, public Shows<int> {
public:
    QQSummerUserBackPanel()
        : BasePanel({.panelId = 105,
                     .isPopType = true,
                     .size = {440, 340},
                     .picture = "qqSummerUserBack_panelBg",
                     .close = {"qqSummer_closeBtn"}}) {}

    void show(int giftId) override {
        _claim->state(ClaimState::READY);
        const auto* const gift = gifBoxData().find(giftId);
        if (!gift) return;
        _picture->load(ResourcePath.getPropUrl(gift->imgKey));
        _name->mytext(gift->name);
        _contents->showGift(giftId);
        if (const auto* const about = globalDes().find(giftId)) _description->myHtmlText(about->des1);
    }
    void getSuccess(const GC_Dthl_Get_RewardMessage&) {
        _claim->granted();
        endOffer(panelId);
        AutoTip::addItem(getString("success_getAndInBag"));
    }
    void clear() override {
        _picture->clear();
        _contents->clear();
        _name->mytext("");
        _description->mytext("");
    }

private:
    void initChildUI() override {
        text({.at = {0, 22}, .width = frameWidth(), .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
            ->mytext("Chào Mừng Trở Lại");
        inset({22, 62, 396, 150});
        _picture = put(make<SWFLoader>(), {66, 78});
        _name = text({.at = {30, 175}, .width = 150, .bold = true, .align = "center"});
        _contents = put(make<StarLines>("qqSummerUserBack_star", TextLook{.width = 180}, 130), {200, 78});
        _description = text({.at = {30, 222}, .width = 380, .color = Ink::faint});
        const ClaimLook look{.background = ButtonUtil::LongYellow,
                             .ready = "activity_big_getRightNow",
                             .taken = "activity_big_alreadyGet"};
        const Call claim = [this] {  // the offer comes with the list
            Session::sendOrAsk(CG_Dthl_Get_RewardMessage{}, CG_Get_Act_Type_ListMessage{}, _claim->off());
        };
        _claim = put(make<ClaimButton>(look, claim), {0, 288});
        centreAcross(*_claim);
    }

    Ref<SWFLoader> _picture;
    Ref<GameTextField> _name, _description;
    Ref<StarLines> _contents;
    Ref<ClaimButton> _claim;
};
const PanelEntry<QQSummerUserBackPanel> entry{"qqSummerUserBackPanel"};
const ReplyToBuilt<&QQSummerUserBackPanel::getSuccess> onGift;

void offerGift(const GC_Dthl_InfoMessage& gift) { offer(LinkManager::toQQSummerUserBackPanel, gift.giftId); }
const OnReply<&offerGift> onOffer;

}  // namespace
