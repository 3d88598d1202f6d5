#pragma once
#include <cstddef>

// Shows what `data` points to, or nothing.
template <class Cell, class Data>
void fillCell(Cell& cell, const Data& data) {
    if (!data)
        cell.clear();
    else if constexpr (requires { cell.updata(*data); })
        cell.updata(*data);
    else
        cell.update(*data);
}

// One of the list for each cell; those after its end show nothing.
template <class Cells, class List>
void fillCells(const Cells& cells, const List& list) {
    for (size_t i = 0; i < cells.size(); ++i) fillCell(*cells[i], i < list.size() ? &list[i] : nullptr);
}
