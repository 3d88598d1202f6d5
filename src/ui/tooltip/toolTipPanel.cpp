/*
 * Fits a box around hover text: the text is first laid out unwrapped to learn its width.
 */
#include "ui/tooltip/toolTipPanel.h"

namespace {
constexpr double EDGE = 8, WIDEST = 260;
}

ToolTipPanel::ToolTipPanel() { _text = text({.at = {EDGE, EDGE}}); }

void ToolTipPanel::update(std::string_view html, double width) {
    _text->wordWrap(false);
    _text->autoSize(AutoSize::Left);
    _text->multiline(true);
    _text->htmlText(html);
    const double wanted = width > 0 ? width : WIDEST;
    // Without a given width, a text 400 wide wraps at 260.
    if (width > 0 || _text->width() > wanted) {
        _text->room(wanted);
        _text->myHtmlText(html);
    }
    drawBg(_text->width() + 2 * EDGE, _text->height() + 2 * EDGE);
}
