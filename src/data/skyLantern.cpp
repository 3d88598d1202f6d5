/*
 * Loads the sky lantern prizes, gathered by reward group, and the prize sets shown by id.
 */
#include "data/skyLantern.h"

namespace {

Table<std::vector<KmdTurnTemplateData>> prizes;
const TableFile prizeFile("app_kongmingdeng.csv", prizes, [](const Row& row, KmdTurnTemplateData& d) {
    row(0, d.indexId, d.rewardGroup, d.weight, d);
    // Groups count from 1 in the file and from 0 in the table: group 1 is found under 0.
    return d.rewardGroup - 1;
});

Table<KmdTurnPrizeTemplateData> prizeSets;
const TableFile prizeSetFile("app_kongmingdengDes.csv", prizeSets, [](const Row& row, auto& d) {
    row(0, d.id);
    // Six pairs of type and id, at columns 1 to 11. The file has no count and pair() leaves 0, so
    // each gets 1.
    for (size_t column = 1; column <= 11; column += 2) {
        Prize prize = row.pair(column);
        prize.itemNum = 1;
        if (prize.itemType) d.items.push_back(prize);
    }
    return d.id;
});

}  // namespace

const Table<std::vector<KmdTurnTemplateData>>& kmdTurnData() { return prizes; }
const Table<KmdTurnPrizeTemplateData>& kmdTurnPrizeData() { return prizeSets; }
