#pragma once
#include "com/zolt/utils/gameTimer.h"
#include "ui/component/gameTextField.h"

enum class TimeForm { clock, minutes, days };  // 26:03:04, 1563:04, 1 ngày 02:03:04
std::string countdownText(int seconds, TimeForm = TimeForm::clock);

// A countdown in seconds. It goes on while its window is closed, until clear().
//     _time->countDown(state.leftSeconds, [this] { refresh(); });
class TimerLabel final : public GameTextField {
public:
    explicit TimerLabel(std::string_view prefix = {}, TimeForm = TimeForm::clock);

    void countDown(int seconds, Call end = {});  // from now on; what is over already ends nothing
    int leaveTime() const { return _leaveTime; }
    void clear();  // stops it and shows nothing
    Life waiting;  // while time is left: a question about the wait rests on it

    void prefixText(std::string_view html);
    std::string suffix;
    TimeForm form;
    Call tick;       // each second, with the new time in place
    int limit = -1;  // red from here up: too long to act; -1: never

private:
    void stop();
    void second();
    void update();
    std::string _prefix;
    int _leaveTime = 0;
    double _due = 0;
    Call _end;
    GameTimer _timer{1000};
    Life _running;
};
