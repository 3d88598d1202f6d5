/*
 * Looks up the turn for a step number and counts its seconds down. setStep() replaces turn and
 * clock together, and each tick tells the listener; reaching zero stops the clock but leaves the
 * turn as it is.
 */
#include "ui/scene/budokai/budokaiManager.h"

#include "data/budokai.h"

BudokaiStep BudokaiStep::of(int number) {
    constexpr BudokaiStep STEPS[]{{201, LEFT, 0, 1, 1, 2},    {202, RIGHT, 0, 1, 2, 1},   {203, LEFT, 1, 1, 1, 2},
                                  {204, RIGHT, 1, 1, 2, 1},   {205, LEFT, 2, 1, 1, 2},    {206, RIGHT, 2, 1, 2, 1},
                                  {301, LEFT, 0, 1, 3, 4},    {302, RIGHT, 0, 2, 4, 5},   {303, LEFT, 1, 2, 5, 4},
                                  {304, RIGHT, 2, 2, 4, 5},   {305, LEFT, 3, 2, 5, 4},    {306, RIGHT, 4, 1, 4, 3},
                                  {401, BOTH, 0, 3, 6, 6},    {501, LEFT, 0, 1, 7, 9, 2}, {502, RIGHT, 0, 1, 9, 8, 3},
                                  {503, LEFT, 1, 1, 8, 9, 3}, {504, RIGHT, 1, 1, 9, 7, 2}};
    for (const auto& step : STEPS)
        if (step.number == number) return step;
    // An unknown number keeps its value but has no actor, so phase() gives NONE.
    return {number};
}

void BudokaiManager::setStep(int number) {
    _step = BudokaiStep::of(number);
    const auto* const row = number ? budokaiTimeData().find(number) : nullptr;
    _time = row ? std::max(0, row->time) : 0;
    _clock.reset();
    if (_time)
        _clock.start(_turn, [this] {
            if (--_time == 0) _clock.reset();
            _timeChanged();
        });
    // Reports the new turn at once, even when no clock runs.
    _timeChanged();
}
