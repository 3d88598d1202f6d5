#pragma once
#include "data/hero.h"
#include "data/map.h"
#include "data/monster.h"
#include "data/table.h"

struct SixWarMapTemplateData : MapTemplateData {  // a map of the reverse defence
    struct Tower {
        std::string pointX, pointY;
        int towerHero = 0;  // the hero who mans it
    };
    struct PutPoint {
        int x = 0, y = 0;  // on this screen
        int path = 0;      // where a monster dropped here walks
    };
    std::array<Tower, 9> mapTower;
    int poker = 0;
    std::vector<PutPoint> putMonsterPoint;
    int grade = 0;  // in no column
    std::vector<std::string> needMonster;
};
const SparseList<SixWarMapTemplateData>& sixYearmapData();

struct SixMonsterTemplateData : MonsterTemplateData {
    int grade = 0;        // quality
    int costAbility = 0;  // the magic that a drop costs
    int activation = 0;
    std::string picture;  // of the monster in the bag
    std::string monsterDomainType;
};
const Table<SixMonsterTemplateData>& sixYearMonsterData();

struct SixHeroTempalteData : HeroTemplateData {
    int trait = 0;
};
const Table<SixHeroTempalteData>& sixYearheroData();
