/*
 * Checks the campaign links, among them those that lead out of a finished fight. dungeonWarEnd
 * shows the order that counts: scene 3 comes before window 39.
 */
#include "actions.h"
#include "globals/hidePassData.h"
#include "manager/link/campaign.h"

TEST_F(Links, ofCampaign) {
    // hideMapWarEnd takes its numbers from here and must ask 4101 3 4.
    HidePassData = {.mapId = 3, .waveId = 4};
    expect({
        LEADS(toFightPrizePanel, (), "", "11", ""),
        LEADS(toQuickBattlePanel, (), "WorldMapAssets", "37", ""),
        LEADS(toTranScriptPanel, (), "", "39", "10321 0"),
        LEADS(toWantedPanel, (), "", "40", ""),
        LEADS(warEnd, ({}), "", "s1", "11100"),
        LEADS(dungeonWarEnd, (100110), "", "s3 39", "11100, 10321 100110"),
        LEADS(hideMapWarEnd, (), "", "", "4101 3 4"),
        LEADS(hideSixMapWarEnd, (), "sixYearAssets ExpeditionAssets commanderAssets ExpeditionMc pvpScene", "s1 372",
              "10301 0 1, 5528"),
        LEADS(addAlertNoticeItems, ({}), "", "", ""),
        LEADS(refreshPvpHeroNum, (), "", "", ""),
        LEADS(toDuplicateWorldScene, (), "DuplicateAssets", "s20", ""),
        LEADS(toDuplicateStagePanel, (), "DuplicateAssets monster1000", "213", ""),
        LEADS(toChooseWave, (7, 8), "", "80", ""),
        LEADS(toFastBattlePanel, (), "FastBattle", "472", "32524"),
    });
    // The Links destructor does not reset this global, so it is done here.
    HidePassData = {};
}
