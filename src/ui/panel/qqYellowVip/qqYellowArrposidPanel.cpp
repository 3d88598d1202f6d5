#include "com/zolt/global/global.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/gift.h"
#include "data/globalDes.h"
#include "manager/link/platform.h"
#include "net/message/loginGift.h"
#include "net/message/platformEvents.h"
#include "ui/common/session.h"
#include "ui/kit/offer.h"
#include "ui/kit/starLines.h"
#include "ui/kit/window.h"
#include "util/resourceUtil.h"

namespace {

enum GiftKind { OLD_USER, RETURNING };

// A platform's gift for a player who has come back. It stands above the other windows, which leave it open.
class QQYellowArrposidPanel final : public BasePanel, public Shows<int, int, int, int> {
public:
    QQYellowArrposidPanel() : BasePanel({.panelId = 57, .isPopType = true, .size = {480, 400}}) {}

    void open(bool) override {
        BasePanel::open();
        Global.promptLayer->addChild(this);
    }
    void show(int giftId, int state, int readCode, int kind) override {
        _kind = kind;
        _title->show(kind == OLD_USER ? "qqYellowPfIn_tfGiftTitle" : "qqYellowPfIn_tfGiftTitle_1");
        centreAcross(*_title);
        _banner->load(ResourceUtil::getImageByCommon("pfLink_" + std::to_string(readCode)));
        const auto* const about = globalDes().find(readCode);
        if (const auto* const gift = gifBoxData().find(giftId)) {
            _name->mytext(gift->name);
            if (gift->items.empty())
                _contents->show(about ? about->des2 : "");
            else
                _contents->show(gift->items);
        }
        _claim->visible = true;
        showState(state == 0);
        if (about) _bottom->myHtmlText(about->des1);
    }
    void oldUserClaimed(const GC_Old_User_Get_GiftMessage&) {
        if (_kind == OLD_USER) getGiftSuccess();
    }
    void oldUserTold(const GC_Old_User_InfoMessage& gift) {
        if (_kind == OLD_USER) showState(gift.state == 0);
    }
    void returningTold(const GC_HuiliuMessage& gift) {
        if (_kind == OLD_USER) return;
        if (gift.operation == CG_HuiliuMessage::CLAIM) return getGiftSuccess();
        showState(gift.state == 0);
    }
    void clear() override {
        _claim->visible = false;
        _banner->clear();
    }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        _banner = put(make<SWFLoader>(), {26, 48});
        _banner->resize(200, 220);
        inset({236, 48, 220, 220});
        _name = text({.at = {236, 60}, .width = 220, .color = Ink::gold, .size = 15, .bold = true, .align = "center"});
        _contents = put(make<StarLines>("qqYellowPfIn_star", TextLook{.width = 170}, 190), {252, 96});
        _bottom = text({.at = {26, 280}, .width = 430, .color = Ink::faint});
        _claim = button({.at = {0, 344}, .background = ButtonUtil::LongYellow, .id = 1}, [this] { claim(); });
        centreAcross(*_claim);
    }
    void showState(bool waits) {
        _claim->setIcon2(waits ? "qqYellowPfIn_btnLabel_0" : "qqYellowPfIn_btnLabel_1");
        _claim->enable(waits);
    }
    void claim() const {
        if (_kind == OLD_USER)
            Session::sendOrAsk(CG_Old_User_Get_GiftMessage{}, CG_Old_User_Gift_InfoMessage{}, _claim->off());
        else
            Session::sendOrAsk(CG_HuiliuMessage{CG_HuiliuMessage::CLAIM}, CG_HuiliuMessage{}, _claim->off());
    }
    void getGiftSuccess() {
        showState(false);
        AutoTip::addItem("领取成功，礼包已放入背包", Global.promptLayer);
    }

    int _kind = OLD_USER;
    Ref<Image> _title;
    Ref<SWFLoader> _banner;
    Ref<GameTextField> _name, _bottom;
    Ref<StarLines> _contents;
    Ref<Button> _claim;
};
const PanelEntry<QQYellowArrposidPanel> entry{"qqYellowArrposidPanel"};
const ReplyTo<&QQYellowArrposidPanel::oldUserClaimed> onOldUserClaim;
const ReplyTo<&QQYellowArrposidPanel::oldUserTold> onOldUserState;
const ReplyTo<&QQYellowArrposidPanel::returningTold> onReturningState;

void offerGift(const auto& gift, GiftKind kind) {
    if (gift.giftId > 0 && gift.state == 0)
        offer(LinkManager::toPFGiftPanel, gift.giftId, gift.state, gift.readCode, kind);
}
void greetOldUser(const GC_Old_User_InfoMessage& gift) {
    if (gift.waits) offerGift(gift, OLD_USER);
}
void greetReturning(const GC_HuiliuMessage& gift) {
    if (gift.operation == CG_HuiliuMessage::ASK) offerGift(gift, RETURNING);
}
const OnReply<&greetOldUser> onOldUser;
const OnReply<&greetReturning> onReturning;

}  // namespace
