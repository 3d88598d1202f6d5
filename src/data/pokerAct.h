#pragma once
#include "data/table.h"

struct PokerActTemplateData : TextPrize {  // what the points of the poker game buy
    std::string id;
    std::string need;  // points
};
const std::vector<PokerActTemplateData>& pokerActData();
