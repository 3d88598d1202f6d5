/*
 * Raises the lord by one grade in exchange for exploit and heroes. update takes the next step from
 * RoleData and fills the slots, the comparison, the rewards and the cost; MaterialSlots calls
 * check whenever its choice changes, and check alone decides whether the button is on. raise tests
 * the conditions again, builds the request and sends it after the player agrees. Replies lead back
 * to update, which first ends any question still open.
 */
#include "globals/roleData.h"
#include "globals/userData.h"
#include "net/message/heroList.h"
#include "net/message/lord.h"
#include "net/message/lordGrowth.h"
#include "ui/common/dropHero.h"
#include "ui/common/errorTip.h"
#include "ui/kit/window.h"
#include "ui/kit/zoomInPanel.h"
#include "ui/panel/heroList/alertTxt.h"
#include "ui/panel/heroList/materialSlots.h"
#include "ui/panel/zhuGong/zhuGongSkillImage.h"
#include "ui/scene/pvp/heroPvpNpc.h"
#include "util/constUtil.h"
#include "util/heroMaterials.h"
#include "util/lordForms.h"
#include "util/numUtil.h"

namespace {

// The first reason that fits wins: a hero that can rise itself, then one above level 10, then one
// of a high grade. An empty text means no warning.
std::string warningFor(const HeroVo& hero) {
    if (hero.canTraitUp == 1) return getString("heroTraitUp_desc_3");
    if (hero.level > 10) return getString("heroTraitUp_desc_5");
    return hero.grade >= HeroGrade::PEERLESS ? getString("heroTraitUp_desc_6") : "";
}

std::string gradeName(int grade) { return coloured(grade, getString("heroNatural_" + std::to_string(grade))); }

// Raises the lord by one grade, for exploit and up to six heroes.
class ZhuGongUpPanel final : public ZoomInPanel {
public:
    ZhuGongUpPanel()
        : ZoomInPanel({.panelId = 215,
                       .isMask = true,
                       .isPopType = true,
                       .frame = FrameStyle::wide,
                       .title = "heroTraitUp_panelLabel"}) {}

    // The name is filled by update and emptied by clear, so an empty one means there is no cost on
    // view to refresh.
    void countAnew() override {
        if (!_name->text().empty()) showCost();
    }
    void clear() override {
        _slots->clear();
        _needLevel->removeChildren();
        for (const auto& field : {_name, _level, _description}) field->mytext("");
    }

    void askAnew() override { send(CG_Main_Role_DataMessage{}); }  // he may have risen unheard
    template <class Reply>
    void told(const Reply&) {
        update();
    }
    void raised(const GC_Main_Role_RenewedMessage&) {
        AutoTip::addItem("Chuyển sinh thành công");
        update();
    }

private:
    void initChildUI() override {
        inset({22, 42, 340, 196});
        _name = text({.at = {36, 50}, .size = 15, .bold = true});
        _level = text({.at = {250, 52}, .width = 100, .bold = true, .align = "right"});
        double y = 84;
        // The order of these rows must match that of the values in showChanges, which fills them
        // by index. They stand 29 apart, from y 84 to 200.
        for (const auto* key : {"zhuGong_natural", "attack", "attackSpeed", "range", "blood"}) {
            text({.at = {36, y}, .color = Ink::label})->myHtmlText(getString(key));
            _changes.push_back(text({.at = {130, std::exchange(y, y + 29)}, .width = 226}));
        }
        inset({22, 244, 340, 212});
        _rewards = put(make<View>(), {22, 244});

        inset({368, 42, 350, 414});
        _description = text({.at = {380, 48}, .width = 326, .color = Ink::faint, .size = 11, .leading = 1});
        // warningFor is called by the slots for a hero, while changed leads to check.
        _slots = put(make<MaterialSlots>(MaterialSlots::Rules{.changed = [this] { check(); }, .warning = warningFor}),
                     {383, 94});
        text({.at = {400, 338}, .color = Ink::label})->mytext("Cấp yêu cầu:");
        _needLevel = put(make<View>(), {500, 338});
        _cost = text({.at = {400, 368}, .width = 300});
        _raise =
            untilTold(button({.at = {478, 408}, .word = "heroTraitUp_btnLabel", .background = ButtonUtil::LongYellow},
                             [this] { raise(); }));
    }

    // Ends the open question even if it then returns early, since the step or the heroes it was
    // asked about may no longer hold.
    void update() {
        _offer.end();
        const auto* step = RoleData.curHoreChangeData();
        if (!step || !UserData.roleVo) return;
        _needLevel->removeChildren();
        _needLevel->addChild(NumUtil::getNumSp(step->unlockLevel, hasLevel(*step) ? NumUtil::STYLE : "rankNum_red"));
        _level->mytext("Lv " + std::to_string(UserData.level));
        _name->myHtmlText(coloured(RoleData.roleId, RoleData.curXingXiangData().name));
        _description->myHtmlText(getString("zhuGong_desc_1"));
        // The slots are filled before showCost, because its call of check compares chosen heroes
        // with needed ones.
        _slots->show(step->materialList);
        showChanges(*UserData.roleVo, UserData.nextRoleVo.get());
        showRewards(*step);
        showCost();
    }
    void showCost() {
        const auto* step = RoleData.curHoreChangeData();
        if (!step) return;
        const Pigment ink = hasExploit(*step) ? Ink::gain : Ink::lacking;
        _cost->myHtmlText(substitute("{0}{1} / {2}", {Ink::label(getString("zhuGong_exploit")),
                                                      ink(std::to_string(UserData.exploit)), step->honorCost}));
        check();
    }

