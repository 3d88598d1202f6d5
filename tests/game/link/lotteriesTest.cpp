#include "actions.h"
#include "manager/link/lotteries.h"

TEST_F(Links, ofLotteries) {
    expect({
        ACTION(toFreeCallHero, (), "FreeCallHeroAssets", "125", ""),
        ACTION(toBallGame, (), "FootballAssets", "193", "11411"),
        ACTION(toDreamPanel, (), "dreamAssets slotEffect", "249", "13550"),
        ACTION(toGamble, (), "MallAssets GambleMc", "30", "29000"),
        ACTION(toGambleResult, (LIST, 7, 1), "", "31", ""),
        ACTION(toGambleStorePanel, (), "MallAssets", "173", ""),
        ACTION(toPub, (), "MallAssets heroGetMovie PubEffect CrazyCardEffect PubEffect2", "8", ""),
        ACTION(toLotteryPanel, (), "LotteryAssets lottery", "127", "19880"),
        ACTION(toMyLotteryPanel, (), "LotteryAssets lottery", "134", "19884"),
        ACTION(toSoltMachine, (LIST), "", "", ""),
        ACTION(toLuckyStar, (), "LuckyStarAssets", "265", "5417"),
        ACTION(toTurnSanguoPanel, (), "turnSanguoAssets qmChangeAssets TurnPlateAssets turnPlate", "279", "5060"),
        ACTION(toLuckyBoxPanel, (), "MallAssets LuckyBoxTurnplate turnPlateNew", "291", ""),
        ACTION(toCliffordShopPanel, (), "CliffordAssets TurnPlateAssets turnPlate", "312", "16070"),
        ACTION(toCliffordResultPanel, (LIST, 0), "CliffordAssets TurnPlateAssets MonoPolyAssets", "313", ""),
        ACTION(toPokerScene, (), "poker pokerEffect", "s37", "5536"),
        ACTION(toCostTurnPanel, (), "TurnPlateNewAssets costTurnAssets turnPlateNew monoPolyEffect", "424", "5565 0"),
        ACTION(toTurnTablePanel, (), "TurnPlateNewAssets costTurnAssets turnPlateNew monoPolyEffect", "388", "5565 1"),
        ACTION(toTurnBetPanel, (), "TurnPlateNewAssets costTurnAssets turnPlateNew monoPolyEffect", "431", ""),
        ACTION(toCrazyAnminBuyPanel, (LIST), "MallAssets", "402", ""),
        ACTION(toTreasurePanel, (), "treasureAssets", "427", ""),
        ACTION(toTreasureGetPanel, (), "treasureAssets", "428", "16601 4"),
        ACTION(toDrawCardPanel, (), "drawcardAssets DrawCardEffect", "543", "7230"),
        ACTION(toEventLinkPanel, (), "EventLinkAssets EventLinkEffect", "", "26120 1"),
        ACTION(toMstchingPanel, (), "mstchingAssets", "567", "3140"),
        ACTION(toMysticalStorePanel, (), "MysticalStoreAssets MonoPolyAssets MysticalStoreEffect", "574", "3190"),
    });
}
