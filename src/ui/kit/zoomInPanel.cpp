/*
 * Scales a panel between 0.7 and full size about its own middle.
 */
#include "ui/kit/zoomInPanel.h"

#include "com/zolt/utils/tween.h"

namespace {
constexpr double SMALL = 0.7;
}

void ZoomInPanel::arrive() {
    const Point full{x, y};
    // Half of the lost width goes to each side: 1000 wide, it moves by 150.
    _small = {x + frameWidth() * (1 - SMALL) / 2, y + frameHeight() * (1 - SMALL) / 2};
    moveTo(_small);
    scale(SMALL);
    tween(shown, *this, 0.7, {.x = full.x, .y = full.y, .scaleX = 1, .scaleY = 1, .ease = ease::bounceOut});
}

void ZoomInPanel::leave() { leaveTo(0.2, {.x = _small.x, .y = _small.y, .scaleX = SMALL, .scaleY = SMALL}); }
