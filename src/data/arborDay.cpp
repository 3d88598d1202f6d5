/*
 * Loads the Arbor Day rewards into a table keyed by id, with the prize read between type and parm.
 */
#include "data/arborDay.h"

namespace {

Table<ArborTemplateData> rewards;
const TableFile rewardFile("app_arborDay.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.reward, d.parm);
    return d.id;
});

}  // namespace

const Table<ArborTemplateData>& arborData() { return rewards; }
