/*
 * Loads the goods of several sales: the group-buying shop, the limited offer, two kinds of packs
 * and the discounts that grow with each purchase. The shop's table is fed by two files, of which
 * only the one for the running server yields rows. That table is keyed by id, while the others are
 * lists.
 */
#include "data/discount.h"

#include <cmath>

#include "base/launch.h"
#include "base/number.h"

namespace {

std::optional<int> readPurchase(const Row& row, PurchaseTemplateData& d) {
    row(0, d.codeId);
    row(3, d, d.selfNumMax, d.totalNumMin, d.totalNumMax, d.prizeOld, d.prizeNow);
    // The cells are read as doubles, because a division of the int prices would cut off the
    // fraction before the rounding up: 45 now against 60 before gives 7.5 and so 8.
    d.discount = toInt(std::ceil(row.n(10) * 10 / row.n(9)));
    return d.codeId;
}
// Server 1 has goods of its own.
Table<PurchaseTemplateData> purchases;
// An empty optional leaves the row out. Both files fill the same table, so their conditions must
// stay opposite, or the goods of different servers would mix.
const TableFile purchaseFile("app_groupStore.csv", purchases,
                             [](const Row& row, PurchaseTemplateData& d) {
                                 return Launch.sNum == 1 ? std::nullopt : readPurchase(row, d);
                             },
                             {.repeated = true});
const TableFile firstServerFile("app_groupStoreS1.csv", purchases,
                                [](const Row& row, PurchaseTemplateData& d) {
                                    return Launch.sNum == 1 ? readPurchase(row, d) : std::nullopt;
                                },
                                {.repeated = true});

std::vector<OffPriceTempData> limited;
const TableFile limitedFile("app_limitedGoods.csv", limited, [](const Row& row, OffPriceTempData& d) {
    row(0, d.id, d.type, d.itemId, d.limit, d.nowPrice, d.oriPrice);
    d.isDouble = row.i(7) == 1;
});

void readPack(const Row& row, OffPriceGiftData& d) {
    row(1, d.id1);
    row(3, d.id);
    // In the row the worth comes before the price, the reverse of the order in the struct.
    row(5, d.worth, d.price);
}
std::vector<OffPriceGiftData> limitedPacks, discountPacks;
const TableFile limitedPackFile("app_offPriceGift.csv", limitedPacks, readPack);
const TableFile discountPackFile("app_yueyaoGift.csv", discountPacks, readPack);

FourDiscountData fourDiscounts;
// The reader appends, so the reset has to empty both lists, or a second load would add to the
// first.
const TableFile fourDiscountFile(
    "app_newSale.csv",
    [](const Row& row) {
        // Each row adds one discount and one gift, so the two lists keep equal length and share
        // their index.
        fourDiscounts.discounts.push_back(row.i(1));
        auto& gift = fourDiscounts.gifts.emplace_back();
        row(2, gift.id, gift.items, gift.price);
    },
    [] { fourDiscounts = {}; });

}  // namespace

const Table<PurchaseTemplateData>& purchaseData() { return purchases; }
const std::vector<OffPriceTempData>& offPriceData() { return limited; }
const std::vector<OffPriceGiftData>& offPriceGiftData() { return limitedPacks; }
const std::vector<OffPriceGiftData>& offPriceGiftTempData() { return discountPacks; }
const FourDiscountData& fourDiscountData() { return fourDiscounts; }
