#pragma once

class Monster;
class Tower;
struct EffectTemplateData;
struct MonsterSkillTemplateData;

// Every timed effect on the units of a battle: burning, slowness, healing, speed and cover of monsters, locks on
// towers.
namespace BuffManager {

void add(Monster&, const EffectTemplateData&, double harm);  // the harm of each of its triggers, in whole numbers
void addMonsterSkillBuff(Monster&, const MonsterSkillTemplateData&);
void addTowerBuff(Tower&, const MonsterSkillTemplateData&);                  // a lock that clicks break
void addTowerNewLockBuff(Tower&, const MonsterSkillTemplateData&, int hit);  // out for this battle once it has no blood

double getCertainBuffHarm(const Monster&, const EffectTemplateData&);  // of such an effect on it; 0: it has none
bool hasCertainBuff(const Monster&);                                   // one that its own skill names

void remove(Monster&);  // all of its effects
void remove(Tower&);
void clear();  // all there are

}  // namespace BuffManager
