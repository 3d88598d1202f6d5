/*
 * Loads four CSV files about VIP levels and tasks into tables keyed by the number in column 0. The
 * reader of the levels also writes to a global, UserData.gambleLvs. The two text files share a
 * record type, but each has its own reader.
 */
#include "data/vip.h"

#include "globals/userData.h"

namespace {

Table<VipTemplateData> vips;
const TableFile vipFile("app_vip.csv", vips, [](const Row& row, VipTemplateData& d) {
    row(0, d.vipLv, d.fen, d.heroMax, d.bagMax, d.tokenMax, d.pvpTokenMax, d.trainMax, d.openTopPub, d.openTopTrain,
        d.strongTax, d.gambleLv);
    row(12, d.imgKey, d.vipDes1, d.vipDes2, d.vipGiftBoxDes, d.vipGiftId, d.trupmt, d.buyTokenMax, d.buyDrumMax);
    row(22, d.firstBuyDesc, d.dayGiftId);
    // Appended in row order and not placed by vipLv, so an entry's position matches its level only
    // while the file lists the levels in order.
    UserData.gambleLvs.push_back(d.gambleLv);
    return d.vipLv;
});

Table<VipPrivilegesTemplateData> privileges;
const TableFile privilegeFile("app_VIPprivileges.csv", privileges, [](const Row& row, VipPrivilegesTemplateData& d) {
    row(0, d.id);
    // Starting at column 0 makes the index equal to the column: descArr[3] is column 3, and there
    // are eleven entries.
    for (size_t column = 0; column <= 10; ++column) d.descArr.push_back(row.text(column));
    return d.id;
});

int readLevelText(const Row& row, VipDescTemplateData& d) {
    row(0, d.id, d.desc);
    return d.id;
}
// The text stands in column 2 here, against column 1 in the level file, so the two readers cannot
// be swapped.
int readTaskText(const Row& row, VipDescTemplateData& d) {
    row(0, d.id);
    row(2, d.desc);
    return d.id;
}
Table<VipDescTemplateData> levelTexts, taskTexts;
const TableFile levelTextFile("app_VIPlevel.csv", levelTexts, readLevelText, {.headerLines = 8});
const TableFile taskTextFile("app_VIPtaskMain.csv", taskTexts, readTaskText, {.headerLines = 8});

}  // namespace

const Table<VipTemplateData>& vipData() { return vips; }
const Table<VipPrivilegesTemplateData>& vipDescData() { return privileges; }
const Table<VipDescTemplateData>& vipDayDescData() { return levelTexts; }
const Table<VipDescTemplateData>& vipTaskDescData() { return taskTexts; }
