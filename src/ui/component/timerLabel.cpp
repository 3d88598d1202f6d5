/*
 * Counts down to a fixed moment: each tick works out the time left from the clock, so late ticks
 * add up to no error. countDown() ends an earlier run before it starts, and second() refreshes the
 * text, calls `tick` and, at zero, the end handler.
 */
#include "ui/component/timerLabel.h"

#include "base/clock.h"
#include "util/stringUtil.h"
#include "util/textStyle.h"

std::string countdownText(int seconds, TimeForm form) {
    const auto two = [](int number) { return StringUtil::formatNumToString(number, 2); };
    // Only the days form splits days off: 93784 seconds give 1 day and 7384 seconds, shown as
    // 02:03:04. The clock form lets the hours run on to 26.
    const int days = form == TimeForm::days ? seconds / 86400 : 0, left = seconds - days * 86400;
    const std::string end = two(left / 60 % 60) + ":" + two(left % 60);
    if (form == TimeForm::minutes) return two(left / 60) + ":" + two(left % 60);
    return (days ? std::to_string(days) + " ngày " : "") + two(left / 3600) + ":" + end;
}

TimerLabel::TimerLabel(std::string_view prefix, TimeForm form) : form(form), _prefix(prefix) {
    defaultTextFormat(TextStyle::getTextFormat());
    autoSize(AutoSize::Left);
}

void TimerLabel::countDown(int seconds, Call end) {
    stop();
    _leaveTime = std::max(0, seconds);
    update();
    if (!_leaveTime) return waiting.end();
    _end = std::move(end);
    _due = worldMilliseconds() + _leaveTime * 1000.0;
    _timer.start(_running, [this] { second(); });
}

void TimerLabel::second() {
    constexpr double ROUNDING = 1;  // the timer counts whole milliseconds
    // Rounded up, so zero appears only when the time is over. A tick half a millisecond early,
    // with 4000.5 left, still gives 4 and not 5.
    _leaveTime = std::max(0, static_cast<int>(std::ceil((_due - worldMilliseconds() - ROUNDING) / 1000)));
    const bool isOver = !_leaveTime;
    // waiting.end() or `tick` may start a new countdown or clear this one. The token then no
    // longer holds, and the end handler is not called for the old round.
    const LifeToken round = _running.token();
    if (isOver) {
        _timer.stop();
        waiting.end();
    }
    update();
    if (tick) tick();
    if (!isOver || !round) return;
    // Taken out before the call, so that the handler can set a new one through countDown().
    if (const Call end = std::exchange(_end, {})) end();
}

// Ends `waiting` too, which countDown() leaves alone when it restarts with time left.
void TimerLabel::clear() {
    stop();
    waiting.end();
}

void TimerLabel::stop() {
    _running.end();
    _timer.reset();
    _leaveTime = 0;
    text("");
}

void TimerLabel::prefixText(std::string_view html) {
    _prefix = html;
    update();
}

void TimerLabel::update() {
    const std::string time = countdownText(_leaveTime, form);
    htmlText(_prefix + (limit >= 0 && _leaveTime >= limit ? StringUtil::setColor(time, "#ff0000") : time) + suffix);
}
