#pragma once
#include "manager/link/fights.h"
#include "net/message/pvpFight.h"
#include "ui/scene/pvp/fighter.h"
#include "vo/roleVo.h"

struct DuelSide {
    std::vector<HeroRef> heroes;    // as the server has named them
    std::vector<Fighter> fighters;  // as they come on, the lord last
    std::optional<HeroPvpBean> lord;
    std::vector<WuXingBean> wuXing;
    PvpPet pet;
};

// A fight of the server's, ready to be shown.
struct Duel {
    int type = 0;
    PvpFightBean record;
    DuelSide own, enemy;
    HeroRef boss;  // null: this type has none, or no enemy came
};
Duel prepareDuel(const PvpFightReport&, int type);

std::vector<int> getFightHeroList(const Duel&);  // whose packages it needs
LinkManager::FightOutcome outcomeOf(const PvpFightBean&);

// Each on another hit of the player's that does harm, by chance; those beyond the hits are lost.
void hangDrops(std::vector<PvpFightOneBean>& bouts, const std::vector<BossDrop>&);

// The hit points of its boss, in hundredths. Bosses of the world keep their wounds from fight to fight.
struct BossBlood {
    double current = 0, total = 0;
    double damage = 0;  // that the player has dealt
};
BossBlood bossBloodBefore(const Duel&);
BossBlood bossBloodAfter(const Duel&);
