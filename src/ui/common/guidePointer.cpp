/*
 * Draws an arrow and a ring once, then only moves, turns and pulses them. pointAt() learns from
 * standAt() where the tip touches the target and which way leads outward. The slide moves the
 * arrow while the bobbing moves the head inside it, so the two do not disturb each other. Both run
 * on _shown, which the next pointAt() ends before it begins.
 */
#include "ui/common/guidePointer.h"

#include "base/clock.h"
#include "com/zolt/frame.h"
#include "com/zolt/utils/gameTween.h"
#include "runtime/graphics.h"

namespace {

constexpr double TWEEN_DISTANCE = 150;

struct Stand {
    Point tip, away;
    double turn;
};
// For a target at (100, 200), 40 wide and 20 high, RIGHT puts the tip at (140, 210), and the turn
// of 90 degrees makes the downward arrow point left.
Stand standAt(const Box& target, int side) {
    const Point middle = target.centre();
    switch (side) {
        case GuidePointer::ABOVE:
            return {{middle.x, target.y}, {0, -1}, 0};
        case GuidePointer::RIGHT:
            return {{target.right(), middle.y}, {1, 0}, 90};
        case GuidePointer::BELOW:
            return {{middle.x, target.bottom()}, {0, 1}, 180};
        default:
            return {{target.x, middle.y}, {-1, 0}, -90};
    }
}

}  // namespace

GuidePointer::GuidePointer() {
    mouseEnabled = mouseChildren = false;
    auto& head = _head->graphics();  // downward, the tip at its origin
    head.line(2, 0x7a2a00);
    head.beginGradient({{0xfff2a0, 1, 0}, {0xff9a1e, 1, 1}}, {0, -58}, {0, 0});
    head.polygon({{0, 0}, {20, -24}, {9, -24}, {9, -54}, {-9, -54}, {-9, -24}, {-20, -24}});
    _circle->graphics().line(3, 0xffd24a, 0.9);
    _circle->graphics().circle({0, 0}, 24);
    _arrow->addChild(_head);
    addChild(_circle);
    addChild(_arrow);
    hide();
}

void GuidePointer::pointAt(const Box& target, int side, bool slide) {
    _shown.end();
    moveTo({});
    visible = side >= ABOVE && side <= LEFT;
    if (!visible) return;
    const Stand stand = standAt(target, side);
    _circle->moveTo({target.centre().x + 2, target.centre().y - 5});
    _arrow->rotation = stand.turn;
    _arrow->moveTo(stand.tip);
    if (slide) {
        // The slide starts 150 outside: for a tip at (140, 210) on the right, from (290, 210).
        _arrow->moveTo({stand.tip.x + stand.away.x * TWEEN_DISTANCE, stand.tip.y + stand.away.y * TWEEN_DISTANCE});
        GameTween::toNew(_shown, *_arrow, 0.4, {.x = stand.tip.x, .y = stand.tip.y});
    }
    everyFrame(_shown, [this] {
        const double beat = std::sin(clockMilliseconds() / 150);
        // Runs from -8 to 0 along the arrow's own axis, so the tip touches the edge of the target
        // but does not cross it, whichever way the arrow is turned.
        _head->y = -4 - 4 * beat;
        _circle->scale(1 + 0.12 * beat);
    });
}
