/*
 * Reads two CSV files into tables, one keyed by id and one by codeId. Columns are taken in order
 * from 0, so the order of the arguments must match the files.
 */
#include "data/tax.h"

namespace {

Table<TaxLvTemplateData> levels;
const TableFile levelFile("app_taxLv.csv", levels, [](const Row& row, TaxLvTemplateData& d) {
    row(0, d.id, d.silver);
    return d.id;
});

Table<TaxForceTemplateData> forced;
const TableFile forcedFile("app_taxStrong.csv", forced, [](const Row& row, TaxForceTemplateData& d) {
    row(0, d.codeId, d.itemCodeId, d.itemNum, d.qCostNum);
    return d.codeId;
});

}  // namespace

const Table<TaxLvTemplateData>& taxLvData() { return levels; }
const Table<TaxForceTemplateData>& taxForceData() { return forced; }
