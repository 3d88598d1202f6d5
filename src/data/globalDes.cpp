/*
 * Reads pairs of texts into a table keyed by id, which globalDes hands out.
 */
#include "data/globalDes.h"

namespace {

Table<GlobalDesTemplateData> texts;
const TableFile textFile("app_globalDes.csv", texts, [](const Row& row, GlobalDesTemplateData& d) {
    row(0, d.id, d.des1, d.des2);
    return d.id;
});

}  // namespace

const Table<GlobalDesTemplateData>& globalDes() { return texts; }
