/*
 * Reads offers keyed by id: columns 1 to 3 and 4 to 6 hold the costs, 7 to 9 the reward.
 */
#include "data/goddess.h"

namespace {

Table<GoddessTemplateData> offers;
const TableFile offerFile("app_goddess.csv", offers, [](const Row& row, auto& d) {
    row(0, d.id, d.costType1, d.costId1, d.costNum1, d.costType2, d.costId2, d.costNum2);
    row(7, d.rewardType, d.rewardId, d.rewardNum);
    return d.id;
});

}  // namespace

const Table<GoddessTemplateData>& goddessDic() { return offers; }
