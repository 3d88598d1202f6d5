#pragma once
#include "duel.h"
#include "lordEstate.h"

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

// What a player has picked for a tournament's fight, by its code; 0: nothing.
struct Outfit {
    std::vector<int32_t> banners{};
    int32_t skill = 0, secondSkill = 0;
    void fields(Fields& f) { f(banners, skill, secondSkill); }
};

// The fight in which both sides have what they have picked, and nothing of their own.
inline Fought templateFight(Visit& visit, int fightType, const Opponent& rival, std::vector<int32_t> heroCodes,
                            const Outfit& own, const Outfit& rivals) {
    const auto equip = [](Army& army, std::vector<int32_t> banners) {
        std::erase(banners, 0);
        for (auto& fighter : army.fighters)
            if (!fighter.isLord()) addBanners(banners, fighter);
    };
    Army army = templateArmy(visit.player, fightType, std::move(heroCodes));
    Army enemy = armyOf(rival, fightType, army);
    equip(army, own.banners);
    equip(enemy, rivals.banners);
    lendBanners(visit.player, own.banners, rivals.banners);
    return fight(visit, fightType, rival, {.own = army, .enemy = enemy, .first = [&](Fought& fought) {
                                               fought.report.myPet = {true, own.skill, own.secondSkill};
                                               fought.report.oPet = {true, rivals.skill, rivals.secondSkill};
                                           }});
}
