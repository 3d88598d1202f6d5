/*
 * Reads five files into tables keyed by id: pet levels, stones, skills, limits and passive skills.
 * Three are plain runs of columns; the levels add a loop over their needs, and the passives a
 * folder before the image name.
 */
#include "data/pet.h"

namespace {

Table<PetData> levels;
const TableFile levelFile("app_tutemInfo.csv", levels, [](const Row& row, PetData& d) {
    row(0, d.id, d.exp, d.rate);
    // Each need takes two columns, item then number: the first is in 3 and 4, the fourth in 9 and
    // 10, so the next call starts at 11. A longer need array would run into that call's columns.
    for (size_t i = 0; i < d.need.size(); ++i) row(3 + 2 * i, d.need[i].itemId, d.need[i].itemNum);
    row(11, d.skillId, d.cost, d.get, d.name);
    return d.id;
});

Table<PetStoneData> stones;
const TableFile stoneFile("app_jadeInfo.csv", stones, [](const Row& row, PetStoneData& d) {
    row(0, d.id, d.des, d.attack, d.speed, d.hp);
    return d.id;
});

Table<PetSkillData> skills;
const TableFile skillFile("app_mythSkill.csv", skills, [](const Row& row, PetSkillData& d) {
    row(0, d.id, d.des, d.cost, d.type, d.skillId);
    return d.id;
});

Table<PetAddData> limits;
const TableFile limitFile("app_mythLimit.csv", limits, [](const Row& row, PetAddData& d) {
    row(0, d.id, d.type, d.limit, d.level, d.cost);
    return d.id;
});

Table<PetPassiveData> passives;
const TableFile passiveFile("app_passiveSkill.csv", passives, [](const Row& row, PetPassiveData& d) {
    row(0, d.id, d.imgKey, d.des, d.effectType, d.effectNum, d.isMe, d.name, d.display);
    // An image key of 7 becomes passiveSkill/7, so the folder must not be added again later.
    d.imgKey = "passiveSkill/" + d.imgKey;
    return d.id;
});

}  // namespace

const Table<PetData>& petData() { return levels; }
const Table<PetStoneData>& petStoneData() { return stones; }
const Table<PetSkillData>& petSkillData() { return skills; }
const Table<PetAddData>& petAddData() { return limits; }
const Table<PetPassiveData>& petPassiveData() { return passives; }
