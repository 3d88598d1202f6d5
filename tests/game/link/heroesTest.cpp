#include "actions.h"
#include "manager/link/heroes.h"

TEST_F(Links, ofHeroes) {
    expect({
        ACTION(getHeroDispatch, (7, 8, 9, 10), "", "", ""),
        ACTION(getHeroList, (), "HeroUpgradeAssets JewelryAstralEffect", "1", ""),
        ACTION(toTrain, (), "HeroUpgradeAssets", "7", ""),
        ACTION(toHeroPostUpPanel, (hero()), "", "22", ""),
        ACTION(toHeroTraitUpPanel, (hero()), "MallAssets", "68", ""),
        ACTION(toHeroRiseStarPanel, (), "", "217", ""),
        ACTION(toHeroFameHall, (), "HeroFameHallAssets", "162", "11911"),
        ACTION(toHeroYellowPanel, (), "HeroYellowAssets", "268", "5864 1"),
        ACTION(toPet, (), "PetAssets PetEffect", "276", ""),
        ACTION(toHeroGiftPanel, (), "heroGiftAssets", "281", "5421"),
        ACTION(toCollectHeroPanel, (), "collectHeroAssets", "289", "5427"),
        ACTION(toHeroGetPanel, (7), "", "331", ""),
        ACTION(toHeroVisitPanel, (7), "VisitAssets", "333", "5712 7"),
        ACTION(toHeroActivePanel, (), "HeroActiveAssets HeroActiveEffect pvpImgmc/pvpHero8 pvpImgmc/pvpHero2", "437",
               ""),
        ACTION(toActHeroTrainPanel, (), "newHerotrainAssets newHerotrain", "473", "5370"),
        ACTION(toActHeroTrainRewardPanel, (), "", "474", ""),
        ACTION(toHeroOpenGridPanel, (), "", "465", ""),
        ACTION(toHeroDiscountPanel, (), "HeroDiscountAssets", "488", "7054"),
        ACTION(toHeroGuessPanel, (), "HeroGuessAssets HeroGuessEffect", "572", "3170"),
    });
}
