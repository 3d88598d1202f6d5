#pragma once
#include "ui/kit/pagedCells.h"
#include "ui/kit/textRow.h"

struct TableColumn {
    std::string_view caption;
    double width = 100;
    std::string_view align = "center";
    bool html = false;
};
struct TableLook {
    std::vector<TableColumn> columns;
    int rows = 7;
    double step = 30;
    bool captionsArePictures = false;
    std::optional<PageLook> pager = PageLook{};  // in the middle beneath it; without one there is a single page
    int leastPages = 0;
};

struct RowAction {
    std::string label;
    Call press;
};
struct TableLine {
    std::vector<Value> cells;
    bool own = false;                  // stands out: the player's, or the one that he has picked
    std::vector<RowAction> actions{};  // buttons at its right end, over a column that is left empty for them
    Call pick{};                       // at a click anywhere on it
    std::vector<std::string> tips{};   // markup, for each column
};

// A list of texts on its ground, with captions above and a pager beneath.
//     _ranks = put(make<TextTable>(TableLook{.columns = {{"Hạng", 60}, {"Tên", 200}}}), {20, 50});
//     for (const auto& one : reply.ranks) lines.push_back({{one.rank, one.name}, one.uid == UserData.uId});
//     _ranks->show(lines);
class TextTable final : public View {
public:
    static constexpr double HEAD = 28;

    explicit TextTable(const TableLook&);
    void show(std::vector<TableLine> lines, Refill refill = Refill::firstPage) {
        _rows->show(std::move(lines), refill);
    }
    void clear() { show({}); }
    void reveal(size_t line) { _rows->reveal(line); }
    Extent size() const { return _size; }  // without the pager

private:
    struct Row final : TextRow {
        Row(const TextRowLook&, Extent);
        void update(const TableLine&);
        const Extent size;
        const size_t columns;
        Ref<View> buttons;
        Call pick;
    };
    Extent _size;
    Ref<PagedCells<Row>> _rows;
};
