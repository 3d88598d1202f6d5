/*
 * Checks the links to bosses, towers and expeditions against their promised packages, places and
 * requests. Links that send the same request can still differ in the rest: toFigthBossPanel and
 * heroBossBeginFight both ask 20501, but the first opens window 339 and the second fetches
 * worldBoss and opens nothing.
 */
#include "actions.h"
#include "manager/link/bosses.h"

TEST_F(Links, ofBosses) {
    // Numbers passed to a link show up in its request: toExpeditionWaveInfoPanel gets ID, which is
    // {0, 5}, and so must ask 20113 0 5.
    expect({
        LEADS(enterBossWorldScene, (), "bossBattle", "s9", "side 7, 19901"),
        LEADS(enterSuperBossWorldScene, (3), "lords worldBoss", "s11", "13400, 13412"),
        LEADS(toSuperBossAward, (), "BoxAssets", "", ""),
        LEADS(toThousandTowerPanel, (),
              "ownLord ThousandTowerAssets BoxAssets PvpAssets thousandTowerFastFight pvpScene", "179", "13470"),
        LEADS(toThousandTowerRankPanel, (), "", "180", ""),
        LEADS(toThousandToweFightTipPanel, (), "WorldMapAssets", "181", ""),
        LEADS(toHeroTowerScene, (), "HeroTowerAssets heroTowerFight1", "s27", ""),
        LEADS(toHeroTowerRankPanel, (), "", "292", ""),
        LEADS(toHeroTowerChangePanel, (), "", "305", ""),
        LEADS(toFigthBossPanel, (), "", "339", "20501"),
        LEADS(heroBossBeginFight, (), "worldBoss", "", "20501"),
        LEADS(toFigthRewardShowPanel, (), "", "340", ""),
        LEADS(toHurtShowPanel, (), "", "341", "20513"),
        LEADS(toExpeditionScene, (), "ExpeditionAssets PvpAssets arenaIcon iconMovie ExpeditionMc", "s32", "20101"),
        LEADS(toExpeditionWaveInfoPanel, (ID), "pvpHero vexilMix wuXingShow", "", "20113 0 5"),
        LEADS(toExpeditionExchangePanel, (), "ArenaAssets", "321", "20109"),
        LEADS(toSetautoFightBossPanel, (), "SuperBossAssets", "359", ""),
        LEADS(toBossInfoPanel, (), "SuperBossAssets", "370", ""),
        LEADS(tofoodBossBeginFight, (7), "worldBoss", "", ""),
        LEADS(toKillBossPanel, (), "KillBossAssets", "1016", "9205"),
    });
}
