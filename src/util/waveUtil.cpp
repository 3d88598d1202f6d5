/*
 * Ties wave numbers to campaign maps, by arithmetic for membership and through the map table for
 * position.
 */
#include "util/waveUtil.h"

#include <algorithm>

#include "data/map.h"

bool WaveUtil::waveIsInMapt(int mapId, int wave) {
    switch (mapId) {  // the three parts of the first map, in the tutorial
        case 100001:
            return wave >= 1 && wave <= 5;
        case 100002:
            return wave >= 6 && wave <= 10;
        case 100003:
            return wave >= 11 && wave <= 20;
        default:
            // Twenty waves to a map: wave 20 gives 19 / 20 + 1 = 1, wave 21 gives 2.
            return (wave - 1) / 20 + 1 == mapId;
    }
}

int WaveUtil::placeOnMap(int mapId, int waveId) {
    const auto* const map = mapData().find(mapId);
    if (!map) return 0;
    const auto found = std::ranges::find(map->waveIds, waveId);
    return found == map->waveIds.end() ? 0 : static_cast<int>(found - map->waveIds.begin()) + 1;
}
