/*
 * Shows the gift tiers of a recharge event, with a button to recharge. initChildUI builds the
 * layout for the QQ platform it runs on out of a Variant table; addVariant and addPlace turn that
 * table into pictures, marks and hover areas. updata then fills in the player's state: it marks
 * the tiers he has reached, sets their tooltips and stores the offer that the button hands to
 * JSUtil::qqVipActive. The button reads _offer when it is clicked, so the latest reply counts.
 */
#include "data/festival.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "net/message/vipGift.h"
#include "runtime/graphics.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "util/jsUtil.h"

namespace {

struct Tier {
    int count;  // of recharges, that reaches it
    Point mark, hover;
    int textRow;  // 0: the free gift
};
struct Variant {
    std::vector<Tier> tiers;
    std::string_view title, picture, decoration, renew, open, diamond;
    // The field of UserData that decides between the renew and the open look of the button.
    int32_t UserDataState::*level;
};
const Variant YELLOW{{{0, {32, 243}, {64, 290}, 0},
                      {1, {408, 250}, {465, 298}, 201},
                      {3, {51, 153}, {95, 204}, 203},
                      {6, {384, 157}, {418, 205}, 206},
                      {12, {338, 70}, {370, 122}, 212}},
                     "qqYellowChr_panelTitle",
                     "qqYellowChr_activityIcon",
                     "",
                     "qqYellowChr_addMoneyBtn",
                     "qqYellowChr_openBtn",
                     "黄钻",
                     &UserDataState::yellowLv};
const Variant BLUE{{{1, {10, 260}, {47, 310}, 101},
                    {3, {407, 219}, {447, 276}, 103},
                    {6, {51, 155}, {83, 205}, 106},
                    {12, {365, 110}, {390, 165}, 112}},
                   "qqBlueChr_panelTitle",
                   "qqBlueChr_activityIcon",
                   "qqBlueChr_blueBaby",
                   "qqBlueChr_renewBigBtn",
                   "qqBlueChr_openBigBtn",
                   "蓝钻",
                   &UserDataState::blueLv};

constexpr std::string_view FREE_GIFT_TIP =
    "名称：<b><font "
    "color='#00CCFF'>春秋笔</font></b><br>类型：武器（魔法师，军师）<br>穿戴等级：20<br>强化等级：1<br>攻击：40";
constexpr std::string_view FREE_GIFT_NOTICE =
    "主公，恭喜您获得了黄钻圣诞活动免费大礼-<font color='#00CCFF'>春秋笔*1</font>，"
    "<font color='#ff0000'>奖励已放入背包</font>，请您在背包中查收";

// Gifts by the number of times that a diamond has been opened or renewed from here. The server hands them out itself.
class ChristmasActivityPanel final : public BasePanel {
public:
    ChristmasActivityPanel() : BasePanel({.panelId = 62, .isMask = true, .frame = FrameStyle::shop}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // The shift is relative, so it has to follow BasePanel::open, and it would add up if y
        // were not set anew at each opening.
        y += 25;
    }
    void updata(const GC_Vip_GiftMessage& reply) {
        constexpr int JUST_GIVEN = -1, ALL = 12;
        if (reply.kind != CG_Vip_GiftMessage::ACTIVITY) return;
        _offer = {reply.openId, reply.token, reply.mid, reply.actId};
        if (reply.number == JUST_GIVEN) AlertNotice::show(FREE_GIFT_NOTICE);
        // JUST_GIVEN counts as 0 recharges, which reaches the free tier and no other. A reply of 3
        // marks the tiers 0, 1 and 3 in YELLOW, and 1 and 3 in BLUE.
        const int count = reply.number == JUST_GIVEN ? 0 : reply.number;
        // The last tier needs 12, so from then on there is nothing left to reach.
        if (_buy && count >= ALL) _buy->enable(false);
        for (const auto& place : _places) {
            place.mark->visible = place.tier.count <= count;
            if (const auto* const row = christmasData().find(place.tier.textRow)) tooltip(*place.area, row->des);
        }
    }
    void clear() override {
        // The free gift's tooltip comes from addPlace and not from christmasData, so it is left
        // alone here; the others are set again by the next reply.
        for (const auto& place : _places)
            if (place.tier.textRow) tooltip(*place.area, "");
    }

private:
    struct Place {
        Tier tier;
        Ref<Image> mark;
        Ref<Shape> area;
    };

    void initChildUI() override {
        text({.at = {30, 356}, .color = Ink::label})->myHtmlText("活动时间：<br>活动规则：");
        text({.at = {100, 356}, .color = Ink::gain})->mytext("12月20日（周四）11:00——12月27日11:00（周四）");
        if (Launch.platform == PlatformParam.QQ_YELLOW) addVariant(YELLOW);
        if (Launch.platform == PlatformParam.QQ_BLUE) addVariant(BLUE);
    }
    void addVariant(const Variant& variant) {
        centreAcross(*picture(variant.picture, {0, 44}, {578, 306}));
        picture(variant.decoration, {40, 56});
        centreAcross(*picture(variant.title, {0, -10}));
        // The level is read while the panel is built, so the button keeps its look if the level
        // changes later.
        _buy =
            button({.at = {0, 428}, .background = UserData.*variant.level > 0 ? variant.renew : variant.open, .id = 1},
                   [this] { JSUtil::qqVipActive(_offer); });
        centreAcross(*_buy);
        for (const Tier& tier : variant.tiers) addPlace(tier);
        text({.at = {100, 375}, .width = 490})
            ->mytext(substitute(
                "所有人充值{0}都必须通过点击此活动页面的{0}链接才有效，其他链接无效，且每位玩家仅可参与一轮。",
                {variant.diamond}));
    }
    void addPlace(const Tier& tier) {
        // The gift, the words and the area all hang on hover: for {95, 204} the gift stands at
        // {115, 158} and the words at {95, 210}. The mark has a position of its own.
        picture("christmasButton_gift", tier.hover + Point{20, -46});
        text({.at = tier.hover + Point{0, 6},
              .width = 91,
              .color = Ink::gold,
              .size = 14,
              .bold = true,
              .align = "center"})
            ->mytext(tier.count ? substitute("Mở {0} lần", {tier.count}) : "Miễn phí");
        // The reference holds only until the next emplace_back, which may move the elements.
        const auto& place = _places.emplace_back(
            Place{tier, picture("christmasButton_alreadyGet", tier.mark), put(make<Shape>(), tier.hover)});
        place.mark->visible = false;
        // Fully transparent, but it gives the tooltip an area of 91 by 30 over the words.
        place.area->graphics().beginFill(0, 0);
        place.area->graphics().rect({0, 0, 91, 30});
        if (!tier.textRow) tooltip(*place.area, FREE_GIFT_TIP);
    }

    JSUtil::VipOffer _offer;
    std::vector<Place> _places;
    Ref<Button> _buy;  // null on other platforms
};
const PanelEntry<ChristmasActivityPanel> entry{"christmasActivityPanel"};
const ReplyTo<&ChristmasActivityPanel::updata> onState;

}  // namespace
