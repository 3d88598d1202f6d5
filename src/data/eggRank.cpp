/*
 * Loads the ranking gifts from one CSV file and files them under the place in codeId.
 */
#include "data/eggRank.h"

namespace {

Table<NewEggsTemplateData> ranks;
const TableFile rankFile("app_yuandanRanking.csv", ranks, [](const Row& row, auto& d) {
    row(0, d.codeId, d.actType, d.award, d.giftId, d.condition);
    return d.codeId;
});

}  // namespace

const Table<NewEggsTemplateData>& newEggsData() { return ranks; }
