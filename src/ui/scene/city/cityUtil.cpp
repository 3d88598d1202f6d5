/*
 * Works out the shape of the city map and which cities border on each other.
 */
#include "ui/scene/city/cityUtil.h"

#include "data/cityBattle.h"

namespace {
constexpr int WIDEST_ROW = 3;
}

// Rows grow from 4 cities to 7 and shrink back: row 0 gives 7 - 3 = 4, row 3 gives 7.
int CityUtil::numFuns(int row) { return ROWS - std::abs(row - WIDEST_ROW); }

// Past the widest row, each row starts one index step further along.
Point CityUtil::placeOf(int row, int index) {
    const int beyond = std::max(0, row - WIDEST_ROW);
    return {496.0 - 93 * index + 90 * row - 93 * beyond, 98.0 + 33 * row + 30 * index + 31 * beyond};
}

int CityUtil::homeOf(int cityId) { return cityId == 11 ? 1 : cityId == 47 ? 2 : cityId == 71 ? 3 : 0; }

bool CityUtil::isBattle(int cityId) {
    // Without a row for the player's own city, nothing can be attacked.
    const auto* const own = cityBattleData().find(CityConstData.myCityId);
    return own && cityBattleData().find(cityId) && std::ranges::count(own->neighbor, std::to_string(cityId)) > 0;
}
