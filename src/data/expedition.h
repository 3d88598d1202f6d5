/*
 * Declares the expedition stages, looked up by stageId, and the shop offers, which use the shared
 * exchange row.
 */
#pragma once
#include "data/exchange.h"
#include "data/table.h"

struct ExpedStageVo {
    int stageId = 0;
    std::string stageName, stageIcon;
    int limitTimes = 0, silver = 0, legacy = 0;
    int pokerId = 0;  // the reward
};
const Table<ExpedStageVo>& expeditionStageData();
const std::vector<ExchangeTempData>& expeditionExchangeData();
