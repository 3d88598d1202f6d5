/*
 * Reads the prizes for bands of places into a table keyed by a text id.
 */
#include "data/nineAct.h"

namespace {

Table<NiceYearRankTemplateData> bands;
const TableFile bandFile("app_nineact.csv", bands, [](const Row& row, auto& d) {
    row(0, d.id, d.first, d.end, d);
    return d.id;
});

}  // namespace

const Table<NiceYearRankTemplateData>& niceYearRankData() { return bands; }
