/*
 * Reads six files into tables keyed by id: gifts of two memberships, recharge gifts of three
 * diamond kinds, and the settings of the platforms. The recharge files share one layout and so one
 * reader, but each has a table of its own, so the same id may stand in all three without a clash.
 */
#include "data/platformGift.h"

namespace {

Table<QQBlueVipTemplateData> blueGifts;
const TableFile blueGiftFile("app_bluediamond.csv", blueGifts, [](const Row& row, QQBlueVipTemplateData& d) {
    row(0, d.id, d.type, d.level);
    // The prizes begin at column 3, right after the level.
    d.items = row.run(3, 9);
    return d.id;
});

Table<Thr366VipTemplateData> thr366Gifts;
const TableFile thr366GiftFile("app_threesixdaygift.csv", thr366Gifts, [](const Row& row, Thr366VipTemplateData& d) {
    row(0, d.id, d.type, d.level);
    d.item = row.run(3, 9);
    return d.id;
});

// Takes columns 0, 2 and 4 and passes over those between. A change here alters all three recharge
// tables at once.
int readRechargeGift(const Row& row, QQActTemplateData& d) {
    row(0, d.id);
    row(2, d.giftId);
    row(4, d.maxRecharge);
    return d.id;
}
Table<QQActTemplateData> yellowRecharge, blueRecharge, pinkRecharge;
const TableFile yellowRechargeFile("app_acthuang.csv", yellowRecharge, readRechargeGift);
const TableFile blueRechargeFile("app_actlan.csv", blueRecharge, readRechargeGift);
const TableFile pinkRechargeFile("app_actfen.csv", pinkRecharge, readRechargeGift);

Table<PlatformTemplate> platforms;
const TableFile platformFile("app_globalPlatform.csv", platforms, [](const Row& row, PlatformTemplate& d) {
    row(0, d.id, d.des, d.signInNum, d.onlingNum);
    return d.id;
});

}  // namespace

const Table<QQBlueVipTemplateData>& qqBlueGiftData() { return blueGifts; }
const Table<Thr366VipTemplateData>& thr366VipData() { return thr366Gifts; }
const Table<QQActTemplateData>& actHuangData() { return yellowRecharge; }
const Table<QQActTemplateData>& actLanData() { return blueRecharge; }
const Table<QQActTemplateData>& actFenData() { return pinkRecharge; }
const Table<PlatformTemplate>& platformData() { return platforms; }
