/*
 * Declares the row of the journey table and read access to it.
 */
#pragma once
#include "data/table.h"

struct GoldActivityTemplateData {
    int id = 0, type = 0;
    Prize item;
    int grade = 0;
};
const Table<GoldActivityTemplateData>& goldActivityData();
