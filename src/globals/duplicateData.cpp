/*
 * Finds the played copy's table row by map id; a missing row, a missing entry or a range not above
 * 0 gives no range.
 */
#include "globals/duplicateData.h"

#include "base/number.h"
#include "util/duplicateUtils.h"

const DuplicateTemplateData* DuplicateDataState::row() const { return DuplicateUtils::rowOf(mapId); }

std::optional<int> DuplicateDataState::getRange(int towerType) const {
    const auto* const entry = row() ? row()->certainRangeDic.find(towerType) : nullptr;
    const int range = entry ? toInt(*entry) : 0;
    return range > 0 ? std::optional(range) : std::nullopt;
}
