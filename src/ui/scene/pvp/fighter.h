#pragma once
#include "net/data/pvpFightBean.h"
#include "vo/heroVo.h"

// One who stands in a replay: a hero, a boss or a lord.
struct Fighter {
    Fighter(const HeroPvpBean&, const HeroVo&);
    explicit Fighter(HeroPvpBean);  // a lord, or a hero of the ordinary table

    HeroPvpBean bean;
    std::string name, skillName;
    int grade = 0;
    std::string figureKey;  // of its clip and that clip's package

    bool isBoss() const;         // drawn larger
    bool hasOwnPackage() const;  // lords have theirs elsewhere, and the bosses of stages share one
};

std::vector<int> getFightHeroList(const std::vector<Fighter>&);  // the keys of their own packages, each once

// Each by its first bout, then those who never fight; lords are left out.
std::vector<HeroPvpBean> inOrderOfBouts(std::vector<HeroPvpBean>, const std::vector<PvpFightOneBean>&, int side);
