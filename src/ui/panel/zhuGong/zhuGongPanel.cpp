/*
 * Lays out the lord's window and redraws it from RoleData, UserData and LordWindows as server
 * replies come in. Replies about the lord, his form or his grade run through updateInfo, which
 * refreshes forms, skills, equipment and countdown together; narrower replies refresh just their
 * own part. A click on a skill slot goes through makeRoomFor, which hands the slot's skill to a
 * side panel before LinkManager is called. The choice made there comes back as a server reply, so
 * the slots are redrawn from RoleData and not from the side panel.
 */
#include "base/clock.h"
#include "base/utf8.h"
#include "data/roleSkill.h"
#include "globals/lordState.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "manager/link/lord.h"
#include "net/message/bag.h"
#include "net/message/equipList.h"
#include "net/message/lord.h"
#include "net/message/lordGrowth.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/introPages.h"
#include "ui/panel/zhuGong/equipContiner.h"
#include "ui/panel/zhuGong/lordSidePanel.h"
#include "ui/panel/zhuGong/lordViews.h"
#include "ui/panel/zhuGong/zhuGongSkillImage.h"
#include "util/constUtil.h"

namespace {

// The first is the number of forms side by side on a page; from the second on, the button for
// rising a grade stays off.
constexpr int FIGURE_PAGE_NUM = 3, LAST_GRADE = 7;
constexpr size_t NAME_LENGTH = 8;
// These must match the panelId of the two side panels, since makeRoomFor looks them up by it.
constexpr uint32_t SKILL_PANEL = 98, PVP_SKILL_PANEL = 178;

// Four lines in a fixed order: attack, attack speed, range, hit points. A bonus is added in the
// gain ink just when it is above zero, so base 120 with bonus 15 reads 120+15, and with bonus 0 it
// reads 120.
std::string attributesHtml(const RoleVo& lord) {
    const auto line = [](double base, double bonus) {
        return Value(base).text + (bonus > 0 ? "+" + Ink::gain(Value(bonus).text) : "");
    };
    return StringUtil::join(
        {line(lord.attackDisplay(), lord.attackAddDisplay()), line(double(lord.attSpeed), lord.attSpeedAdd()),
         line(double(lord.range), lord.rangeAdd()), line(lord.hpDisplay(), lord.hpAddDisplay())},
        "<br>");
}

// The lord: his figures, skills, equipment and forms.
class ZhuGongPanel final : public DropInPanel {
public:
    ZhuGongPanel()
        : DropInPanel({.panelId = 97, .size = {860, 524}, .picture = "panel_bg_zg", .title = "role_roleTitle"}) {}

    void askAnew() override {  // he may have chosen or opened a form unheard
        send(CG_Main_Role_DataMessage{});
        send(CG_Xing_Xiang_Open_ListMessage{});
    }
    // The pop-up tells conditions that depend on what the player holds, so it is redrawn while it
    // is on the stage. openPopUp sets _picked before it puts the pop-up there, so having a parent
    // implies a picked form.
    void countAnew() override {
        if (_popUp->parent()) _popUp->show(*_picked);
    }
    void clear() override {
        tooltip(*_turn, "");
        closePopUp();
    }

