#include "ui/panel/tower/towerMenu.h"

#include "com/zolt/events/eventManager.h"
#include "ui/uiManager.h"
#include "ui/units/tower.h"

void TowerMenu::askForHero(const HeroWanted& wanted) {
    if (!EventManager::hasEventListener(GameEvent::HERO_WANTED)) return;
    UIManager::showMask();  // until the window of the heroes closes
    EventManager::dispatchEvent(GameEvent(GameEvent::HERO_WANTED, wanted));
}

void TowerMenu::open(Tower& tower) {
    if (!tower.heroData()) askForHero({tower.data().type, tower.data().level, tower.cell()});
}
