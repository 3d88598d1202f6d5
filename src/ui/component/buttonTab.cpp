/*
 * Keeps a selected tab quiet: pressing or clicking it does nothing, and moving over it reaches
 * only the handlers, not the base button's own reaction. The picture and icon of the selected
 * state show only while the tab is enabled as well.
 */
#include "ui/component/buttonTab.h"

#include "util/colorUtil.h"

void ButtonTab::selected(bool on) {
    _selected = on;
    const bool shown = on && enable();
    // A tab without a picture for the selected state keeps its ordinary one.
    _bg->picture(shown && _selectedPicture ? _selectedPicture : _pictures.up);
    // With neither icon set, `_icon` is not touched, as it may be null then.
    if (const auto& icon = shown && _icons.selected ? _icons.selected : _icons.unSelected) _icon->picture(icon);
}

void ButtonTab::updateIcons(Icons icons) {
    _icons = std::move(icons);
    setIcon(_icons.unSelected);
}
void ButtonTab::updateIcons(Icons icons, Point at) {
    _icons = std::move(icons);
    setIcon(_icons.unSelected, at);
}
void ButtonTab::setCooder(double x, double width) {
    if (_icon) _icon->moveTo({x + (width - _icon->width()) / 2, (_bg->height() - _icon->height()) / 2});
}

void ButtonTab::click() {
    if (!_selected) Button::click();
}
void ButtonTab::over() {
    if (!_selected)
        Button::over();
    else if (onOverHandler)
        onOverHandler(*this);
}
void ButtonTab::out() {
    if (!_selected)
        Button::out();
    else if (onOutHandler)
        onOutHandler(*this);
}
void ButtonTab::down() {
    if (!_selected) Button::down();
}
void ButtonTab::up() {
    if (_selected) return;
    Button::up();
    if (!_pictures.over) ColorUtil::nomalLight(*this);  // the click selects it, and then nothing else would
}
