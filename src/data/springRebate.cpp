/*
 * Fills the rebate table by id; passing d reads its Prize part from the cells between gradeType
 * and dayTime.
 */
#include "data/springRebate.h"

namespace {

Table<SpringRebateTemplateData> rebates;
const TableFile rebateFile("app_springRebate.csv", rebates, [](const Row& row, auto& d) {
    row(0, d.id, d.gradeType, d, d.dayTime, d.dayNum);
    return d.id;
});

}  // namespace

const Table<SpringRebateTemplateData>& springRebateData() { return rebates; }
