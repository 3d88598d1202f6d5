/*
 * Loads offers and vouchers from two CSV files into tables keyed by id and codeId. The column
 * layout of an offer is in a function of its own, which other sources can call too.
 */
#include "data/voucher.h"

namespace {

Table<VoucherShopData> offers;
const TableFile offerFile("app_daijinjuan.csv", offers, [](const Row& row, VoucherShopData& d) {
    readVoucherOffer(row, d);
    return d.id;
});

Table<VoucherTemplateData> vouchers;
const TableFile voucherFile("app_voucher.csv", vouchers, [](const Row& row, VoucherTemplateData& d) {
    row(0, d.codeId, d.name, d.des, d.imgKey, d.trait, d.moneyType, d.cost, d.lasttime);
    // The file holds a bare name: coin becomes prop/coin. This must follow the row read, which
    // sets imgKey.
    d.imgKey = "prop/" + d.imgKey;
    return d.codeId;
});

}  // namespace

void readVoucherOffer(const Row& row, VoucherShopData& d) {
    row(0, d.id, d.xu, d.isOn, d.showNum, d.costNum, d.cashid, d);
}

const Table<VoucherShopData>& voucherShopData() { return offers; }
const Table<VoucherTemplateData>& voucherData() { return vouchers; }
