#pragma once
#include "data/table.h"

struct QqGameRankTemplateData {  // what a place of the platform's ranking gives
    int type = 0, rank = 0;
    Prize reward1, reward2;
    int score = 0;
};
const Table<QqGameRankTemplateData>& qqGameRankData();

std::string qqGameRankKey(int type, int rank);
