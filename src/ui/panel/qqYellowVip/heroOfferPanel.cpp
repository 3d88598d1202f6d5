#include "globals/userData.h"
#include "ui/common/membership.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/qqYellowVip/heroOfferSheet.h"
#include "util/heroBuilders.h"

namespace {

struct HeroOffer {
    uint32_t panelId;
    int32_t UserDataState::*level;  // of the membership
    std::string_view title, open, renew;
    std::string_view joinedKey, noticeKey;
    bool ofBlueDiamond = false;
};

// Presents the hero of a membership. Its one button leads to the platform's page, where that is bought.
class HeroOfferPanel final : public BasePanel {
public:
    explicit HeroOfferPanel(const HeroOffer& row)
        : BasePanel({.panelId = row.panelId,
                     .isMask = true,
                     .size = {424, 380},
                     .frame = FrameStyle::small,
                     .title = row.title}),
          _row(row) {}

    void update(const GC_Vip_GiftMessage& reply) {
        if (reply.kind != CG_Vip_GiftMessage::HERO) return;
        _offer = offerOf(reply);
        _open->resetBgBitmapData(ButtonPictures::named(UserData.*_row.level > 0 ? _row.renew : _row.open));
        _sheet->update(*HeroUtil::getHeroVo(reply.heroCode));
        _sheet->joined(_row.joinedKey, reply.number);
        AlertNotice::show(getString(_row.noticeKey), 0, 10'000);
    }

private:
    void initChildUI() override {
        put(PanelBgFactory::createGradualShape(394, 280), {15, 38});
        _sheet = put(make<HeroOfferSheet>(_row.ofBlueDiamond, true), {30, 42});
        if (_row.ofBlueDiamond) {
            picture("qqBlueVip_money", {315, 180});
            picture("qqBlueVip_label_7", {30, 256});
        }
        text({.at = {30, 278}, .width = 364, .color = Ink::faint})->myHtmlText(getString("qqYellow_activeDesc"));
        _open = button({.at = {0, 326}, .background = _row.open}, [this] { JSUtil::qqVipActive(_offer); });
        centreAcross(*_open);
    }

    const HeroOffer _row;
    JSUtil::VipOffer _offer;
    Ref<HeroOfferSheet> _sheet;
    Ref<Button> _open;
};

constexpr HeroOffer YELLOW{.panelId = 42,
                           .level = &UserDataState::yellowLv,
                           .title = "qqYellowVip_panelOpenTitle",
                           .open = "qqYellowVip_openVipBtn",
                           .renew = "qqYellowVip_renewVipBtn",
                           .joinedKey = "qqYellow_haveJoin",
                           .noticeKey = "qqYellow_dialogDesc"};
constexpr HeroOffer BLUE{.panelId = 43,
                         .level = &UserDataState::blueLv,
                         .title = "qqBlueVip_panelOpenTitle",
                         .open = "qqBlueVip_bigOpenBtn",
                         .renew = "qqBlueVip_bigRenewBtn",
                         .joinedKey = "qqBlue_haveJoin",
                         .noticeKey = "qqBlue_dialogDesc",
                         .ofBlueDiamond = true};
constexpr HeroOffer MEMBER{.panelId = 94,
                           .level = &UserDataState::qqVipLv,
                           .title = "qqMember_qqMemberGetHeroTitle",
                           .open = "qqMember_qqMemberOpenBtn",
                           .renew = "qqMember_qqMemberContinueBtn",
                           .joinedKey = "qqMember_haveJoin",
                           .noticeKey = "qqMember_dialogDesc"};
const PanelEntry<HeroOfferPanel> yellow{"qqYellowVipGetHeroPanel", 0, YELLOW};
const PanelEntry<HeroOfferPanel> blue{"qqBlueVipGetHeroPanel", 0, BLUE};
const PanelEntry<HeroOfferPanel> member{"qqMemberGetHeroPanel", 0, MEMBER};
const ReplyTo<&HeroOfferPanel::update> onOffer;

}  // namespace
