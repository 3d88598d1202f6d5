/*
 * Declares the rows for the levels, stones, skills, limits and passive skills of the pet. Rows
 * hold ids, not pointers, and each type has a table of its own.
 */
#pragma once
#include "data/table.h"

struct PetData {  // a level of the pet
    struct Need {
        int itemId = 0, itemNum = 0;
    };
    int id = 0, exp = 0, rate = 0;
    // Has four entries for each level, so unused ones are still there and must be told by their
    // content.
    std::array<Need, 4> need;
    int skillId = 0, cost = 0, get = 0;
    std::string name;
};
const Table<PetData>& petData();

struct PetStoneData {
    int id = 0;
    std::string des;
    int attack = 0, speed = 0, hp = 0;
};
const Table<PetStoneData>& petStoneData();

struct PetSkillData {
    int id = 0;
    std::string des;
    int cost = 0, type = 0;
    // Not the key of this table, which is id.
    int skillId = 0;  // the battle skill it uses
};
const Table<PetSkillData>& petSkillData();

struct PetAddData {
    int id = 0, type = 0, limit = 0, level = 0, cost = 0;
};
const Table<PetAddData>& petAddData();

struct PetPassiveData {
    int id = 0;
    std::string imgKey, des;
    int effectType = 0, effectNum = 0, isMe = 0;
    std::string name, display;
};
const Table<PetPassiveData>& petPassiveData();