    // The flag has to be set before updateInfo, because freshSkills reads hasOpened to choose
    // between a lock and a skill. Only the second slot is switched here; the first keeps its
    // default, open.
    void upDataAoYiState(const GC_Zg_Grid_StatusMessage& second) {
        _aoYi[1]->hasOpened = second.value == 1;
        updateInfo();
        refreshPvpSkill();
        updateHeroTime();
    }
    // Keeps the page the player has turned to, whereas updateInfo goes back to the first one.
    void formsChanged(const GC_Xing_Xiang_Open_ListMessage&) {
        showForms(Refill::samePage);
        updateHeroTime();
    }
    void openNewFigure(const GC_Xing_Xiang_OpenMessage&) {
        showForms(Refill::samePage);
        send(CG_Get_Item_ListMessage{});
    }
    // The fighting figure is started again after the slots, as the chosen skill may change what it
    // shows.
    void skillChosen(const GC_Skill_ChooseMessage&) {
        freshSkills();
        _show->startShowFight(shown);
    }
    void equipmentChanged(const GC_Send_Bag_ListMessage&) { updateZhuGongEquip(); }
    template <class Reply>
    void lordChanged(const Reply&) {
        updateInfo();
    }
    template <class Reply>
    void pvpSkillChanged(const Reply&) {
        refreshPvpSkill();
    }

private:
    void initChildUI() override {
        inset({20, 40, 290, 296});
        _name = text({.at = {32, 48}, .color = Ink::gold, .size = 14, .bold = true});
        _level = text({.at = {200, 48}, .width = 100, .size = 14, .bold = true, .align = "right"});
        _formName = text({.at = {30, 76}, .width = 270, .size = 14, .bold = true, .align = "center"});
        _formText = text({.at = {30, 98}, .width = 270, .color = Ink::faint, .size = 11, .align = "center"});
        _show = put(make<ZhuGongFightShow>(), {110, 270});
        _timeLeft = text({.at = {32, 304}, .color = Ink::gain});
        _turn = button({.at = {232, 300}, .word = "heroTraitUp_zhuangsheng"}, [] { LinkManager::toZhuGongUpPanel(); });

        inset({316, 40, 244, 296});
        heading("Thuộc tính", {328, 48});
        text({.at = {336, 72}, .width = 100, .color = Ink::label})->myHtmlText(getString("zhu_gong_attack_speed_pro"));
        _attributes = text({.at = {426, 72}, .width = 130});
        heading("Kỹ năng", {328, 180});
        heading("Áo nghĩa", {328, 276});
        _skill = put(make<ZhuGongSkillImage>([this] { chooseSkill(*_skill, "skill"); }), {408, 160});
        _pvpSkill = put(make<ZhuGongSkillImage>([this] { choosePvpSkill(); }), {482, 160});
        // setPvpSkillImage leaves the slot as it was when the id is unknown, so the empty sign is
        // set once here and stays until a real skill arrives.
        _pvpSkill->setSign(ZhuGongSkillImage::EMPTY);
        // Slot 0 stands at x 408 and slot 1 at 408 + 74 = 482, each with its label 28 above it.
        // The index also picks the entry of curAoYiArr that freshSkills shows.
        for (const size_t i : {0, 1}) {
            _aoYi[i] = put(make<ZhuGongSkillImage>([this, i] { chooseSkill(*_aoYi[i], "aoYi"); }),
                           {408 + 74.0 * double(i), 254});
            text({.at = {408 + 74.0 * double(i), 226}, .width = 64, .color = Ink::faint, .size = 11, .align = "center"})
                ->mytext(i ? "PvP" : "Thủ thành");
        }

        inset({566, 40, 278, 296});
        heading("Trang bị", {578, 48});
        _equipment = put(make<EquipContiner>([](const EquipRef&) { LinkManager::toZhuGongEquipStrong(1); }), {572, 80});
        text({.at = {576, 296}, .width = 258, .color = Ink::faint, .size = 11, .align = "center"})
            ->mytext("Nhấn vào trang bị để cường hóa");

        inset({20, 342, 824, 166});
        const CellGrid grid{.columns = FIGURE_PAGE_NUM,
                            .step = {272, 0},
                            .empty = EmptyCell::cleared,
                            .pager = Point{354, 127},
                            .leastPages = 0};
        // The cell hands itself over, not just its data, because openPopUp needs its x to place
        // the pop-up.
        const auto cell = [this] { return make<ZhuGongXingXiang>([this](auto& form) { openPopUp(form); }); };
        _forms = put(make<PagedCells<ZhuGongXingXiang>>(grid, cell), {29, 349});
        button({.at = {788, 4}, .background = "introduceNew_what"}, [] { explainFeature(Feature::ZHUGONG); });
        _popUp = make<ZhuGongOpenXingXiang>([this] { closePopUp(); });
    }
    void heading(std::string_view words, Point at) {
        text({.at = at, .color = Ink::gold, .bold = true})->mytext(words);
    }

