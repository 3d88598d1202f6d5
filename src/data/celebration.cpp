/*
 * Loads the celebration gifts, keyed by an id that is text.
 */
#include "data/celebration.h"

namespace {

Table<IntegrateTemplateData> gifts;
const TableFile giftFile("app_celebrationsGift.csv", gifts, [](const Row& row, auto& d) {
    row(0, d.id, d.score, d.reward);
    return d.id;
});

}  // namespace

const Table<IntegrateTemplateData>& integrateData() { return gifts; }
