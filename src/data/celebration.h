/*
 * Defines a gift row; score is text, so convert it before comparing amounts.
 */
#pragma once
#include "data/table.h"

struct IntegrateTemplateData {
    std::string id, score;
    Prize reward;
};
const Table<IntegrateTemplateData>& integrateData();
