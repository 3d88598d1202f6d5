#pragma once
#include <algorithm>
#include <map>

#include "base/long.h"

// The artifact levels of the player's heroes, as far as they have been seen.
namespace ArtifactUtil {
inline std::map<Long, int> artifactList;
inline int maxLevel() {
    int highest = 0;
    for (const auto& [hero, level] : artifactList) highest = std::max(highest, level);
    return highest;
}
}  // namespace ArtifactUtil
