/*
 * A text field that sets its own height after each text given through mytext() or myHtmlText().
 */
#include "com/zolt/views/component/gameTextField.h"

#include "com/zolt/utils/textStyle.h"

namespace zolt {

constexpr double FRAME = 4;  // above and below the text

GameTextField::GameTextField(bool selectable, bool outline, double blurX, double blurY, uint32_t outlineColor) {
    mouseEnabled = selectable;
    if (outline) TextStyle::addTextFrame(this, outlineColor, blurX, blurY);
}

void GameTextField::mytext(std::string_view value) {
    text(value);
    height(textHeight() + FRAME);
}

void GameTextField::myHtmlText(std::string_view value) {
    // Wrapping has to be on before the height is read, since it decides how many lines there are.
    wordWrap(true);
    multiline(true);
    htmlText(value);
    height(textHeight() + FRAME);
}

}  // namespace zolt
