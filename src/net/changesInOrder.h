#pragma once
#include <map>

#include "base/life.h"
#include "net/newestState.h"

// Answers overtake each other, and a list that was asked for before a change doesn't know of it. What the player has
// changed later is then done again, so that all stands as on the server.
//     Outfits.make([=] { mount(hero, horse); });  // the server has confirmed it
//     takeHorses(list);
//     Outfits.redo();
class ChangesInOrder {
public:
    void make(const Call& change) {  // a choice: a later one may undo it
        add(change);
        redo();
    }
    void add(const Call& change) {  // an amount
        change();
        _made.emplace(NewestState::askedAt(), change);
    }
    void redo() const {  // those that were asked for after the answer that is being read
        for (auto later = _made.upper_bound(NewestState::askedAt()); later != _made.end(); ++later) later->second();
    }

    void forget() {  // those that it has: nothing older will be taken
        _made.erase(_made.begin(), _made.upper_bound(NewestState::askedAt()));
    }

private:
    std::multimap<int, Call> _made;
};
