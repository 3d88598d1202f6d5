#pragma once
#include "data/artifact.h"

// Mount beasts: a tree for each hero, and combinations of beasts.
struct TherionTemplateData : HeroTreeNode {
    std::vector<std::string> horseList;
    int index = 0, therionID = 0;
};
const Table<TherionTemplateData>& therionData();
const Table<std::vector<TherionTemplateData>>& therionItemData();  // by group
const Table<std::vector<std::string>>& therionHeroData();          // the beasts of a hero

struct TherionUpgradeTemplateData {
    int ID = 0;
    std::array<Prize, 1> expendList;
};
const Table<TherionUpgradeTemplateData>& therionUpgradeData();

struct TherionComboTemplateData {
    int ID = 0;
    std::string icon;
    int attr = 0;  // of artifactAttrData
    Prize item;    // needed
    int heroID = 0;
    std::vector<std::string> needType;  // the kinds of beasts; 0: an empty place
};
const Table<std::vector<TherionComboTemplateData>>& therionComboData();  // by hero

struct TherionGridTemplateData {
    int ID = 0, type = 0;
    std::string icon;
    int attr = 0;  // of artifactAttrData
    int level = 0;
};
const Table<TherionGridTemplateData>& therionGridData();
