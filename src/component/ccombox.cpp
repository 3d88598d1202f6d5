/*
 * Shows the chosen entry in a line of text and opens a list of all entries on a click of its
 * button. A choice in the list closes it and goes through setSelectById(), as a choice by code
 * does, so both set index, value and text and then call change. The list lives in the parent while
 * it is open, and a press outside it closes it.
 */
#include "component/ccombox.h"

#include "com/zolt/global/global.h"
#include "runtime/stage.h"
#include "util/stringUtil.h"
#include "util/textStyle.h"

constexpr double ROW = 20;
constexpr int SIZE = 10;  // of the letters: choosers are narrow

Ccombox::Ccombox(std::vector<ComboxEntry> entries, int visibleRows, double width)
    : _entries(std::move(entries)), _visibleRows(visibleRows) {
    _field->defaultTextFormat(TextStyle::getTextFormat(0xffffff, SIZE));
    _field->resize(width, ROW);
    addChild(_field);
    const auto button = make<Cbutton>(CbuttonLook{.skin = "res.buttonSkin"});
    button->moveTo({width - button->width() - 2, 2});
    button->onClick([this] { open(); });
    addChild(button);
}

void Ccombox::setSelectById(int index) {
    if (index < 0 || index >= int(_entries.size())) return;
    const auto& entry = _entries[size_t(index)];
    _index = index;
    _value = entry.value;
    _field->htmlText(entry.lable);
    _field->text(std::string(_field->text()));  // its markup was for the list
    if (change) change();
}

// Leaves no entry and no choice, and does not call change.
void Ccombox::clear() {
    close();
    _field->text("");
    _entries.clear();
    _value = 0;
    _index = -1;
}

void Ccombox::open() {
    if (_entries.empty() || !stage() || (_list && _list->parent())) return;
    std::vector<std::string> labels;
    for (const auto& entry : _entries) labels.push_back(substitute("<font size='{0}'>{1}</font>", {SIZE, entry.lable}));
    _list = make<List>(_field->width(), ROW);
    _list->rowCount(_visibleRows);
    _list->dataProvider(std::move(labels));
    _list->itemClick = [this] {
        const int chosen = _list->selectedIndex();
        // Closed before the choice is set, so that change runs with the list already gone.
        close();
        setSelectById(chosen);
    };
    const bool isLow = toGlobal({}).y > stage()->stageHeight / 2;
    // In the parent's coordinates, as the list becomes its child. On a stage 600 high, a line at
    // 400 lies in the lower half and opens upwards.
    _list->moveTo({x + 1, isLow ? y - _list->height() : y + _field->height()});
    parent()->addChild(_list);
    stage()->on(mouse::DOWN, _opened, [this](const Event& event) {
        if (!_list->contains(*event.target)) close();
    });
}
void Ccombox::close() {
    _opened.end();
    if (_list) _list->removeFromParent();
}
