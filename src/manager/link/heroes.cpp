/*
 * Opens the windows and scenes for the list, growth and events of heroes. Most ways are constant
 * rows that Link::go carries out; the functions add what a row cannot hold, such as a request that
 * depends on the hero's grade. Heroes travel as shared pointers, so the window shows the same
 * object that the caller holds and not a copy.
 */
#include "manager/link/heroes.h"

#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "net/message/heroEvents.h"
#include "net/message/heroGrowth.h"
#include "net/message/heroVisit.h"
#include "net/message/openEggs.h"
#include "ui/common/newGuide.h"
#include "ui/panel/tower/towerMenu.h"
#include "vo/heroVo.h"

namespace LinkManager {

const Link toTrain{.load = {"HeroUpgradeAssets"}, .panel = 7, .shows = true};
const Link toHeroRiseStarPanel{.panel = 217};
const Link toHeroOpenGridPanel{.panel = 465};
const Link toHeroFameHall{.load = {"HeroFameHallAssets"}, .panel = 162, .ask = {CG_SROAD_INFOMessage{}}};
const Link toPet{.load = {"PetAssets", "PetEffect"}, .panel = 276};
const Link toHeroGiftPanel{.load = {"heroGiftAssets"}, .panel = 281, .ask = {CG_HeroGift_InfosMessage{}}};
const Link toCollectHeroPanel{.load = {"collectHeroAssets"}, .panel = 289, .ask = {CG_HeroAct_InfosMessage{}}};
const Link toHeroActivePanel{.load = {"HeroActiveAssets", "HeroActiveEffect pvpImgmc/pvpHero8 pvpImgmc/pvpHero2"},
                             .panel = 437};
const Link toActHeroTrainPanel{
    .load = {"newHerotrainAssets", "newHerotrain"}, .panel = 473, .ask = {CG_Act_OpenEggs_OpenpanelMessage{}}};
const Link toActHeroTrainRewardPanel{.panel = 474};
const Link toHeroDiscountPanel{.load = {"HeroDiscountAssets"}, .panel = 488, .ask = {CG_Act_Poker_OpenPanelMessage{}}};
const Link toHeroGuessPanel{
    .load = {"HeroGuessAssets", "HeroGuessEffect"}, .panel = 572, .ask = {CG_HeroGuess_OpenMessage{}}};
// Asked before the window opens, so the request goes out even if window 268 does not exist.
const Link toHeroYellowPanel{
    .load = {"HeroYellowAssets"}, .panel = 268, .askFirst = true, .ask = {CG_YELLOWDIAMON_REFERENCEMessage{}}};
const Link toHeroExchangePanel{.panel = 132};
// A call without a hero hands the scene a null pointer.
const LinkWith<std::shared_ptr<HeroVo>> enterHeroUpgradeScene{{.scene = scenes::HEROUPGRADE_SCENE}};
const LinkWith<std::shared_ptr<HeroVo>> toHeroUpgradePanel{{.panel = 7001}};
const LinkWith<Long> toHeroSkinPanel{{.load = {"HeroSkinAssets", "HeroSkinEffect"}, .panel = 695}};
const LinkWith<int> toHeroGetPanel{{.panel = 331}};

}  // namespace LinkManager

void LinkManager::getHeroList() {
    // Told before the link starts, because the window opens at the end of loading, which may take
    // a while.
    NewGuide::getInstance().awaitWindow();
    Link{.load = {"HeroUpgradeAssets", "JewelryAstralEffect"}, .panel = 1, .centre = false, .shows = true}();
}
void LinkManager::getHeroDispatch(int towerType, int towerLevel, int xIndex, int yIndex) {
    TowerMenu::askForHero({towerType, towerLevel, {xIndex, yIndex}});
}
void LinkManager::toHeroPostUpPanel(const HeroRef& hero, bool open) {
    // The window is filled first and opened afterwards, and just if it took the hero. With open
    // false this merely refreshes what it shows.
    if (showIn(22, given(hero)) && open) Link{.panel = 22}();
}
void LinkManager::toHeroTraitUpPanel(const HeroRef& hero) {
    // The hero must not be null, as its grade is read at once, before loading. The request waits
    // in the callback, which is not reached if the window does not take the hero. Grades outside
    // FIRST_RATE to PEERLESS ask nothing, and one above LEGEND asks as LEGEND.
    Link{.load = {"MallAssets"}, .panel = 68}.go(given(hero), [grade = hero->grade] {
        if (grade >= HeroGrade::FIRST_RATE && grade <= HeroGrade::PEERLESS)
            ask(CG_Get_God_CountMessage{std::min<int>(grade, HeroGrade::LEGEND)});
    });
}
void LinkManager::toHeroVisitPanel(int heroCode) {
    Link{.load = {"VisitAssets"}, .panel = 333, .ask = {CG_VisitHero_InfoMessage{heroCode}}}();
}
