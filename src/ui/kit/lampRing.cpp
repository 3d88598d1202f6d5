/*
 * Moves a light round a ring of cells by a timer and stops it on the drawn slots. run() stores the
 * slots and the callback, step() advances one cell per tick, and finish() ends the run and reports
 * once. The index of the lit cell outlives a run, so the next one sets out from there unless
 * reset() came between.
 */
#include "ui/kit/lampRing.h"

// Takes off one side after another, each without its last corner. On a 4 x 4 grid index 7 becomes
// 4 after the top and 1 after the right side, which gives column 2, row 3.
Point ringPlace(int index, int columns, int rows, Point step) {
    const int right = columns - 1, bottom = rows - 1;
    const auto at = [&](int column, int row) { return Point{column * step.x, row * step.y}; };
    if (index < right) return at(index, 0);
    if ((index -= right) < bottom) return at(right, index);
    if ((index -= bottom) < right) return at(right - index, bottom);
    return at(0, bottom - (index - right));
}

void LampRing::run(Life& life, std::vector<int32_t> slots, Call done) {
    _timer.stop();
    _selectedList = std::move(slots);
    _done = std::move(done);
    _turnTimes = 0;
    // step() indexes the cells without a check, so an empty ring must end here.
    if (_cells.empty()) return finish();
    _timer.delay = TIME_SCAPE;
    _timer.start(life, [this] { step(); });
}

void LampRing::mark(const std::vector<int32_t>& slots) {
    for (const int32_t slot : slots)
        if (slot >= 1 && slot <= std::ssize(_cells)) _cells[static_cast<size_t>(slot - 1)]->showSelectedEffect();
}

void LampRing::unmark() {
    for (const auto& cell : _cells) cell->clear();
}

void LampRing::reset() {
    _timer.stop();
    _done = {};
    _currentShinningIndex = 0;
    unmark();
}

void LampRing::step() {
    constexpr int SLOWS_FROM = 3, STOPS_FROM = 4, LAST = 5;  // laps
    Lamp& cell = *_cells[_currentShinningIndex];
    if (_turnTimes > LAST) {
        if (marksWhereItGivesUp) cell.showSelectedEffect();
        return finish();
    }
    // Slots count from 1, the index from 0.
    const auto won = std::ranges::find(_selectedList, static_cast<int32_t>(_currentShinningIndex) + 1);
    if (_turnTimes >= STOPS_FROM && won != _selectedList.end()) {
        cell.showSelectedEffect();
        // Only one occurrence is erased and the index stays, so a slot drawn twice is hit again at
        // the next tick.
        _selectedList.erase(won);
        if (_selectedList.empty()) finish();
        return;
    }
    cell.startShinning();
    if (++_currentShinningIndex < _cells.size()) return;
    _currentShinningIndex = 0;
    // Counts passes over the end of the ring, not full rounds from the start. From the third on
    // each adds 80 ms: 160, 240, 320, 400.
    if (++_turnTimes >= SLOWS_FROM) _timer.delay += TIME_SCAPE;
}

void LampRing::finish() {
    _timer.stop();
    // The callback is taken out before it is called, so it can start another run without its own
    // callback being lost.
    if (const Call done = std::exchange(_done, {})) done();
}
