#pragma once
#include <functional>
#include <string>

#include "com/zolt/utils/gameTimer.h"

// Shows a text letter by letter.
class Typewriter {
public:
    explicit Typewriter(double period) : _timer(period) {}  // milliseconds for a letter

    void type(std::string_view text, std::function<void(std::string_view)> show, Call end);
    void finish();  // all at once
    void stop();    // where it is, and nobody hears of an end
    bool typing() const { return _timer.running(); }

private:
    void letter();
    std::string _text;
    size_t _shown = 0;  // bytes
    std::function<void(std::string_view)> _show;
    Call _end;
    GameTimer _timer;
    Life _life;
};
