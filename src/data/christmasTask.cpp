/*
 * Loads the Christmas tasks keyed by id.
 */
#include "data/christmasTask.h"

namespace {

Table<ChristmasTaskTemplateData> tasks;
const TableFile taskFile("app_christmasTask.csv", tasks, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.cond1, d.cond2, d.cond3, d.cond4, d.cond5, d.cond6, d.cond7, d.cond8, d.cond9, d.cond10);
    // The id, the type and ten conditions fill columns 0 to 11, so the text starts at 12.
    row(12, d.des, d, d.complete, d.completeCost);
    return d.id;
});

}  // namespace

const Table<ChristmasTaskTemplateData>& christmasTaskData() { return tasks; }
