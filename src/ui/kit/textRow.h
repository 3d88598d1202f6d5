#pragma once
#include "ui/kit/view.h"

struct TextColumn {
    double width = 100;
    std::string_view align = "center";
    bool html = false;  // markup of our own; whatever else stands in a column is shown letter by letter
};
struct TextRowLook {
    std::vector<TextColumn> columns;  // side by side, from the left
    uint32_t color = Ink::plain, ownColor = Ink::gold;
    int size = 12;
    bool bold = false;
    double height = 0;  // two lines keep to this, about the middle; 0: they go on below
};
struct TextLine {
    std::vector<Value> cells;
    bool own = false;  // the player's own line stands out
};

// One line of a ranking or of any other table of texts, and the line of captions above it.
//     _rows = put(make<PagedCells<TextRow>>(CellGrid{.rows = 7, .step = {0, 35}, .pager = Point{150, 250}},
//                                           TextRow::maker({.columns = {{60}, {200, "left"}, {100}}})), {20, 80});
//     for (const auto& one : reply.ranks) lines.push_back({{one.rank, one.name, one.score}, one.uid == UserData.uId});
//     _rows->show(lines);
// A row with more than texts, such as a reward or a button, extends it.
class TextRow : public View {
public:
    static constexpr double LINE = 20;  // the height of a text
    explicit TextRow(TextRowLook);
    static auto maker(TextRowLook look) {
        return [look = std::move(look)] { return make<TextRow>(look); };
    }

    void update(const TextLine&);  // columns without a cell are empty
    void clear() { update({}); }

private:
    const TextRowLook _look;
    std::vector<Ref<GameTextField>> _fields;
};
