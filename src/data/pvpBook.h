/*
 * Describes books, their upgrades and the exchange of one item for another. Upgrades form a chain
 * through nextID.
 */
#pragma once
#include "data/table.h"

struct PvpBookTemplateData {
    int id = 0, icon = 0;
    std::string name;
};
const Table<PvpBookTemplateData>& pvpBookData();

struct PvpBookUpgradeTemplateData {
    // Level 12 of book 3 has the id 3012.
    int id = 0;      // book * 1000 + level
    int nextID = 0;  // 0 on the highest level
    int skill = 0, cost = 0;
};
const Table<PvpBookUpgradeTemplateData>& pvpBookUpgradeData();

struct PvpBookExchangeTemplateData {
    int id = 0;
    Prize needItem, exchangeItem;
};
const Table<PvpBookExchangeTemplateData>& pvpBookExchangeData();
