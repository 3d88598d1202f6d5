#pragma once
#include "com/zolt/frame.h"
#include "ui/kit/view.h"

// Shows step n of a clip that has several: by its value, and by its label where it has one.
inline void playClipStep(Clip& clip, int step) {
    clip.number("step", step);
    clip.gotoAndPlay(1);
    clip.gotoAndPlay("step" + std::to_string(step));
}

// A dice that rolls to a face and lies there until it is cleared.
class RollingDice final : public View {
public:
    explicit RollingDice(std::string_view domain) : _domain(domain) { mouseEnabled = mouseChildren = false; }

    void roll(int face, Call rests) {
        clear();
        const auto dice = clip({"DiceEffect", _domain});
        playClipStep(*dice, face);
        _rests = std::move(rests);
        const auto end = [this] {
            if (const auto call = std::exchange(_rests, {})) call();
        };
        if (dice->totalFrames() > 1)
            dice->on("playEnd", _life, end);
        else
            after(_life, 0, end);
    }
    void clearAfter(double milliseconds) {
        after(_life, milliseconds, [this] { clear(); });
    }
    void clear() {
        _life.end();
        removeChildren();
    }

private:
    const std::string _domain;
    Call _rests;
    Life _life;
};
