/*
 * Makes one field per column, each starting where the last one ends, and refills them on every
 * update. Fields and columns share their index, which update() relies on.
 */
#include "ui/kit/textRow.h"

#include "util/textStyle.h"

TextRow::TextRow(TextRowLook look) : _look(std::move(look)) {
    for (double left = 0; const auto& column : _look.columns) {
        _fields.push_back(text({.at = {left, 0}, .width = column.width, .height = _look.height}));
        left += column.width;
    }
}

void TextRow::update(const TextLine& line) {
    const uint32_t color = line.own ? _look.ownColor : _look.color;
    for (size_t i = 0; i < _fields.size(); ++i) {
        const TextColumn& column = _look.columns[i];
        const std::string_view cell = i < line.cells.size() ? std::string_view(line.cells[i].text) : "";
        // Set before the text, since a default format applies to text that is set afterwards.
        _fields[i]->defaultTextFormat(TextStyle::getTextFormat(color, _look.size, _look.bold, column.align));
        if (column.html)
            _fields[i]->myHtmlText(cell);
        else
            _fields[i]->mytext(cell);
        if (_look.height) _fields[i]->y = _fields[i]->numLines() > 1 ? (LINE - _fields[i]->height()) / 2 : 0;
    }
}
