/*
 * Declares offers and vouchers with their read-only tables, and a row reader for offers.
 */
#pragma once
#include "data/item.h"

struct VoucherShopData : Prize {
    int id = 0;  // its tab is id / 100
    int xu = 0, isOn = 0, showNum = 0, costNum = 0, cashid = 0;
};
// Returns no key, so the caller must file the record by its id.
void readVoucherOffer(const Row&, VoucherShopData&);
const Table<VoucherShopData>& voucherShopData();

struct VoucherTemplateData : BagItemTemplate {
    int codeId = 0, moneyType = 0, cost = 0, lasttime = 0;
};
const Table<VoucherTemplateData>& voucherData();  // by codeId
