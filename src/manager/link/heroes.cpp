#include "manager/link/heroes.h"

#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "ui/common/newGuide.h"
#include "ui/panel/tower/towerMenu.h"
#include "vo/heroVo.h"

void LinkManager::getHeroList() {
    if (UserData.inTutorial()) NewGuide::getInstance().fullScreenMask();
    Link{.load = {"HeroUpgradeAssets", "JewelryAstralEffect"}, .panel = 1, .centre = false, .shows = true}();
}
void LinkManager::getHeroDispatch(int towerType, int towerLevel, int xIndex, int yIndex) {
    TowerMenu::askForHero({towerType, towerLevel, {xIndex, yIndex}});
}
void LinkManager::toHeroPostUpPanel(const HeroRef& hero, bool open) {
    if (showIn(22, given(hero)) && open) Link{.panel = 22}();
}
void LinkManager::toHeroTraitUpPanel(const HeroRef& hero) {
    Link{.load = {"MallAssets"}, .panel = 68}.go(given(hero), [grade = hero->grade] {
        if (grade >= HeroGrade::FIRST_RATE && grade <= HeroGrade::PEERLESS)
            ask(11629, std::min<int>(grade, HeroGrade::LEGEND));
    });
}
void LinkManager::toHeroVisitPanel(int heroCode) {
    Link{.load = {"VisitAssets"}, .panel = 333}.then([=] { ask(5712, heroCode); });
}
