#pragma once
#include "base/point.h"
#include "data/table.h"

struct HeroVisitTemplateData {  // a famous hero who visits the player
    int heroCode = 0, cityId = 0;
    std::string name, bank;
    int type = 0, grade = 0;
    std::string des, imgKey;
    int attack = 0, speed = 0, square = 0, hp = 0;
    std::string pvpImg;
    int pvpSkillId = 0, critProb = 0, critEffect = 0, hitChance = 0, dodgeChance = 0, skillChance = 0;
    int zhanQi1 = 0, zhanQi2 = 0, zhanQi3 = 0, zhanQi4 = 0, zhanQi5 = 0;  // in no column: his banners are in vexilArr
    int giftType = 0, giftId = 0, giftNum = 0;                            // for full favour
    int happyNu = 0;                                                      // full favour
    int freePktimes = 0, payPktimes = 0, stayHours = 0;
    Point positionItems;
    std::vector<int> vexilArr;
};
const Table<HeroVisitTemplateData>& heroVisitData();
