/*
 * Reads five files into tables for peerless equipment, skills, materials and the experience levels
 * of camp and recast, the first three keyed by id and the other two by level. Image names of
 * equipment and materials get their folder put in front while reading, so users of the tables must
 * not add it again.
 */
#include "data/peerless.h"

namespace {

Table<PeerlessEquipTemplateData> equips;
const TableFile equipFile("app_peerlessEquip.csv", equips, [](const Row& row, auto& d) {
    row(0, d.codeID, d.name, d.desc, d.img, d.skillImg, d.skillID, d.skillID1, d.skillID2, d.skillID3, d.skillID4);
    row(10, d.isDefault, d.activeItem);
    // A cell of 12 becomes peerless/12; skillImg stays as the file has it.
    d.img.insert(0, "peerless/");
    return d.codeID;
});

Table<PeerLessSkillTemplateData> skills;
const TableFile skillFile("app_peerlessSkill.csv", skills, [](const Row& row, auto& d) {
    row(0, d.skillID, d.img, d.name, d.desc, d.type, d.original, d.growth, d.camp);
    return d.skillID;
});

Table<PeerlessMaterialTemplateData> materials;
const TableFile materialFile("app_zhugongNewMaterial.csv", materials, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.quality, d.name, d.des, d.img, d.camp, d.exp);
    // Done after the row is read, since reading would overwrite the folder.
    d.img.insert(0, "prop/");
    return d.id;
});

Table<CampExpTemplateData> campLevels;
const TableFile campLevelFile("app_skillExp.csv", campLevels, [](const Row& row, auto& d) {
    row(0, d.level, d.exp);
    // The level is the key, so a lookup by level gives its exp directly.
    return d.level;
});

Table<RecastTemplateData> recastLevels;
const TableFile recastLevelFile("app_recastExp.csv", recastLevels, [](const Row& row, auto& d) {
    row(0, d.level, d.exp, d.add);
    return d.level;
});

}  // namespace

const Table<PeerlessEquipTemplateData>& peerlessEquipData() { return equips; }
const Table<PeerLessSkillTemplateData>& peerlessSkillData() { return skills; }
const Table<PeerlessMaterialTemplateData>& peerlessMaterialData() { return materials; }
const Table<CampExpTemplateData>& campExpData() { return campLevels; }
const Table<RecastTemplateData>& recastData() { return recastLevels; }
