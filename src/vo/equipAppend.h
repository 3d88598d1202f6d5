#pragma once
#include <map>
#include <vector>

#include "vo/attributes.h"

// What all worn equipment adds, with the bonuses of its suits. Filled anew whenever the wearer changes something.
class EquipAppend : public Attributes {
public:
    void resetNew() { *this = {}; }
    void addSuitType(int type);                 // one worn piece of that suit; 0 is none
    void addSoulSuitType(int type, int level);  // with its offering level
    void invalidateSuit();                      // after the last piece

    const std::vector<int>& triggerIds() const { return _triggered; }  // suit rows reached
    struct SoulSuit {
        int pieces = 0;
        int level = 0;  // the lowest of its pieces
    };
    SoulSuit soulSuit(int type) const;

    int64_t attackTotal() const { return attack + _suits.attack; }
    int64_t rangeTotal() const { return range + _suits.range; }
    int64_t speedTotal() const { return speed + _suits.speed; }
    int64_t hpTotal() const { return hp + _suits.hp; }

private:
    std::map<int, int> _pieces;  // by suit type
    std::map<int, SoulSuit> _souls;
    std::vector<int> _triggered;
    Attributes _suits;  // of suits and soul suits
};

int soulSuitKey(int type, int pieces, int level);  // of soulSuitData
