/*
 * Draws a fixed ground with a front strip over it, whose width blood() sets from the share that is
 * left.
 */
#include "ui/units/bloodBar.h"

#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/views/component/bitmapScale9Grid.h"

namespace {
constexpr double EDGE = 1.5;
}

BloodBar::BloodBar(double limit, double width)
    : _limit(limit), _width(width), _blood(limit), _front(ResourceManager::getBitmap("battle_bloodFront")) {
    mouseEnabled = mouseChildren = false;
    const auto ground = make<BitmapScale9Grid>(ResourceManager::getBitmapData("battle_bloodBg"), 2, 2, 3, 4);
    ground->resize(width, 6);
    addChild(ground);
    _front->moveTo({EDGE, EDGE});
    addChild(_front);
    blood(limit);
}

void BloodBar::blood(double blood) {
    _blood = std::clamp(blood, 0.0, std::max(0.0, _limit));
    // With 50 of 200 left and a width of 40, the strip is 0.25 * 37 = 9.25 pixels.
    _front->resize(rate() * (_width - 2 * EDGE), 3);
}
