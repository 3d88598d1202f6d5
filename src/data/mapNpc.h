#pragma once
#include "data/table.h"

struct NpcWalkTemplateData {  // a character that walks the home map
    int codeId = 0;
    std::string name;
    int sectionIndex = 0;  // the map section it walks in; 0 is everywhere
    std::string img;
    int speed = 0;
    std::vector<std::string> words, talkMessage;  // what it says by itself, and when talked to
    std::vector<Prize> items;
};
const Table<NpcWalkTemplateData>& npcWalkData();

struct NpcMapData {  // the battlefield of a friendly character
    struct Tower {
        std::string towerId, xIndex, yIndex;
    };
    struct Hero {
        std::string heroCode, xIndex, yIndex, heroLv, heroTrait;
    };
    int npcCode = 0;
    std::string npcName;
    int mapId = 0, waveId = 0;
    std::vector<Tower> towerData;
    std::vector<Hero> heroData;
};
const Table<NpcMapData>& npcMessageData();

struct HornFormsTemplateData {
    int id = 0;
    std::string name;
    int position = 0;
};
const Table<HornFormsTemplateData>& hornFormsData();
