#include "actions.h"
#include "globals/hidePassData.h"
#include "manager/link/campaign.h"

TEST_F(Links, ofCampaign) {
    HidePassData = {.mapId = 3, .waveId = 4};
    expect({
        ACTION(toFightPrizePanel, (), "", "11", ""),
        ACTION(toQuickBattlePanel, (), "WorldMapAssets", "37", ""),
        ACTION(toTranScriptPanel, (), "", "39", "10321 0"),
        ACTION(toWantedPanel, (), "", "40", ""),
        ACTION(warEnd, ({}), "", "s1", "11100"),
        ACTION(dungeonWarEnd, (100110), "", "s3 39", "11100, 10321 100110"),
        ACTION(hideMapWarEnd, (), "", "", "4101 3 4"),
        ACTION(hideSixMapWarEnd, (), "sixYearAssets ExpeditionAssets commanderAssets ExpeditionMc pvpScene", "s1 372",
               "10301 0 1, 5528"),
        ACTION(addAlertNoticeItems, ({}), "", "", ""),
        ACTION(refreshPvpHeroNum, (), "", "", ""),
        ACTION(toDuplicateWorldScene, (), "DuplicateAssets", "s20", ""),
        ACTION(toDuplicateStagePanel, (), "DuplicateAssets monster1000", "213", ""),
        ACTION(toChooseWave, (7, 8), "", "80", ""),
        ACTION(toFastBattlePanel, (), "FastBattle", "472", "32524"),
    });
    HidePassData = {};
}
