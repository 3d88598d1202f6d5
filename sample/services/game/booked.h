#pragma once
#include "purse.h"
#include "stock.h"

// Gives rewards whose currencies the client books itself: it is told only of the rest.
inline void giveBooked(Visit& visit, const std::vector<Prize>& prizes) {
    for (const Prize& prize : prizes) {
        if (prize.itemType == CURRENCY)
            grant(visit.player, {prize});
        else
            give(visit, {prize});
    }
}
