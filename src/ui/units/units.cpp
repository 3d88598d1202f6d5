/*
 * Puts the shared battlefield state back to its start; units are dropped from the lists, not taken
 * off their layers here.
 */
#include "ui/units/units.h"

#include "ui/panel/zhuGong/zhuGongNPC.h"
#include "ui/units/bullet.h"
#include "ui/units/monster.h"
#include "ui/units/npc.h"
#include "ui/units/skillEffect.h"
#include "ui/units/towerMaster.h"

UnitsState::UnitsState() = default;
UnitsState::~UnitsState() = default;

void UnitsState::reset() {
    wave.end();
    Monster::domainKey = "1";
    towers.clear();
    towerDic.clear();
    skillHeroHadIn.clear();
    monsters.clear();
    bullets.clear();
    skillEffects.clear();
    casters.clear();
    castTimes.clear();
    npcs.clear();
    zhuGongNpc = {};
    towerMaster = {};
    curSelectedMonster = {};
    endPoint.reset();
    guideSkills.clear();
    lastFrame = 0;
    // These hold bare pointers to the monsters dropped above, so they must be emptied along with
    // the list.
    byWayLeft = veiling = {};
    unitsMoved = effectsMoved = false;
    lastOrder.clear();
}
