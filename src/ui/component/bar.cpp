/*
 * Shows progress by cropping the front picture from the right instead of scaling it, so its
 * drawing is not distorted. The front is centred in the larger of the two pictures' sizes.
 */
#include "ui/component/bar.h"

Bar::Bar(std::string_view front, std::string_view background) {
    const auto back = picture(background);
    _front = picture(front);
    const double width = std::max(back->width(), _front->width());
    const double height = std::max(back->height(), _front->height());
    _front->moveTo({(width - _front->width()) / 2, (height - _front->height()) / 2});
    _label = View::text({.width = width, .size = 11, .align = "center"});
    _middle = height / 2;
    _icon = picture("");
    update(0, 1);
}

void Bar::update(double current, double max) {
    const auto& picture = _front->picture();
    if (!picture) return;
    // A max of 0 counts as empty and an excess as full: 30 of 120 gives 0.25, 150 of 120 gives 1.
    const double rate = max > 0 ? std::clamp(current / max, 0.0, 1.0) : 0;
    _front->source = Box{0, 0, picture->width() * rate, double(picture->height())};
}

void Bar::text(std::string_view value) {
    _label->mytext(value);
    // Centred anew for each text, as its height may differ.
    _label->y = _middle - _label->height() / 2;
}

void Bar::resetIcon(std::string_view symbol, Point at) {
    _icon->show(symbol);
    _icon->moveTo(at);
}
