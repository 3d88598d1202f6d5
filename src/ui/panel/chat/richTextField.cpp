/*
 * Rebuilds all lines at each update, stacks them by their own heights and scrolls to the end,
 * where the newest one is.
 */
#include "ui/panel/chat/richTextField.h"

#include "ui/component/textFieldIcon.h"

void RichTextField::update(const std::vector<std::string>& lines) {
    removeAllChildren();
    double y = 0;
    for (const auto& html : lines) {
        const auto line = make<TextFieldIcon>(width());
        line->setIconHtmlText(html);
        line->y = y;
        y += line->textField()->height();
        addMyChild(line);
    }
    updateDisplayList();
    scrollPosition(maxScrollPosition());
}
