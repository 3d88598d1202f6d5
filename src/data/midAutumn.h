#pragma once
#include "data/table.h"

struct ZhongqiuSponsorTemplateData {
    int shopId = 0;
    std::string readMe;
    int type = 0, seat = 0, shopTime = 0, num = 0, gameNum = 0, openTime = 0, poker = 0, freeNum = 0, score = 0;
    int goldNum = 0;
};
const Table<ZhongqiuSponsorTemplateData>& zhongqiuSponsorData();

struct ZhongqiuSponsorListTemplateData {  // the prize of some places
    int index = 0;
    std::string rankingStart;
    int rankingEnd = 0, itmeTpye = 0, itemId = 0, itemNum = 0;
};
const Table<ZhongqiuSponsorListTemplateData>& zhongqiuSponsorListData();

struct MidAutumnTemplateData {
    int id = 0;
    Prize reward;
};
const std::vector<MidAutumnTemplateData>& midAutumnData();

// What the moon cakes and the wine talk give. The id is made of the chosen kind, crust and filling, a digit each.
struct MoonCakeTemplateData {
    int id = 0;
    Prize reward;
    int shopID = 0;
};
const Table<MoonCakeTemplateData>& moonCakeData();

struct WineTalkTemplateData : MoonCakeTemplateData {
    int shopID2 = 0;
};
const Table<WineTalkTemplateData>& wineTalkData();
