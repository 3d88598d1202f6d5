/*
 * Checks the links around the bag, its props and the horses against the packages, windows, scenes
 * and requests they promise. Different links may lead to one window with different arguments, as
 * toUseProp and toCommonUseProp do with 28.
 */
#include "actions.h"
#include "manager/link/bag.h"
#include "net/message/horse.h"
#include "net/message/horseRace.h"

TEST_F(Links, ofBag) {
    // An empty column is a promise too: toHorsePanel fetches its package and asks 6100 but must
    // open nothing yet. Requests are compared in order, so toCollectionForPanel has to ask 21002
    // before 21000.
    expect({
        LEADS(toBag, (), "", "3", ""),
        LEADS(toBagTab, (3), "", "3", ""),
        LEADS(buyMax, (7), "", "", "11012 7"),
        LEADS(toUseProp, (7, 8, 9, BagItemVo()), "MallAssets", "28", ""),
        LEADS(toCommonUseProp, (BagItemVo(), "x", Call()), "MallAssets", "28", ""),
        LEADS(multiOpenPanel, (BagItemVo()), "", "", ""),
        LEADS(toCollectionForPanel, (), "ShareAssets", "60", "21002, 21000"),
        LEADS(toNumberChoosePanel, ("x", "y", 7, [](int) {}), "", "107", ""),
        LEADS(toHorseScene, (), "HorseAssets", "s15", "6100"),
        LEADS(toHorsePanel, (), "HorseAssets", "", "6100"),
        LEADS(toHorseStrongPanel, (7), "HorseAssets", "177", "6139"),
        LEADS(toHorseStrongBatchPanel, (ID), "HorseAssets", "182", ""),
        LEADS(toHorseGetCartoonPanel, (std::vector<GC_freshHorseMessage::Caught>(1), {}), "HorseGetShine GetHorse",
              "183", ""),
        LEADS(toHorseMatch, (7, std::vector<RaceRunner>(8)), "horseMatch", "197", ""),
        LEADS(toGambleHorsePanel, (), "HorseAssets horseMatch", "198", "6124"),
        LEADS(toHorseExperiencePanel, (), "", "199", "6126"),
        LEADS(toGambleHorseExchangePanel, (), "ArenaAssets", "200", "6116"),
        LEADS(toGambleHorseAwardPanel, (GC_HR_RaceMessage()), "", "201", ""),
        LEADS(toSelectGiftPanel, (), "BagAssets", "458", ""),
    });
}
