#include "base/launch.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/gift.h"
#include "globals/platformParam.h"
#include "net/message/vipGift.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "util/bagItem.h"
#include "util/jsUtil.h"

namespace {

constexpr int BOXES_A_DAY = 5;

class QQActiveItem final : public View {
public:
    QQActiveItem() {
        _name = text({.width = 200, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        _picture = put(make<SWFLoader>(), {68, 36});
        _picture->scale(0.8);
    }
    void update(const BagItemVo& box) {
        _name->mytext(box.name);
        _picture->load(ResourcePath.getPropUrl(box.imgKey));
        tooltip(*_picture, itemTip(box), 150);
    }
    void clear() {
        _name->mytext("");
        _picture->clear();
        tooltip(*_picture, "");
    }

private:
    Ref<GameTextField> _name;
    Ref<SWFLoader> _picture;
};

// A treasure box for each time that a diamond is opened or renewed from here.
class QQVipGiftActivePanel final : public BasePanel {
public:
    QQVipGiftActivePanel() : BasePanel({.panelId = 53, .isMask = true, .size = {560, 440}}) {}

    void update(const GC_Vip_GiftMessage& reply) {
        constexpr int SOLD_OUT = 3;
        if (reply.kind != CG_Vip_GiftMessage::ACTIVITY) return;
        _buy->enable(reply.state != SOLD_OUT);
        _offer = {reply.openId, reply.token, reply.mid, reply.actId};
        if (gifBoxData().has(reply.giftId)) _box->update(EquipUtil::getBagItemVo({Prize::GIFT_BOX, reply.giftId, 1}));
        const auto prizes = giftContents(reply.giftId);
        _contents->show(prizes);
        _contents->scale(prizes.size() > 9 ? 0.75 : 1);  // a fourth line in the height of three
        _counter->mytext(substitute("您已获得 {0} / {1} 个", {reply.number, BOXES_A_DAY}));
    }
    void clear() override {
        _box->clear();
        _counter->mytext("");
        _contents->clear();
    }

private:
    void initChildUI() override {
        const bool isBlue = Launch.platform == PlatformParam.QQ_BLUE;
        centreAcross(*picture(isBlue ? "qqVipBigGift_bluePanelTitle" : "qqVipBigGift_yellowPanelTitle", {0, -10}));
        inset({24, 44, 512, 150});
        picture("qqVipBigGift_label_1", {34, 52});
        text({.at = {130, 54}, .color = Ink::gain})->mytext("10月19日10点至10月26日10点");
        picture("qqVipBigGift_label_2", {34, 80});
        text({.at = {130, 82}, .width = 396})
            ->myHtmlText(substitute(
                "Trong thời gian hoạt động, mỗi lần mở hoặc gia hạn {0} tại trang này được một rương lễ hội {0}. "
                "Rương mở ra vật phẩm quý, ít nhất cũng đáng hơn 150 Q点. Mỗi nhân vật nhận tối đa {1} rương một "
                "ngày. Gia hạn nhiều tháng một lúc chỉ được một rương, nên hãy gia hạn từng tháng.",
                {isBlue ? Pigment{0x00CCFF}("Lam Toản") : Ink::gold("Hoàng Toản"), BOXES_A_DAY}));
        _box = put(make<QQActiveItem>(), {50, 212});
        _counter = text({.at = {50, 336}, .width = 200, .align = "center"});
        picture("qqVipBigGift_giftListBg", {310, 204}, {190, 172});
        _contents = put(make<SmallPrizes>(SmallPrizesLook{
                            .background = "hero_blueEquip_default", .iconScale = 0.8, .step = {55, 52}, .columns = 3}),
                        {328, 230});
        _buy = untilTold(
            button({.at = {0, 386}, .background = isBlue ? "qqBlueVip_chargesBtn" : "qqVipBigGift_chargesBtn", .id = 1},
                   [this] {
                       JSUtil::qqVipActive(_offer);
                       closePanel();
                   }));
        if (isBlue) _buy->resetBgBitmapData({.disable = ButtonPictures::named("qqBlueVip_chargesBtnDisable").up});
        centreAcross(*_buy);
    }

    JSUtil::VipOffer _offer;
    Ref<QQActiveItem> _box;
    Ref<SmallPrizes> _contents;
    Ref<GameTextField> _counter;
    Ref<Button> _buy;
};
const PanelEntry<QQVipGiftActivePanel> entry{"qqVipGiftActivePanel"};
const ReplyTo<&QQVipGiftActivePanel::update> onState;

}  // namespace