    // The full redraw. It also asks for the item list again, and it turns the forms back to the
    // first page.
    void updateInfo() {
        const auto* grade = RoleData.curHoreChangeData();
        // Rising needs a grade below 7, an entry for the next step and that step's beLocked equal
        // to 1. Called without an argument, enable reads the state back, so the tooltip explains a
        // button that is off and is emptied for one that is on.
        _turn->enable(RoleData.roleId < LAST_GRADE && grade && grade->beLocked == 1);
        tooltip(*_turn, _turn->enable() ? "" : getString("zhuGong_noOpen"), 80);
        showForms(Refill::firstPage);
        _name->mytext(utf8::sub(UserData.userName, 0, NAME_LENGTH));
        _level->mytext("LV  " + std::to_string(UserData.level));
        // If the current form has no entry, the name and the text below it keep what they showed
        // before.
        if (const auto* form = xingXiangData().find(RoleData.curXingXiangId())) {
            _formName->myHtmlText(coloured(RoleData.roleId, form->name));
            _formText->mytext(form->des.empty() ? "" : "(" + form->des + ")");
        }
        freshSkills();
        updateZhuGongEquip();
        send(CG_Get_Item_ListMessage{});
        countDown();
        _show->startShowFight(shown);
    }

    void showForms(Refill refill) {
        // Sorts a copy, so the order in RoleData is untouched. The sort is stable: forms with the
        // same index keep their order from the list.
        auto forms = RoleData.xingXiangList();
        std::ranges::stable_sort(forms, {}, [](const auto& form) { return form->index; });
        _forms->show(std::move(forms), refill);
    }

    void updateZhuGongEquip() {
        _attributes->myHtmlText(UserData.roleVo ? attributesHtml(*UserData.roleVo) : "");
        _equipment->updateZhuGongEquip();
    }

    // A locked slot shows the lock with the tips of condition 1, or no tip if that entry is
    // missing. An open slot whose skill id is unknown makes setImage return false and gets the
    // empty sign instead.
    void freshSkills() {
        _skill->setImage(RoleData.curSkillId, false);
        const auto* condition = aoYiOpenCondition().find(1);
        for (size_t i = 0; i < _aoYi.size(); ++i)
            if (!_aoYi[i]->hasOpened)
                _aoYi[i]->setSign(ZhuGongSkillImage::LOCKED, condition ? condition->tips : "");
            else if (!_aoYi[i]->setImage(RoleData.curAoYiArr[i], true))
                _aoYi[i]->setSign(ZhuGongSkillImage::EMPTY);
    }
    void refreshPvpSkill() { _pvpSkill->setPvpSkillImage(RoleData.curUsedPvpSkillId); }

    // Counts once at once, so the text does not wait a second for the timer's first tick.
    void updateHeroTime() {
        _timer.start(shown, [this] { countDown(); });
        countDown();
    }
    // Ends are kept in milliseconds of world time: one 90000 ms ahead gives 90 seconds, and one
    // already past gives 0, not a negative time. A form without an entry has no end, and the text
    // is emptied.
    void countDown() {
        const auto end = LordWindows.formEnds.find(RoleData.curXingXiangId());
        if (end == LordWindows.formEnds.end()) return _timeLeft->mytext("");
        const int left = std::max(0, int(std::ceil((end->second - worldMilliseconds()) / 1000)));
        _timeLeft->mytext(substitute("剩余:{0}", {StringUtil::getTimeHour(left)}));
    }

