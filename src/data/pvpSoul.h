#pragma once
#include "data/item.h"

// War souls, which heroes of the highest grade wear in fights between heroes.
struct PvpSoulTemplateData {
    int soulCode = 0;
    std::string name, des, imgKey;
};
const Table<PvpSoulTemplateData>& pvpSoulData();
const Table<BagItemTemplate>& pvpSoulGemData();  // the stones set into them
const Table<Prize>& pvpSoulCostData();           // of one step, by the id of the request that takes it

struct SoulBonus {  // attack and hit points in hundredths
    int attack = 0, speed = 0, hp = 0;
};
struct SoulLevelTemplateData : SoulBonus {  // of gathering
    int level = 0, nextID = 0;              // 0 at the top
    Prize costItem, revertItem;             // of the next step; what a reset from here returns
};
const Table<SoulLevelTemplateData>& juhunLevelDict();

struct SoulTalentTemplateData : SoulBonus {
    int index = 0, soulCode = 0;
    Prize revertItem;
    int level = 0;  // of gathering, that wakes it
    std::string name;
};
const Table<SoulTalentTemplateData>& juhunInfoDict();
std::vector<SoulTalentTemplateData> getJuHunListBySoulCode(int soulCode);

struct SoulExchangeTemplateData {
    int id = 0;
    Prize need, gain;
};
const std::vector<SoulExchangeTemplateData>& pvpSoulExchangeData();
const Table<int>& pvpSoulBuyData();  // the essence in a pack, by its row of the shop
