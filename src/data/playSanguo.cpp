/*
 * Reads the score shop and the points of the ring into two tables, one keyed by Id and the other
 * by pointId.
 */
#include "data/playSanguo.h"

namespace {

Table<ScoreShopData> ringShop;
const TableFile ringShopFile("app_scoreShop.csv", ringShop, [](const Row& row, ScoreShopData& d) {
    // The prize fills the columns between needGold and smallHorn.
    row(0, d.Id, d.needGold, d, d.smallHorn);
    return d.Id;
});

Table<PlaySanguoData> ring;
const TableFile ringFile("app_playsanguo.csv", ring, [](const Row& row, PlaySanguoData& d) {
    row(0, d.pointId, d, d.integral);
    return d.pointId;
});

}  // namespace

const Table<ScoreShopData>& scoreShopData() { return ringShop; }
const Table<PlaySanguoData>& playSanguoData() { return ring; }
