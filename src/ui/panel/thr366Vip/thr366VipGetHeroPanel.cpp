/*
 * Fills a sales window from the shop and hero data, then waits for the server's state before it
 * offers an action. initChildUI puts two buttons in the same spot and hides both, and update shows
 * one of them according to the player's blueLv. update also turns the buying button off when the
 * pack has already been bought.
 */
#include "data/shop.h"
#include "globals/userData.h"
#include "net/message/memberGifts.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/starLines.h"
#include "ui/kit/window.h"
#include "ui/panel/qqYellowVip/heroOfferSheet.h"
#include "util/heroBuilders.h"
#include "util/jsUtil.h"

namespace {

// Sells members a pack with their hero, and sends all others to buy the membership.
class Thr366VipGetHeroPanel final : public BasePanel {
public:
    Thr366VipGetHeroPanel()
        : BasePanel({.panelId = 58, .isMask = true, .size = {550, 390}, .title = "thr366VipGetHero_panelTitle"}) {}

    void update(const GC_Shop_Buy_3366Message& state) {
        const bool isMember = UserData.blueLv > 0;
        _buy->visible = isMember;
        _open->visible = !isMember;
        // This only ever turns the button off. A reply for a pack not yet bought leaves it as it
        // was, so a pack missing from the shop data does not become buyable here.
        if (isMember && state.bought == 1) _buy->enable(false);
        _sheet->joined("qqBlue_haveJoin", state.joined);
    }

private:
    static constexpr int PACK = 10202, HERO = 340002;

    void initChildUI() override {
        put(PanelBgFactory::createGradualShape(230, 280), {18, 42});
        put(PanelBgFactory::createGradualShape(277, 280), {255, 42});
        _sheet = put(make<HeroOfferSheet>(true, false), {262, 60});
        _sheet->update(*HeroUtil::getHeroVo(HERO));

        picture("common_itemBg", {30, 54});
        picture("thr366VipGetHero_gift", {34, 58}, {92, 92})->scale(0.5);
        picture("thr366VipGetHero_costPrice", {95, 56});
        picture("thr366VipGetHero_currentPrice", {95, 82});
        picture("thr366VipGetHero_contentFrame", {26, 120}, {214, 192});
        picture("thr366VipGetHero_caption", {36, 126});
        const auto* const pack = shopData().find(PACK);
        if (pack)
            put(make<StarLines>("thr366VipGetHero_star", TextLook{.width = 170}, 150), {38, 156})
                ->showGift(pack->itemId);

        _open = button({.at = {0, 334}, .background = "qqBlueVip_bigOpenBtn"}, JSUtil::rechargeMoney);
        _buy = button({.at = {0, 334}, .word = "thr366VipGetHero_btnLabel", .background = "qqBlueVip_bigBtn", .id = 1},
                      [this] { buyShopRow(PACK, 1, CG_Shop_Buy_3366Message{}, _buy->off()); });
        _buy->enable(pack);
        // Which button applies is known only from the first reply, so both start hidden.
        // centreAcross sets the horizontal place, hence the 0 in their positions.
        for (const auto& one : {_open, _buy}) {
            centreAcross(*one);
            one->visible = false;
        }
    }

    Ref<HeroOfferSheet> _sheet;
    Ref<Button> _open, _buy;
};
const PanelEntry<Thr366VipGetHeroPanel> entry{"thr366VipGetHeroPanel"};
const ReplyTo<&Thr366VipGetHeroPanel::update> onState;

}  // namespace
