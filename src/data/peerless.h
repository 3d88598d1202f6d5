/*
 * Declares the rows for peerless equipment, skills, materials and the experience levels of camp
 * and recast. An equipment row carries five skill numbers and not the skills themselves; the skill
 * table is keyed by skillID.
 */
#pragma once
#include "data/table.h"

// What the lord carries beyond ordinary equipment.
struct PeerlessEquipTemplateData {
    int codeID = 0;
    // img comes out of the reader with its folder in front; skillImg does not.
    std::string name, desc, img, skillImg;
    int skillID = 0, skillID1 = 0, skillID2 = 0, skillID3 = 0, skillID4 = 0;
    int isDefault = 0, activeItem = 0;
};
const Table<PeerlessEquipTemplateData>& peerlessEquipData();

struct PeerLessSkillTemplateData {
    int skillID = 0;
    std::string img, name, desc;
    int type = 0, original = 0, growth = 0, camp = 0;
};
const Table<PeerLessSkillTemplateData>& peerlessSkillData();

struct PeerlessMaterialTemplateData {
    int id = 0, type = 0, quality = 0;
    std::string name, des, img;
    int camp = 0, exp = 0;
};
const Table<PeerlessMaterialTemplateData>& peerlessMaterialData();

struct CampExpTemplateData {
    int level = 0, exp = 0;
};
const Table<CampExpTemplateData>& campExpData();

struct RecastTemplateData {
    int level = 0, exp = 0, add = 0;
};
const Table<RecastTemplateData>& recastData();
