#pragma once
#include "ui/kit/cooldown.h"
#include "ui/panel/bag/bagItem.h"
#include "ui/panel/heroList/equipPopMenu.h"

// What the player can do with a thing in the bag.
class BagMenu {
public:
    std::vector<MenuChoice> choices(int itemType, const BagItem& cell);

private:
    std::vector<MenuChoice> ofGift(const BagThing&);
    void openGift(const BagThing&);

    Cooldown _opening{1200};  // one gift's clip after the other
};
