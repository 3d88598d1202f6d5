#pragma once
#include "data/exchange.h"
#include "data/map.h"

// The war of the guilds for the cities of one server group.

struct UnionWarcarLvTempateData {
    int unionWarCarLv = 0, unionWarCarAttack = 0, unionWarCarHp = 0, unionWarCarSpeed = 0, unionWarCarExp = 0;
};
const Table<UnionWarcarLvTempateData>& unionTechnologyData();

struct UnionWarCarStrengData {
    int strengLv = 0, attackAdd = 0, attackNeed = 0, hpAdd = 0, hpNeed = 0;
};
const Table<UnionWarCarStrengData>& technologyStrengthData();

const std::vector<ExchangeTempData>& unionWarExchange();  // by id

struct UnionWarAllTemplateData {
    int serverId = 0;  // 1001 for server 1, 1002 for all others
    int mapPic = 0;
    int limitLv = 0;  // the guild level that the war needs
    int maxNum = 0;
};
const Table<UnionWarAllTemplateData>& unionWarAllData();

struct UnionWarCityTemplateData {
    int codeId = 0, serverId = 0;
    std::string name, des;
    int image = 0, levelLow = 0, levelTop = 0;
    Point position;
    int capacity = 0, prizeId = 0, fightBg = 0, nameImg = 0, cityImg = 0;
    std::string owner;  // the guild's name, in the screen's own copy
    std::vector<int> fightPrizeList;
};
const Table<UnionWarCityTemplateData>& unionWarCity();
