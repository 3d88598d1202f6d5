#pragma once
#include <algorithm>
#include <vector>

#include "folk.h"

// A ranking of `count` other players, the last of whom has `step` points, with the player among them if he has any.
template <class Row>
std::vector<Row> rankingWithRivals(const std::string& player, int32_t points, int32_t count, int32_t step) {
    std::vector<Row> rows;
    for (int32_t i = 0; i < count; ++i) rows.push_back({0, Folk::name(i), (count - i) * step});
    if (points > 0) rows.push_back({0, player, points});
    std::ranges::stable_sort(rows, std::greater(), &Row::score);
    for (int32_t rank = 0; auto& row : rows) row.rank = ++rank;
    return rows;
}

template <class Row>
int32_t rankOf(const std::string& player, const std::vector<Row>& rows) {  // 0: he is not in it
    const auto own = std::ranges::find(rows, player, &Row::name);
    return own == rows.end() ? 0 : own->rank;
}
