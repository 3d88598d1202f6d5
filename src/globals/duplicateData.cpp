#include "globals/duplicateData.h"

#include "base/number.h"
#include "util/duplicateUtils.h"

const DuplicateTemplateData* DuplicateDataState::row() const { return DuplicateUtils::rowOf(mapId); }

std::optional<int> DuplicateDataState::getRange(int towerType) const {
    const auto* range = row() ? row()->certainRangeDic.find(towerType) : nullptr;
    return range && !range->empty() ? std::optional(toInt(*range)) : std::nullopt;
}
