#pragma once
#include "data/table.h"

struct FamilyinformationTemplateData {
    int code = 0;       // the family's level
    int familyexp = 0;  // fills the level
    int elderNum = 0, population = 0;
};
const Table<FamilyinformationTemplateData>& familyinformationData();

struct FamilystandardlistTemplateData : Prize {
    int index = 0;
};
const Table<FamilystandardlistTemplateData>& familystandardlistData();

struct FamilyRewardRow : Prize {  // each activity of a family pays one row of its table, by how it went
    int index = 0;
    std::string des;
};
const Table<FamilyRewardRow>& familyBossRewards();
const Table<FamilyRewardRow>& familyFightRewards();    // by rounds lost, from 1 for none; the last row for all beyond
const Table<FamilyRewardRow>& familyCountryRewards();  // by the country's place
