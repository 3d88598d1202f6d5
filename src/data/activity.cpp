/*
 * Loads the activity tables from their CSV files and hands them out read-only. A table's reader
 * copies the leading columns into a record, gathers the prizes of the row where there are any, and
 * returns its key. The daily list works otherwise: its reader answers whether the row is kept, and
 * the result is a sorted vector. That answer depends on Launch.sNum, which has to be set before
 * the file is read.
 */
#include "data/activity.h"

#include "base/launch.h"
#include "globals/userData.h"

namespace {

Table<ActivityTemplateData> activities;
const TableFile activityFile("app_activity.csv", activities, [](const Row& row, ActivityTemplateData& d) {
    row(0, d.id, d.name, d.des);
    return d.id;
});

int readThreeDay(const Row& row, Activity3DayTemplateData& d) {
    row(0, d.id, d.cdTime);
    d.items = row.run(2, 11);
    return d.id;
}
Table<Activity3DayTemplateData> threeDays;
// The finished hook stores the row count in UserData.activity3DayTotal, so code that uses this
// total depends on the file having been read.
const TableFile threeDayFile("app_act3Day.csv", threeDays, readThreeDay,
                             {.finished = [](int rows) { UserData.activity3DayTotal = rows; }});

Table<ActivityOnLineTemplateData> onlineTimes;
const TableFile onlineTimeFile("app_actOnLine.csv", onlineTimes, [](const Row& row, ActivityOnLineTemplateData& d) {
    row(0, d.id);
    d.items = row.run(2, 11);
    return d.id;
});

Table<Activity7DayTemplateData> sevenDays;
const TableFile sevenDayFile("app_act7Day.csv", sevenDays, [](const Row& row, Activity7DayTemplateData& d) {
    row(0, d.id, d.preWord, d.endWord);
    d.items = row.run(3, 12);
    return d.id;
});

Table<ActiveGiftTemplateData> friendGifts;
const TableFile friendGiftFile("app_lastDayFriendGift.csv", friendGifts, [](const Row& row, ActiveGiftTemplateData& d) {
    row(0, d.num, d.type, d.desc);
    d.items = row.run(3, 18);
    return d.num;
});

Table<LvUpEventTemplateData> levelPrizes;
const TableFile levelPrizeFile("app_lvUpEvent.csv", levelPrizes, [](const Row& row, LvUpEventTemplateData& d) {
    row(0, d.lv);
    // The column number becomes the key of the item: a 3 in column 7 adds {7, 3}. Blank and zero
    // columns add nothing.
    for (int column = 5; column <= 12; ++column)
        if (row.filled(column) && row.n(column) != 0) d.items.push_back({column, row.i(column)});
    return d.lv;
});

bool readDaily(const Row& row, DialyActiveTemplateData& d) {
    row(0, d.codeId, d.position, d.des, d.time, d.state, d.openLevel);
    // Code 1004 is left out where Launch.sNum is 50 to 59, both included; state 2 is left out
    // everywhere.
    const bool closedHere = d.codeId == 1004 && Launch.sNum >= 50 && Launch.sNum <= 59;
    return d.state != 2 && !closedHere;
}
std::vector<DialyActiveTemplateData> daily;
const TableFile dailyFile("app_activityBanner.csv", daily, readDaily,
                          sortedBy(daily, &DialyActiveTemplateData::position));

}  // namespace

const Table<ActivityTemplateData>& activityData() { return activities; }
const Table<Activity3DayTemplateData>& activity3Day() { return threeDays; }
const Table<ActivityOnLineTemplateData>& activityOnLine() { return onlineTimes; }
const Table<Activity7DayTemplateData>& activity7Day() { return sevenDays; }
const Table<ActiveGiftTemplateData>& activeGiftData() { return friendGifts; }
const Table<LvUpEventTemplateData>& lvUpEventData() { return levelPrizes; }
const std::vector<DialyActiveTemplateData>& dailyActive() { return daily; }
