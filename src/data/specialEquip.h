#pragma once
#include "data/table.h"

struct SpecialEquipActiveTemplateData {  // what activating the piece of a slot costs
    int id = 0;                          // a code, then 0 and the slot's number
    std::array<Prize, 6> itemList;
    int level = 0;
};
const Table<SpecialEquipActiveTemplateData>& specialEquipActiveData();

struct SpecialEquipUpgradeTemplateData {
    int level = 0;
    std::array<Prize, 5> itemList;  // the cost of the next level
    int pojia = 0, hujia = 0;       // armour-break and armour that a piece can hold
};
const Table<SpecialEquipUpgradeTemplateData>& specialEquipUpgradeData();

struct SpecialEquipMaterialTemplateData {
    int id = 0;
    std::string mType;         // the tab that lists it
    std::string pojia, hujia;  // what one adds
    std::string name, des, imgKey;
    std::string trait;  // quality
};
const Table<SpecialEquipMaterialTemplateData>& specialEquipMaterialData();
