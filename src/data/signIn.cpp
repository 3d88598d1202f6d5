/*
 * Loads the daily sign-in prizes, the sign-in gifts, the two newer sign-in calendars and the
 * running board. Most files fill one table through a reader that returns the key. The board's file
 * instead fills three stores and therefore brings its own functions for clearing and finishing.
 */
#include "data/signIn.h"

namespace {

Table<DailySignTemplateData> days;
const TableFile dayFile("app_punchclock.csv", days, [](const Row& row, DailySignTemplateData& d) {
    row(0, d.dayId, d.des);
    d.items = row.run(2, 8);
    // Blank leaves the optional empty, so callers can tell no prize from a prize of zeros.
    if (!row.blank(11)) d.qqVipItem = row.triple(11);
    return d.dayId;
});

Table<DailySignGiftTemplateData> gifts;
const TableFile giftFile("app_punchGift.csv", gifts, [](const Row& row, DailySignGiftTemplateData& d) {
    row(0, d.id, d.giftCodeId, d.day);
    return d.id;
});

// Shared by the free and the paid calendar, so a column change here affects both files. Up to six
// prizes start at columns 2 to 17, the last ending just before vipLvl.
int readNewDay(const Row& row, DailySignNewTemplateData& d) {
    row(0, d.dayId, d.des);
    d.items = row.run(2, 17);
    row(20, d.vipLvl);
    return d.dayId;
}
Table<DailySignNewTemplateData> newDays, paidDays;
const TableFile newDayFile("app_signIn.csv", newDays, readNewDay);
const TableFile paidDayFile("app_paysignIn.csv", paidDays, readNewDay);

// Known only once the file is finished, when the callback hands over the row count.
int steps = 0;
Table<int> stepGifts;
Table<Prize> runProps;
const TableFile runFile(
    "app_runAward.csv",
    [](const Row& row) {
        // A step whose gift is 0 gets no entry, so look it up as possibly absent.
        if (const int gift = row.i(5)) stepGifts.put(row.i(0), gift);
        if (row.index != 7) return;  // the board's own prize and price stand in the first line
        runProps.put("award", row.triple(1));
        runProps.put("cost", row.triple(7));
    },
    [] {
        steps = 0;
        stepGifts.clear();
        runProps.clear();
    },
    {.finished = [](int rows) { steps = rows; }});

}  // namespace

const Table<DailySignTemplateData>& dailySignData() { return days; }
const Table<DailySignGiftTemplateData>& dailySignGiftData() { return gifts; }
const Table<DailySignNewTemplateData>& dailySignNewDic() { return newDays; }
const Table<DailySignNewTemplateData>& vipDailySignDic() { return paidDays; }
int runStepLenght() { return steps; }
const Table<int>& runGiftStepDic() { return stepGifts; }
const Table<Prize>& runPropDic() { return runProps; }
