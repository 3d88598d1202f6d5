/*
 * Lays prizes out in lines, keeping the cells it has made for later lists, and closes up or
 * shrinks a row that exceeds its room.
 */
#include "ui/kit/rewardRow.h"

#include "data/gift.h"

void fitRow(View& row, double room, Extent size) {
    const double scale = std::min(1.0, room / std::max(1.0, size.width));
    row.scale(scale);
    // In the row's own scale: at 0.5 a height of 100 moves cells by 50, drawn as 25, half of what
    // was saved.
    for (const auto& cell : row.children()) cell->y += (1 / scale - 1) * size.height / 2;
}

void RewardRow::show(const std::vector<Prize>& prizes) {
    while (cells.size() < prizes.size()) {
        cells.push_back(make<PrizeItem>(PrizeItem::Handler{}, _look.keys));
        cells.back()->setIconScale(_look.iconScale);
    }
    const int size = static_cast<int>(prizes.size()), columns = std::min(size, _look.columns);
    const auto* const name = cells.empty() ? nullptr : cells.front()->nameTextField().get();
    const double cell = name ? name->width() + 2 * name->x : 0;  // as wide as its background
    const double closest = std::min(_look.step.x, cell + 4);
    // With a step of 94, room 400 for 5 columns gives 80 between cells 70 wide; it goes no lower
    // than 74, and fitRow() shrinks what is still too wide.
    const double step = _look.room && size ? std::clamp(_look.room / columns, closest, _look.step.x) : _look.step.x;
    const double left = _look.centred ? -((columns - 1) * step + cell) / 2 : 0;
    for (int i = 0; i < static_cast<int>(cells.size()); ++i) {
        const auto& cell = cells[static_cast<size_t>(i)];
        setChild(cell, i < size);
        if (i >= size) continue;
        cell->moveTo({left + i % columns * step, i / columns * _look.step.y});
        cell->update(prizes[static_cast<size_t>(i)]);
    }
    if (_look.room && size) fitRow(*this, _look.room, {step * columns, cells.front()->childAt(0)->height()});
}

void RewardRow::showGift(int giftId) { show(giftContents(giftId)); }
