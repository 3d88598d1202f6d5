#include "data/pvpSoul.h"

namespace {

Table<BagItemTemplate> gems;
const TableFile gemFile("app_pvpSoulGem.csv", gems, [](const Row& row, BagItemTemplate& d) {
    row(0, d.id, d.name, d.des, d.imgKey);
    return d.id;
});

}  // namespace

const Table<BagItemTemplate>& pvpSoulGemData() { return gems; }
