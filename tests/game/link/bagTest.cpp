#include "actions.h"
#include "manager/link/bag.h"

TEST_F(Links, ofBag) {
    expect({
        ACTION(toBag, (), "", "3", ""),
        ACTION(buyMax, (7), "", "", "11012 7"),
        ACTION(toUseProp, (7, 8, 9, BagItemVo()), "MallAssets", "28", ""),
        ACTION(toCommonUseProp, (BagItemVo(), "x", Call()), "MallAssets", "28", ""),
        ACTION(multiOpenPanel, (BagItemVo()), "", "", ""),
        ACTION(toCollectionForPanel, (), "ShareAssets", "60", "21002, 21000"),
        ACTION(toNumberChoosePanel, ("x", "y", 7, [](int) {}), "", "107", ""),
        ACTION(toHorseScene, (), "HorseAssets", "s15", ""),
        ACTION(toHorsePanel, (), "HorseAssets", "", "6100"),
        ACTION(toHorseStrongPanel, (7), "HorseAssets", "177", "6139"),
        ACTION(toHorseStrongBatchPanel, (), "HorseAssets", "182", ""),
        ACTION(toHorseGetCartoonPanel, (LIST, {}), "HorseGetShine GetHorse", "183", ""),
        ACTION(toHorseMatch, (7, LIST), "horseMatch", "197", ""),
        ACTION(toGambleHorsePanel, (), "HorseAssets horseMatch", "198", "6124"),
        ACTION(toHorseExperiencePanel, (), "", "199", "6126"),
        ACTION(toGambleHorseExchangePanel, (), "ArenaAssets", "200", "6116"),
        ACTION(toGambleHorseAwardPanel, (), "", "201", ""),
        ACTION(toSelectGiftPanel, (), "BagAssets", "458", ""),
    });
}
