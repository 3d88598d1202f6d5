#pragma once
#include "data/table.h"

struct SpiequipTemplateData {  // a skill on one level; the next level has the next id
    int skillID = 0, heroCode = 0, level = 0;
    int effectID = 0;  // of artifactAttrData
    Prize needItem;
    std::string icon;
};
const Table<SpiequipTemplateData>& spiequipData();
