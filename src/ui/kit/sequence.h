#pragma once
#include "com/zolt/utils/tween.h"
#include "ui/kit/playOnce.h"

// One thing after the other. The chain ends unheard with the Life that it was given.
//     play(shown, {moving(*_card, 0.3, {.x = 400}), playing({"CardFlash", "card"}, {400, 200}), waiting(500),
//                  [this] { reveal(); }});
class Step {
public:
    using Function = std::function<void(Life&, Call next)>;
    template <std::invocable Action>
    Step(Action action) : _run([action](Life&, const Call& next) { action(), next(); }) {}
    static Step of(Function run) {
        Step step([] {});
        step._run = std::move(run);
        return step;
    }
    void operator()(Life& life, Call next) const { _run(life, std::move(next)); }

private:
    Function _run;
};

Step moving(DisplayObject&, double seconds, TweenTo);
Step playing(Symbol, ClipShow = {});
Step waiting(double milliseconds);

void play(Life&, std::vector<Step>);
