/*
 * Reads the partner gifts into a SparseList by id, with the reward's columns between score and
 * shopID.
 */
#include "data/partnerGift.h"

namespace {

SparseList<PartnerTemplateData> gifts;
const TableFile giftFile("app_partnerGift.csv", gifts, [](const Row& row, auto& d) {
    row(0, d.id, d.score, d.reward, d.shopID);
    return d.id;
});

}  // namespace

const SparseList<PartnerTemplateData>& partnerData() { return gifts; }
