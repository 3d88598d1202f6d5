#pragma once
#include "data/table.h"

struct CornucopiaTemplateData {
    int lv = 0;
    int time = 0;  // days that fill the level
    int stageRate = 0;
};
const Table<CornucopiaTemplateData>& cornucopiaData();
