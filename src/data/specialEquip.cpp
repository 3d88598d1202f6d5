/*
 * Loads the costs of activating special equipment, its levels and its materials into three tables.
 * Levels are keyed by the level itself, the other two by id; a later row with the same key
 * replaces the earlier one.
 */
#include "data/specialEquip.h"

namespace {

Table<SpecialEquipActiveTemplateData> activations;
const TableFile activationFile("app_equipActInfo.csv", activations, [](const Row& row, auto& d) {
    row(0, d.id, d.itemList, d.level);
    return d.id;
});

Table<SpecialEquipUpgradeTemplateData> levels;
const TableFile levelFile("app_specialEquipLv.csv", levels, [](const Row& row, auto& d) {
    row(0, d.level, d.itemList, d.pojia, d.hujia);
    return d.level;
});

Table<SpecialEquipMaterialTemplateData> materials;
const TableFile materialFile("app_specialMaterial.csv", materials, [](const Row& row, auto& d) {
    row(0, d.id);
    row(2, d.mType, d.pojia, d.hujia, d.name, d.des, d.imgKey, d.trait);
    // The file gives the image name without its folder. The prefix goes in here, once per row, so
    // users of imgKey must not add it again.
    d.imgKey.insert(0, "specialEquip/");
    return d.id;
});

}  // namespace

const Table<SpecialEquipActiveTemplateData>& specialEquipActiveData() { return activations; }
const Table<SpecialEquipUpgradeTemplateData>& specialEquipUpgradeData() { return levels; }
const Table<SpecialEquipMaterialTemplateData>& specialEquipMaterialData() { return materials; }
