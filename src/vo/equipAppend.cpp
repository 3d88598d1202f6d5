/*
 * Counts the worn pieces of each suit and turns the counts into one bonus sum, which the totals
 * add to the equipment's own figures. All pieces must be added before invalidateSuit runs, since
 * it rebuilds the sum from the counts.
 */
#include "vo/equipAppend.h"

#include <algorithm>

#include "data/equipGrowth.h"
#include "data/suit.h"
#include "globals/globalVarData.h"

namespace {

constexpr int WIDE_SUIT = 9, WIDE_SUIT_PIECES = 4;  // more pieces of this suit exist than count

template <class Row>
Attributes bonusOf(const Row& row) {
    return {row.attack, 0, row.speed, row.range, row.hp};
}

}  // namespace

void EquipAppend::addSuitType(int type) {
    if (type) ++_pieces[type];
}

void EquipAppend::addSoulSuitType(int type, int level) {
    // The first piece enters with its own level, so the minimum below doesn't start from 0.
    const auto [soul, isFirst] = _souls.try_emplace(type, SoulSuit{0, level});
    soul->second.level = std::min(soul->second.level, level);
    if (type != WIDE_SUIT || soul->second.pieces < WIDE_SUIT_PIECES) ++soul->second.pieces;
}

void EquipAppend::invalidateSuit() {
    _triggered.clear();
    _suits = {};
    // Soul suits add their bonus only when a piece of an ordinary suit was counted too.
    if (_pieces.empty()) return;
    for (const auto& [type, count] : _pieces)
        for (int n = 1; n <= count; ++n) {
            // Type 3 with two pieces gives 302. Rows add up: two pieces bring the bonuses of 301
            // and 302.
            const int id = static_cast<int>(type * int64_t(100) + n);
            if (std::ranges::find(GlobalVarData.suitIds, id) == GlobalVarData.suitIds.end()) continue;
            _triggered.push_back(id);
            const auto* suit = suitData().find(id / 100);
            if (const auto* row = suit ? suit->find(id) : nullptr) _suits += bonusOf(*row);
        }
    for (const auto& [type, soul] : _souls)
        for (int level = 0; level <= soul.level; ++level)
            if (const auto* row = soulSuitData().find(soulSuitKey(type, soul.pieces, level))) _suits += bonusOf(*row);
}

EquipAppend::SoulSuit EquipAppend::soulSuit(int type) const {
    const auto found = _souls.find(type);
    return found == _souls.end() ? SoulSuit{0, -1} : found->second;
}

int soulSuitKey(int type, int pieces, int level) {
    // Type 3, 4 pieces, level 12: 30412.
    return static_cast<int>(type * int64_t(10000) + pieces * 100 + level);
}
