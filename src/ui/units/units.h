#pragma once
#include <map>
#include <optional>

#include "base/life.h"
#include "data/map.h"
#include "ui/units/unitList.h"
#include "vo/skillVo.h"

class Bullet;
class Monster;
class Npc;
class SkillEffect;
class Tower;
class TowerMaster;
class ZhuGongNPC;

// Everything that stands on the battlefield. Whoever adds to it or takes from it goes through UnitsManager.
struct UnitsState {
    UnitsState();
    ~UnitsState();
    void reset();  // as at the start of the program

    UnitList<Tower> towers;                    // by rising y; the lord's stands among them
    std::map<GridPoint, Ref<Tower>> towerDic;  // those on build cells, by column and row
    std::map<GridPoint, int> skillHeroHadIn;   // the skill of the hero in the tower there

    UnitList<Monster> monsters;  // as they came; a dying one has left
    UnitList<Bullet> bullets;
    UnitList<SkillEffect> skillEffects;

    UnitList<Npc> npcs;  // townspeople, as they came

    Ref<ZhuGongNPC> zhuGongNpc;    // the lord on the maps; made once,
    Ref<TowerMaster> towerMaster;  // and in battles this stands for it, among the towers

    UnitList<Monster> casters;         // those that have a skill to use
    std::map<int, int64_t> castTimes;  // when each skill was last used, by whomever

    Weak<Monster> curSelectedMonster;  // the towers' target before all others
    std::optional<Point> endPoint;     // the base; set while a battle is on
    Life wave;                         // of the monsters still to come

    std::vector<SkillVo> guideSkills;  // the skill bar while heroes of the opening chapter help out
    int64_t lastFrame = 0;             // its time stamp

    struct Known {  // worked out once for a state of the monster list
        std::optional<unsigned> of;
        std::vector<Monster*> monsters;
    };
    Known byWayLeft, veiling;
    bool unitsMoved = false, effectsMoved = false;  // their layers want to be put in order
    std::vector<uint32_t> lastOrder;                // of the monsters by height, when that was last done in battle
};
inline UnitsState Units;
