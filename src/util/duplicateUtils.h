#pragma once
#include <vector>

#include "data/wave.h"

struct DuplicateTemplateData;

// What the rows of the special copies say in texts of their own.
namespace DuplicateUtils {

const DuplicateTemplateData* rowOf(int mapId);  // null: the map is of no special copy

// The monsters of its battle. Those that its gathering lists come one after the other, in groups
// "monster,count,path"; the special ones come together, at their time.
std::vector<MonsterInWave> getMonster(int mapId);

struct ItemSkill {  // a skill that the player pays for with an item
    int itemId = 0, skillId = 0;
};
std::vector<ItemSkill> itemSkills(int mapId);

}  // namespace DuplicateUtils
