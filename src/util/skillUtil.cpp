/*
 * Makes SkillVo objects from two tables and writes their hover texts. createSkillData() copies a
 * whole skill row, createRoleSkillData() fills a template field by field from a battlefield row,
 * and getPetPveSkill() builds on the former and adds the attack. The tips are put together from
 * the same few line helpers, so a change to one of those shows in several tips.
 */
#include "util/skillUtil.h"

#include "com/zolt/manager/resourceManager.h"
#include "data/battlefieldSkill.h"
#include "globals/userData.h"
#include "ui/kit/shell.h"
#include "util/tipHtml.h"
#include "vo/petAppend.h"
#include "vo/roleVo.h"

namespace {

// The product is taken in 64 bits, since two ints could overflow. A hit of 120 done 3 times reads
// "360（120*3）".
std::string harm(int hit, int times) { return substitute("{0}（{1}*{2}）", {hit * int64_t(times), hit, times}); }

std::string line(std::string_view key, const Value& value) { return tip::label(key, "<br>") + value.text; }

std::string firstLines(const SkillVo& skill) {
    return tip::label("name") + skill.name + line("hurt", harm(skill.hitHarm(), skill.triggerNum)) +
           line("useEnergy", skill.magicCost);
}
std::string lastLines(const SkillVo& skill, int shortcut) {
    return line("desc", skill.des) + line("shortcutKey", "[ " + std::to_string(shortcut) + " ]");
}

}  // namespace

std::optional<SkillVo> SkillUtil::createSkillData(int skillId) {
    const auto* row = skillData().find(skillId);
    if (!row) return std::nullopt;
    SkillVo skill(*row);
    // A negative base attack in the table counts as zero, here and in createRoleSkillData().
    skill.baseAttack = std::max(0, skill.baseAttack);
    return skill;
}

std::optional<SkillVo> SkillUtil::createRoleSkillData(int battlefieldSkillCode) {
    const auto* row = battleFieldSkillData().find(battlefieldSkillCode);
    if (!row) return std::nullopt;
    SkillTemplateData skill;
    skill.id = row->code;
    skill.name = row->name;
    skill.des = row->desc;
    skill.imgKey = row->img;
    skill.type = row->type;
    skill.baseAttack = std::max(0, row->damage);
    skill.groundAttackRate = row->groundAttackRate;
    skill.effectId = row->buff;
    skill.range = row->range;
    skill.groundAttRange = row->groundAttRange;
    skill.cd = row->cooldown;
    skill.domainKey = row->domainKey;
    skill.effectKey = row->effectKey;
    skill.selectedKey = "1";
    // These values are fixed rather than read from the row; with one trigger the tip shows the
    // harm of a single hit as the total.
    skill.num = skill.triggerNum = 1;
    return SkillVo(skill);
}

std::optional<SkillVo> SkillUtil::getPetPveSkill() {
    const int id = PetAppend.pveId();
    auto skill = id > 0 ? createSkillData(id) : std::nullopt;
    // Without a role the skill is still returned, but its attack is left as createSkillData() made
    // it.
    if (skill && UserData.roleVo) skill->attack = skill->baseAttack * UserData.roleVo->attackTotal();
    return skill;
}

Ref<Clip> SkillUtil::getPveSelectedSign() {
    struct Sign {};
    // The local type serves as a key that no other function can name. The slot is held by
    // reference, so the clip loaded below stays in it for later calls; if loading gave null, the
    // next call tries again.
    auto& sign = shellObject(typeid(Sign));
    if (!sign) sign = ResourceManager::getMovieClip("SkillSelectedState", "fightScene");
    return static_cast<Clip*>(sign.get());
}

std::string SkillUtil::getInPveSkillTip(const SkillVo& skill, std::string_view heroNameHtml, int shortcut) {
    return firstLines(skill) + line("belongHero", heroNameHtml) + lastLines(skill, shortcut);
}

std::string SkillUtil::getPetPveSkillTip(const SkillVo& skill) { return firstLines(skill) + line("desc", skill.des); }

std::string SkillUtil::getInParadePveSkillTip(const SkillVo& skill, int shortcut) {
    // Takes the finished attack instead of hitHarm(), so whoever calls this must have set it
    // before.
    return tip::label("name") + skill.name + line("hurt", harm(toInt(skill.attack), skill.triggerNum)) +
           lastLines(skill, shortcut);
}
