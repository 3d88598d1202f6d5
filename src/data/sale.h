#pragma once
#include "data/table.h"

struct HeroDiscountTemplateData {
    struct Good : Prize {
        int bgImg = 0, itemPrize = 0;
    };
    int discount = 0;
    std::array<Good, 11> items;  // by the slots of the shop, 1 to 10
};
const SparseList<HeroDiscountTemplateData>& heroDiscountData();

struct SecondKillTemplateData {  // a tab of the flash sale
    struct Good : Prize {
        int num = 0, curPrice = 0, oldPrice = 0;
    };
    int id = 0;
    std::vector<Good> items;
};
const Table<SecondKillTemplateData>& secondKill();

struct OneBuyGiftTemplateData : Prize {
    int id = 0, shopId = 0, buyTicketId = 0;
};
const Table<OneBuyGiftTemplateData>& oneBuyGiftDic();
