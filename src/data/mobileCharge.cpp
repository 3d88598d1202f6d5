/*
 * Reads the charge tiers into a table keyed by their text ID and hands it out read-only.
 */
#include "data/mobileCharge.h"

namespace {

Table<PelmCDKeyTemplateData> tiers;
const TableFile tierFile("app_mobileCharge.csv", tiers, [](const Row& row, auto& d) {
    row(0, d.ID, d.amount);
    row(3, d.des);
    return d.ID;
});

}  // namespace

const Table<PelmCDKeyTemplateData>& pelmCDKeyData() { return tiers; }
