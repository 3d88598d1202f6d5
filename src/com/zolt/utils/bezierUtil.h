#pragma once
#include "base/life.h"

class DisplayObject;

// Shots that fly a curve.
class BezierUtil {
public:
    // To where the target stands now, bent toward the control point; `arrive` is called there, not when it is stopped.
    static void curveTo(Life&, DisplayObject&, const DisplayObject& target, double seconds, double controlX,
                        double controlY, Call arrive, double yOffset = 0);
    static void killTweensOf(const DisplayObject&);
};
