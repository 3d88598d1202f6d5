/*
 * A banner altar's bonuses and cost, all as whole numbers, and the table of them by alterType.
 */
#pragma once
#include "data/table.h"

struct VexilAlterTemplateData {
    int alterType = 0, attack = 0, speed = 0, hp = 0, buildIcon = 0, exp = 0;
    int costType = 0, costId = 0, costNum = 0, lvType = 0;
};
const Table<VexilAlterTemplateData>& vexilAlterData();
