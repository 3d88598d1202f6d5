/*
 * Keeps an icon in step with the button's state and can lay a countdown over its middle. The
 * overridden over and out and the base class's enableChange event all lead to showIcon, which
 * chooses the picture.
 */
#include "ui/component/buttonIcon.h"

#include "util/textStyle.h"

ButtonIcon::ButtonIcon(ButtonPictures pictures, Handler click) : Button(std::move(pictures), std::move(click)) {
    on("enableChange", [this] { showIcon(false); });
}

void ButtonIcon::updateIcons(Ref<Picture> icon, Ref<Picture> over, Ref<Picture> disable, std::optional<Point> at) {
    _icons = {.up = std::move(icon), .over = std::move(over), .disable = std::move(disable)};
    _iconAt = at;
    // Without a first picture showIcon returns at once, so the old icon has to be emptied here.
    if (!_icons.up) setIcon2("");
    showIcon(false);
}

void ButtonIcon::showIcon(bool pointedAt) {
    if (!_icons.up) return;
    // Disabled comes before pointed at, because over() leads here for a disabled button too.
    const auto& special = !enable() ? _icons.disable : pointedAt ? _icons.over : _icons.up;
    const auto& icon = special ? special : _icons.up;
    if (_iconAt)
        setIcon(icon, *_iconAt);
    else
        setIcon(icon);
}

void ButtonIcon::timeText(int seconds, std::function<void(ButtonIcon&)> end, const CountdownLook& look) {
    addChild(timerLabel);
    TextStyle::addTextFrame(timerLabel);  // on phones too: it stands on a picture
    timerLabel->defaultTextFormat(TextStyle::getTextFormat(look.color, 12, false, "center"));
    timerLabel->form = look.form;
    timerLabel->suffix = look.suffix;
    timerLabel->prefixText(look.prefix);
    timerLabel->countDown(seconds, [this, end = std::move(end)] {
        if (end) end(*this);
    });
    timerLabel->moveTo({(_bg->width() - timerLabel->width()) / 2, (_bg->height() - timerLabel->height()) / 2});
    if (seconds <= 0) timerLabel->clear();
}

void ButtonIcon::over() {
    Button::over();
    showIcon(true);
}
void ButtonIcon::out() {
    Button::out();
    showIcon(false);
}
