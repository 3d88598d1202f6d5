#include "globals/duplicateData.h"

#include <algorithm>

#include "base/number.h"

const DuplicateTemplateData* DuplicateDataState::row() const {
    const auto found = std::ranges::find(duplicateData(), mapId, &DuplicateTemplateData::codeId);
    return found == duplicateData().end() ? nullptr : &*found;
}

std::optional<int> DuplicateDataState::getRange(int towerType) const {
    const auto* range = row() ? row()->certainRangeDic.find(towerType) : nullptr;
    return range && !range->empty() ? std::optional(toInt(*range)) : std::nullopt;
}
