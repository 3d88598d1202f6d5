#pragma once
#include "data/table.h"

struct EquipStarUpTemplateData {
    int id = 0, needEquipNum = 0;
    int addProRate = 0, addRate = 0;
};
const Table<EquipStarUpTemplateData>& equipStarUpData();

struct JingLianTemplateData {  // a refining step
    int id = 0;                // 100000 + trait * 1000 + position * 100 + refinings done
    int cost = 0;              // materials
    int attack = 0, speed = 0, hp = 0, lucky = 0, range = 0;
    int attackDisplay() const { return attack / 100; }
    int hpDisplay() const { return hp / 100; }
};
const Table<JingLianTemplateData>& jingLianData();

struct SoulSuitTemplateData {  // what a soul suit gives for so many pieces at one level
    int id = 0;                // suitId * 10000 + num * 100 + level
    int suitId = 0, num = 0;
    int attack = 0, speed = 0, range = 0, hp = 0, lucky = 0;
    int attackDisplay() const { return attack / 100; }
    int hpDisplay() const { return hp / 100; }
};
const Table<SoulSuitTemplateData>& soulSuitData();

const Table<std::array<Prize, 6>>& equipOfferingBackDic();  // given back when a refined piece is reset
