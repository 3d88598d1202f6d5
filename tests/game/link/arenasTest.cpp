/*
 * Holds the arena links to the packages, places and requests they promise, one row for each call,
 * and then checks which request askForWindows repeats. Each row goes through LEADS into an Action,
 * which expect runs and compares with the record. Windows may be shared: toFinalPvPHistory and
 * toFuzionHistory both open 377, and just their requests, 21409 and 21505, tell them apart.
 */
#include <gmock/gmock.h>

#include "actions.h"
#include "manager/link/arenas.h"
#include "manager/link/openings.h"
#include "net/message/arena.h"
#include "ui/kit/heroPicker.h"

TEST_F(Links, ofArenas) {
    // The rows run in order on one fixture. The record is cleared between them but the globals are
    // not, so what one link leaves there is still in place for the next.
    expect({
        LEADS(toHeroTemplatePvpSelectPanel, (HeroOffer{}), "PvpAssets", "374", ""),
        LEADS(enterArenaScene, (), "lords", "s6", "side 4 1 0, 30000"),
        LEADS(enterMSArena, (), "lords", "s6", ""),
        LEADS(toMSChoosePanel, ({}), "ArenaAssets", "314", ""),
        LEADS(toTopWarPrize, (), "", "328", ""),
        LEADS(toMSArenaRecordPanel, (), "", "226", ""),
        LEADS(toMSArenaRankPanel, (), "", "227", ""),
        LEADS(toMSArenaTop5Panel, (), "", "237", ""),
        LEADS(toArenaRankPanel, (), "", "49", "side 5 1 6 1"),
        LEADS(getArenaHornMsg, (), "", "", "30003"),
        LEADS(toExchangePanel, (), "", "50", "30009"),
        LEADS(toAreanActivePanel, (), "ArenaActiveAssets", "", "13100"),
        LEADS(toMSWarRulePanel, (), "", "140", ""),
        LEADS(toMSWarBetRulePanel, (), "", "150", ""),
        LEADS(toMSWarBetPanel, (), "", "144", ""),
        LEADS(toMSWarExchangePanel, (), "ArenaAssets", "168", "32009"),
        LEADS(toMSWarScene, (), "", "", "side 9 804 2"),
        LEADS(toMSWarBetRecordPanel, (), "", "", "15005 2"),
        LEADS(toMSWarMyScorePanel, (), "", "", "side 9 801 2"),
        LEADS(toMSWarHistoryRankPanel, (), "", "141", "side 9 802 1"),
        LEADS(toTopWarScene, (), "", "s6", "side 47 961"),
        LEADS(toFinalPvPScene, (), "SuperBossAssets FinalPvP wuXingShow vexilMix finalpvp_equipeffect pvpFight", "s35",
              "21401"),
        LEADS(toFuzionScene, (), "SuperBossAssets FinalPvP wuXingShow vexilMix finalpvp_equipeffect pvpFight", "s38",
              "21501"),
        LEADS(toFinalPvPRank, (), "FinalPvP", "375", "21405"),
        LEADS(toFinalPvPReach, (), "FinalPvP", "376", "21407"),
        LEADS(toFinalPvPHistory, (), "FinalPvP", "377", "21409"),
        LEADS(toFuzionHistory, (), "FinalPvP", "377", "21505"),
        LEADS(toBudokaiScene, (),
              "lords BudokaiAssets BudokaiEffect BudokaiFace wuXingShow vexilMix finalpvp_equipeffect BudokaiTxt",
              "s41", "21901"),
        LEADS(toBudokaiBattleScene, (), "", "s42", ""),
        LEADS(toNewArenaScene, (), "NewArenaAssets VipAssets", "s54", "32400"),
    });
}

TEST_F(Links, theArenasAcrossServersAreAskedForAgainWithTheirScene) {
    LinkManager::toTopWarScene();
    LinkManager::toMSChoosePanel({});  // a choice of another one, which he has not made yet
    // Drops the request that toTopWarScene sent itself, so the one expected below can come from
    // askForWindows alone. Had the choice panel replaced the arena he is in, another request would
    // appear.
    record.clear();
    askForWindows();
    EXPECT_THAT(record.asks, testing::ElementsAre("side 47 961"));
}
