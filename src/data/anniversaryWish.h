#pragma once
#include "data/table.h"

struct SendWarmTemplateData {  // a task of the wish tree
    int aid = 0;               // from 1
    int type = 0;
    int amount = 0;  // to reach
    std::string des;
    std::string other;  // of task 5: the gift boxes on the tree
};
const Table<SendWarmTemplateData>& sendWarmData();

struct PartyTemplateData : Prize {
    int id = 0;
    std::string des;
    int num = 0;  // to reach
};
const Table<PartyTemplateData>& partyData();
