#pragma once
#include "data/table.h"

const Table<Prize>& soulGainData();  // what a finished slot yields

struct RecommendData {  // a formula
    std::string id, label;
    std::array<Prize, 4> costDatas;
    std::vector<std::string> showItems;  // ten at most
};
const std::array<std::vector<RecommendData>, 2>& recommendData();  // by kind of gathering

struct StoneExtractData {  // what taking a soul stone apart gives
    int id = 0, succPercent = 0;
    Prize award;
};
const Table<StoneExtractData>& stoneExtractData();
