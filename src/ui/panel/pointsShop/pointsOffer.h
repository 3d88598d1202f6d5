#pragma once
#include <algorithm>

#include "data/pointsShop.h"

// A row of the points shop, as far as the player can take it.
struct PointsOffer {
    PointsShopTemplateData row;
    int changeNum = 0, points = 0;

    int left() const { return std::max(0, row.maxNum - std::max(0, changeNum)); }
    int most() const {
        constexpr int AT_ONCE = 999;
        const int affordable = row.needScore > 0 ? points / row.needScore : AT_ONCE;
        return std::min({AT_ONCE, affordable, row.maxNum ? left() : AT_ONCE});
    }
};
