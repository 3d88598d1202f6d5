/*
 * Declares two records, a named picture and a prize, each with an id and a read-only table.
 */
#pragma once
#include "data/table.h"

struct ValentineCardTemplateData {
    int id = 0;
    std::string name, img;
};
const Table<ValentineCardTemplateData>& valentineCardData();

struct ValentineGiftTemplateData {
    int id = 0;
    Prize reward;
};
const Table<ValentineGiftTemplateData>& valentineGiftData();
