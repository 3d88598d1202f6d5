/*
 * Turns three food CSVs into tables and hands them out by reference, so callers see them emptied
 * when clearGameData runs.
 */
#include "data/food.h"

namespace {

Table<FoodTemplateData> foods;
const TableFile foodFile("app_food.csv", foods, [](const Row& row, auto& d) {
    row(0, d.foodCode, d.name, d.trait, d.type, d.addNumber, d.des, d.materialList, d.imgKey);
    // The folder goes in front here, so a key "rice" becomes "food/rice".
    d.imgKey.insert(0, "food/");
    return d.foodCode;
});

Table<BossTemplateData> bosses;
const TableFile bossFile("app_foodBoss.csv", bosses, [](const Row& row, auto& d) {
    // The section stands apart at column 23; readSuperBoss reads the same row and supplies the
    // key.
    row(23, d.section);
    return readSuperBoss(row, d);
});

Table<FoodDropTemplateData> drops;
const TableFile dropFile("app_foodDrop.csv", drops, [](const Row& row, auto& d) {
    row(0, d.id, d);
    row(6, d.smallPic);
    return d.id;
});

}  // namespace

const Table<FoodTemplateData>& foodData() { return foods; }
const Table<BossTemplateData>& foodBossData() { return bosses; }
const Table<FoodDropTemplateData>& foodDropData() { return drops; }
