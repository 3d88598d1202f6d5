/*
 * Loads the tasks with their gifts, keyed by task id.
 */
#include "data/comeback.h"

#include "base/number.h"

namespace {

Table<RebackAwardVo> tasks;
const TableFile taskFile("app_rebackTask.csv", tasks, [](const Row& row, auto& d) {
    row(0, d.taskId);
    // The type is the number of whole hundreds: 203 gives 2.
    d.type = toInt(row.n(1) / 100);
    row(2, d.name, d.taskType, d.reqData1, d.reqData2);
    // Gifts start at columns 6, 9, 12, 15 and 18, five at most.
    d.giftData = row.run(6, 18);
    return d.taskId;
});

}  // namespace

const Table<RebackAwardVo>& rebackAwardData() { return tasks; }
