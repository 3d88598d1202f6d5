/*
 * Draws a tick on a background with a label beside it, and builds check boxes and radio buttons on
 * that. The tick's visibility is the selected state itself, so the two cannot disagree. A check
 * box flips itself when clicked, while a radio button only reports the click, and its group does
 * the selecting. Only clicks send event::CHANGE; a selection made by the program is silent.
 */
#include "ui/component/tickBox.h"

#include "ui/factory/widgetArt.h"
#include "util/textStyle.h"

namespace {
void tell(DisplayObject& object) {
    Event change(event::CHANGE);
    object.dispatch(change);
}
}  // namespace

TickBox::TickBox(const TickPictures& pictures) {
    mouseChildren = false;
    handCursor = true;
    selected(false);
    _label->defaultTextFormat(TextStyle::getTextFormat());
    _label->autoSize(AutoSize::Left);
    for (const Ref<DisplayObject>& child :
         {Ref<DisplayObject>(_bg), Ref<DisplayObject>(_tick), Ref<DisplayObject>(_label)})
        addChild(child);
    // Comes last because it arranges the parts by the sizes of the pictures it has just set.
    resetBgBitmapData(pictures);
}

void TickBox::arrange() {
    constexpr double GAP = 3;
    _tick->moveTo({(_bg->width() - _tick->width()) / 2, (_bg->height() - _tick->height()) / 2});
    _label->moveTo({_bg->width() + GAP, (_bg->height() - _label->height()) / 2});
}

void TickBox::text(std::string_view value) {
    _label->mytext(value);
    arrange();
}
void TickBox::htmlText(std::string_view value) {
    _label->htmlText(value);
    arrange();
}
void TickBox::textWidth(double width) {
    _label->autoSize(AutoSize::None);
    _label->wordWrap(true);
    _label->width(width);
    // Without autoSize the height has to be set by hand, and only after the width, which decides
    // how many lines there are. The margin counts above and below.
    _label->height(_label->textHeight() + 2 * TextField::MARGIN);
    arrange();
}
void TickBox::resetTextFormat(const TextFormat& format) {
    TextStyle::setTextFormat(*_label, format);
    arrange();
}
void TickBox::resetBgBitmapData(const TickPictures& pictures) {
    _bg->picture(widgetPicture(pictures.bgKey));
    _tick->picture(widgetPicture(pictures.tickKey));
    arrange();
}

CheckBox::CheckBox() : TickBox({"component_checkBox", "component_checkTick"}) {
    onClick([this] {
        selected(!selected());
        tell(*this);
    });
}

RadioButton::RadioButton(const TickPictures& pictures) : TickBox(pictures) {
    // It does not select itself: without a `callBack` a click changes nothing.
    onClick([this] {
        if (callBack) callBack(*this);
    });
}
void RadioButton::setIcon(const Ref<Picture>& picture) {
    removeChild(_icon);
    const auto icon = make<Bitmap>(picture);
    // Placed while neither the old icon nor the new one is a child, so that width() does not
    // include them.
    icon->moveTo({width() + 3, (height() - icon->height()) / 2});
    addChild(_icon = icon);
}

void RadioButtonGroup::addRadioButton(const Ref<RadioButton>& button) {
    const int index = static_cast<int>(_buttons.size());
    _buttons.push_back(button);
    // The index is fixed by the order of adding. The callback holds a plain `this`, so the group
    // must live as long as its buttons can be clicked.
    button->callBack = [this, index](RadioButton&) {
        if (index == _selectedIndex) return;
        selectedIndex(index);
        tell(*this);
    };
}
void RadioButtonGroup::selectedIndex(int index) {
    _selectedIndex = index;
    // An index that no button has, such as -1, takes the mark off all of them.
    for (size_t i = 0; i < _buttons.size(); ++i) _buttons[i]->selected(static_cast<int>(i) == index);
}
