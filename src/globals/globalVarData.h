#pragma once
#include <cstdint>
#include <limits>
#include <map>
#include <string>
#include <vector>

#include "data/table.h"

// Flags and values of the current run that belong to no single feature. Table readers fill the second half.
struct GlobalVarDataState {
    bool isBackFromDieWar = false;     // the home map has to be asked for again
    bool isBackFromGarden = false;     // the way home leads to the garden
    bool isOpenThousandTower = false;  // its window opens once more when the player is back in the main town
    int32_t callMonsterTotal = 0;      // summoned monsters of the current battle
    bool zhuGongOpen = false, zhuGongIconOpen = false;
    bool isOpenPveEffect = true;
    bool pveSkillSelected = false, pveMonsterSelected = false, pveCivSkillSelected = false;
    bool openBlackShop = false;
    double modelScaleNum = 0.8;
    std::map<int32_t, int32_t> heroSoul;

    struct VexilType {
        int32_t id = 0;
        std::string label;
    };
    SparseList<VexilType> vexilTypeName;  // by banner type
    std::vector<int32_t> suitIds;
    int32_t max_WuXing_Cost_Key = 0, goldComingTimes = 0;
    int32_t winNum = 16, loseNum = -99;  // the result codes of a wave battle
    int32_t polySoulGiftId = 0, soldierAwardID = 0, mapHeroNeedGold = 0;
    std::map<std::string, int32_t> polySoulOpenDic;  // costs of the second and third slot of both soul-gathering kinds
};
inline GlobalVarDataState GlobalVarData;

// Makes battle objects of one frame differ in their ids.
struct AutoAddState {
    uint32_t monsterVoTotal = 1;
};
inline AutoAddState AutoAdd;
