#pragma once
#include "base/point.h"
#include "data/table.h"

// Mount beasts: a tree of nodes for each hero, as with artifacts, and combinations of beasts.
struct TherionTemplateData {
    int id = 0, heroID = 0;
    std::vector<std::string> horseList;
    std::string picture;
    int attr = 0;
    std::string previous;  // the nodes before it, separated by "|"; 0 for none
    int group = 0;         // the point of the tree that it belongs to
    Point position;
    int bg = 0, play = 0, index = 0, therionID = 0;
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
