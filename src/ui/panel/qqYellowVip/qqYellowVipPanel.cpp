#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/globalDes.h"
#include "globals/userData.h"
#include "manager/link/platform.h"
#include "net/message/memberGifts.h"
#include "ui/common/membership.h"
#include "ui/common/rewards.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/heroFigures.h"
#include "util/bagItem.h"
#include "util/heroBuilders.h"
#include "util/heroTooltips.h"

namespace {

using Privileges = GC_Vip_Gift_InfoMessage;

// What the yellow diamond brings: a hero, and a gift each day.
class QQYellowVipPanel final : public BasePanel {
public:
    QQYellowVipPanel() : BasePanel({.panelId = 33, .isMask = true, .title = "qqYellowVip_panelTitle"}) {}

    void update(const Privileges& reply) {
        const bool isMember = UserData.yellowLv > 0;
        _buy->resetBgBitmapData(ButtonPictures::named(isMember ? "qqYellowVip_addMoneyBtn" : "qqYellowVip_openBtn"));
        _join->resetBgBitmapData(
            ButtonPictures::named(isMember ? "qqYellowVip_renewVipBtn" : "qqYellowVip_openVipBtn"));
        showGift(reply);
        showHero(reply);
        if (const auto* const row = globalDes().find(1)) _description->myHtmlText(row->des1 + "<br>" + row->des2);
    }
    void getItemSuccess(const GC_Vip_Get_GiftMessage&) {
        _claim->granted();
        showRewards({_gift});
    }
    struct Joining {  // carried by this window's question: those that offer a hero ask the same
        bool isAsked = false;
    };
    void openOrRenewSuccess(const GC_Vip_GiftMessage& reply, const Joining& joining) {
        if (joining.isAsked) JSUtil::qqVipActive(offerOf(reply));
    }
    void clear() override { _status->mytext(""); }

private:
    void initChildUI() override {
        stretched("panel_noticeBg", {12, 12, 13, 13}, {20, 42, 260, 418});
        picture("qqYellowVip_label_1", {34, 52});
        _description = text({.at = {34, 84}, .width = 232, .leading = 8});
        _buy = button({.at = {86, 405}, .background = "qqYellowVip_openBtn", .id = 1}, JSUtil::rechargeMoney);

        addBlock({290, 42, 305, 240}, "qqYellow_patentHero");
        _hero = put(make<HeroPortrait>(false), {305, 80});
        picture("qqYellowVip_icon", {395, 80})->scale(0.7);
        _heroName = text({.at = {430, 86}, .width = 155, .bold = true});
        _status = text({.at = {430, 124}, .width = 155, .color = Ink::gain});
        _heroButton =
            button({.at = {440, 180}, .word = "qqYellowVip_btnLabel_1", .background = ButtonUtil::LongYellow, .id = 3},
                   [this] { toHero(); });
        _join = untilTold(button({.at = {440, 224}, .background = "qqYellowVip_openVipBtn", .id = 2},
                                 [this] { send(CG_Vip_GiftMessage{}, shown, {.carries = Joining{true}}); }));

        addBlock({290, 290, 305, 170}, "qqYellow_dayGift");
        _giftPicture = put(make<SWFLoader>(), {325, 340});
        _giftPicture->scale(0.8);
        _giftName = text({.at = {430, 350}, .width = 155});
        const ClaimLook look{.background = ButtonUtil::LongYellow, .ready = "qqYellowVip_getGiftBtnLabel"};
        _claim = untilTold(put(make<ClaimButton>(look, [] { send(CG_Vip_Get_GiftMessage{}); }), {440, 405}));
    }
    void addBlock(const Box& box, std::string_view captionKey) {
        stretched("task_dailyItem", {12, 12, 13, 13}, box);
        text({.at = {box.x + 14, box.y + 10}, .color = Ink::gold, .size = 14, .bold = true})
            ->mytext(getString(captionKey));
    }

    void showGift(const Privileges& reply) {
        const auto item = EquipUtil::getBagItemVo(_gift = reply.gift);
        _claim->state(reply.giftState);
        _giftPicture->load(ResourcePath.getPropUrl(item.imgKey));
        _giftName->myHtmlText(substitute("{0}*{1}", {item.name, item.num}));
        tooltip(*_giftPicture, itemTip(item), 160);
    }
    void showHero(const Privileges& reply) {
        _heroState = reply.heroState;
        if (_heroState >= Privileges::TO_TAKE && _heroState <= Privileges::FROZEN)
            _heroButton->setIcon2("qqYellowVip_btnLabel_" + std::to_string(_heroState));
        if (_heroState == Privileges::TO_TAKE) _join->enable(true);
        const bool isKnown = reply.heroStatus >= 1 && reply.heroStatus <= 8;
        _status->mytext(isKnown ? getString("qqYellow_heroState_" + std::to_string(reply.heroStatus)) : "");
        const auto hero = HeroUtil::getHeroVo(reply.heroCode);
        _hero->update(*hero);
        _heroName->myHtmlText(substitute(getString("qqYellow_heroName"), {hero->name}));
        tooltip(*_hero, HeroUtil::getHeroTooltip(*hero, false), 160);
    }
    void toHero() const {
        if (_heroState == Privileges::TO_TAKE) LinkManager::toQQYellowHeroPanel();
        if (_heroState == Privileges::TO_HEAL) LinkManager::toQQYellowAddHpPanel();
        if (_heroState == Privileges::FROZEN) AlertNotice::show(getString("qqYellow_freezeStateTip"));
    }

    int _heroState = 0;
    Prize _gift;
    Ref<HeroPortrait> _hero;
    Ref<SWFLoader> _giftPicture;
    Ref<GameTextField> _description, _heroName, _status, _giftName;
    Ref<ClaimButton> _claim;
    Ref<Button> _buy, _join, _heroButton;
};
const PanelEntry<QQYellowVipPanel> entry{"qqYellowVipPanel"};
const ReplyTo<&QQYellowVipPanel::update> onPrivileges;
const ReplyTo<&QQYellowVipPanel::getItemSuccess> onGift;
const ReplyTo<&QQYellowVipPanel::openOrRenewSuccess> onOffer;

}  // namespace
