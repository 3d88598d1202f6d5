#pragma once
#include "com/zolt/utils/gameTimer.h"
#include "ui/kit/view.h"

// A cell that a lamp runs over. Most are a TurnPlatePrizeItem.
class Lamp : public View {
public:
    virtual void startShinning() = 0;       // one short flash
    virtual void showSelectedEffect() = 0;  // won, until clear()
    virtual void clear() = 0;               // takes the lights off; the prize stays
};

// The place on the border of a grid, clockwise from its top left corner; `index` counts from 0.
Point ringPlace(int index, int columns, int rows, Point step);

// A lamp runs round cells, slows down and stops on those that the server has drawn. Slots count from 1.
//     _ring.add(put(make<TurnPlatePrizeItem>(), CORNER + ringPlace(i, 4, 4, {80, 80})));
//     _ring.run(shown, won.positionList, [this] { present(); });
class LampRing {
public:
    template <class Cell>
    Ref<Cell> add(Ref<Cell> cell) {  // in the order of the slots
        _cells.push_back(cell);
        return cell;
    }

    // Sets out where it last stopped. A slot may come twice; over one that no cell has, it gives up two laps later.
    void run(Life&, std::vector<int32_t> slots, Call done);
    bool isRunning() const { return _timer.running(); }
    void mark(const std::vector<int32_t>& slots);  // at once, without a run
    void unmark();
    void reset();  // stops unheard; all is dark and the lamp on the first cell

    bool marksWhereItGivesUp = false;

private:
    void step();
    void finish();

    static constexpr int TIME_SCAPE = 80;  // the first laps' step, and what each later lap adds
    std::vector<Ref<Lamp>> _cells;
    std::vector<int32_t> _selectedList;  // where it is still to stop
    size_t _currentShinningIndex = 0;
    int _turnTimes = 0;
    Call _done;
    GameTimer _timer{TIME_SCAPE};
};
