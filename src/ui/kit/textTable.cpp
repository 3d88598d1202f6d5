/*
 * Draws striped ground and captions once, then leaves the lines to paged rows. Each row is a
 * TextRow with a layer of buttons and a click of its own; rows are reused, so update() sets or
 * clears everything that an earlier line may have left.
 */
#include "ui/kit/textTable.h"

#include "runtime/graphics.h"
#include "runtime/stage.h"

TextTable::TextTable(const TableLook& look) {
    TextRowLook row{.height = look.step - 2};
    for (const auto& column : look.columns) {
        row.columns.push_back({column.width, column.align, column.html});
        _size.width += column.width;
    }
    _size.height = HEAD + look.rows * look.step;
    Graphics& stripes = inset({0, 0, _size.width, _size.height})->graphics();
    stripes.beginFill(0, 0.25);
    // Starts at -1 for the stripe behind the captions, then shades rows 1, 3, 5 and so on.
    for (int i = -1; i < look.rows; i += 2)
        stripes.rect({1, std::max(1.0, HEAD + i * look.step), _size.width - 2, i < 0 ? HEAD - 1 : look.step});
    stripes.endFill();

    for (double left = 0; const auto& column : look.columns) {
        if (look.captionsArePictures) {
            const auto word = picture(column.caption);
            word->moveTo({left + (column.width - word->width()) / 2, (HEAD - word->height()) / 2});
        } else {
            text({.at = {left, 4}, .width = column.width, .color = Ink::label, .bold = true, .align = column.align})
                ->mytext(column.caption);
        }
        left += column.width;
    }

    // Centres a text in its row: a step of 30 leaves 5 above and below.
    const double inner = (look.step - TextRow::LINE) / 2;
    CellGrid grid{.rows = look.rows, .step = {0, look.step}, .leastPages = look.leastPages};
    if (look.pager) {
        grid.pagerLook = *look.pager;
        // Counted from _rows, which stands inner lower than the first stripe; taking inner off
        // puts the pager 6 below the last row.
        grid.pager = Point{(_size.width - look.pager->gap) / 2 - 24, look.rows * look.step - inner + 6};
    }
    _rows = put(make<PagedCells<Row>>(grid,
                                      [&] {
                                          return make<Row>(row, Extent{_size.width, look.step});
                                      }),
                {0, HEAD + inner});
}

TextTable::Row::Row(const TextRowLook& look, Extent size) : TextRow(look), size(size), columns(look.columns.size()) {
    // Added after the base class has made the fields, so the first children are the columns in
    // order, as update() expects.
    buttons = put(make<View>(), {});
    onClick([this] {
        // The copy keeps the function alive while it runs, even if update() replaces pick.
        if (const Call picked = pick) picked();  // which may fill this row anew
    });
}

void TextTable::Row::update(const TableLine& line) {
    TextRow::update({line.cells, line.own});
    pick = line.pick;
    handCursor = bool(pick);
    graphics().clear();
    if (pick) {
        // At alpha 0 the fill is unseen but still gives the row its full area, gaps between texts
        // included.
        graphics().beginFill(Ink::gold, line.own ? 0.2 : 0);
        graphics().rect({1, (LINE - size.height) / 2, size.width - 2, size.height});
        graphics().endFill();
    }
    for (size_t i = 0; i < columns; ++i) {
        DisplayObject& field = *children()[i];
        // Columns without a tip let go of the mouse and lose the tip of an earlier line.
        field.mouseEnabled = i < line.tips.size();
        tooltip(field, field.mouseEnabled ? line.tips[i] : "");
    }
    buttons->removeChildren();
    double left = 0;
    for (const auto& [label, press] : line.actions) {
        const auto made = buttons->button({.label = label}, [press = press] {
            Stage::hasOrdered = true;  // also if that only moves the lines
            press();
        });
        made->moveTo({left, (LINE - made->height()) / 2});
        left += made->width() + 4;
    }
    // Two buttons 40 wide make left 88, so in a row of 300 they start at 210 and end at 294.
    buttons->x = size.width - left - 2;
}
