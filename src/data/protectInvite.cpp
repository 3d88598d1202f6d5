/*
 * Reads the invitation rewards by id; the prize starts at column 4, after an unread column.
 */
#include "data/protectInvite.h"

namespace {

Table<HeroGetTemplateData> rewards;
const TableFile rewardFile("app_protectInvite.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.id, d.name, d.des);
    row(4, d);
    return d.id;
});

}  // namespace

const Table<HeroGetTemplateData>& heroGetData() { return rewards; }
