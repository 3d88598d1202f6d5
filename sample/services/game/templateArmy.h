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

inline void addPickedSkill(int32_t skill, HeroPvpBean& hero) {  // as its text says
    constexpr int32_t FIRST_KIND = 81;
    const int32_t gain = skill / 10 == FIRST_KIND ? 8 : 4, strengthens = skill % 10;
    if (strengthens == 1) addPercent(hero, Figure::ATTACK, gain);
    if (strengthens == 2) addPercent(hero, Figure::HP, gain);
    if (strengthens == 3) addPercent(hero, Figure::SPEED, gain);
    if (strengthens == 4)
        for (const Figure figure : {Figure::ATTACK, Figure::HP}) addPercent(hero, figure, gain / 2);
}

// The fight in which both sides have what they have picked, and nothing of their own.
inline Fought templateFight(Visit& visit, int fightType, const Opponent& rival, std::vector<int32_t> heroCodes,
                            const Outfit& own, const Outfit& rivals) {
    const auto equip = [](Army& army, Outfit outfit) {
        std::erase(outfit.banners, 0);
        for (auto& fighter : army.fighters) {
            if (fighter.isLord()) continue;
            addBanners(outfit.banners, fighter);
            addPickedSkill(outfit.skill, fighter);
            addPickedSkill(outfit.secondSkill, fighter);
        }
    };
    Army army = templateArmy(visit.player, fightType, std::move(heroCodes));
    Army enemy = armyOf(rival, fightType, army);
    equip(army, own);
    equip(enemy, rivals);
    lendBanners(visit.player, own.banners, rivals.banners);
    return fight(visit, fightType, rival, {.own = army, .enemy = enemy, .first = [&](Fought& fought) {
                                               fought.report.myPet = {true, own.skill, own.secondSkill};
                                               fought.report.oPet = {true, rivals.skill, rivals.secondSkill};
                                           }});
}
