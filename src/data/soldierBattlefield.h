#pragma once
#include "data/table.h"

// The battlefield of the civilization march, where cities send soldiers at each other.

struct CitBattleTemplateData {  // a building
    int code = 0, type = 0;
    int holdMax = 0;  // soldiers at most
    int attacRange = 0;
    std::string bulletKey, bulletEffectKey, groundEffectKey;
    int effectid = 0, bulletSpeed = 0;
    int iniSoldierCode = 0, initSoldierNum = 0;  // who is in it at the start
    int soldierCycle = 0, soldierCode = 0;       // how often it sends whom
    std::string picture, name, display;
    double attackCD = 0;
};
const Table<CitBattleTemplateData>& civBattleData();

struct CitSoldierTemplateData {
    int code = 0, type = 0, attack = 0, hp = 0, speed = 0;
    std::string picture;
};
const Table<CitSoldierTemplateData>& civSoldierData();

struct CitMapTemplateData {
    struct City {
        std::string id, camp, x, y;  // id: of civBattleData
    };
    int mapCode = 0;
    std::string picture, name, display, pathEndPoint;
    std::vector<City> items;
};
const Table<CitMapTemplateData>& civMapData();
