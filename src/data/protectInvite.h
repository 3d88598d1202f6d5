#pragma once
#include "data/table.h"

struct HeroGetTemplateData : Prize {  // a reward for inviting friends to protect a hero
    int id = 0;
    std::string name, des;
};
const Table<HeroGetTemplateData>& heroGetData();
