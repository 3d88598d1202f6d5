/*
 * Joins a text field, an arrow button and a List into a drop-down box. The list is no child of the
 * box: open() puts it into the box's parent, above the siblings, and close() takes it out again. A
 * click on a row runs through List::itemClick to choose(), which closes, shows the row and reports
 * a change. The box keeps its own _selectedIndex beside the list's, and the difference between
 * them tells whether the choice is new.
 */
#include "com/zolt/views/component/comboBox.h"

#include "com/zolt/utils/textStyle.h"
#include "runtime/graphics.h"
#include "runtime/stage.h"

ComboBox::ComboBox(double width, double height, double rowHeight, Ref<ScrollBar> bar)
    : _width(width),
      _height(height),
      _arrow(make<Button>(ButtonPictures::named("button_comboBox"))),
      _list(make<List>(width, rowHeight, std::move(bar))) {
    handCursor = true;
    _text->defaultTextFormat(zolt::TextStyle::getTextFormat());
    // Clicks on the text thus count as clicks on the box.
    _text->mouseEnabled = false;
    _text->x = 5;
    _text->wordWrap(true);
    addChild(_text);
    addChild(_arrow);
    on(mouse::CLICK, [this] {
        if (isOpen())
            close();
        else
            open();
    });
    _list->itemClick = [this] { choose(); };
    layOut();
}

void ComboBox::layOut() {
    graphics().clear();
    graphics().line(1, _lineColor);
    graphics().beginFill(_fillColor);
    graphics().roundRect({0, 0, _width, _height}, 1.5);
    _arrow->moveTo(Point{_width - _arrow->width(), (_height - _arrow->height()) / 2} + _arrowMoved);
    _text->y = (_height - _text->height()) / 2;
}

void ComboBox::show(std::string_view html) {
    // Uses the arrow's place, so layOut() must have run before.
    _text->width(_arrow->x - _text->x + TextField::MARGIN);  // which may lie beneath the arrow
    _text->htmlText(html);
    zolt::TextStyle::fit(*_text, 0);
    _text->y = (_height - _text->height()) / 2;
}

void ComboBox::dataProvider(std::vector<std::string> labels) {
    _labels = std::move(labels);
    _list->dataProvider(_labels);
    if (_labels.empty())
        _selectedIndex = -1;
    else
        selectedIndex(std::max(_selectedIndex, 0));
}

void ComboBox::selectedIndex(int index) {
    _selectedIndex = index;
    if (_labels.empty()) return;  // the rows to come take it up
    _selectedIndex = std::clamp(index, -1, static_cast<int>(_labels.size()) - 1);
    _list->selectedIndex(_selectedIndex);
    show(_selectedIndex < 0 ? "" : _labels[size_t(_selectedIndex)]);
}

void ComboBox::htmlText(std::string_view html) {
    // With no row chosen, the player's next pick counts as a change, even if it is the row shown
    // before.
    _selectedIndex = -1;
    show(html);
}

void ComboBox::choose() {
    // The list has already taken the new index when it calls here, while _selectedIndex still
    // holds the former one.
    const int chosen = _list->selectedIndex();
    const bool changed = chosen != _selectedIndex;
    close();
    selectedIndex(chosen);
    Event event(event::CHANGE);
    if (changed) dispatch(event);
}

void ComboBox::open() {
    if (!stage() || !_arrow->enable()) return;
    // Box and list share a parent, so the box's own x and y serve to place the list.
    _list->moveTo({x, y + _height + 1});
    parent()->addChild(_list);
    stage()->on(mouse::CLICK, _opened, [this](const Event& event) {
        const Point at = parent()->toLocal(event.stagePoint);
        // A click on the box is left to its own handler, which would otherwise open the list
        // again, and one on the list to its rows.
        if (!bounds().contains(at) && !_list->bounds().contains(at)) close();
    });
}
void ComboBox::close() {
    _opened.end();
    _list->removeFromParent();
}
void ComboBox::placed(Stage* stage) {
    // The list hangs in the parent and would stay behind when the box leaves the stage.
    if (!stage) close();
}

void ComboBox::enable(bool on) {
    _arrow->enable(on);
    handCursor = on;
}
void ComboBox::setBgColor(uint32_t fill, uint32_t line) {
    _fillColor = fill;
    _lineColor = line;
    layOut();
}
void ComboBox::setBtnBgBitmapData(const ButtonPictures& pictures, Point moved) {
    _arrow->resetBgBitmapData(pictures);
    _arrowMoved = moved;
    layOut();
}
void ComboBox::width(double value) {
    _width = value;
    _list->width(value);
    layOut();
}
void ComboBox::height(double value) {
    _height = value;
    layOut();
}
