/*
 * Loads the EMS rewards and the purchase offers, both keyed by id.
 */
#include "data/caocao.h"

namespace {

Table<EmsTemplateData> rewards;
const TableFile rewardFile("app_caocaoEMS.csv", rewards, [](const Row& row, auto& d) {
    row(0, d.id);
    // Column 1 is passed over, so the prize starts at column 2.
    row(2, d.reward);
    return d.id;
});

Table<RechargeBuyTemplateData> offers;
const TableFile offerFile("app_caocaoHalt.csv", offers, [](const Row& row, auto& d) {
    row(0, d.id, d.rewardItem, d.shopID, d.buyItem);
    return d.id;
});

}  // namespace

const Table<EmsTemplateData>& emsData() { return rewards; }
const Table<RechargeBuyTemplateData>& rechargeBuyData() { return offers; }
