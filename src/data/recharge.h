#pragma once
#include "data/shop.h"

struct VirtualMoneyTemplateData {  // a recharge package
    int id = 0;
    std::string name, des, imgKey;  // of no file
    int qDian = 0;                  // the price in Q points
    int getWingNumber = 0, givingWingNumber = 0, giftId = 0, pro = 0;
};
const Table<VirtualMoneyTemplateData>& virtualMoneyData();

struct TopUpData {  // an entry of the recharge menu
    int menuId = 0, goldNum = 0;
};
const Table<TopUpData>& topUpData();

struct ChargeActiveTemplateData {  // the prize of a place of the recharge ranking
    int codeId = 0;                // the place, from 1
    std::string des;
    int prizeId = 0;
};
const Table<ChargeActiveTemplateData>& chargeActiveData();

struct UpgradeToBuyTempData : ShopTemplateData {  // what a player of some level is advised to buy
    int lv = 0;
    std::string giftDesc;
    int discountNum = 0;
    std::vector<Prize> presentItems;  // come with the purchase
};
const Table<UpgradeToBuyTempData>& upgradeBuyData();

struct MonthCardTempateData {
    int cardId = 0, vipLv = 0, itemId = 0, time = 0, isUp = 0;
    std::vector<Prize> items;
};
const Table<MonthCardTempateData>& monthCardData();

struct MonthNewCardTempateData {
    int cardId = 0, itemId = 0, shopId = 0, time = 0, isUp = 0;
    std::vector<Prize> items;
};
const Table<MonthNewCardTempateData>& newMonthCardData();
