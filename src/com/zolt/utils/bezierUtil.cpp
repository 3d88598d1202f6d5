/*
 * Starts curved flights as tweens with a bend point, which killTweensOf ends through stopTweens.
 */
#include "com/zolt/utils/bezierUtil.h"

#include "com/zolt/utils/tween.h"
#include "runtime/display.h"

void BezierUtil::curveTo(Life& life, DisplayObject& object, const DisplayObject& target, double seconds,
                         double controlX, double controlY, Call arrive, double yOffset) {
    const Point control{controlX, controlY};
    // The offset moves the landing point but not the control point: a target at y 200 with offset
    // -30 is reached at y 170.
    tween(life, object, seconds,
          {.x = target.x, .y = target.y + yOffset, .bend = control, .ease = ease::linear, .end = std::move(arrive)});
}
void BezierUtil::killTweensOf(const DisplayObject& object) { stopTweens(object); }
