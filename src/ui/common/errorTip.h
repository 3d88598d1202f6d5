#pragma once
#include "com/zolt/utils/gameTimer.h"
#include "runtime/text.h"
#include "ui/kit/shell.h"

// One line of text on a dark bar across the middle of the screen: what went wrong.
class ErrorTip final : public Container {
public:
    static ErrorTip& getInstance() { return shell<ErrorTip>(); }
    ErrorTip();

    void alert(std::string_view text, int seconds = 3);  // 0: until close()
    void close();
    const std::string& text() const { return _text->text(); }  // what it said last

private:
    const Ref<TextField> _text = make<TextField>();
    GameTimer _timer{1000};
    Life _life;
};
