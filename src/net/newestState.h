#pragma once
#include "net/questions.h"

// Answers come in any order, and one that was asked for before a change doesn't know of it.
//     if (!_forms.takes()) return;  // several replies tell them: the one asked for last counts
//     _sold.changes();              // from now on
//     if (_sold.isNews()) return;   // the answer doesn't know yet
class NewestState {
public:
    bool takes() {
        if (isNews()) return false;
        _since = askedAt();
        return true;
    }
    void changes() { _since = Questions::count() + 1; }
    bool isNews() const { return askedAt() < _since; }  // to the answer that is being read

    // When that answer was asked for, counted in questions. What is pushed is newer than all that has been asked.
    static int askedAt() { return Occasion.answer.askedAt ? Occasion.answer.askedAt : Questions::count() + 1; }

private:
    int _since = 0;
};
