#pragma once
#include "data/boss.h"

struct ThousandTowerTemplateData {
    int level = 0;    // the floor
    int pokerId = 0;  // its rewards: slots 1 to 5 of pokerData
};
const Table<ThousandTowerTemplateData>& thousandTowerData();

const Table<BossTemplateData>& thousandTowerBattleData();  // the defenders

struct ThousandTowerGrowthTemplateData {            // how the defenders of fifty floors grow
    int index = 0;                                  // floor / 50, rounded up
    int attackRate = 0, speedRate = 0, hpRate = 0;  // tenths for each floor above amendLevel
    int amendLevel = 0;
};
const Table<ThousandTowerGrowthTemplateData>& thousandTowerGrowthData();

struct ThousandTowerBuyVitTemplateData {  // the n-th purchase of stamina
    int id = 0;
    int count = 0;  // its price
};
const Table<ThousandTowerBuyVitTemplateData>& thousandTowerBuyVitData();
