#pragma once
#include "data/table.h"

struct PurchaseTemplateData : Prize {  // an article of the group-buying shop
    int codeId = 0, selfNumMax = 0, totalNumMin = 0, totalNumMax = 0;
    int prizeOld = 0, prizeNow = 0;  // prices
    int discount = 0;                // the price now in tenths of the old one, rounded up
};
const Table<PurchaseTemplateData>& purchaseData();

struct OffPriceTempData {  // an article of the limited offer
    int id = 0, type = 0, itemId = 0, limit = 0, nowPrice = 0, oriPrice = 0;
    bool isDouble = false;
};
const std::vector<OffPriceTempData>& offPriceData();

struct OffPriceGiftData {
    int id1 = 0;
    int id = 0;  // of gifBoxData
    int price = 0, worth = 0;
};
const std::vector<OffPriceGiftData>& offPriceGiftData();      // the limited packs
const std::vector<OffPriceGiftData>& offPriceGiftTempData();  // the discount packs

// The more boxes are bought, the greater the discount for the next one.
struct FourDiscountData {
    struct Gift {
        std::string id;
        TextPrize items;
        std::string price;
    };
    std::vector<int> discounts;  // percent of the price, by purchase
    std::vector<Gift> gifts;
};
const FourDiscountData& fourDiscountData();
