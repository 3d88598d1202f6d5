/*
 * Runs the hero links with sample arguments and holds what each one causes against a row of three
 * strings: packages loaded, windows or scenes gone to, and requests sent. The strings have the
 * form that LinkRecord notes, so a changed panel number, package name or request body shows as a
 * differing row.
 */
#include "actions.h"
#include "manager/link/heroes.h"

TEST_F(Links, ofHeroes) {
    // The first number of a request is its type and the rest its body: toHeroVisitPanel given 7
    // sends 5712 with 7 behind it, whereas toHeroGetPanel also takes 7 but sends nothing.
    expect({
        LEADS(getHeroDispatch, (7, 8, 9, 10), "", "", ""),
        LEADS(getHeroList, (), "HeroUpgradeAssets JewelryAstralEffect", "1", ""),
        LEADS(toTrain, (), "HeroUpgradeAssets", "7", ""),
        LEADS(toHeroPostUpPanel, (hero()), "", "22", ""),
        LEADS(toHeroTraitUpPanel, (hero()), "MallAssets", "68", ""),
        LEADS(toHeroRiseStarPanel, (), "", "217", ""),
        LEADS(toHeroFameHall, (), "HeroFameHallAssets", "162", "11911"),
        LEADS(toHeroYellowPanel, (), "HeroYellowAssets", "268", "5864 1"),
        LEADS(toPet, (), "PetAssets PetEffect", "276", ""),
        LEADS(toHeroGiftPanel, (), "heroGiftAssets", "281", "5421"),
        LEADS(toCollectHeroPanel, (), "collectHeroAssets", "289", "5427"),
        LEADS(toHeroGetPanel, (7), "", "331", ""),
        LEADS(toHeroVisitPanel, (7), "VisitAssets", "333", "5712 7"),
        LEADS(toHeroActivePanel, (), "HeroActiveAssets HeroActiveEffect pvpImgmc/pvpHero8 pvpImgmc/pvpHero2", "437",
              ""),
        LEADS(toActHeroTrainPanel, (), "newHerotrainAssets newHerotrain", "473", "5370"),
        LEADS(toActHeroTrainRewardPanel, (), "", "474", ""),
        LEADS(toHeroOpenGridPanel, (), "", "465", ""),
        LEADS(toHeroDiscountPanel, (), "HeroDiscountAssets", "488", "7054"),
        LEADS(toHeroExchangePanel, (), "", "132", ""),
        LEADS(toHeroGuessPanel, (), "HeroGuessAssets HeroGuessEffect", "572", "3170"),
    });
}
