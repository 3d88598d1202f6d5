#pragma once
#include <vector>

#include "base/long.h"

// One fighter of a fight that the server has worked out. Attack and hit points count in hundredths of the shown value.
struct HeroPvpBean {
    enum Enemy {
        NOMAL,
        BOSS,
        SUPER_BOSS,
        MSWAR_BATTLE,
        THOUSAND_TOWER,
        FOOD_BOSS,
        REWARSOLDIER_BOSS,
        DRILL_RECORD,
        CHESS_BATTLE,
        YEARMONSTER_BATTLE
    };
    Long heroId;
    int heroCode = 0;  // -10000 is the lord
    int pvpSoul = 0, skinCode = 0, jewelryCodeId = 0;
    int trait = 0;  // of the lord: the form
    int lv = 0, type = NOMAL;
    double attack = 0, hp = 0;
    int speed = 0, pvpSkillId = 0, lvStar = 0, star = 0;
    bool isSpecialImage = false;
    int matrixIndex = 0;
    double matrixHp = 0;
    int acuSpeed = 0, acuEnergy = 0;
    std::vector<int> acuSkills;
};
