#pragma once
#include "ui/component/timerLabel.h"
#include "ui/kit/view.h"

// What strengthens the player for a while, and how much longer.
class BuffMark final : public View {
public:
    BuffMark();
    void showBuffInfo(int buffId, int seconds);

private:
    const Ref<TimerLabel> _left = make<TimerLabel>("", TimeForm::days);
};
