/*
 * Draws a small glowing drop and lets it fly along a curve, bent 120 pixels above its start, to
 * the middle of the target.
 */
#include "ui/scene/battle/magicDrop.h"

#include "com/zolt/utils/tween.h"
#include "runtime/display.h"
#include "runtime/graphics.h"

namespace {

Ref<Shape> spark() {
    const auto made = make<Shape>();
    made->graphics().beginGradient({{0xffffff, 1, 0}, {0x37a6ff, 1, 1}}, {0, -7}, {0, 7});
    made->graphics().ellipse({-6, -7, 12, 14});
    return made;
}

}  // namespace

void magicDrop(Life& life, Container& over, Point from, const DisplayObject& target, Call arrived) {
    constexpr double SECONDS = 0.8;
    const auto drop = spark();
    drop->moveTo(from);
    over.addChild(drop);
    // Measured once, in the coordinates of the drop's parent; the flight does not follow a target
    // that moves later.
    const Point to = target.boundsIn(over).centre();
    tween(life, *drop, SECONDS,
          {.x = to.x,
           .y = to.y,
           .bend = Point{from.x, from.y - 120},
           .ease = ease::sineIn,
           .end = [drop = Weak<DisplayObject>(drop.get()), arrived = std::move(arrived)] {
               // The drop is held weakly, as its parent may have let it go; the arrival is told
               // either way.
               if (drop) drop->removeFromParent();
               if (arrived) arrived();
           }});
}
