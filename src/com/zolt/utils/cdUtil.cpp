/*
 * Draws a dark veil over shapes that shrinks clockwise as frames go by. addCDRect turns the time
 * into a number of frames and adds an item to the list; each run() advances the items by one
 * frame, and veil() redraws the shape from the angle that handAt() maps to the border.
 */
#include "com/zolt/utils/cdUtil.h"

#include <cmath>
#include <numbers>

#include "com/zolt/global/global.h"
#include "com/zolt/utils/frameList.h"
#include "runtime/display.h"
#include "runtime/graphics.h"

namespace {

struct CDItem : FrameRecord {
    Ref<Shape> target;
    int index = 0, total = 0;  // frames
    double width = 0, height = 0;
    Call onComplete;
};

FrameList<CDItem> items;

// Where the hand at this angle from twelve meets the border, and how many corners it has passed.
struct Hand {
    Point end;
    size_t passed;
};
// The order of the tests matters, as the tangent repeats every 180 degrees. In a 40 by 40 box, 30
// degrees gives offX 11 and the point (31, 0) on the top edge. At 60 degrees offX is 34, more than
// the half width 20, so offY 11 gives (40, 9) on the right edge with one corner passed.
Hand handAt(int degrees, double width, double height) {
    const double x = width / 2, y = height / 2, slope = std::tan(degrees * std::numbers::pi / 180);
    const double offX = std::trunc(y * slope), offY = std::trunc(x / slope);
    if (degrees < 90 && offX <= x) return {{x + offX, 0}, 0};
    if (degrees < 180 && offY >= -y) return {{width, y - offY}, 1};
    if (degrees < 270 && offX <= x) return {{x - offX, height}, 2};
    if (offY >= -y) return {{0, y + offY}, 3};
    return {{x + offX, 0}, 4};
}

void veil(Shape& shape, int degrees, double width, double height) {
    // Clockwise from the top right, so that `passed` is the number of corners to leave out.
    const std::array<Point, 4> corners{{{width, 0}, {width, height}, {0, height}, {0, 0}}};
    const Hand hand = handAt(degrees, width, height);
    std::vector<Point> dark{{width / 2, height / 2}, hand.end};
    dark.insert(dark.end(), corners.begin() + static_cast<int>(hand.passed), corners.end());
    dark.push_back({width / 2, 0});
    shape.graphics().clear();
    shape.graphics().beginFill(0, 0);  // an outline without area: unseen and never hit, it keeps the shape's size
    shape.graphics().polygon({{0, 0}, {width, 0}, {width, height}, {width, 0}});
    shape.graphics().beginFill(0, 0.5);
    shape.graphics().polygon(dark);
}

}  // namespace

void CDUtil::addCDRect(Life& life, Shape& shape, int milliseconds, Call onComplete) {
    // A shape has one veil at a time; the earlier one ends without its onComplete.
    if (const auto before = items.find([&](const CDItem& item) { return item.target.get() == &shape; }))
        before->over = true;
    const int total = static_cast<int>(milliseconds * Global.frameRate * 0.001);
    items.add({{life.token()}, &shape, 0, total, shape.width(), shape.height(), std::move(onComplete)});
}

void CDUtil::run() {
    items.run([](CDItem& item) {
        // A time shorter than one frame gives total 0 and completes here at once, before the
        // division. Frame 15 of 60 draws 90 degrees.
        if (++item.index < item.total)
            return veil(*item.target, item.index * 360 / item.total, item.width, item.height);
        item.over = true;
        if (item.onComplete) item.onComplete();
    });
}

void CDUtil::clear() { items.clear(); }
