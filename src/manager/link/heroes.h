/*
 * Declares the ways into the windows and scenes of heroes, called alike whether they are rows or
 * functions.
 */
#pragma once
#include "manager/link/link.h"

class HeroVo;

// Heroes: their list, growth and events.
namespace LinkManager {

extern const Link toTrain, toHeroRiseStarPanel, toHeroOpenGridPanel, toHeroFameHall, toPet, toHeroGiftPanel,
    toCollectHeroPanel, toHeroActivePanel, toActHeroTrainPanel, toActHeroTrainRewardPanel, toHeroDiscountPanel,
    toHeroGuessPanel, toHeroYellowPanel, toHeroExchangePanel;

// The pointer is shared, so the hero stays alive while packages are still loading.
extern const LinkWith<std::shared_ptr<HeroVo>> enterHeroUpgradeScene;
extern const LinkWith<std::shared_ptr<HeroVo>> toHeroUpgradePanel;
extern const LinkWith<Long> toHeroSkinPanel;
extern const LinkWith<int> toHeroGetPanel;

void getHeroList();
void getHeroDispatch(int towerType, int towerLevel, int xIndex, int yIndex);  // 0, 0: nothing is built there yet
void toHeroPostUpPanel(const std::shared_ptr<HeroVo>&, bool open = true);
// Needs a real hero: unlike the rows above, it reads the grade right away.
void toHeroTraitUpPanel(const std::shared_ptr<HeroVo>&);
void toHeroVisitPanel(int heroCode);

}  // namespace LinkManager
