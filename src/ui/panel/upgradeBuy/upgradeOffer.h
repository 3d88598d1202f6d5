#pragma once
#include "runtime/ref.h"

// Which purchase the player is about to be advised; the server's list of what he has bought opens its window.
//     shell<UpgradeOffer>().autoOpen();
class UpgradeOffer final : public Counted {
public:
    void autoOpen();          // that of the activity
    void openForLevel();      // that of the level which the player has
    bool isActivity = false;  // for the window, which turns it off as it closes
};
