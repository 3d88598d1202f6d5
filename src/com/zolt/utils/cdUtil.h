#pragma once
#include "base/life.h"

class Shape;

// The dark veil over a button that cools down: it clears clockwise from twelve, counted in frames.
class CDUtil {
public:
    // Takes the size that the shape has now, and its drawing with it. The last drawing stays when the time is over.
    static void addCDRect(Life&, Shape&, int milliseconds, Call onComplete = {});
    static void run();
    static void clear();
};
