/*
 * Puts a text label on a tab button and centres it again each time the text is set.
 */
#include "ui/component/buttonText.h"

#include "util/textStyle.h"

ButtonText::ButtonText(std::string_view text, ButtonPictures pictures, Handler click)
    : ButtonTab(std::move(pictures), std::move(click)) {
    label->defaultTextFormat(TextStyle::getTextFormat());
    label->autoSize(AutoSize::Left);
    addChild(label);
    this->text(text);
}

void ButtonText::text(std::string_view value) {
    label->text(value);
    resTxtPos();
}
// Measures the label as it stands, so a new font or `offsetY` takes effect only with another call.
void ButtonText::resTxtPos() {
    label->moveTo({(_bg->width() - label->width()) / 2, (_bg->height() - label->height()) / 2 + offsetY});
}
