/*
 * Fills the service addresses from two sources: useBuiltIn() takes four from the deployment's
 * settings, init() reads the server's configuration by element and attribute. Both deal with
 * socketUrl, inviteRechargeUrl and newPvpBattleUrl, so the order of the calls matters for these.
 * s1ChatUrl comes from the settings alone.
 */
#include "globals/serverParam.h"

#include <pugixml.hpp>

#include "base/settings.h"
#include "base/xml.h"
#include "globals/gameConfig.h"

void ServerParamState::useBuiltIn() {
    s1ChatUrl = setting("s1ChatUrl");
    socketUrl = setting("socketUrl");
    inviteRechargeUrl = setting("inviteRechargeUrl");
    newPvpBattleUrl = setting("newPvpBattleUrl");
}

void ServerParamState::init() {
    const auto& config = GameConfig.configXML;
    // Each entry names an element, the field to fill and the attribute to read. One element may
    // serve several fields: unionWarReportUrl feeds three, and socketUrl gives both the address
    // and the port.
    readFields(config, {{"shareUrl", &shareUrl, "url"},
                        {"rankUrl", &rankUrl, "url"},
                        {"announceUrl", &announceUrl, "url"},
                        {"cdKeyUrl", &cdKeyUrl, "url"},
                        {"arenaUrl", &arenaUrl, "url"},
                        {"bossWarRankUrl", &bossWarRankUrl, "url"},
                        {"superBossUrl", &superBossUrl, "url"},
                        {"msWarUrl", &msWarUrl, "url"},
                        {"unionBossUrl", &unionBossUrl, "url"},
                        {"unionWarReportUrl", &unionWarReportUrl, "url"},
                        {"unionWarReportUrl", &guildWarRecordUrl, "url"},
                        {"unionWarReportUrl", &newPvpBattleUrl, "url"},
                        {"mSArenaUrl", &mSArenaUrl, "url"},
                        {"mSArena1Url", &mSArena1Url, "url"},
                        {"mSArena2Url", &mSArena2Url, "url"},
                        {"mSArena3Url", &mSArena3Url, "url"},
                        {"mSTopWarUrl", &mSTopWarUrl, "url"},
                        {"superManRankUrl", &superManRankUrl, "url"},
                        {"battle3V3Url", &battle3V3Url, "url"},
                        {"cityBattleUrl", &cityBattleUrl, "url"},
                        {"socketUrl", &socketUrl, "url"},
                        {"socketUrl", &socketport, "port"}});
    // config is tested before it is dereferenced, so a missing document ends in the built-in
    // address just as a missing element does.
    if (config && config->document_element().child("inviteRechargeUrl"))
        readFields(config, {{"inviteRechargeUrl", &inviteRechargeUrl, "url"}});
    else
        inviteRechargeUrl = setting("inviteRechargeUrl");
}
