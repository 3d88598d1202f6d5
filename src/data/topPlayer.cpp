#include "data/topPlayer.h"

namespace {

Table<QqGameRankTemplateData> places;
const TableFile placeFile("app_topPlayer.csv", places, [](const Row& row, auto& d) {
    row(1, d.type, d.rank, d.reward1, d.reward2, d.score);
    return qqGameRankKey(d.type, d.rank);
});

}  // namespace

// Digits alone would give place 3 of type 12 and place 23 of type 1 the same key.
std::string qqGameRankKey(int type, int rank) { return std::to_string(type) + "," + std::to_string(rank); }

const Table<QqGameRankTemplateData>& qqGameRankData() { return places; }
