/*
 * Declares a row with a reward, kept in a sparse list by its numeric id.
 */
#pragma once
#include "data/table.h"

struct CockFightTemplateData {
    std::string id;
    Prize reward;
    int room = 0, rank = 0;
};
const SparseList<CockFightTemplateData>& cockFightData();
