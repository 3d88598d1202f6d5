/*
 * Reads the rank awards into a list without a key; the reader leaves rankCap and rankBottom at 0.
 */
#include "data/oreCollecting.h"

namespace {

std::vector<CollectionStoneAwardTemplateData> awards;
const TableFile awardFile("app_collectionRank.csv", awards,
                          [](const Row& row, auto& d) { row(0, d.id, d.needPoint, d); });

}  // namespace

const std::vector<CollectionStoneAwardTemplateData>& collectionStoneRankData() { return awards; }
