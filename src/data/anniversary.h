#pragma once
#include "data/table.h"

struct AnniversaryScoreData {  // a score step, 1 to 6
    int id = 0, giftId = 0, score = 0;
};
const Table<AnniversaryScoreData>& anniversaryScoreData();

struct AnniversaryTurntableData : Prize {
    int id = 0;
};
const Table<AnniversaryTurntableData>& anniversaryTurntableData();

struct AnniversaryRankData {
    int id = 0;  // 1000 + rank on servers up to 37, 2000 + rank on the others
    int giftId = 0;
};
const Table<AnniversaryRankData>& anniversaryRankData();
