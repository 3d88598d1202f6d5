#pragma once
#include "data/table.h"

struct KillBossTemplateData : Prize {  // a general to be killed, and what he leaves
    int index = 0;
    std::string name, imgKey;
};
const Table<KillBossTemplateData>& killBossData();
