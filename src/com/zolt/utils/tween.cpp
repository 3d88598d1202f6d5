/*
 * Moves properties of display objects by the clock. tween() files a movement, and each run steps
 * those that are due: on setting out a movement takes its properties from others of the same
 * object and notes where it starts, then it writes values in between until its time is up. The
 * property table ties each goal to its reader and writer, and its index also picks the start
 * value.
 */
#include "com/zolt/utils/tween.h"

#include <array>
#include <cmath>
#include <numbers>

#include "base/clock.h"
#include "com/zolt/utils/frameList.h"
#include "runtime/display.h"

double ease::linear(double part) { return part; }
double ease::sineIn(double part) { return 1 - std::cos(part * std::numbers::pi / 2); }
double ease::quadOut(double part) { return part * (2 - part); }
double ease::cubicOut(double part) { return 1 - std::pow(1 - part, 3); }
double ease::backOut(double part) {  // a tenth beyond the goal, and back
    constexpr double overshoot = 1.70158;
    const double left = part - 1;
    // Halfway, left is -.5 and the result .25 * (-1.35079 + 1.70158) + 1, about 1.088, so already
    // past the goal.
    return left * left * ((overshoot + 1) * left + overshoot) + 1;
}
double ease::bounceOut(double part) {  // four parabolas, each falling onto the goal
    constexpr double span = 2.75;
    const double at = part * span;
    // Neighbouring parabolas meet at 1: where `at` is 2, .5 * .5 + .75 = 1, and at the end, 2.75,
    // .125 * .125 + .984375 = 1.
    const double middle = at < 1 ? 0 : at < 2 ? 1.5 : at < 2.5 ? 2.25 : 2.625;
    const double height = at < 1 ? 0 : at < 2 ? 0.75 : at < 2.5 ? 0.9375 : 0.984375;
    return (at - middle) * (at - middle) + height;
}

namespace {

struct Property {
    std::optional<Goal> TweenTo::*goal;
    double (*get)(const DisplayObject&);
    void (*set)(DisplayObject&, double);
};
constexpr std::array<Property, 8> properties{{
    {&TweenTo::x, [](const DisplayObject& o) { return o.x; }, [](DisplayObject& o, double v) { o.x = v; }},
    {&TweenTo::y, [](const DisplayObject& o) { return o.y; }, [](DisplayObject& o, double v) { o.y = v; }},
    {&TweenTo::scaleX, [](const DisplayObject& o) { return o.scaleX; },
     [](DisplayObject& o, double v) { o.scaleX = v; }},
    {&TweenTo::scaleY, [](const DisplayObject& o) { return o.scaleY; },
     [](DisplayObject& o, double v) { o.scaleY = v; }},
    {&TweenTo::alpha, [](const DisplayObject& o) { return o.alpha; }, [](DisplayObject& o, double v) { o.alpha = v; }},
    {&TweenTo::rotation, [](const DisplayObject& o) -> double { return o.rotation; },
     [](DisplayObject& o, double v) { o.rotation = v; }},
    {&TweenTo::width, [](const DisplayObject& o) { return o.width(); }, [](DisplayObject& o, double v) { o.width(v); }},
    {&TweenTo::height, [](const DisplayObject& o) { return o.height(); },
     [](DisplayObject& o, double v) { o.height(v); }},
}};

struct Moving : FrameRecord {
    Ref<DisplayObject> target;
    // setOut is the clock's time at the start, with the delay already added.
    double setOut = 0, duration = 0;  // milliseconds
    TweenTo to;
    bool onItsWay = false;
    // Filled in when it sets out, and only where there is a goal.
    std::array<double, properties.size()> from{};

    bool moves() const {
        return std::any_of(properties.begin(), properties.end(),
                           [&](const Property& p) { return (to.*p.goal).has_value(); });
    }
};

FrameList<Moving> movements;

void takeOver(Moving& newer, Moving& older) {
    // Movements that still wait are spared, as they take over in their turn when they set out. So
    // are those without goals, which serve as mere timers and must reach their end.
    if (&older == &newer || older.target != newer.target || !older.onItsWay || !older.moves()) return;
    for (const auto& property : properties)
        if (newer.to.*property.goal) (older.to.*property.goal).reset();
    if (!older.moves()) older.over = true;
}

void setOut(Moving& moving) {
    // Others give way before the start values are read, so that from here on just one movement
    // writes each of these properties.
    movements.run([&](Moving& other) { takeOver(moving, other); });
    moving.onItsWay = true;
    for (size_t i = 0; i < properties.size(); ++i) {
        auto& goal = moving.to.*properties[i].goal;
        if (!goal) continue;
        moving.from[i] = properties[i].get(*moving.target);
        // A difference turns into a fixed goal, once: by(-80) from 200 becomes 120.
        if (goal->relative) goal = moving.from[i] + goal->value;
    }
}

double between(const Moving& moving, size_t property, double goal, double way) {
    const double from = moving.from[property], straight = from + (goal - from) * way;
    const auto& bend = moving.to.bend;
    const bool across = properties[property].goal == &TweenTo::x, down = properties[property].goal == &TweenTo::y;
    if (!bend || (!across && !down)) return straight;
    const double control = across ? bend->x : bend->y;
    // A quadratic curve: from 0 to 100 with the bend at 100, halfway gives 2 * 100 * .25 + 100 *
    // .25 = 75, where the straight way gives 50.
    return from * (1 - way) * (1 - way) + 2 * control * way * (1 - way) + goal * way * way;
}

void step(Moving& moving) {
    const double time = clockMilliseconds() - moving.setOut;
    if (time < 0) return;
    if (!moving.onItsWay) setOut(moving);
    // Tested before the division below, so that a duration of 0 arrives at once instead of
    // dividing by zero.
    const bool arrived = time >= moving.duration;
    const double way = arrived ? 1 : moving.to.ease(time / moving.duration);
    for (size_t i = 0; i < properties.size(); ++i)
        if (const auto& goal = moving.to.*properties[i].goal)
            properties[i].set(*moving.target, arrived ? goal->value : between(moving, i, goal->value, way));
    if (moving.to.step) moving.to.step();
    // The step callback may have stopped this very movement, and then its end must not follow.
    if (!arrived || moving.over) return;
    moving.over = true;
    // That callback may also have ended the owner's life, so this is looked at right before the
    // call.
    if (moving.to.end && moving.life) moving.to.end();
}

}  // namespace

void tween(Life& life, DisplayObject& object, double seconds, TweenTo to) {
    const double start = clockMilliseconds() + to.delay * 1000;
    const auto moving = movements.add({{life.token()}, &object, start, seconds * 1000, std::move(to)});
    // Without a delay it sets out now and not at the next run, so a difference counts from where
    // the object stands at the call.
    if (moving->to.delay <= 0) setOut(*moving);
}

void stopTweens(const DisplayObject& object, bool callEnds) {
    movements.run([&](Moving& moving) {
        if (moving.target.get() != &object) return;
        moving.over = true;
        // This includes movements whose delay isn't over yet.
        if (callEnds && moving.to.end) moving.to.end();
    });
}

void Tweens::run() { movements.run(step); }
void Tweens::clear() { movements.clear(); }
