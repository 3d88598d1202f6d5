#pragma once
#include "ui/component/button.h"
#include "ui/component/timerLabel.h"

// A button whose icon answers the pointer, with a countdown beneath it.
class ButtonIcon final : public Button {
public:
    using Button::Button;
    void updateIcons(Ref<Picture> icon, Ref<Picture> over);  // over the middle
    void timeText(int seconds, std::function<void(ButtonIcon&)> end = {});
    const Ref<TimerLabel> timerLabel = make<TimerLabel>();

protected:
    void over() override;
    void out() override;

private:
    Ref<Picture> _default, _over;
};
