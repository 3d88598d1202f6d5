#pragma once
#include <vector>

#include "base/point.h"
#include "runtime/ref.h"

class Monster;
class Tower;

// What units ask about each other. A unit exactly at a range is outside it, and a range of 0 holds nobody.
namespace UnitsManager {

// Whom a tower shoots: the monster that the player picked, else the nearest to the base by the way left. Null: nobody.
Monster* getOneMonsterByRange(Point centre, double range, int attackType);

struct Hit {
    Ref<Monster> monster;
    double rate = 0;  // how much of the attack reaches its kind
};
std::vector<Hit> getMonstersByRange(Point centre, double range, int attackType);  // those whom it can harm
std::vector<Ref<Monster>> getMonsterByRange2(Point centre, double range);         // all that live and have arrived
bool isInAttackRange(Point centre, double range, const Monster&);

// Whom a monster's skill turns on; null: no such tower. The first two mark it as taken, so that no other takes it too.
Tower* getTowerByRange(Monster&);         // of the hero who hurt it last
Tower* getRomTower(Monster&);             // any
Tower* getTower1ByRange(const Monster&);  // the first one near it that has blood left
void clearBuffTower();                    // no tower is taken

bool monsterIsAlpha(const Monster&);  // a veiling monster stands near it
bool hadInDanger();                   // a monster is about to reach the base
Point newGuideSkillSeekMonsterPoint();

}  // namespace UnitsManager
