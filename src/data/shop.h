#pragma once
#include "data/table.h"

// An article: what one purchase gives (itemType, itemId, itemNum) and costs.
struct ShopTemplateData : Prize {
    int id = 0;
    std::string name, des, imgKey;
    int sortIndex = 0, isOn = 0, vipLv = 0, isHot = 0, isDiscount = 0;
    int discount = 0;  // the price in percent of `cost`
    int costType = 0, costId = 0, cost = 0;
    int froms = 2;  // the purchase source that a buy request carries
    int num = 1;
    std::string shelfTime{}, nextFrameTime{};  // on sale from and until: 2014/07/01
    std::string pf{};
    int waveId = 0;
    std::string waveTip{};
    bool isWave = true;
    int giveGift = 0;  // of gifBoxData
    int limitNum = 0;

    int price() const;
    int due() const;  // what the player pays: without a discount all of the cost
    int qqVipCost() const;
    int memberCost() const;  // of VIP boxes and of what is offered for a level: members of a platform pay less
};
void readArticle(const Row&, ShopTemplateData&);  // the first 16 columns, the same in every file of articles

const Table<ShopTemplateData>& shopData();
const Table<ShopTemplateData>& duplicateShopData();  // the stage shop
