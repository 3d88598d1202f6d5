#pragma once
#include "manager/link/link.h"

class HeroVo;

// Heroes: their list, growth and events.
namespace LinkManager {

inline constexpr Link toTrain{.load = {"HeroUpgradeAssets"}, .panel = 7, .shows = true};
inline constexpr Link toHeroRiseStarPanel{.panel = 217};
inline constexpr Link toHeroOpenGridPanel{.panel = 465};
inline constexpr Link toHeroFameHall{.load = {"HeroFameHallAssets"}, .panel = 162, .ask = {11911}};
inline constexpr Link toPet{.load = {"PetAssets", "PetEffect"}, .panel = 276};
inline constexpr Link toHeroGiftPanel{.load = {"heroGiftAssets"}, .panel = 281, .ask = {5421}};
inline constexpr Link toCollectHeroPanel{.load = {"collectHeroAssets"}, .panel = 289, .ask = {5427}};
inline constexpr Link toHeroActivePanel{
    .load = {"HeroActiveAssets", "HeroActiveEffect pvpImgmc/pvpHero8 pvpImgmc/pvpHero2"}, .panel = 437};
inline constexpr Link toActHeroTrainPanel{.load = {"newHerotrainAssets", "newHerotrain"}, .panel = 473, .ask = {5370}};
inline constexpr Link toActHeroTrainRewardPanel{.panel = 474};
inline constexpr Link toHeroDiscountPanel{.load = {"HeroDiscountAssets"}, .panel = 488, .ask = {7054}};
inline constexpr Link toHeroGuessPanel{.load = {"HeroGuessAssets", "HeroGuessEffect"}, .panel = 572, .ask = {3170}};
inline constexpr Link toHeroYellowPanel{
    .load = {"HeroYellowAssets"}, .panel = 268, .askFirst = true, .ask = {{5864, 1}}};

inline constexpr LinkWith<std::shared_ptr<HeroVo>> enterHeroUpgradeScene{{.scene = scenes::HEROUPGRADE_SCENE}};
inline constexpr LinkWith<std::shared_ptr<HeroVo>> toHeroUpgradePanel{{.panel = 7001}};
inline constexpr LinkWith<Long> toHeroSkinPanel{{.load = {"HeroSkinAssets", "HeroSkinEffect"}, .panel = 695}};
inline constexpr LinkWith<int> toHeroGetPanel{{.panel = 331}};

void getHeroList();
void getHeroDispatch(int towerType, int towerLevel, int xIndex, int yIndex);  // 0, 0: nothing is built there yet
void toHeroPostUpPanel(const std::shared_ptr<HeroVo>&, bool open = true);
void toHeroTraitUpPanel(const std::shared_ptr<HeroVo>&);
void toHeroVisitPanel(int heroCode);

}  // namespace LinkManager
