#pragma once
#include "data/table.h"

struct CityBattleData {  // a city of the city capture
    int id = 0, pic = 0, capacity = 0, defense = 0, overCapacity = 0, coolDown = 0, type = 0;
    std::vector<std::string> neighbor;
};
const Table<CityBattleData>& cityBattleData();
