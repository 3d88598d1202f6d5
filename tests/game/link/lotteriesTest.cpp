/*
 * Holds the links of the games of chance and their shops against the packages, places and requests
 * expected of them. The message and panel headers are needed for the argument types alone: result
 * windows are handed a whole result, and a default-made one is enough because the rows compare
 * where an action leads, not what the window then displays.
 */
#include "actions.h"
#include "manager/link/lotteries.h"
#include "net/message/lottery.h"
#include "ui/panel/cliffordResult.h"
#include "ui/panel/gamble/crazyPacks.h"
#include "ui/panel/gamble/gambleResult.h"

TEST_F(Links, ofLotteries) {
    // Some rows differ in little, and that little is what tells them apart: toCostTurnPanel and
    // toTurnTablePanel both send 5565, the first with 0 for window 424, the second with 1 for
    // window 388, and the first also loads ownLord. An empty place means that no window or scene
    // was opened, as for toEventLinkPanel, which still loads two packages and sends 26120 with 1.
    expect({
        LEADS(toFreeCallHero, (), "FreeCallHeroAssets", "125", ""),
        LEADS(toBallGame, (), "FootballAssets", "193", "11411"),
        LEADS(toDreamPanel, (), "dreamAssets slotEffect", "249", "13550"),
        LEADS(toGamble, (), "MallAssets GambleMc", "30", "29000"),
        LEADS(toGambleResult, (GambleResult{}), "", "31", ""),
        LEADS(toGambleStorePanel, (), "MallAssets", "173", ""),
        LEADS(toPub, (), "MallAssets heroGetMovie PubEffect CrazyCardEffect PubEffect2", "8", ""),
        LEADS(toLotteryPanel, (), "LotteryAssets lottery", "127", "19880"),
        LEADS(toMyLotteryPanel, (), "LotteryAssets lottery", "134", "19884"),
        LEADS(toSoltMachine, (std::vector<LotteryPrizeBean>(1)), "", "", ""),
        LEADS(toLuckyStar, (), "LuckyStarAssets", "265", "5417"),
        LEADS(toTurnSanguoPanel, (), "turnSanguoAssets qmChangeAssets TurnPlateAssets turnPlate", "279", "5060"),
        LEADS(toLuckyBoxPanel, (), "MallAssets LuckyBoxTurnplate turnPlateNew", "291", ""),
        LEADS(toCliffordShopPanel, (), "CliffordAssets TurnPlateAssets turnPlate", "312", "16070"),
        LEADS(toCliffordResultPanel, (CliffordResult{}), "CliffordAssets TurnPlateAssets MonoPolyAssets", "313", ""),
        LEADS(toPokerScene, (), "poker pokerEffect", "s37", "5536"),
        LEADS(toCostTurnPanel, (), "ownLord TurnPlateNewAssets costTurnAssets turnPlateNew monoPolyEffect", "424",
              "5565 0"),
        LEADS(toTurnTablePanel, (), "TurnPlateNewAssets costTurnAssets turnPlateNew monoPolyEffect", "388", "5565 1"),
        LEADS(toTurnBetPanel, (), "TurnPlateNewAssets costTurnAssets turnPlateNew monoPolyEffect", "431", ""),
        LEADS(toCrazyBuyPanel, (CrazyPacks{}), "", "406", ""),
        LEADS(toCrazyAnminBuyPanel, (CrazyPacks{}), "MallAssets", "402", ""),
        LEADS(toTreasurePanel, (), "treasureAssets", "427", ""),
        LEADS(toTreasureGetPanel, (), "treasureAssets", "428", "16601 4"),
        LEADS(toDrawCardPanel, (), "drawcardAssets DrawCardEffect", "543", "7230"),
        LEADS(toEventLinkPanel, (), "EventLinkAssets EventLinkEffect", "", "26120 1"),
        LEADS(toMstchingPanel, (), "mstchingAssets", "567", "3140"),
        LEADS(toMysticalStorePanel, (), "MysticalStoreAssets MonoPolyAssets MysticalStoreEffect", "574", "3190"),
    });
}
