/*
 * Rows of the wheel's prizes, of the times per VIP level and of the shop offers, with read access
 * to the containers that hold them.
 */
#pragma once
#include "data/table.h"

// A prize wheel with a score shop.
struct DoubleRotationVipTemplateData {
    int id = 0, times = 0;
};
const Table<DoubleRotationVipTemplateData>& doubleRotationVipData();

struct DoubleRotationTemplateData {
    int id = 0;
    Prize item;
    int index = 0;
};
const Table<DoubleRotationTemplateData>& doubleRotationData();

struct DoubleRotationExchangeTemplateData {
    int id = 0, score = 0;
    Prize item;
};
const std::vector<DoubleRotationExchangeTemplateData>& doubleRotationExchangeData();
