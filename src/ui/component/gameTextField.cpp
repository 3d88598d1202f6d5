/*
 * Extends the base text field with an optional outline, a switch between wrapping and growing
 * sideways, and a callback once a text has been set.
 */
#include "ui/component/gameTextField.h"

#include "globals/platformParam.h"
#include "util/textStyle.h"

GameTextField::GameTextField(bool selectable, bool outline, double blurX, double blurY, uint32_t outlineColor,
                             double strength)
    : zolt::GameTextField(selectable, false) {
    if (outline && PlatformParam.device != PlatformParam.D_MOBI)
        TextStyle::addTextFrame(this, outlineColor, blurX, blurY, strength);
}

void GameTextField::room(double width) {
    // Remembered because myHtmlText() picks its way of setting the markup by it; a field that
    // never had room() called counts as not growing.
    _growsSideways = width <= 0;
    wordWrap(!_growsSideways);
    autoSize(_growsSideways ? AutoSize::Left : AutoSize::None);
    if (!_growsSideways) this->width(width);
}

void GameTextField::mytext(std::string_view value) {
    zolt::GameTextField::mytext(value);
    if (changed) changed(*this);
}
void GameTextField::myHtmlText(std::string_view value) {
    if (_growsSideways)
        htmlText(value);
    else
        zolt::GameTextField::myHtmlText(value);
    if (changed) changed(*this);
}
