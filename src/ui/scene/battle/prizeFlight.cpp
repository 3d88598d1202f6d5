/*
 * Finds how a prize looks and lets its icon fly from the monster to its place at the top, where
 * the icon vanishes.
 */
#include "ui/scene/battle/prizeFlight.h"

#include <cmath>

#include "com/zolt/utils/gameTween.h"
#include "data/row.h"
#include "ui/kit/view.h"

const PrizeKind* prizeKind(const Prize& prize) {
    const auto found = std::ranges::find_if(PRIZE_KINDS, [&](const PrizeKind& kind) {
        // Type and id must both match, and an id of 0 matches nothing.
        return prize.itemId && kind.itemType == prize.itemType && std::ranges::count(kind.items, prize.itemId);
    });
    return found == PRIZE_KINDS.end() ? nullptr : &*found;
}

void flyPrize(Life& life, Container& over, const PrizeKind& kind, Point monster) {
    constexpr double SPEED = 300;  // pixels a second
    const auto icon = make<Image>(kind.icon);
    const Point from = monster + kind.moved;
    icon->mouseEnabled = false;
    icon->moveTo(from);
    over.addChild(icon);
    // The time follows from the distance, so that all icons fly equally fast: 600 pixels take 2
    // seconds.
    GameTween::toNew(life, *icon, std::hypot(kind.place.x - from.x, kind.place.y - from.y) / SPEED,
                     {.x = kind.place.x, .y = kind.place.y, .delay = 0.1},
                     [icon = icon.get()] { icon->removeFromParent(); });
}
