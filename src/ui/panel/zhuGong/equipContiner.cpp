/*
 * Lays out six equipment slots in a 3 by 2 grid and fills them from RoleData.equipOnRole, with
 * POSITIONS mapping cells to pieces.
 */
#include "ui/panel/zhuGong/equipContiner.h"

#include "globals/roleData.h"

namespace {
constexpr std::array<size_t, 6> POSITIONS{1, 2, 5, 4, 3, 6};  // in reading order
}

EquipContiner::EquipContiner(std::function<void(const EquipRef&)> click) {
    for (size_t i = 0; i < POSITIONS.size(); ++i) {
        const auto pass = [click, i](EquipItem&) {
            // Looked up at the click, so the current piece is passed on; an empty slot stays
            // silent.
            if (const EquipRef piece = RoleData.equipOnRole[POSITIONS[i] - 1]) click(piece);
        };
        _slots.push_back(put(make<EquipStrongItem>(pass), {double(i % 3) * 90, double(i / 3) * 102}));
        _slots.back()->isZhuGong = true;
    }
}

void EquipContiner::updateZhuGongEquip() {
    for (size_t i = 0; i < POSITIONS.size(); ++i) {
        const EquipRef& piece = RoleData.equipOnRole[POSITIONS[i] - 1];
        if (piece)
            _slots[i]->updateStrongItem(piece);
        else
            _slots[i]->clear();
    }
}
