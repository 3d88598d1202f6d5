#include "actions.h"
#include "manager/link/bosses.h"

TEST_F(Links, ofBosses) {
    expect({
        ACTION(enterBossWorldScene, (), "bossBattle", "s9", "19901, side 7"),
        ACTION(enterSuperBossWorldScene, (3), "lords worldBoss", "s11", "13400, 13412"),
        ACTION(toSuperBossAward, (), "BoxAssets", "", ""),
        ACTION(toThousandTowerPanel, (),
               "ownLord ThousandTowerAssets BoxAssets PvpAssets thousandTowerFastFight pvpScene", "179", "13470"),
        ACTION(toThousandTowerRankPanel, (), "", "180", ""),
        ACTION(toThousandToweFightTipPanel, (LIST), "WorldMapAssets", "181", ""),
        ACTION(toHeroTowerScene, (), "HeroTowerAssets heroTowerFight1", "s27", ""),
        ACTION(toHeroTowerRankPanel, (), "", "292", ""),
        ACTION(toHeroTowerChangePanel, (), "", "305", ""),
        ACTION(toFigthBossPanel, (), "", "339", "20501"),
        ACTION(heroBossBeginFight, (), "worldBoss", "", "20505"),
        ACTION(toFigthRewardShowPanel, (), "", "340", ""),
        ACTION(toHurtShowPanel, (), "", "341", "20513"),
        ACTION(toExpeditionScene, (), "ExpeditionAssets PvpAssets arenaIcon iconMovie ExpeditionMc", "s32", "20101"),
        ACTION(toExpeditionWaveInfoPanel, (ID), "pvpHero vexilMix wuXingShow", "", "20113 0 5"),
        ACTION(toExpeditionExchangePanel, (), "ArenaAssets", "321", "20109"),
        ACTION(toSetautoFightBossPanel, (), "SuperBossAssets", "359", ""),
        ACTION(toBossInfoPanel, (), "SuperBossAssets", "370", ""),
        ACTION(tofoodBossBeginFight, (7), "worldBoss", "", "5752 7"),
        ACTION(toKillBossPanel, (), "KillBossAssets", "1016", "9205"),
    });
}
