/*
 * Binds app_journey.csv to a table of GoldActivityTemplateData, keyed by id, and hands it out
 * read-only.
 */
#include "data/journey.h"

namespace {

Table<GoldActivityTemplateData> prizes;
const TableFile prizeFile("app_journey.csv", prizes, [](const Row& row, auto& d) {
    row(0, d.id, d.type, d.item, d.grade);
    return d.id;
});

}  // namespace

const Table<GoldActivityTemplateData>& goldActivityData() { return prizes; }
