#pragma once
#include "data/wave.h"

struct DungeonTemplateData : BaseWarTemplateData {  // a stage
    int id = 0, levelDif = 0, npcId = 0;
    std::string npcDropDesc, winWords, loseWords;
    int pokerId = 0;  // of pokerData
};
const Table<DungeonTemplateData>& dungeonData();

struct DuplicateTemplateData {  // a special copy of a stage
    int codeId = 0;             // its map; the kind of copy is codeId % 1000 / 100
    std::string des, level;
    int timesMax = 0;  // seconds of battle
    int normalMonsterTimeSpace = 0;
    std::string specialMonsterId;
    int specialMonsterTime = 0;
    std::string specialMonsterPathId;
    int towerNumMax = 0;
    std::vector<std::string> skillInfo;  // each a prompt id and a skill id joined by ","
    int type = 0, monsterImgKey = 0;
    bool shieldGodImg = false;
    Table<std::string> certainRangeDic;  // the fixed attack range by tower type
};
const std::vector<DuplicateTemplateData>& duplicateData();  // by codeId

struct DuplicateMonsterTemplateData {
    int id = 0;
    std::string monsterInfo;
};
const Table<DuplicateMonsterTemplateData>& duplicateMonsterData();
