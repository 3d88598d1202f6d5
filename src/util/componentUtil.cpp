/*
 * Fetches the ring clip and sizes it slightly flattened: range 100 gives 200 by 180.
 */
#include "util/componentUtil.h"

#include "com/zolt/manager/resourceManager.h"

Ref<Clip> ComponentUtil::getSkillRing(double range) {
    const auto ring = ResourceManager::getMovieClip("SkillRing", "skillRing");
    if (ring) ring->resize(2 * range, 1.8 * range);
    return ring;
}
