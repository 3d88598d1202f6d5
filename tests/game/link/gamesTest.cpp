/*
 * Checks the links to the games against their promised packages, places and requests. Package
 * names are split at white space, so pvpImgmc/pvpHero20 counts as one.
 */
#include "actions.h"
#include "manager/link/games.h"
#include "net/message/battleRoyale.h"

TEST_F(Links, ofGames) {
    // toEatRankPanel must ask 32609 1 0 9, which ends in the player id {0, 9} set by the Links
    // constructor; the 7 passed to it is not sent.
    expect({
        LEADS(toMonoPolyPanel, (), "ownLord MonoPolyAssets monoPolyEffect pvpHero pvpImgmc/pvpHero20", "220",
              "19100 0"),
        LEADS(toMonoPolyBetPanel, (), "", "221", ""),
        LEADS(toMonoPolyRewardPanel, (), "", "219", ""),
        LEADS(toCatchTreasureScene, (), "CatchTreasureAssets CatchTreasure", "s23", "28021"),
        LEADS(toMoneyTreePanel, (), "MoneyTreeAssets moneyTree", "297", ""),
        LEADS(toMoneyTreeScene, (7, true), "", "s29", ""),
        LEADS(toCockFightPanel, (), "CockFightAssets CockFightEffect", "448", "19935"),
        LEADS(toEatchickenPanel, (), "lords eatChickenAssets eatChickenMc roleTower", "514", "32581"),
        LEADS(toEatchickenScene, (), "", "s53", ""),
        LEADS(toEatShowGetPanel, (7, LIST), "", "516", ""),
        LEADS(toEatResultPanel, (7, 8, 9, std::vector<RoyaleHurt>()), "", "517", ""),
        LEADS(toEatRankPanel, (7), "", "518", "32609 1 0 9"),
        LEADS(toCornucopiaPanel, (), "cornucopiaAssets cornucopiaMc", "772", "4450"),
    });
}
