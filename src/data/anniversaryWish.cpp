/*
 * Loads the wish tree's tasks and the party's goals into two tables, keyed by aid and id.
 */
#include "data/anniversaryWish.h"

namespace {

Table<SendWarmTemplateData> tasks;
const TableFile taskFile("app_anniversaryWishtree.csv", tasks, [](const Row& row, auto& d) {
    row(0, d.aid, d.type, d.amount, d.des, d.other);
    return d.aid;
});

Table<PartyTemplateData> goals;
const TableFile goalFile("app_anniversaryParty.csv", goals, [](const Row& row, auto& d) {
    // The bare d comes last because the columns of the Prize base follow num in the file.
    row(0, d.id, d.des, d.num, d);
    return d.id;
});

}  // namespace

const Table<SendWarmTemplateData>& sendWarmData() { return tasks; }
const Table<PartyTemplateData>& partyData() { return goals; }
