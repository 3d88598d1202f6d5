/*
 * Loads shop offers, tasks and buffs for returning players. Offers and buffs are found by id,
 * while tasks are a plain list whose reader returns no key.
 */
#include "data/returningPlayer.h"

namespace {

Table<BackUserShopData> offers;
const TableFile offerFile("app_backUserShop.csv", offers, [](const Row& row, BackUserShopData& d) {
    // Fills the part shared with voucher offers, including the id returned below; only the total
    // limit is added here.
    readVoucherOffer(row, d);
    row(9, d.buyTotal);
    return d.id;
});

std::vector<BackUserTaskData> tasks;
// The last argument is the task itself, which reads its prize from the columns after the text.
const TableFile taskFile("app_backTask.csv", tasks,
                         [](const Row& row, BackUserTaskData& d) { row(0, d.id, d.taskType, d.target, d.doc, d); });

Table<BackBuffData> buffs;
const TableFile buffFile("app_backbuff.csv", buffs, [](const Row& row, BackBuffData& d) {
    row(0, d.id);
    row(5, d.des);
    return d.id;
});

}  // namespace

const Table<BackUserShopData>& backUserShopData() { return offers; }
const std::vector<BackUserTaskData>& backUserTaskData() { return tasks; }
const Table<BackBuffData>& backBuffData() { return buffs; }
