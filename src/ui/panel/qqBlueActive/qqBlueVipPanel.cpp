/*
 * Shows the daily gifts of the blue diamond by level, with extra lines for super and yearly
 * members, and the hero that comes with it. The reply to the privileges request drives updata,
 * which fills the gifts, marks what can be claimed and shows the hero. The membership itself is
 * read from UserData, so that must be current before updata runs. Claiming sends the ids of the
 * gifts due, and the answer turns the marks to claimed without asking for the privileges again.
 */
#include "base/settings.h"
#include "data/hero.h"
#include "data/platformGift.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/platform.h"
#include "net/message/dayGifts.h"
#include "ui/common/membership.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/heroFigures.h"
#include "ui/panel/qqMember/privilegeParts.h"
#include "util/heroBuilders.h"
#include "util/heroTooltips.h"

namespace {

using Privileges = GC_Vip_Gift_BlueInfoMessage;
// USUAL_HERO is shown when the hero named in the reply is not in heroData.
constexpr int LEVELS = 7, TEXT_ROW = 5, USUAL_HERO = 340002;

// What the blue diamond brings: gifts each day, and a hero. Two levels share a line, which shows the higher one's gift.
class QQBlueVipPanel final : public BasePanel {
public:
    QQBlueVipPanel() : BasePanel({.panelId = 41, .isMask = true, .frame = FrameStyle::wide}) {}

    void updata(const Privileges& reply) {
        showGifts();
        mark(reply.status.isReady());
        showHero(reply);
        // Without a level the button offers to open the membership, a yearly member is offered
        // renewal, and other members are offered the year.
        _open->resetBgBitmapData(ButtonPictures::named(UserData.blueLv <= 0       ? "qqBlueVip_openBtn"
                                                       : UserData.isYearBlue == 1 ? "qqBlueVip_renewYearBtn"
                                                                                  : "qqBlueVip_openYearBtn"));
    }
    void getDayGiftSucess(const GC_Vip_Get_BlueGiftMessage&) {
        AutoTip::claimed();
        mark(false);
    }
    void openOrRenewSuccess(const GC_Vip_GiftMessage& reply) {
        if (reply.kind != CG_Vip_GiftMessage::HERO) return;
        if (PlatformParam.isQQ3366)
            JSUtil::rechargeMoney();
        else
            JSUtil::qqVipActive(offerOf(reply));
    }
    void clear() override { _status->mytext(""); }

private:
    void initChildUI() override {
        text({.at = {28, 36}, .color = Ink::gold, .size = 18, .bold = true})->mytext("Đặc Quyền Lam Toản");
        _open = button({.at = {440, 34}, .background = "qqBlueVip_openBtn"}, JSUtil::rechargeMoney);
        button({.at = {590, 36}, .background = ButtonUtil::SmallBlue, .label = "Trang hội viên"},
               [] { JSUtil::openURL(setting("blue_member_url")); });
        addGifts();
        addHero();
        inset({400, 254, 320, 206});
        put(makePrivilegeLines(TEXT_ROW, 296), {412, 268});
    }
    void addGifts() {
        inset({20, 80, 370, 380});
        const auto addLine = [this](size_t line) {
            return put(make<DayGiftRow>(), {30, 90 + double(line) * (DayGiftRow::HEIGHT + 6)});
        };
        for (int level = 1; level <= LEVELS; ++level) {
            // Odd levels start a line and even ones join it on the right: 1 and 2 share the first,
            // 3 and 4 the second, and 7 has the fourth to itself.
            if (level % 2) _lines.push_back(addLine(_lines.size()));
            const auto icon =
                _lines.back()->picture(substitute("qqBlueVip_blue_{0}", {level}), {level % 2 ? 8. : 52., 5});
            tooltip(*icon, privilegeText(TEXT_ROW + 1), 200);
        }
        (_super = addLine(_lines.size()))->picture("qqBlueVip_superBlue", {8, 10});
        (_year = addLine(_lines.size() + 1))->picture("qqBlueVip_year", {8, 10});
        _claim = untilTold(button(
            {.at = {145, 412}, .word = "qqBlueVip_label_day", .background = ButtonUtil::LongYellow, .id = 1}, claim));
    }
    void addHero() {
        inset({400, 80, 320, 166});
        _hero = put(make<HeroPortrait>(false), {416, 98});
        _heroName = text({.at = {548, 104}, .width = 160, .bold = true});
        _status = text({.at = {548, 140}, .width = 160, .color = Ink::gain});
        _heroButton =
            button({.at = {552, 188}, .word = "activity_btnGetWord", .background = ButtonUtil::LongYellow, .id = 2},
                   [this] { toHero(); });
    }

