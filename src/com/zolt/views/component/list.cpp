/*
 * Builds one Row per label inside a scrolling view and colours them by state. Changes to labels,
 * sizes or colours go through build(), which throws the old rows away and makes new ones; a change
 * of choice only needs paint(). A click sets _selectedIndex first and then calls itemClick, so its
 * receiver can read the new index.
 */
#include "com/zolt/views/component/list.h"

#include "com/zolt/utils/textStyle.h"
#include "runtime/graphics.h"

class List::Row : public Container {
public:
    Row(double width, double height, std::string_view label, uint32_t color) : _area{0, 0, width, height} {
        // The row itself is then the target of the mouse, not the label in it.
        mouseChildren = false;
        handCursor = true;
        const auto field = make<TextField>();
        field->defaultTextFormat(zolt::TextStyle::getTextFormat(color));
        field->htmlText(label);
        field->autoSize(AutoSize::Left);
        field->moveTo({5, (height - field->height()) / 2});
        addChild(field);
        // Cuts off a label that is longer than the row.
        mask = _area;
    }
    void fill(uint32_t rgb) {
        graphics().clear();
        graphics().beginFill(rgb);
        graphics().rect(_area);
    }

private:
    Box _area;
};

List::List(double width, double rowHeight, Ref<ScrollBar> bar)
    : _view(make<ScrollContainer>(width, rowHeight, std::move(bar))), _width(width), _rowHeight(rowHeight) {
    addChild(_view);
}

void List::dataProvider(std::vector<std::string> labels) {
    _labels = std::move(labels);
    build();
}

void List::build() {
    const auto* bar = _view->vScrollBar();
    const int count = static_cast<int>(_labels.size()), shown = std::min(count, _rowCount);
    // Rows give up the bar's width only when there are more than fit: with 10 labels and 7 shown
    // they are narrower, with 5 they are not.
    const double pitch = _rowHeight + _gap, rowWidth = _width - (bar && count > shown ? bar->width() : 0);
    _view->removeAllChildren();
    _rows.clear();
    for (int i = 0; i < count; ++i) {
        const auto row = make<Row>(rowWidth, _rowHeight, _labels[size_t(i)], _colors.text);
        row->y = i * pitch;
        row->on(mouse::CLICK, [this, i] {
            selectedIndex(i);
            if (itemClick) itemClick();
        });
        // A plain pointer, because a Ref held by the row's own handler would keep the row alive
        // for good.
        row->on(mouse::ROLL_OVER, [this, at = row.get()] { at->fill(_colors.over); });
        // Repainting gives the row left behind its chosen or plain colour back.
        row->on(mouse::ROLL_OUT, [this] { paint(); });
        _view->addMyChild(row);
        _rows.push_back(row);
    }
    _view->width(rowWidth);
    // No gap follows the last row: three rows of 20 with gap 2 make 64. Without rows the result
    // would be -gap, hence the bound.
    const double height = std::max(0.0, shown * pitch - _gap);
    _view->height(height);
    graphics().clear();
    graphics().beginFill(0);  // what lies beneath must not show through the gaps
    graphics().rect({0, 0, rowWidth, height});
    paint();
}

void List::paint() {
    for (size_t i = 0; i < _rows.size(); ++i)
        _rows[i]->fill(static_cast<int>(i) == _selectedIndex ? _colors.selected : _colors.fill);
}

void List::selectedIndex(int index) {
    // Not bounded here: an index without a row, such as -1, simply marks none, and the index
    // outlives a change of labels.
    _selectedIndex = index;
    paint();
}
void List::rowCount(int count) {
    _rowCount = count;
    build();
}
void List::verticalGap(double gap) {
    _gap = gap;
    build();
}
void List::setColor(const Colors& colors) {
    _colors = colors;
    build();
}
void List::width(double value) {
    _width = value;
    build();
}
