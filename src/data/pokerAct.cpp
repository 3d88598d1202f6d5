#include "data/pokerAct.h"

namespace {

std::vector<PokerActTemplateData> goods;
const TableFile goodFile("app_pokerAct.csv", goods, [](const Row& row, auto& d) {
    row(0, d.id);
    row(2, d.itemType, d.itemId);
    row(28, d.need);
    return row.n(0) > 1000;  // the rows below are the game's own
});

}  // namespace

const std::vector<PokerActTemplateData>& pokerActData() { return goods; }
