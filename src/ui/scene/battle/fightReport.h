#pragma once
#include "net/message/warEnd.h"

// Who fought, as the ends of all wave battles tell the server.
std::vector<FightingHero> fightingHeroes();
std::vector<FightingTower> fightingTowers();
