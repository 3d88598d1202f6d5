#include "ui/kit/rewardRow.h"

#include "data/gift.h"

void RewardRow::show(const std::vector<Prize>& prizes) {
    while (cells.size() < prizes.size()) {
        cells.push_back(make<PrizeItem>(PrizeItem::Handler{}, _look.keys));
        cells.back()->setIconScale(_look.iconScale);
    }
    const int size = static_cast<int>(prizes.size()), columns = std::min(size, _look.columns);
    const auto* const name = cells.empty() ? nullptr : cells.front()->nameTextField().get();
    const double cell = name ? name->width() + 2 * name->x : 0;  // as wide as its background
    const double left = _look.centred ? -((columns - 1) * _look.step.x + cell) / 2 : 0;
    for (int i = 0; i < static_cast<int>(cells.size()); ++i) {
        const auto& cell = cells[static_cast<size_t>(i)];
        setChild(cell, i < size);
        if (i >= size) continue;
        cell->moveTo({left + i % columns * _look.step.x, i / columns * _look.step.y});
        cell->update(prizes[static_cast<size_t>(i)]);
    }
    if (_look.room) scale(std::min(1.0, _look.room / (_look.step.x * std::max(1, columns))));
}

void RewardRow::showGift(int giftId) { show(giftContents(giftId)); }
