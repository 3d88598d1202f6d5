#pragma once
#include "data/map.h"

class Tower;

struct HeroWanted {                     // see GameEvent::HERO_WANTED
    int towerType = 0, towerLevel = 0;  // 0: nothing stands there yet
    GridPoint cell{};
};

// What the player is offered at a tower or a free build cell of a map.
namespace TowerMenu {
void askForHero(const HeroWanted&);
void open(Tower&);
void openBuildings(GridPoint);  // the kinds of towers, for a free cell
void closeRemoval();            // the window of the heroes closes what stands beside it
}  // namespace TowerMenu
