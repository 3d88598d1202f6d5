/*
 * Loads the spending tiers and the rebates, two independent tables keyed by id. The cells are read
 * in the order of the arguments, so a new column in a file needs a change here too.
 */
#include "data/spending.h"

namespace {

Table<ConsumeTemplateData> tiers;
const TableFile tierFile("app_newConsume.csv", tiers, [](const Row& row, auto& d) {
    row(0, d.id, d.gold, d.gift1, d.gift2);
    return d.id;
});

Table<PartyRebateTemplateData> rebates;
const TableFile rebateFile("app_partyRebate.csv", rebates, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.percent, d.costType, d.costId, d.itemType, d.itemId, d.itemAmount, d.name);
    return d.id;
});

}  // namespace

const Table<ConsumeTemplateData>& consumeData() { return tiers; }
const Table<PartyRebateTemplateData>& partyRebateData() { return rebates; }
