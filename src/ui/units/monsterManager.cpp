#include "ui/units/monsterManager.h"

#include "data/battleSkill.h"
#include "data/wave.h"
#include "ui/units/monster.h"

void MonsterManager::run() {}
void MonsterManager::addMonster(Monster&) {}
void MonsterManager::removeMonster(Monster&) {}
void MonsterManager::releaseSkill(Monster&) {}

void MonsterManager::callMonster(const MonsterSkillTemplateData& skill, const std::vector<GridPoint>& path,
                                 double bloodRate) {
    UnitsManager::addMonster({.monsterCode = skill.monsterCodeId, .callType = 1, .path = path},
                             {.bloodRate = bloodRate});
}

double MonsterManager::checkImmuneBuff(const Monster& monster, double harm) {
    const auto* skill = monster.skill();
    return skill && skill->immuneNum > 0 ? harm * (100 - skill->immuneNum) / 100 : harm;
}
