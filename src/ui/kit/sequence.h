#pragma once
#include "com/zolt/utils/tween.h"
#include "ui/kit/playOnce.h"

// One thing after the other. The chain ends unheard with the Life that it was given.
//     play(shown, {moving(*_card, 0.3, {.x = 400}), playing({"CardFlash", "card"}, {400, 200}), waiting(500),
//                  [this] { reveal(); }});
class SequenceStep {
public:
    using Function = std::function<void(Life&, Call next)>;
    template <std::invocable Action>
    SequenceStep(Action action)
        : _run([action](Life&, const Call& next) {
              action();
              next();
          }) {}
    static SequenceStep of(Function run) {
        SequenceStep step([] {});
        step._run = std::move(run);
        return step;
    }
    void operator()(Life& life, Call next) const { _run(life, std::move(next)); }

private:
    Function _run;
};

SequenceStep moving(DisplayObject&, double seconds, TweenTo);
SequenceStep playing(Symbol, ClipShow = {});
SequenceStep waiting(double milliseconds);

void play(Life&, std::vector<SequenceStep>);
