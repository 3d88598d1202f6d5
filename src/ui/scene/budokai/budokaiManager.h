#pragma once
#include "com/zolt/utils/gameTimer.h"

// One turn of the ban-and-pick stage.
struct BudokaiStep {
    enum Phase { NONE, BANS = 2, HEROES, BANNERS, SKILLS };
    enum Actor { NOBODY, LEFT, RIGHT, BOTH };
    int number = 0;
    Actor actor = NOBODY;
    size_t firstSlot = 0, slots = 0;  // that it fills, among the acting side's of the phase
    int leftTip = 0, rightTip = 0, skillType = 0;

    static BudokaiStep of(int number);  // nobody acts in an unknown one
    Phase phase() const { return actor == NOBODY ? NONE : Phase(number / 100); }
    bool opensPhase() const { return actor != NOBODY && number % 100 == 1; }
    bool isTurnOf(bool left) const { return actor & (left ? LEFT : RIGHT); }
};

// Whose turn it is, and for how long. Only the server moves it on.
class BudokaiManager {
public:
    explicit BudokaiManager(Call timeChanged) : _timeChanged(std::move(timeChanged)) {}
    void setStep(int number);
    void reset() { setStep(0); }

    const BudokaiStep& step() const { return _step; }
    int time() const { return _time; }
    bool isTurnME() const { return _step.isTurnOf(leftIsMe); }
    bool leftIsMe = true;

private:
    const Call _timeChanged;
    BudokaiStep _step;
    int _time = 0;
    GameTimer _clock{1000};
    Life _turn;
};
