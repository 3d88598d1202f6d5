#pragma once
#include <optional>

#include "base/life.h"
#include "runtime/geometry.h"

class DisplayObject;

// How far a movement has come (0 to 1) at a part of its time (0 to 1).
using Ease = double (*)(double part);
namespace ease {
double linear(double);
double sineIn(double);
double quadOut(double);
double cubicOut(double);
double backOut(double);
double bounceOut(double);
}  // namespace ease

// A value to reach, or a difference to where the object stands when it sets out: {.x = 45, .y = by(-80)}
struct Goal {
    Goal(double value, bool relative = false) : value(value), relative(relative) {}
    double value;
    bool relative;
};
inline Goal by(double difference) { return {difference, true}; }

struct TweenTo {
    std::optional<Goal> x{}, y{}, scaleX{}, scaleY{}, alpha{}, rotation{}, width{}, height{};
    std::optional<Point> bend{};  // x and y go along a curve that this point pulls toward itself
    Ease ease = ease::quadOut;
    double delay = 0;    // seconds
    Call step{}, end{};  // after each step, the last one included; at the end
};

// How windows, texts and pictures move: by the clock, also before the game's own frame runs. An object may have several
// at once; one that sets out takes over its properties from earlier ones, and one that has lost them all ends unheard.
void tween(Life&, DisplayObject&, double seconds, TweenTo);
void stopTweens(const DisplayObject&, bool callEnds = false);  // all of its own; it stays as it is

class Tweens {
public:
    static void run();
    static void clear();
};
