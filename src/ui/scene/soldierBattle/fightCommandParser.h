#pragma once
#include "net/message/soldierBattle.h"

// Hands out the actions of a record, one after the other.
class FightCommandParser {
public:
    void battleData(std::vector<SoldierAction> entries) {
        _entries = std::move(entries);
        _next = 0;
    }
    const SoldierAction& startParse() { return _entries.at(_next++); }

    size_t next() const { return _next; }  // how many have been taken
    bool finished() const { return _next >= _entries.size(); }
    int round() const { return _next ? _entries[_next - 1].round : 0; }

private:
    std::vector<SoldierAction> _entries;
    size_t _next = 0;
};
