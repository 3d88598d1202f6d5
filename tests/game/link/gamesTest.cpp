#include "actions.h"
#include "manager/link/games.h"

TEST_F(Links, ofGames) {
    expect({
        ACTION(toMonoPolyPanel, (), "MonoPolyAssets monoPolyEffect pvpHero pvpImgmc/pvpHero20", "220", "19100 0"),
        ACTION(toMonoPolyBetPanel, (), "", "221", ""),
        ACTION(toMonoPolyRewardPanel, (), "", "219", ""),
        ACTION(toCatchTreasureScene, (), "CatchTreasureAssets CatchTreasure", "s23", "28021"),
        ACTION(toMoneyTreePanel, (), "MoneyTreeAssets moneyTree", "297", ""),
        ACTION(toMoneyTreeScene, (7, true), "", "s29", ""),
        ACTION(toCockFightPanel, (), "CockFightAssets CockFightEffect", "448", "19935"),
        ACTION(toEatchickenPanel, (), "lords eatChickenAssets eatChickenMc roleTower", "514", "32581"),
        ACTION(toEatchickenScene, (), "", "s53", ""),
        ACTION(toEatShowGetPanel, (7, LIST), "", "516", ""),
        ACTION(toEatResultPanel, (7, 8, 9, LIST), "", "517", ""),
        ACTION(toEatRankPanel, (7), "", "518", "32609 1 0 9"),
        ACTION(toCornucopiaPanel, (), "cornucopiaAssets cornucopiaMc", "772", "4450"),
    });
}