    // Sets the present grade beside the next: at roleId 3 the rows compare grades 3 and 4. Without
    // a next grade the right side reads Max in all rows.
    void showChanges(const RoleVo& now, const RoleVo* next) {
        const auto values = [](const RoleVo& lord, int grade) {
            return std::vector<Value>{gradeName(grade), lord.attackDisplay(), lord.attSpeed, lord.range,
                                      lord.hpDisplay()};
        };
        const auto from = values(now, RoleData.roleId);
        const auto to = next ? values(*next, RoleData.roleId + 1) : std::vector<Value>(from.size(), "Max");
        for (size_t i = 0; i < from.size(); ++i)
            _changes[i]->myHtmlText(from[i].text + Ink::gain("  →  ") + to[i].text);
    }

    void showRewards(const RoleTemplateData& step) {
        _rewards->removeChildren();
        // Both an id and an entry for it are needed, otherwise the second half is left out.
        const bool hasSkill = step.skillUnlock && roleBuildSData().has(step.skillUnlock);
        const auto label = [this](std::string_view symbol, double middle) {
            const auto word = _rewards->picture(symbol, {0, 16});
            word->x = middle - word->width() / 2;
        };
        // A single reward stands in the middle of the 340 wide field, at 170. With a skill, the
        // form moves to 90 and the skill is centred on 250: its 64 wide frame starts at 218.
        const double middle = hasSkill ? 90 : 170;
        label("heroTraitUp_label_getImg", middle);
        if (const auto figure = step.avatarUnlock ? lordFigure(step.avatarUnlock) : nullptr)
            tooltip(*_rewards->put(figure, {middle, 160}),
                    HeroUtil::getZhuGongXingXiangTipsforChange(RoleXingXiangVo(step.avatarUnlock)), 170);
        else
            _rewards->text({.at = {middle - 50, 100}, .width = 100, .color = Ink::off, .align = "center"})
                ->myHtmlText(getString("zhu_gong_none"));
        if (!hasSkill) return;
        label("heroTraitUp_label_getAoyiSkill", 250);
        _rewards->put(make<ZhuGongSkillImage>(), {218, 84})->setImage(step.skillUnlock, true);
    }

    static bool hasLevel(const RoleTemplateData& step) { return int64_t{UserData.level} >= step.unlockLevel; }
    static bool hasExploit(const RoleTemplateData& step) { return int64_t{UserData.exploit} >= step.honorCost; }

    // Needs a next grade, the level, the exploit and exactly the number of heroes wanted. beLocked
    // is not tested here, so a step not yet opened is refused by raise with a message.
    void check() {
        const auto* step = RoleData.curHoreChangeData();
        _raise->enable(step && UserData.nextRoleVo && hasLevel(*step) && hasExploit(*step) &&
                       std::ssize(_slots->chosen()) == _slots->needed());
    }

    // Expects the step that check required before turning the button on. Of several reasons to
    // refuse, the first in this order is told.
    void raise() {
        const auto& step = *RoleData.curHoreChangeData();
        const char* refusal = step.beLocked != 1  ? "zhuGong_noOpen"
                              : !hasExploit(step) ? "zhuGong_noExploit"
                              : !hasLevel(step)   ? "zhuGong_nolevel"
                                                  : nullptr;
        if (refusal) return ErrorTip::getInstance().alert(getString(refusal));
        if (!UserData.nextRoleVo) return;

        CG_Main_Role_RenewedMessage request;
        // How many heroes of the lord's own grade are still missing, for the text of the question:
        // a number of 5 with 3 such heroes chosen leaves 2. Heroes of other grades are sent but
        // not counted.
        int left = HeroUtil::getHeroNumForGrade(RoleData.roleId);
        for (int cell = 0; cell < 6; ++cell)
            if (const HeroRef hero = _slots->at(size_t(cell))) {
                // Cells are numbered from 1 in the request, and empty ones are left out: heroes in
                // cells 0 and 2 go as 1 and 3.
                request.heroes.push_back({cell + 1, hero->id});
                left -= hero->grade == RoleData.roleId;
            }
        // The request is captured by value, so what is sent is what was chosen when the question
        // was put. mayDropHeroes has its say only after the player has agreed.
        AlertTxt::show({shown, _offer},
                       substitute(getString("zhuGong_change"), {request.heroes.size(), colorStr(RoleData.roleId + 1),
                                                                UserData.nextRoleVo->des, left}),
                       [this, request] {
                           if (mayDropHeroes(request.heroes.size()))
                               send(request, wholeRun(), {.until = _raise->off()});
                       });
    }

    Ref<GameTextField> _name, _level, _description, _cost;
    std::vector<Ref<GameTextField>> _changes;
    Ref<View> _rewards, _needLevel;
    Ref<MaterialSlots> _slots;
    Life _offer;  // of this step, with these heroes
    Ref<Button> _raise;
};
// A fresh hero list changes what can be put in the slots, so it causes the same full redraw as new
// data of the lord.
const PanelEntry<ZhuGongUpPanel> entry{"zhuGongUpPanel"};
const ReplyTo<&ZhuGongUpPanel::told<GC_Loading_HeroMessage>> onHeroes;
const ReplyTo<&ZhuGongUpPanel::told<GC_Main_Role_DataMessage>> onLord;
const ReplyTo<&ZhuGongUpPanel::raised> onRaised;

}  // namespace
