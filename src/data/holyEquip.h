#pragma once
#include "data/table.h"

struct EquipHolyListTemplateData {  // the set that a holy weapon is cast from
    int equipCode = 0, heroCode = 0;
    std::array<int, 5> equipList{};
    int vipLv = 0;
};
const Table<EquipHolyListTemplateData>& equipHolyListData();

struct EquipHolyUpRankTemplateData {  // a grade and level of a holy weapon
    std::string code;
    int equipCode = 0, hallowGrade = 0, hallowLevel = 0, isCanUpRank = 0;
    std::vector<Prize> materialDataList;
    int equipUpRankCode = 0, isCanSub = 0, subCostItemId = 0, equipSubCode = 0, subCostNum = 0;
    int upAttEffect = 0, upSpeedEffect = 0, upHpEffect = 0, costType = 0;
    Prize costItem2, costItem3;
    int addAttack = 0, addSpeed = 0, addHp = 0;
};
const Table<EquipHolyUpRankTemplateData>& equipHolyUpRankData();
