#pragma once
#include "data/table.h"

// Gifts and switches of the platforms that host the game.

struct QQBlueVipTemplateData {  // a gift of the blue-diamond membership
    int id = 0, type = 0, level = 0;
    std::vector<Prize> items;
};
const Table<QQBlueVipTemplateData>& qqBlueGiftData();

struct Thr366VipTemplateData {  // a gift of the 3366 membership
    int id = 0, type = 0, level = 0;
    std::vector<Prize> item;
};
const Table<Thr366VipTemplateData>& thr366VipData();

struct QQActTemplateData {  // a gift for recharges of a diamond member
    int id = 0, giftId = 0, maxRecharge = 0;
};
const Table<QQActTemplateData>& actHuangData();  // yellow diamond
const Table<QQActTemplateData>& actLanData();    // blue diamond
const Table<QQActTemplateData>& actFenData();    // pink diamond

struct PlatformTemplate {
    int id = 0;
    std::string des;
    int signInNum = 1;
    int onlingNum = 1;  // the look of the online-gift screen
};
const Table<PlatformTemplate>& platformData();
