/*
 * Makes a clip act as one pressable icon: the given action runs first, then Button's click sound
 * if one is set.
 */
#include "ui/face/clipIcon.h"

#include "ui/component/button.h"

Ref<Clip> clipIcon(Symbol symbol, Call click) {
    const auto icon = Image::clip(symbol);
    icon->mouseChildren = false;
    icon->handCursor = true;
    icon->onClick([click = std::move(click)] {
        click();
        if (Button::clickSound) Button::clickSound();
    });
    return icon;
}
