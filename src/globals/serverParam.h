#pragma once
#include <cstdint>
#include <string>

// The addresses of the services beside the game server. Some have a built-in one, which the deployment's settings give
// under the field's own name.
struct ServerParamState {
    std::string shareUrl, rankUrl, announceUrl, cdKeyUrl, arenaUrl, bossWarRankUrl, superBossUrl, msWarUrl;
    std::string unionBossUrl, unionWarReportUrl, guildWarRecordUrl;
    std::string mSArenaUrl, mSArena1Url, mSArena2Url, mSArena3Url, mSTopWarUrl, superManRankUrl;
    std::string s1ChatUrl, battle3V3Url, cityBattleUrl;
    std::string socketUrl;
    int32_t socketport = 8005;
    std::string inviteRechargeUrl, newPvpBattleUrl;

    void useBuiltIn();
    void init();  // from the configuration of the server
};
inline ServerParamState ServerParam;
