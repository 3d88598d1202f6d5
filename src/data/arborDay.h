/*
 * An Arbor Day reward, which holds its Prize as a member, and the table of them.
 */
#pragma once
#include "data/table.h"

struct ArborTemplateData {
    int id = 0, type = 0;
    Prize reward;
    std::string parm;
};
const Table<ArborTemplateData>& arborData();
