#pragma once
#include "ui/panel/bag/bagItem.h"
#include "ui/panel/heroList/equipPopMenu.h"

// What the player can do with a thing in the bag.
class BagMenu {
public:
    std::vector<MenuChoice> choices(int itemType, const BagItem& cell);

private:
    std::vector<MenuChoice> ofGift(const BagThing&);
    void openGift(const BagThing&);

    Life _pause;  // between two gifts, for their clips
    bool _pausing = false;
};
