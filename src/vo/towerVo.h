#pragma once
#include "base/point.h"
#include "data/building.h"
#include "data/combat.h"
#include "runtime/ref.h"

// One tower on a battlefield: its building's figures, and those that the super skill of the hero in it puts over them.
class TowerVo : public BuildingTemplateData {
public:
    explicit TowerVo(const BuildingTemplateData&);

    std::string groundEffectKey;
    double harmRate = 0;         // against the current target
    int xIndex = 0, yIndex = 0;  // its build cell
    bool isParade = false;       // in the parade war all towers hit alike
    bool hadSuperSkill() const { return _superSkill; }

    void addSuperSkillBuff(int skillId, int heroCode);  // of a hero who enters; a tower of level 4 or 5 may take it
    void removeSuperSkillBuff();
    int attackCount() const;  // per shot
    int attackTotal() const;

private:
    BuildingTemplateData _plain;
    bool _superSkill = false;
    int _hero = -1;
};

class Monster;

struct BulletVo {  // one shot
    BulletVo(const TowerVo&, int heroCode);

    int id = 1, speed = 0, type = 0;
    std::string bulletKey, bulletEffectKey, groundEffectKey;
    int attackRange = 0, harmRange = 0, attackType = 0;
    double harm = 0, attack = 0;
    const EffectTemplateData* effectData = nullptr;
    Weak<Monster> target;
    Point startPoint;
    int direction = 0, towerCode = 0, towerLv = 0, heroCode = 0, attType = 0;
    bool isBoji = false;  // a critical hit
};
