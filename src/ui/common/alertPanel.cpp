/*
 * Fits a box of fixed width to its text, which is set first because its height decides the box's.
 */
#include "ui/common/alertPanel.h"

#include "runtime/graphics.h"

AlertPanel::AlertPanel() { _text = text({.at = {12, 10}, .width = 226}); }

void AlertPanel::update(std::string_view html) {
    _text->myHtmlText(html);
    graphics().clear();
    graphics().line(2, 0xc79a4b);
    graphics().beginFill(0x362720, 0.95);
    graphics().roundRect({0, 0, 250, _text->height() + 20}, 8);
}