    void chooseSkill(ZhuGongSkillImage& slot, std::string kind) {
        makeRoomFor(SKILL_PANEL, slot);
        LinkManager::toSkillContiner(std::move(kind));
    }
    void choosePvpSkill() {
        makeRoomFor(PVP_SKILL_PANEL, *_pvpSkill);
        LinkManager::toZhuGongPvpSkillContiner();
    }
    // Must run before the side panel is asked for, since that panel works with the skill id and
    // flag left here. The flag is 1 for the second special slot and 0 for the others. The
    // dynamic_cast is to a reference, so an id whose panel is no LordSidePanel throws.
    void makeRoomFor(uint32_t id, ZhuGongSkillImage& slot) {
        auto& list = dynamic_cast<LordSidePanel&>(*UIManager::getPanelByID(id));
        const auto aside = [this, &slot](bool on) {
            _equipment->visible = !on;
            slot.selected(on);
        };
        aside(true);
        list.currentSkillId = slot.currentSkillId();
        list.currentOperateFlag = &slot == _aoYi[1].get();
        // Undoes both changes: the equipment is seen again and the ring around the slot goes. The
        // slot is captured by reference and has to outlive this callback.
        list.callBackFunc = [aside] { aside(false); };
    }

    // Closes first, so that the watch of an earlier pop-up ends before a new one begins. The place
    // follows the cell: for the second column x is 29 + 272 + 22 = 323, and y is 349 - 170 = 179.
    void openPopUp(const ZhuGongXingXiang& cell) {
        closePopUp();
        _picked = cell.data;
        _popUp->show(*_picked);
        put(_popUp, {_forms->x + cell.x + 22, _forms->y - 170});
        onOutsideClick(_watch, *_popUp, [this] { closePopUp(); });
    }
    // Also called when no pop-up is open, from clear and at the start of openPopUp.
    void closePopUp() {
        _watch.end();
        removeChild(_popUp);
    }

    Ref<GameTextField> _name, _level, _formName, _formText, _attributes, _timeLeft;
    Ref<ZhuGongFightShow> _show;
    Ref<Button> _turn;
    Ref<ZhuGongSkillImage> _skill, _pvpSkill;
    std::array<Ref<ZhuGongSkillImage>, 2> _aoYi;
    Ref<EquipContiner> _equipment;
    Ref<PagedCells<ZhuGongXingXiang>> _forms;
    Ref<ZhuGongOpenXingXiang> _popUp;
    // Shared, so the form lives on for the pop-up even if the list is refilled meanwhile.
    std::shared_ptr<RoleXingXiangVo> _picked;  // whose conditions it tells
    Life _watch;
    GameTimer _timer{1000};
};
const PanelEntry<ZhuGongPanel> entry{"zhuGongPanel"};
// Bound through OpenOnReply, unlike the handlers below, which use ReplyTo.
const OpenOnReply<&ZhuGongPanel::upDataAoYiState> onSlots;
const ReplyTo<&ZhuGongPanel::formsChanged> onForms;
const ReplyTo<&ZhuGongPanel::openNewFigure> onFormOpened;
const ReplyTo<&ZhuGongPanel::skillChosen> onSkill;
const ReplyTo<&ZhuGongPanel::equipmentChanged> onEquipment;
const ReplyTo<&ZhuGongPanel::lordChanged<GC_Main_Role_DataMessage>> onLord;
const ReplyTo<&ZhuGongPanel::lordChanged<GC_Image_ChooseMessage>> onFormChosen;
const ReplyTo<&ZhuGongPanel::lordChanged<GC_Main_Role_RenewedMessage>> onGrade;
const ReplyTo<&ZhuGongPanel::pvpSkillChanged<GC_LordPvpSkillLoadMessage>> onPvpSkills;
const ReplyTo<&ZhuGongPanel::pvpSkillChanged<GC_LordPvpSkillSwitchMessage>> onPvpSkill;

}  // namespace
