#include "base/settings.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/gift.h"
#include "net/message/platformGifts.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftShelf.h"
#include "util/jsUtil.h"

namespace {

// A gift for installing the platform's cloud drive.
class QQWeiYunPanel final : public BasePanel {
public:
    QQWeiYunPanel() : BasePanel({.panelId = 126, .size = {553, 361}}) {}

    void update(const GC_WeiYunMessage& reply, const CG_WeiYunMessage& asked) {
        _claim->state(reply.state);
        if (gifBoxData().has(reply.giftId)) _prizes->showGift(reply.giftId);
        if (asked.operation == CG_WeiYunMessage::CLAIM) AutoTip::claimed();
    }

private:
    void updateBg() override {
        const auto ground = make<SWFLoader>(ResourcePath.getPropUrl("common/weiYunPanelBg"));
        ground->resize(frameWidth(), frameHeight());
        _bgBox = ground;
    }
    void initChildUI() override {
        centreAcross(*picture("qqWeiYun_topBg", {0, 14}));
        picture("qqWeiYun_mcOne", {40, 82});
        button({.at = {380, 76}, .word = "qqWeiYun_installBtnTxt", .background = "qqWeiYun_installBtnBg"},
               [] { JSUtil::openURL(setting("weiyun_url")); });
        picture("qqWeiYun_mcTwo", {40, 124});
        button({.at = {380, 118}, .background = "qqWeiYun_refreshBtn"}, [] { send(CG_WeiYunMessage{}); });
        picture("qqWeiYun_mcThree", {40, 166});
        _prizes = put(makeGiftShelf(87), {frameWidth() / 2, 198});
        const ClaimLook look{.background = "qqWeiYun_getBtnBg", .ready = "qqWeiYun_getBtnTxt"};
        _claim = untilTold(put(
            make<ClaimButton>(look, [] { send(CG_WeiYunMessage{.operation = CG_WeiYunMessage::CLAIM}); }), {0, 306}));
        _claim->resetBgBitmapData({.disable = ButtonPictures::named("qqWeiYun_getBtnBgUnable", "").up});
        centreAcross(*_claim);
    }

    Ref<RewardRow> _prizes;
    Ref<ClaimButton> _claim;
};
const PanelEntry<QQWeiYunPanel> entry{"qqWeiYunPanel"};
const ReplyTo<&QQWeiYunPanel::update> onState;

}  // namespace
