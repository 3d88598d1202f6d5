/*
 * Reads the all-star gifts into a plain vector, for which the reader needs to return no key.
 */
#include "data/allstarGift.h"

namespace {

std::vector<AllstarGiftTemplateData> gifts;
const TableFile giftFile("app_allstarGift.csv", gifts, [](const Row& row, auto& d) { row(0, d.id, d, d.noticeOpen); });

}  // namespace

const std::vector<AllstarGiftTemplateData>& allstarGiftData() { return gifts; }
