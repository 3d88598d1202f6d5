#pragma once
#include "data/table.h"

struct ShowDamageTemplateData {  // how a kind of damage number is meant to look
    int id = 0;
    std::string name, mark;
    int playSoul = 0, theX = 0, theY = 0;
    std::string color;
    int showNum = 0;
};
const std::vector<ShowDamageTemplateData>& pvpList();  // in the order of the file
const Table<ShowDamageTemplateData>& pvpDict();
