#pragma once
#include <array>

#include "base/life.h"
#include "base/point.h"

class Container;
struct Prize;

// The prizes that monsters carry, each kind with its icon and its place at the top of the screen.
struct PrizeKind {
    std::string_view icon;
    Point place;
    int itemType;
    std::array<int, 3> items;  // that look the same
    Point moved{};             // from the monster that it starts at
};
inline constexpr std::array<PrizeKind, 5> PRIZE_KINDS{
    {{"duplicateScene_prizeGold", {310, 15}, 4, {80103, 81103, 82103}},
     {"duplicateScene_prizeSliver", {360, 15}, 4, {80102, 81102, 82102}},
     {"duplicateScene_prizeIron", {410, 15}, 4, {80101, 81101, 82101}},
     {"duplicateScene_prizeMoney", {480, 20}, 1, {1}},
     {"duplicateScene_prizeGongXun", {580, 15}, 1, {3}, {5, -10}}}};

const PrizeKind* prizeKind(const Prize&);  // null: another thing, which does not fly

void flyPrize(Life&, Container& over, const PrizeKind&, Point monster);
