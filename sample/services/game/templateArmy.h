#pragma once
#include "duel.h"

// The player's army in a tournament that lends him its heroes.
inline Army templateArmy(Player& player, int fightType, std::vector<int32_t> heroCodes) {
    const Army own = armyOf(player);
    const bool hasChosen = !heroCodes.empty();
    Army lent = armyOf({.strength = 1, .name = own.name, .level = own.level, .heroCodes = std::move(heroCodes)},
                       fightType, own);
    lent.uid = own.uid;
    lent.image = own.image;
    if (!hasChosen && lent.fighters.back().isLord()) lent.fighters = {lent.fighters.back()};
    return lent;
}
