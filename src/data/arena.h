#pragma once
#include "data/exchange.h"

struct ArenaRewardTempData {  // the reward of a rank band
    int id = 0;  // arenaLv * 100 + n; cross-server lines from 100001, 200001 and 300001, top war from 400001
    int arenaLv = 0;
    int upRank = 0, downRank = 0;  // its best and its worst rank
    std::string desc;
    int silverRate = 0;  // more silver for each place above downRank
    std::vector<Prize> items;
};
const Table<ArenaRewardTempData>& arenaRewardData();

struct ArenaRatingTempData {  // an arena level
    int id = 0;
    std::string name;
    int waveUp = 0, waveDown = 0;  // the highest and the lowest map of its band
    int showNum = 0;
};
const Table<ArenaRatingTempData>& arenaRatingData();

const Table<std::vector<ExchangeTempData>>& arenaExchangeData();  // by id / 1000
const std::vector<ExchangeTempData>& mswarExchangeData();         // of the cross-server war, by id

struct MSWarBetTemplateData {  // a betting rule of the cross-server championship
    int codeId = 0;
    int levelFloor = 0, levelUpper = 0;  // the player levels it is offered to, both included
    int curStage = 0;
    int itemPayType = 0, itemPayId = 0, itemPayNum = 0;
    int itemWinType = 0, itemWinId = 0, itemWinNum = 0;
    int itemLoseType = 0, itemLoseId = 0, itemLoseNum = 0;
};
const Table<std::vector<MSWarBetTemplateData>>& msWarBetRuleData();  // by curStage

struct MSWarPrizeTemplateData : Prize {
    int codeId = 0, stage = 0, step = 0;
};
const Table<MSWarPrizeTemplateData>& msWarPrizeData();  // by stage
