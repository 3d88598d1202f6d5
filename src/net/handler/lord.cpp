/*
 * Keeps the client's picture of the lord: his grade, figures, skills, elements and equipment.
 * takeLord opens him and starts the listeners; grow rebuilds him and his next grade whenever his
 * grade or the player's level changes. Figures, choices, skill slots and elements each have a
 * NewestState, whose takes() decides whether an answer is still applied. Replies that only confirm
 * something are completed from the request or by asking for the lists again.
 */
#include "net/message/lord.h"

#include <algorithm>
#include <map>

#include "base/clock.h"
#include "com/zolt/events/eventManager.h"
#include "data/roleSkill.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/lordState.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "net/message/bag.h"
#include "net/message/lordEquip.h"
#include "net/message/lordGrowth.h"
#include "net/message/lordMaterial.h"
#include "net/newestState.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "ui/common/dropHero.h"
#include "ui/panel/wuXing/newSkillOpenShowPanel.h"
#include "ui/units/lordAndTown.h"
#include "util/heroUtil.h"
#include "vo/equipVo.h"

namespace {

std::shared_ptr<RoleVo> lordOf(int grade) {  // null: no such grade
    const auto* row = roleData().find(grade);
    // The player's level is copied in, so the object goes stale when he gains one; that is why
    // grow listens for LEVEL_UP.
    return row ? std::make_shared<RoleVo>(*row, static_cast<int>(UserData.level)) : nullptr;
}

void grow() {
    if (!GlobalVarData.zhuGongOpen) return;
    UserData.roleVo = lordOf(RoleData.roleId);
    const auto* grade = RoleData.curHoreChangeData();
    // At the last grade there is no row to go on to, and nextRoleVo becomes null.
    UserData.nextRoleVo = grade ? lordOf(grade->nextGrade) : nullptr;
    HeroUtil::invalidateRoleEquipAppend();
}

void openToFight() {  // before that he only goes about on the map
    GlobalVarData.zhuGongIconOpen = GlobalVarData.zhuGongOpen && UserData.maxWaveId >= ConstantType.zhuGongOpenWave();
}

void growWithPlayer() {
    static Life watch;
    // Comes before the listeners are added: takeLord may run more than once, and they would
    // otherwise pile up.
    watch.end();
    EventManager::addEventListener(GameEvent::LEVEL_UP, watch, grow);
    for (const auto news : {GameEvent::BEST_WAVE_CHANGED, GameEvent::PLAYER_LOADED})
        EventManager::addEventListener(news, watch, openToFight);
}

NewestState forms, elements;
NewestState chosenForm, pvpSkill;  // of two quick choices the later one counts
// One for each slot, so that a choice in one does not hold up the answer for another.
std::map<int, NewestState> skillSlots;

void takeSkill(int slot, int skill) {
    if (!skillSlots[slot].takes()) return;
    // The normal skill has a field of its own; other slots index the array, where at() throws if
    // the slot is out of range.
    if (slot == SkillSlotAsked::NORMAL)
        RoleData.curSkillId = skill;
    else
        RoleData.curAoYiArr.at(size_t(slot)) = skill;
}

void takeLord(const GC_Main_Role_DataMessage& lord) {
    // Set first, because grow and openToFight both test it.
    GlobalVarData.zhuGongOpen = true;
    RoleData.roleId = lord.roleId;
    // Form and skills are each guarded on their own, so a choice still under way is kept while the
    // rest of the message is taken.
    if (chosenForm.takes()) RoleData.curXingXiangId(lord.curXingXiangId);
    takeSkill(SkillSlotAsked::NORMAL, lord.curSkillId);
    takeSkill(0, lord.firstAoYi);
    takeSkill(1, lord.secondAoYi);
    // Needs the roleId set above.
    grow();
    openToFight();
    growWithPlayer();
    takeNewlyOpenSkills();  // those that he comes with are no news
    UnitsManager::addZhuGongNPC();
}
const OnReply<&takeLord> onLord;

void takeFigures(const GC_Xing_Xiang_Open_ListMessage& open) {
    if (!forms.takes()) return;
    using Figure = GC_Xing_Xiang_Open_ListMessage::Figure;
    for (const auto& figure : RoleData.xingXiangList())
        figure->isOpen = figure->hasOpened = std::ranges::count(open.figures, figure->codeId, &Figure::code) > 0;
    // Emptied first, so that the end of a form no longer listed does not linger.
    LordWindows.formEnds.clear();
    for (const auto& [code, time] : open.figures)
        if (time > 0) LordWindows.formEnds[code] = worldMilliseconds() + time * 1000.0;
    RoleData.invalidateXingXiangAppend();
    // exchange returns the former value, so the figure on the map is added here only when the
    // first list comes.
    if (!std::exchange(RoleData.xingXiangComplete, true)) UnitsManager::addZhuGongNPC();
}
const OnReply<&takeFigures> onFigures;

void takeOpenedForm(const GC_Xing_Xiang_OpenMessage& opened) {
    // Called for its effect on forms alone; the opened form is marked whatever it returns.
    forms.takes();
    for (const auto& form : RoleData.xingXiangList())
        if (form->codeId == opened.value) form->isOpen = form->hasOpened = true;
}
const OnReply<&takeOpenedForm> onFormOpened;

void takeChosenForm(const GC_Image_ChooseMessage& chosen) {
    if (!chosenForm.takes()) return;
    RoleData.curXingXiangId(chosen.value);
    UnitsManager::addZhuGongNPC();
}
const OnReply<&takeChosenForm> onFormChosen;

void takeChosenSkill(const GC_Skill_ChooseMessage&, const SkillSlotAsked& asked) {
    // Slot and skill are known only from the request; a skill of 0 is not stored.
    if (asked.skill) takeSkill(asked.slot, asked.skill);
}
const OnReply<&takeChosenSkill> onSkill;

void takeGrade(const GC_Main_Role_RenewedMessage& grade, const CG_Main_Role_RenewedMessage& asked) {
    // The heroes spent are read from the request, and dropped before the new grade is worked out.
    std::vector<Long> consumed;
    for (const auto& hero : asked.heroes) consumed.push_back(hero.id);
    dropHeroes(consumed);
    // Has to be set before grow, which builds the lord from it.
    RoleData.roleId = grade.value;
    grow();
    takeNewlyOpenSkills();  // its window has shown what it brings
    send(CG_Xing_Xiang_Open_ListMessage{});
    send(CG_Zg_Grid_StatusMessage{});  // the second slot may be open now
}
const OnReply<&takeGrade> onGrade;

void takeName(const GC_CONFIRM_RENAMEMessage&, const CG_CONFIRM_RENAMEMessage& asked) {
    UserData.userName = asked.name;
}
const OnReply<&takeName> onName;

void takePvpSkills(const GC_LordPvpSkillLoadMessage& skills) {
    if (pvpSkill.takes()) RoleData.curUsedPvpSkillId = skills.curPvpSkill;
    // The list of opened skills is replaced even when the skill in use is not taken from this
    // message.
    RoleData.openedPvpSkillList.clear();
    for (const auto& [id, status] : skills.dataProvider) {
        const auto* row = rolePvpSkillData().find(id);
        // A skill without a row in the table gets 0 as its next.
        RoleData.openedPvpSkillList.push_back({id, status, row ? row->nextSkillId : 0});
    }
}
const OnReply<&takePvpSkills> onPvpSkills;

void takePvpSkill(const GC_LordPvpSkillSwitchMessage& inUse) {
    if (pvpSkill.takes()) RoleData.curUsedPvpSkillId = inUse.value;
}
const OnReply<&takePvpSkill> onPvpSkill;

void takePvpLevel(const GC_LordPvpSkillUpgradeMessage&) {
    // The reply's own content is not read; both lists are asked for again.
    send(CG_LordPvpSkillLoadMessage{});
    send(CG_SkillbookListMessage{});
}
const OnReply<&takePvpLevel> onPvpLevel;

void takeBooks(const GC_SkillbookListMessage& books) {
    LordWindows.skillBooks.clear();
    // Stacks of one code are added up: 3 and 4 make 7. Those in the temporary bag do not count.
    for (const auto& stack : books.stacks)
        if (stack.place != ConstantType.EQUIP_TEMP_BAG) LordWindows.skillBooks[stack.codeId] += stack.num;
}
const OnReply<&takeBooks> onBooks;

template <class Reply>
void takeElements(const Reply& reply) {
    if (!elements.takes()) return;
    // Written one by one, so an element that the reply does not name keeps its level.
    for (const auto& one : reply.elements) RoleData.wuXing[one.wuXingKey] = {one.wuXingKey, one.lv, one.exp};
    RoleData.invalidateWuXingAppend();
    for (const HeroRef& hero : UserData.hero) HeroUtil::heroDataChanged(*hero);  // it strengthens them all
}
const OnReply<&takeElements<GC_WX_RANDOMMessage>> onRoll;  // its window tells of new skills when it has shown the rolls

void takeLevels(const GC_GET_WXINFOMessage& levels) {
    // Read before takeElements fills the map. On the first filling the skills already open are
    // taken in without a window; later ones are shown.
    const bool isFirst = RoleData.wuXing.empty();
    takeElements(levels);
    if (isFirst)
        takeNewlyOpenSkills();
    else
        showNewSkillOpenPanel();
}
const OnReply<&takeLevels> onLevels;

void takeRefining(const GC_Ti_Lian_StartMessage&) { send(CG_GET_WXINFOMessage{}); }
const OnReply<&takeRefining> onRefining;

void takeStrengthening(const GC_ZG_EQUIP_ENHANCEMessage& attempt) {
    // Places on the lord may be empty, hence the test for null.
    for (const EquipRef& piece : RoleData.equipOnRole)
        if (piece && piece->id == attempt.id) {
            piece->level = attempt.level;
            piece->invalidateAttack();
        }
    // Done after the piece has its new level, so that the sum is not worked out from the old one.
    HeroUtil::invalidateRoleEquipAppend();
}
const OnReply<&takeStrengthening> onStrengthening;

}  // namespace
