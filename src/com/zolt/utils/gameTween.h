#pragma once
#include <optional>

#include "base/life.h"

class DisplayObject;

// Plain movement in step with the battle: no easing, and one tween for each object, which a newer one replaces without
// calling its end. Durations are in seconds. See tween() for the movement of windows.
class GameTween {
public:
    struct To {
        std::optional<double> x{}, y{}, alpha{}, scaleX{}, scaleY{};
        double delay = 0;  // seconds
    };
    static void toNew(Life&, DisplayObject&, double duration, const To&, Call onComplete = {});
    static void scale(Life&, DisplayObject&, double duration, double scaleX, double scaleY,
                      Call onComplete = {});  // about its middle

    // Of duration 0 these go on until they are removed.
    enum Axis { ALONG_X, ALONG_Y };
    static void shock(Life&, DisplayObject&, double duration, Axis = ALONG_X, Call onComplete = {});
    static void upShock(Life&, DisplayObject&, double duration, Call onComplete = {});  // bobs, and its foot stays
    static void shine(Life&, DisplayObject&, double duration, Call onComplete = {});    // blinks
    static void stopShine(const DisplayObject&);

    static void remove(const DisplayObject&, bool complete = false);  // stays as it is; `complete` calls the end
    static bool isRun(const DisplayObject&);

    static void run();
    static void clear();
};
