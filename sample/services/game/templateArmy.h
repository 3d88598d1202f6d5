/*
 * Builds and runs a fight between an army of lent heroes and a rival's. templateFight has
 * templateArmy make the player's side, derives the rival's army from it, and then adds to each
 * side the banners and skills of its Outfit.
 */
#pragma once
#include "duel.h"
#include "lordEstate.h"

// The player's army in a tournament that lends him its heroes.
inline Army templateArmy(Player& player, int fightType, std::vector<int32_t> heroCodes) {
    const Army own = armyOf(player);
    // Read before heroCodes is moved from; afterwards the vector no longer tells whether anything
    // was chosen.
    const bool hasChosen = !heroCodes.empty();
    Army lent = armyOf({.strength = 1, .name = own.name, .level = own.level, .heroCodes = std::move(heroCodes)},
                       fightType, own);
    lent.uid = own.uid;
    lent.image = own.image;
    // Without chosen codes, only the last fighter stays, provided it is the lord.
    if (!hasChosen && lent.fighters.back().isLord()) lent.fighters = {lent.fighters.back()};
    return lent;
}

// What a player has picked for a tournament's fight, by its code; 0: nothing.
struct Outfit {
    std::vector<int32_t> banners{};
    int32_t skill = 0, secondSkill = 0;
    void fields(Fields& f) { f(banners, skill, secondSkill); }
};

inline void addPickedSkill(int32_t skill, HeroPvpBean& fighter) {  // as its text says
    using enum Figure;
    struct Gain {
        int32_t skill;
        Figure figure;
        int32_t percent;
    };
    constexpr Gain GAINS[]{{811, ATTACK, 8}, {812, HP, 8}, {813, SPEED, 8}, {814, ATTACK, 4}, {814, HP, 4},
                           {821, ATTACK, 4}, {822, HP, 4}, {823, SPEED, 4}, {824, ATTACK, 2}, {824, HP, 2}};
    // Runs through the whole table, since a skill can have two rows: 814 adds 4% ATTACK and 4% HP.
    // 0 or an unlisted code adds nothing.
    for (const Gain& gain : GAINS)
        if (gain.skill == skill) addPercent(fighter, gain.figure, gain.percent);
}

// The fight in which both sides have what they have picked, and nothing of their own.
inline Fought templateFight(Visit& visit, int fightType, const Opponent& rival, std::vector<int32_t> heroCodes,
                            const Outfit& own, const Outfit& rivals) {
    // The outfit is a copy, so dropping its zeros leaves own and rivals untouched for the calls
    // below.
    const auto equip = [](Army& army, Outfit outfit) {
        std::erase(outfit.banners, 0);
        for (auto& fighter : army.fighters) {
            if (!fighter.isLord()) addBanners(outfit.banners, fighter);
            addPickedSkill(outfit.skill, fighter);
            addPickedSkill(outfit.secondSkill, fighter);
        }
    };
    Army army = templateArmy(visit.player, fightType, std::move(heroCodes));
    // Derived before equip, so the player's picked bonuses play no part in it.
    Army enemy = armyOf(rival, fightType, army);
    equip(army, own);
    equip(enemy, rivals);
    lendBanners(visit.player, own.banners, rivals.banners);
    return fight(visit, fightType, rival, {.own = army, .enemy = enemy, .first = [&](Fought& fought) {
                                               fought.report.myPet = {true, own.skill, own.secondSkill};
                                               fought.report.oPet = {true, rivals.skill, rivals.secondSkill};
                                           }});
}
