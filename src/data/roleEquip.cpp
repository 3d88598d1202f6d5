/*
 * Loads the lord's gear: materials, prices and star steps, in three tables by id. Image keys get
 * their folder in front while the row is read, so users of the tables receive a longer path and
 * must not add the folder again.
 */
#include "data/roleEquip.h"

namespace {

Table<RoleEquipMaterialTemplateData> materials;
int readMaterial(const Row& row, RoleEquipMaterialTemplateData& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.isAdd, d.addMax, d.trait, d.addExp);
    // Must come after the read above, which sets imgKey to the bare name.
    d.imgKey = "zhuGong/material/" + d.imgKey;
    return d.id;
}
const TableFile materialFile("app_zhugongMaterial.csv", materials, readMaterial);

Table<EquipMoneyTemplateData> prices;
const TableFile priceFile("app_zhugongEquipMoney.csv", prices, [](const Row& row, EquipMoneyTemplateData& d) {
    row(0, d.id, d.needPrice, d.givePrice, d.sellPriceGrow);
    return d.id;
});

Table<EquipTemplateData> gear;
const TableFile gearFile("app_zhugongStarUp.csv", gear, [](const Row& row, EquipTemplateData& d) {
    row(0, d.id, d.name, d.des, d.imgKey, d.position, d.trait, d.requireHeroLv);
    d.imgKey = "equip/" + d.imgKey;
    // Four base values in columns 7 to 10, then their growth in the same order in 11 to 14.
    row(7, d.attackBase, d.speedBase, d.rangeBase, d.hpBase, d.attackGrow, d.speedGrow, d.rangeGrow, d.hpGrow);
    row(15, d.harmRate);
    row(18, d.starLv, d.needExp, d.nextEquipCodeId);
    // The extra attribute is a number with a text beside it. Without the number nothing is added,
    // so the list may be empty.
    if (row.filled(23)) d.addZhuGongAttribute.push_back({row.i(23), row.text(24)});
    row(25, d.soldierAttack, d.soldierHP, d.soldierSpeed);
    return d.id;
});

}  // namespace

const Table<RoleEquipMaterialTemplateData>& roleEquipMaterial() { return materials; }
const Table<EquipMoneyTemplateData>& roleEquipMoneyData() { return prices; }
const Table<EquipTemplateData>& roleEquipData() { return gear; }
