#pragma once
#include "data/sixYearWar.h"
#include "data/table.h"

struct MarsMapTemplateData {  // a level with its standing monsters
    int mapId = 0;
    std::string name, des;
    std::string needAttack;  // the fighting strength that it asks for
    std::string score;
    int costGold = 0;
    std::vector<Point> mapSpace;  // where the monsters stand, in pixels
    std::array<Prize, 3> equipList;
};
const Table<MarsMapTemplateData>& marsMap();
const Table<SixMonsterTemplateData>& marsMonsterData();

struct MarsEquipTemplateData {
    int id = 0;
    std::string name, des, imgKey;
    int position = 0, trait = 0, point = 0, attack = 0;
};
const Table<MarsEquipTemplateData>& marsEquipData();

struct MarsRankTemplateData {
    int id = 0;  // level * 100 + rank
    std::string giftId;
};
const Table<MarsRankTemplateData>& marsRankData();

struct MarsExchangeTemplateData {
    int id = 0, cost = 0, type = 0, itemID = 0, num = 0;
};
const std::vector<MarsExchangeTemplateData>& marsExchangeData();
