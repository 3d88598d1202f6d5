/*
 * Turns tweens, clips and pauses into steps that each get the call that starts the next one.
 * play() shares one step list among these calls, so it lives until the last of them is gone.
 */
#include "ui/kit/sequence.h"

#include "com/zolt/frame.h"

SequenceStep moving(DisplayObject& object, double seconds, TweenTo to) {
    return SequenceStep::of([object = Ref(&object), seconds, to = std::move(to)](Life& life, Call next) {
        // A step is const, so its tween is copied for each run; an end that came with it is
        // replaced by next.
        TweenTo way = to;
        way.end = std::move(next);
        tween(life, *object, seconds, std::move(way));
    });
}
SequenceStep playing(Symbol symbol, ClipShow show) {
    return SequenceStep::of(
        [name = std::string(symbol.name), domain = std::string(symbol.domain), show](Life& life, Call next) {
            playOnce(life, {name, domain}, show, std::move(next));
        });
}
SequenceStep waiting(double milliseconds) {
    return SequenceStep::of([milliseconds](Life& life, Call next) { after(life, milliseconds, std::move(next)); });
}

namespace {
void playFrom(Life& life, const std::shared_ptr<const std::vector<SequenceStep>>& steps, size_t at) {
    // Past the last step nothing is called, which ends the chain.
    if (at < steps->size()) (*steps)[at](life, [&life, steps, at] { playFrom(life, steps, at + 1); });
}
}  // namespace

void play(Life& life, std::vector<SequenceStep> steps) {
    playFrom(life, std::make_shared<const std::vector<SequenceStep>>(std::move(steps)), 0);
}
