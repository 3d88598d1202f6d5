#include "ui/component/buttonIcon.h"

void ButtonIcon::updateIcons(Ref<Picture> icon, Ref<Picture> over) {
    _default = std::move(icon);
    _over = std::move(over);
    setIcon(_default);
}

void ButtonIcon::timeText(int seconds, std::function<void(ButtonIcon&)> end) {
    addChild(timerLabel);
    timerLabel->countDown(seconds, [this, end = std::move(end)] {
        if (end) end(*this);
    });
    timerLabel->moveTo({(_bg->width() - timerLabel->width()) / 2, _bg->height()});
}

void ButtonIcon::over() {
    Button::over();
    if (enable() && _over) setIcon(_over);
}
void ButtonIcon::out() {
    Button::out();
    if (_over) setIcon(_default);
}
