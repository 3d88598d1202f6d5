#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "net/message/coupon.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"

namespace {

// A gift that is sold once, for the platform's coupons.
class QQBondPanel final : public BasePanel, public Shows<int> {
public:
    QQBondPanel()
        : BasePanel({.panelId = 83,
                     .isMask = true,
                     .size = {600, 350},
                     .frame = FrameStyle::gift,
                     .title = "timeLimitGift_panelTitle"}) {}

    void show(int number) override { _number->mytext(std::to_string(number)); }
    void askAnew() override { send(CG_Get_Coupon_InfoMessage{}); }
    void buySuccess(const GC_Buy_Coupon_InfoMessage&) {
        _buy->enable(false);
        closePanel();
        AutoTip::addItem(getString("success_getAndInBag"));
    }
    void clear() override { _number->mytext(""); }

private:
    void initChildUI() override {
        constexpr int GIFT = 1206;
        put(PanelBgFactory::getBgDecorate(560, 290), {20, 42});
        put(PanelBgFactory::createGradualShape(560, 290), {20, 42});
        picture("qqBond_contentBg", {30, 56}, {540, 214});
        text({.at = {30, 74}, .width = 290, .color = Ink::label, .size = 15, .align = "right"})
            ->mytext("Phiếu ưu đãi:");
        _number = text({.at = {328, 71}, .color = Ink::gold, .size = 18, .bold = true});
        constexpr double PICTURE = 64;
        const auto gift = put(make<View>(), {75, 130});
        const auto items = EquipUtil::parseGift(GIFT);
        const double step = items.size() > 4 ? PICTURE : 130;
        double left = 0;
        for (const auto& item : items) {
            tooltip(*gift->put(make<SWFLoader>(ResourcePath.getPropUrl(item.imgKey)), {left, 0}), itemTip(item), 150);
            gift->text({.at = {left, 66}, .width = 60, .bold = true, .align = "right", .font = "Arial Black"})
                ->mytext(std::to_string(item.num));
            left += step;
        }
        fitRow(*gift, 460, {left - step + PICTURE, 86});
        _buy = button({.at = {0, 286}, .word = "qqBond_btnLabel", .background = ButtonUtil::BigYellow, .id = 1},
                      [] { send(CG_Buy_Coupon_InfoMessage{}); });
        centreAcross(*_buy);
    }

    Ref<GameTextField> _number;
    Ref<Button> _buy;
};
const PanelEntry<QQBondPanel> entry{"qqBondPanel"};
const ReplyToBuilt<&QQBondPanel::buySuccess> onBought;

}  // namespace
