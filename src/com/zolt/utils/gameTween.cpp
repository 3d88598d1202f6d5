/*
 * Animates display objects, with at most one live tween per object. The public starters go through
 * put(), which ends the object's earlier tween and records its present pose, and then fill in what
 * is special to their kind. run() calls step() on each record once per frame: it waits out the
 * delay, moves or shakes or blinks the target, and passes to finish() when the time is up.
 */
#include "com/zolt/utils/gameTween.h"

#include <cmath>

#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/frameList.h"
#include "runtime/display.h"

namespace {

enum class Kind { All, Scale, Shock, Shine, UpShock };

struct Pose {
    double x = 0, y = 0, alpha = 1, scaleX = 1, scaleY = 1;

    static Pose of(const DisplayObject& object) {
        return {object.x, object.y, object.alpha, object.scaleX, object.scaleY};
    }
    Pose towards(const Pose& end, double part) const {
        const auto between = [part](double from, double to) { return from + (to - from) * part; };
        return {between(x, end.x), between(y, end.y), between(alpha, end.alpha), between(scaleX, end.scaleX),
                between(scaleY, end.scaleY)};
    }
    void applyTo(DisplayObject& object) const {
        object.moveTo({x, y});
        object.alpha = alpha;
        object.scaleX = scaleX;
        object.scaleY = scaleY;
    }
};

struct Record : FrameRecord {
    Ref<DisplayObject> target;
    Kind kind = Kind::All;
    int64_t started = 0, duration = 0, delay = 0;  // milliseconds
    Pose from, to;
    Call onComplete;
    GameTween::Axis axis = GameTween::ALONG_X;
    double height = 0;
    double modulus = 1;  // phase of the three effects
    bool stopped = false;
};

FrameList<Record> tweens;

std::shared_ptr<Record> tweenOf(const DisplayObject& object) {
    return tweens.find([&](const Record& record) { return record.target.get() == &object; });
}

// Removes an earlier tween without calling its onComplete. Start and end are both the present
// pose, so a shaken object returns to where it was. The reference stays valid after adding,
// because the list holds the record through a shared pointer, and callers use it to set the rest.
Record& put(Life& life, DisplayObject& object, Kind kind, double seconds, Call onComplete) {
    GameTween::remove(object);
    Record record;
    record.life = life.token();
    record.target = &object;
    record.kind = kind;
    record.started = static_cast<int64_t>(clockMilliseconds());
    record.duration = static_cast<int64_t>(seconds * 1000);
    record.from = record.to = Pose::of(object);
    record.onComplete = std::move(onComplete);
    return *tweens.add(std::move(record));
}

void finish(Record& record) {
    // Marked first, so that onComplete can start a new tween on the same object without ending
    // this one again.
    record.over = true;
    // A blinking object may have been moved meanwhile, so it keeps its present place.
    if (record.kind == Kind::Shine) {
        record.to.x = record.target->x;
        record.to.y = record.target->y;
    }
    record.to.applyTo(*record.target);
    if (record.onComplete) record.onComplete();
}

void shake(Record& record, int64_t time) {
    // The phase rate grows with each frame, and twice as fast for an effect without a set
    // duration.
    record.modulus += record.duration == 0 ? 0.3 : 0.15;
    const double swing = std::sin(record.modulus * static_cast<double>(time));
    DisplayObject& target = *record.target;
    if (record.kind == Kind::UpShock) {
        // Height and y change by opposite amounts, which holds the lower edge: with swing 1, y 100
        // and height 60 become 98.5 and 61.5, and the sum stays 160.
        target.height(record.height + 1.5 * swing);
        target.y = record.from.y - 1.5 * swing;
    } else if (record.axis == GameTween::ALONG_X) {
        target.x = record.from.x + 6 * swing;
    } else {
        target.y = record.from.y + 6 * swing;
    }
}

void blink(Record& record) {
    record.modulus += 0.3;
    // The negative half of the sine is cut to 0, so the object is unseen for about half of each
    // cycle of some 21 frames. After stopShine() it stays fully visible, but the record goes on
    // until its duration ends or it is removed.
    record.target->alpha = record.stopped ? 1 : std::max(0.0, std::sin(record.modulus));
}

void step(Record& record) {
    const int64_t time = Global.timeStamp - record.started - record.delay;
    if (time <= 0) return;
    const bool travels = record.kind == Kind::All || record.kind == Kind::Scale;
    // A movement of duration 0 ends here, before the division below. An effect of duration 0 has
    // no end of its own and runs until it is removed, cleared or its Life ends.
    if (time >= record.duration && (travels || record.duration > 0)) return finish(record);
    if (travels) {
        Pose now = record.from.towards(record.to, static_cast<double>(time) / static_cast<double>(record.duration));
        // Alpha is left to others while the scale changes; at the end finish() sets it to 1.
        if (record.kind == Kind::Scale) now.alpha = record.target->alpha;
        return now.applyTo(*record.target);
    }
    if (record.kind == Kind::Shine)
        blink(record);
    else
        shake(record, time);
}

}  // namespace

void GameTween::toNew(Life& life, DisplayObject& object, double duration, const To& to, Call onComplete) {
    Record& record = put(life, object, Kind::All, duration, std::move(onComplete));
    record.delay = static_cast<int64_t>(to.delay * 1000);
    // The start pose is the one at this call, not the one when the delay is over. Values not given
    // keep their start value.
    const Pose& from = record.from;
    record.to = {to.x.value_or(from.x), to.y.value_or(from.y), to.alpha.value_or(from.alpha),
                 to.scaleX.value_or(from.scaleX), to.scaleY.value_or(from.scaleY)};
}

void GameTween::scale(Life& life, DisplayObject& object, double duration, double scaleX, double scaleY,
                      Call onComplete) {
    const double width = object.width(), height = object.height();
    Record& record = put(life, object, Kind::Scale, duration, std::move(onComplete));
    const Pose& from = record.from;
    // Shifts the position by half the growth, so an object with its origin at the top left grows
    // about its middle: width 100 from scale 1 to 1.2 moves x by -10.
    record.to = {from.x - width * (scaleX - from.scaleX) / 2, from.y - height * (scaleY - from.scaleY) / 2, 1, scaleX,
                 scaleY};
}

void GameTween::shock(Life& life, DisplayObject& object, double duration, Axis axis, Call onComplete) {
    put(life, object, Kind::Shock, duration, std::move(onComplete)).axis = axis;
}

void GameTween::upShock(Life& life, DisplayObject& object, double duration, Call onComplete) {
    put(life, object, Kind::UpShock, duration, std::move(onComplete)).height = object.height();
}

void GameTween::shine(Life& life, DisplayObject& object, double duration, Call onComplete) {
    // The default pose supplies alpha 1 and scale 1 for the end; its x and y are replaced in
    // finish().
    put(life, object, Kind::Shine, duration, std::move(onComplete)).to = {};
}

void GameTween::stopShine(const DisplayObject& object) {
    if (const auto record = tweenOf(object)) record->stopped = true;
}

void GameTween::remove(const DisplayObject& object, bool complete) {
    const auto record = tweenOf(object);
    if (!record) return;
    record->over = true;
    // The object stays in its present pose even with `complete`; just the callback is made.
    if (complete && record->onComplete) record->onComplete();
}

bool GameTween::isRun(const DisplayObject& object) { return tweenOf(object) != nullptr; }

void GameTween::run() { tweens.run(step); }
void GameTween::clear() { tweens.clear(); }
