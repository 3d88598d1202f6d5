/*
 * Loads the sign-in tables, each from its own CSV file, and hands them out read-only. The key is
 * the number in column 0 throughout, and the prizes follow it in one of three forms: a fixed
 * array, a list of varying length, or the record itself as a Prize.
 */
#include "data/activitySign.h"

namespace {

Table<NewDaysignData> days;
const TableFile dayFile("app_signAct.csv", days, [](const Row& row, auto& d) {
    // The four prizes of the array are read one after another from column 1 on.
    row(0, d.id, d.rewardList);
    return d.id;
});

Table<MammonSignTemplateData> lateSigns;
const TableFile lateSignFile("app_mammonSign.csv", lateSigns, [](const Row& row, auto& d) {
    row(0, d.signID, d.coinSum);
    return d.signID;
});

Table<ContinuationSignTemplateData> runDays;
const TableFile runDayFile("app_continuationSign.csv", runDays, [](const Row& row, auto& d) {
    row(0, d.dayNum);
    d.items = row.run(1, 4);
    return d.dayNum;
});

Table<ContinuationSignRewardTemplateData> runRewards;
const TableFile runRewardFile("app_continuationSignReward.csv", runRewards, [](const Row& row, auto& d) {
    row(0, d.code, d);
    return d.code;
});

Table<Prize> bigPrizes;
// A Prize has no field for the number in column 0, so the reader returns it as the key alone;
// whoever needs it must keep the key along with the prize.
const TableFile bigPrizeFile("app_Signin7.csv", bigPrizes, [](const Row& row, auto& d) {
    row(1, d);
    return row.i(0);
});

}  // namespace

const Table<NewDaysignData>& signActData() { return days; }
const Table<MammonSignTemplateData>& mammonSignData() { return lateSigns; }
const Table<ContinuationSignTemplateData>& continuationSignData() { return runDays; }
const Table<ContinuationSignRewardTemplateData>& continuationSignRewardData() { return runRewards; }
const Table<Prize>& signinNewData() { return bigPrizes; }
