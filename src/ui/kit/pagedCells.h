#pragma once
#include "ui/component/pageButton.h"

enum class EmptyCell { cleared, hidden, removed };

struct CellGrid {
    int columns = 1, rows = 1;
    Point step{};  // from cell to cell
    EmptyCell empty = EmptyCell::removed;
    std::optional<Point> pager{};  // without one there is a single page
    PageLook pagerLook{};
    int leastPages = 1;
    bool pagerOnlyIfNeeded = false;
};

// A fixed set of cells over a list of any length. A cell shows an entry with update(entry); one that stays in place
// without an entry has clear() as well.
//     put(_goods = make<PagedCells<GoodsItem>>(CellGrid{.columns = 4, .rows = 2, .step = {150, 170}}), {30, 60});
//     _goods->show(rows);
template <class Cell>
class PagedCells final : public View {
public:
    explicit PagedCells(const CellGrid& grid) : PagedCells(grid, [] { return make<Cell>(); }) {}
    template <class Maker>
    PagedCells(const CellGrid& grid, Maker maker) : _grid(grid) {
        for (int i = 0; i < grid.columns * grid.rows; ++i)
            cells.push_back(put(Ref<Cell>(maker()), {i % grid.columns * grid.step.x, i / grid.columns * grid.step.y}));
        if (grid.pager) _pager = put(make<PageButton>([this](int) { fill(); }, grid.pagerLook), *grid.pager);
        if (_pager) _pager->set(1, grid.leastPages);
        fill();
    }

    // Keeps the list. A cell whose update() has a second parameter is told the entry's place, from 0.
    template <class Entry>
    void show(std::vector<Entry> list, Refill refill = Refill::firstPage) {
        const int pages = std::max(_grid.leastPages, static_cast<int>((list.size() + cells.size() - 1) / cells.size()));
        _size = list.size();
        _update = [list = std::move(list)](Cell& cell, size_t place) {
            if constexpr (requires { cell.update(list[place], int(place)); })
                cell.update(list[place], static_cast<int>(place));
            else
                cell.update(list[place]);
        };
        if (_pager) _pager->refill(pages, refill);
        if (_pager) _pager->visible = pages > 1 || !_grid.pagerOnlyIfNeeded;
        fill();
    }

    void reveal(size_t place) {  // turns to the page with that entry
        if (_pager) _pager->set(static_cast<int>(place / cells.size()) + 1, _pager->totalNum());
        fill();
    }

    size_t place() const {  // of the first entry on the page
        return _pager ? static_cast<size_t>(_pager->curNum() - 1) * cells.size() : 0;
    }

    std::vector<Ref<Cell>> cells;  // of the page shown

private:
    void fill() {
        const size_t first = place();
        for (size_t i = 0; i < cells.size(); ++i) {
            const bool full = first + i < _size;
            if (_grid.empty == EmptyCell::removed) setChild(cells[i], full);
            if (_grid.empty == EmptyCell::hidden) cells[i]->visible = full;
            if (full)
                _update(*cells[i], first + i);
            else if constexpr (requires { cells[i]->clear(); })
                cells[i]->clear();
        }
    }

    const CellGrid _grid;
    Ref<PageButton> _pager;
    size_t _size = 0;
    std::function<void(Cell&, size_t place)> _update;
};
