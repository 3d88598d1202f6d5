#pragma once
#include "data/item.h"

struct GiftTemplateData : BagItemTemplate {  // a gift box
    int openType = 0;                        // 3: gives one card of the set openFactor of pokerData
    int openFactor = 0;
    int openAll = 0;  // 1: several can be opened at once
    std::vector<Prize> items;
    int syntheticType = 0;  // 1: a fragment, to be combined
};
const Table<GiftTemplateData>& gifBoxData();
std::vector<Prize> giftContents(int giftId);  // all that it gives, or may give; empty: no such gift

struct HeroFragmentTemplateData : BagItemTemplate {
    int grade = 1;                     // of the hero
    int moneyType = 0, moneyCost = 0;  // its price
};
const Table<HeroFragmentTemplateData>& heroFragmentData();
