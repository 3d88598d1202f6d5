/*
 * Puts a hero's super skill over a tower's building figures and takes it off again. TowerVo keeps
 * an untouched copy of its row in _plain; addSuperSkillBuff computes from that copy and
 * removeSuperSkillBuff restores it. The hero's code is remembered as well, because attackCount
 * picks the number of shots by it. A BulletVo copies the tower's figures as they are when it is
 * built.
 */
#include "vo/towerVo.h"

#include <algorithm>
#include <array>

#include "base/number.h"
#include "data/battleSkill.h"
#include "globals/roleData.h"

namespace {

constexpr int SUPER_SKILL_LEVEL = 4, TOP_LEVEL = 5;

struct Shots {
    int count;
    std::vector<int> heroes;
};
// The first list that names the hero decides, so a code should stand in one list only.
const std::array<Shots, 5> shotsOfHeroes{
    {{1, {254003, 154005, 154011, 154001, 346005, 454002, 354002, 354010, 154008, 354018, 354003,
          144007, 256003, 258003, 156011, 344004, 254006, 356002, 154003, 154012, 154007, 129104}},
     {2, {444021, 254009, 454001, 129004}},
     {3, {254004, 454030, 456002, 458002, 354027, 146007, 358002, 158011, 158008, 148007}},
     {4, {454003}},
     {5, {348005, 349005, 156001}}}};

int towerOfSkill(int skillId) {  // its first three digits
    const std::string digits = std::to_string(skillId);
    // 1230 gives 123; a code of three digits or fewer gives 0.
    return digits.size() > 3 ? toInt(digits.substr(0, 3)) : 0;
}

int sum(int base, int more) { return toInt(double(base) + more); }

}  // namespace

TowerVo::TowerVo(const BuildingTemplateData& row)
    : BuildingTemplateData(row), groundEffectKey(row.bulletKey), _plain(row) {}

void TowerVo::addSuperSkillBuff(int skillId, int heroCode) {
    if (level < SUPER_SKILL_LEVEL || !skillId) return;
    _hero = heroCode;
    const int tower = towerOfSkill(skillId);
    _superSkill = id == tower || id == tower + 1;  // the two highest buildings of one branch
    const auto* skill = _superSkill ? heroSuperSkillData().find(skillId) : nullptr;
    if (!skill) return;
    // At level 5 a key that is not empty moves on to the next number, "105" to "106"; at level 4
    // it is used unchanged.
    const auto key = [&](const std::string& name) {
        return level < TOP_LEVEL || name.empty() ? name : numberText(toReal(name) + 1);
    };
    bulletKey = key(skill->bulletKey);
    bulletEffectKey = key(skill->bulletEffectKey);
    groundEffectKey = key(skill->groundEffectKey);
    // Starting from _plain keeps a repeated call from adding the bonus twice.
    attack = sum(_plain.attack, skill->attack);
    harmRange = sum(_plain.harmRange, skill->harmRange);
    attackRange = sum(_plain.attackRange, skill->attackRange);
    bulletSpeed = sum(_plain.bulletSpeed, skill->bulletSpeed);
    buffId = skill->buffId;
    // The skill's value shortens the pause: 1000 less 1200 would be -200 and is held at 0.
    attackCD = std::max(0, sum(_plain.attackCD, -skill->attackCD));
}

void TowerVo::removeSuperSkillBuff() {
    static_cast<BuildingTemplateData&>(*this) = _plain;
    // This field lies outside BuildingTemplateData, so the assignment above does not reset it.
    groundEffectKey = _plain.bulletKey;
    _superSkill = false;
    _hero = -1;
}

int TowerVo::attackCount() const {
    if (_superSkill)
        for (const auto& [count, heroes] : shotsOfHeroes)
            if (std::ranges::find(heroes, _hero) != heroes.end()) return count;
    // Reached without a super skill, or when no list names the hero.
    return attackNum;
}

int TowerVo::attackTotal() const { return isParade ? 1 : RoleData.xingXiangAppend.raised(attack, type); }

BulletVo::BulletVo(const TowerVo& tower, int heroCode)
    : speed(tower.bulletSpeed),
      type(tower.type),
      bulletKey(tower.bulletKey),
      bulletEffectKey(tower.bulletEffectKey),
      groundEffectKey(tower.groundEffectKey),
      harmRange(tower.harmRange),
      attackType(tower.attackType),
      effectData(::effectData().find(tower.buffId)),
      towerCode(tower.id),
      towerLv(tower.level),
      heroCode(heroCode) {}
