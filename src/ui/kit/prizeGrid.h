#pragma once
#include "ui/kit/pagedCells.h"
#include "ui/panel/common/prizeItem.h"

// Cells for prizes that keep their places when they are empty. A RewardRow has only as many as there are prizes.
using PrizeGrid = PagedCells<PrizeItem>;

inline Ref<PrizeGrid> makePrizeGrid(CellGrid grid, std::string_view cell = {}, double iconScale = 1) {
    grid.empty = EmptyCell::cleared;
    return make<PrizeGrid>(grid, [=] {
        const auto made = make<PrizeItem>(PrizeItem::Handler{}, cell.empty() ? CellKeys{} : CellKeys{cell, ""});
        made->setIconScale(iconScale);
        return made;
    });
}
