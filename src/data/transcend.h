/*
 * Declares the record of a level and the read-only accessor of its table.
 */
#pragma once
#include "data/table.h"

struct TranscendTemplateData {
    int level = 0;
    double exp = 0;
    Prize item1, item2;
};
const Table<TranscendTemplateData>& transcendData();