    void showGifts() {
        const auto gifts = dayGiftsFrom(qqBlueGiftData(), DayGift::ofLevel(1));
        // Place 0 holds level 1, so the four lines take places 1, 3, 5 and 6, which are levels 2,
        // 4, 6 and 7. The cap at LEVELS - 1 serves the last line, which has no second level. A
        // line whose place lies beyond the data is left as it was.
        for (size_t line = 0; line < _lines.size(); ++line)
            if (const size_t place = std::min<size_t>(2 * line + 1, LEVELS - 1); place < gifts.size())
                _lines[line]->updata(gifts[place]->items);
        if (const auto* const gift = qqBlueGiftData().find(DayGift::SUPER_BLUE)) _super->updata(gift->items);
        if (const auto* const gift = qqBlueGiftData().find(DayGift::YEAR)) _year->updata(gift->items);
    }
    // Puts the label on the line of the player's level, and on the year and super lines if he has
    // those. The level is held within 0 to 7, and at 0 the label is empty everywhere and the
    // button is off.
    void mark(bool waits) {
        const int level = std::clamp(UserData.blueLv, 0, LEVELS);
        const std::string_view label = !level ? "" : waits ? "qqBlueVip_label_canGet" : "qqBlueVip_label_haveGet";
        for (int line = 0; const auto& row : _lines) row->setLabelIcon(line++ == (level - 1) / 2 ? label : "");
        _year->setLabelIcon(UserData.isYearBlue == 1 ? label : "");
        _super->setLabelIcon(UserData.isSuperBlue == 1 ? label : "");
        _claim->enable(level && waits);
    }
    // Asks for up to three gifts at once: a yearly member of level 3 sends the ids of level 3 and
    // of the year.
    static void claim() {
        CG_Vip_Get_BlueGiftMessage request;
        if (UserData.blueLv > 0) request.giftIds.push_back(DayGift::ofLevel(UserData.blueLv));
        if (UserData.isYearBlue == 1) request.giftIds.push_back(DayGift::YEAR);
        if (UserData.isSuperBlue == 1) request.giftIds.push_back(DayGift::SUPER_BLUE);
        send(request);
    }

    // Two states arrive in the reply: newstatus decides the button's picture and what toHero does,
    // while heroState only chooses the status text.
    void showHero(const Privileges& reply) {
        _heroState = reply.newstatus;
        // A state outside this range leaves the button's previous picture in place.
        if (_heroState >= Privileges::TO_TAKE && _heroState <= Privileges::FROZEN)
            _heroButton->setIcon2(substitute("qqBlueVip_btnLabel_{0}", {_heroState}));
        // Only the states 1 to 8 are given a text; for others the line is blank rather than
        // showing a missing string.
        const bool isKnown = reply.heroState >= 1 && reply.heroState <= 8;
        _status->mytext(isKnown ? getString("qqYellow_heroState_" + std::to_string(reply.heroState)) : "");
        const auto hero = HeroUtil::getHeroVo(heroData().has(reply.newgiftid) ? reply.newgiftid : USUAL_HERO);
        _hero->update(*hero);
        _heroName->myHtmlText(substitute(getString("qqYellow_heroName"), {hero->name}));
        tooltip(*_hero, HeroUtil::getHeroTooltip(*hero, false), 160);
    }
    // Acts on the state kept by the last showHero. Taking the hero leads to a page that depends on
    // the platform, healing has its own page, and a frozen hero brings up a notice on the two
    // platforms compared below. In other states the click does nothing.
    void toHero() const {
        if (_heroState == Privileges::TO_TAKE) {
            if (PlatformParam.isOnlyQQGame()) return LinkManager::toQQBlueHeroPanel();
            if (PlatformParam.isQQ3366) LinkManager::toThr366VipGetHeroPanel();
        }
        if (_heroState == Privileges::TO_HEAL) LinkManager::toQQBlueAddHpPanel();
        if (_heroState != Privileges::FROZEN) return;
        if (Launch.platform == PlatformParam.QQ_YELLOW) AlertNotice::show(getString("qqYellow_freezeStateTip"));
        if (Launch.platform == PlatformParam.QQ_BLUE) AlertNotice::show(getString("qqBlue_freezeStateTip"));
    }

    int _heroState = 0;
    // Ordered from the lowest level, so line i stands for the levels 2i + 1 and 2i + 2.
    std::vector<Ref<DayGiftRow>> _lines;
    Ref<DayGiftRow> _super, _year;
    Ref<HeroPortrait> _hero;
    Ref<GameTextField> _heroName, _status;
    Ref<Button> _open, _claim, _heroButton;
};
const PanelEntry<QQBlueVipPanel> entry{"qqBlueVipPanel"};
const ReplyTo<&QQBlueVipPanel::updata> onPrivileges;
const ReplyTo<&QQBlueVipPanel::getDayGiftSucess> onGifts;

}  // namespace
