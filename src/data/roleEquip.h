/*
 * Extends the bag item for the lord's materials and gives access to his prices and star steps.
 */
#pragma once
#include "data/equip.h"

// The lord's gear.

struct RoleEquipMaterialTemplateData : BagItemTemplate {
    int isAdd = 0, addMax = 0, addExp = 0;
};
const Table<RoleEquipMaterialTemplateData>& roleEquipMaterial();
const Table<EquipMoneyTemplateData>& roleEquipMoneyData();
const Table<EquipTemplateData>& roleEquipData();  // its star steps
