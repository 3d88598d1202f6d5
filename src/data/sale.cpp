/*
 * Loads the hero discounts, the flash sale tabs and the one-buy gifts, each from its own file, and
 * gives read access to them. Goods stand in repeated column blocks that the readers turn into
 * arrays or lists.
 */
#include "data/sale.h"

namespace {

SparseList<HeroDiscountTemplateData> discounts;
const TableFile discountFile("app_discount.csv", discounts, [](const Row& row, auto& d) {
    row(0, d.discount);
    // Slot 1 starts at column 3 and slot 10 at 57. Each block is six columns wide, of which five
    // are read; items[0] keeps its defaults so that slot numbers index directly.
    for (size_t slot = 1; slot < d.items.size(); ++slot) {
        auto& good = d.items[slot];
        row(6 * slot - 3, good, good.bgImg, good.itemPrize);
    }
    return d.discount;
});

Table<SecondKillTemplateData> flashSales;
const TableFile flashSaleFile("app_secondKill.csv", flashSales, [](const Row& row, auto& d) {
    row(0, d.id);
    for (const size_t column : {1, 7, 13}) {
        SecondKillTemplateData::Good good;
        row(column, good, good.num, good.curPrice, good.oldPrice);
        // Empty places are dropped, so a tab may hold fewer than three goods.
        if (good.itemType) d.items.push_back(good);
    }
    return d.id;
});

Table<OneBuyGiftTemplateData> gifts;
const TableFile giftFile("app_oneBuyGift.csv", gifts, [](const Row& row, auto& d) {
    row(0, d.id, d.shopId, d.buyTicketId, d);
    return d.id;
});

}  // namespace

const SparseList<HeroDiscountTemplateData>& heroDiscountData() { return discounts; }
const Table<SecondKillTemplateData>& secondKill() { return flashSales; }
const Table<OneBuyGiftTemplateData>& oneBuyGiftDic() { return gifts; }
