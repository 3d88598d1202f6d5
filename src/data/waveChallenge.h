/*
 * Declares the records of the team waves, each followed by the accessor of its table. Records that
 * grant something derive from Prize, so they can be used as the prize itself. The numbers start at
 * 0 until a row is read into them.
 */
#pragma once
#include "data/table.h"

// Waves that teams take on together.
struct WllWaveTemplateData : Prize {
    int waveId = 0;
    std::string waveName;
    int mapCode = 0, fightNum = 0, monsterModle = 0, bossModle = 0;
};
const Table<WllWaveTemplateData>& wllWaveData();

struct WllEquipTemplateData {
    int equipCode = 0;
    std::string name, display;
    int imgKey = 0, grade = 0, fightNum = 0;
};
const Table<WllEquipTemplateData>& wllEquipData();

struct WllShopTemplateData : Prize {
    int shopId = 0, type = 0, buyLimit = 0;
};
const Table<WllShopTemplateData>& wllShopData();

// One prize for a span of ranks, from rankingStart to rankingEnd.
struct WllRewardTemplateData : Prize {
    int index = 0, rankingStart = 0, rankingEnd = 0;
};
const Table<WllRewardTemplateData>& wllRewardData();

struct WllTeamModulusTemplateData {
    int id = 0;
    // Already divided by ten when read: a cell of 12 stands here as 1.2.
    double modulus = 0;
    std::string name;
};
const Table<WllTeamModulusTemplateData>& wllTeamModulusData();

struct WllItemTemplateData {
    int id = 0;
    // Kept as text, unlike the whole number fightNum of the waves and equipment.
    std::string fight;
};
const Table<WllItemTemplateData>& wllItemData();

struct WllMonsterTemplateData {
    int id = 0;
    std::string name, pvpImg, monsterType;
};
const Table<WllMonsterTemplateData>& wllMonsterData();

struct WllBossTemplateData {
    int id = 0;
    std::string name, pvpImg;
};
const Table<WllBossTemplateData>& wllBossData();

struct WllBlessingTemplateData {
    int id = 0;
    std::string blessing;
};
const Table<WllBlessingTemplateData>& wllBlessingData();
