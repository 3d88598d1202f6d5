#pragma once
#include <optional>

#include "../game.h"
#include "globals/pvpFight.h"
#include "heroes.h"
#include "lineUp.h"
#include "net/message/pvpFight.h"

// Fights between heroes, for every feature that has some:
//     fight(visit, FightType::PVP_ARENA, {.code = rank, .strength = 0.9});
//     fight(visit, FightType::PVP_HERO_VISIT, {.code = heroCode}, {.first = [&](Fought& fought) {
//               if (fought.won()) ++guest.favour;
//               visit.reply.add(GC_X{...});  // a feature's own reply stands before the fight
//           }});

struct Opponent {
    // The boss, guard or visitor, in the table that the type of the fight reads. Where the enemy is a player it is any
    // number, and the same one gives the same player.
    int32_t code = 1;
    double strength = 0.8;  // beside the player's line-up, as he began: he wins up to 1.0; 1.3 asks for much growth
    double hp = 0;          // what a boss has left, in hundredths; 0: as his strength asks
    std::string name{};     // of a player; "": made up, as his level
    int32_t level = 0;
    std::vector<int32_t> heroCodes{};  // of a player or a floor of the thousand; none: made up
};

struct DuelRecord {  // of the player's fights on the map of duels
    static constexpr const char* name = "duels";
    int32_t wins = 0, losses = 0;
    void fields(Fields& f) { f(wins, losses); }
};

struct Army {
    Long uid{};
    std::string name{}, image{};
    int32_t level = 1, wins = 0, losses = 0;
    std::vector<HeroPvpBean> fighters{};  // in their order; a lord comes last
    double rivalAttack = 0, rivalHp = 0;  // of one hero, with most of what strengthens him: so his rivals are measured

    Long power() const {  // as windows tell it
        double attack = 0;
        for (const auto& one : fighters) attack += one.attack / 100;
        return Long::of(attack);
    }
};
// Without heroes: his line-up, with his lord once he has one. The banners are those of the formation.
Army armyOf(Player&, std::vector<Long> heroIds = {}, Formation = Formation::MAIN);
Army armyOf(const Opponent&, int fightType, const Army& against);

void addFigures(HeroPvpBean& hero, const auto& gain) {
    hero.attack += gain.attack;
    hero.speed += gain.speed;
    hero.hp += gain.hp;
}
void addWarSoul(Player&, HeroPvpBean&);  // to the figures of the hero who wears it
void addLegend(Player&, HeroPvpBean&);
void addPotentials(Player&, HeroPvpBean&);  // of his jewels
void addBonds(Player&, HeroPvpBean&);       // with the other heroes of his lord
void addCommand(Player&, HeroPvpBean&);     // his seal, and the soldiers whom he leads
void addElements(Player&, HeroPvpBean&);    // of his lord
void addBook(Player&, HeroPvpBean&);        // of war, that he bears
void addArtifact(Player&, HeroPvpBean&);    // to the gear that belongs to it, and the protection of its spirit
void addBeastGear(Player&, HeroPvpBean&);
void raiseBanners(Player&, Formation);  // of this line-up, for his next fight and its replay
void addBanners(Player&, HeroPvpBean&);
void addBanners(const std::vector<int32_t>& lineUp, HeroPvpBean&);
void addMagic(Player&, HeroPvpBean&);  // the skills of his highest form
void addCombos(Player&, Army&);        // of its heroes' beasts: they strengthen all
void addFigure(HeroPvpBean&, Figure, int32_t gain);
void addPercent(HeroPvpBean&, Figure, double percent);

struct Fought {
    PvpFightReport report;
    Army own, enemy;    // with the hit points that they have left
    double damage = 0;  // dealt by the own side

    bool won() const { return report.beanData.iswin == PvpFightBean::WON; }
};

struct FightTerms {
    std::optional<Army> own{};                      // without one: armyOf(player)
    std::optional<Army> enemy{};                    // one that the player has seen before
    int32_t silver = 3000, exploit = 40, exp = 60;  // for a victory; a defeat brings a quarter
    int32_t pokerId = 1;  // the set of which a victory draws a card (the world boss: his gift box); 0: none
    std::function<void(Fought&)> first{};  // may still change the report
};

// The bouts alone: nothing is paid, kept or sent.
Fought workOut(Army own, Army enemy);
Fought workOut(Player&, int fightType, const Opponent&, const FightTerms& = {});

// Works it out, grants what it brings, and adds the reply with its record.
Fought fight(Visit&, int fightType, const Opponent&, const FightTerms& = {});
