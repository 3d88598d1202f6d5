#pragma once
#include "net/data/heroPvpBean.h"
#include "vo/heroVo.h"

// How one type of fight is shown, and where it leads.
struct FightKind {
    enum Sheet { heroes, boss, guard, visitor, superBoss };  // what stands on the enemy's side
    enum Plates { plain, rates, ranks };                     // what follows the names
    enum Result { prizes, pickedUp, championship, crossArena, topWar, qualifying };

    std::string_view background{};  // in the folder of the duel's maps
    bool hasDoor = false;
    Sheet sheet = heroes;
    bool hasBar = false;  // of the boss's hit points
    Plates plates = plain;
    int marker = HeroPvpBean::NOMAL;
    HeroRef (*enemyHero)(const HeroPvpBean&) = nullptr;  // null: of the table of heroes
    HeroRef (*bossVo)(const HeroPvpBean&) = nullptr;     // of the first enemy; null: there is no boss
    std::vector<int> (*bossBanners)(int code) = nullptr;
    bool isPlayer = true;   // the enemy has banners to ask for, and five elements
    bool isReport = false;  // of a fight that is over: nothing is booked
    Result result = prizes;
    void (*wayBack)() = nullptr;  // when the window of prizes has closed; null: the duel scene stays
    void (*wayOut)() = nullptr;   // of the button that it then shows; null: to the town
};
const FightKind& fightKind(int type);  // an unknown one is a plain duel
