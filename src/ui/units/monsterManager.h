#pragma once
#include <vector>

#include "data/map.h"

class Monster;
struct BulletVo;
struct MonsterSkillTemplateData;

// When monsters use their skills, and what these do.
namespace MonsterManager {

void run();                 // decides, once a frame, after all units have moved
void addMonster(Monster&);  // it has a skill to use
void removeMonster(Monster&);
void releaseSkill(Monster&);  // the moment in its clip has come
void callMonster(const MonsterSkillTemplateData&, const std::vector<GridPoint>& path, double bloodRate = 1);

double checkImmuneBuff(const Monster&, double harm);  // what is left of it
void checkFireSelfBuff(Monster&, const BulletVo&);    // some shots set some monsters on fire

}  // namespace MonsterManager
