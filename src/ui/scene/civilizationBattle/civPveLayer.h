/*
 * Lays out the skills of the march as a row of cells and keeps at most one of them selected.
 */
#pragma once
#include "ui/scene/battle/skillItemInPve.h"

// The skill bar of the march, which knows neither magic nor a base.
class CivPveLayer final : public View {
public:
    void update(const std::vector<SkillVo>& skills) {
        constexpr int MOST = 10;
        clear();
        // Skills beyond the tenth get no cell; the tenth stands at 130 + 71 * 9 = 769.
        for (int i = 0; i < std::min(MOST, int(skills.size())); ++i) {
            _cells.push_back(put(make<SkillItemInPve>(i), {130 + 71.0 * i, 524}));
            _cells.back()->scale(0.9);
            _cells.back()->update(skills[size_t(i)]);
        }
    }
    void updateSkillSelected(const SkillItemInPve& chosen) {
        for (const auto& cell : _cells)
            if (cell.get() != &chosen) cell->selected(false);
    }
    void clear() {
        // Empties the list before the cells are taken down, so update() can refill it from
        // nothing.
        for (const auto& cell : std::exchange(_cells, {})) {
            cell->clear();
            removeChild(cell);
        }
    }

private:
    std::vector<Ref<SkillItemInPve>> _cells;
};
