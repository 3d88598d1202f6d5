/*
 * Loads the score steps, the wheel and the ranks of the anniversary, each keyed by the id in
 * column 0. Steps and ranks only name a gift by its giftId, while a wheel record is itself a
 * Prize.
 */
#include "data/anniversary.h"

namespace {

Table<AnniversaryScoreData> steps;
const TableFile stepFile("app_anniversarystandard.csv", steps, [](const Row& row, AnniversaryScoreData& d) {
    row(0, d.id, d.giftId, d.score);
    return d.id;
});

Table<AnniversaryTurntableData> wheel;
const TableFile wheelFile("app_anniversaryturntable.csv", wheel, [](const Row& row, AnniversaryTurntableData& d) {
    row(0, d.id);
    // Column 1 is passed over; the prize begins at column 2.
    row(2, d);
    return d.id;
});

Table<AnniversaryRankData> ranks;
const TableFile rankFile("app_anniversaryranking.csv", ranks, [](const Row& row, AnniversaryRankData& d) {
    row(0, d.id, d.giftId);
    return d.id;
});

}  // namespace

const Table<AnniversaryScoreData>& anniversaryScoreData() { return steps; }
const Table<AnniversaryTurntableData>& anniversaryTurntableData() { return wheel; }
const Table<AnniversaryRankData>& anniversaryRankData() { return ranks; }
