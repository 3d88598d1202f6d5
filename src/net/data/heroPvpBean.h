#pragma once
#include <vector>

#include "net/data/wholeField.h"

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
    static constexpr int LORD = -10000;  // in place of a hero's code
    Long heroId;
    int heroCode = 0;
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

    bool isLord() const { return heroCode == LORD; }
    void fields(auto& f) {
        f(heroId, heroCode, pvpSoul, skinCode, jewelryCodeId, trait, lv);
        wholeField(f, attack);
        wholeField(f, hp);
        f(speed, lvStar, star, matrixIndex);
        wholeField(f, matrixHp);
        f(acuSpeed, acuEnergy, acuSkills);
    }
};
