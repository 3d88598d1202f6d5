/*
 * Turns the server's configuration document into settings and builds the addresses of the game
 * server and the core packages. Besides its own fields it sets the global debug state, the
 * resource mode and the platform flags. The package addresses start with the resource address, so
 * they are right only after parseXML has run.
 */
#include "globals/gameConfig.h"

#include "base/number.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/row.h"
#include "globals/platformParam.h"

namespace {

constexpr std::string_view PACKAGE = ".pkg";

}  // namespace

void GameConfigState::parseXML(XmlDocument document) {
    configXML = std::move(document);
    std::string address, reports, players;
    int32_t debug = 0;
    // Entries with a third name take that attribute of the element, so "server" is read twice, for
    // its host name and its address.
    readFields(configXML, {{"version", &_version},
                           {"server", &serverName, "hostname"},
                           {"server", &address, "url"},
                           {"resource", &resourcePreUrl, "url"},
                           {"isReport", &reports},
                           {"isDebug", &debug},
                           {"openStory", &openStory},
                           {"openNewGuide", &openNewGuide},
                           {"openPanelReport", &openPanelReport},
                           {"blacklist", &players},
                           {"platform", &platform},
                           {"lang", &lang},
                           {"popType", &popType},
                           {"shareUrl", &shareUrl, "url"},
                           {"rankUrl", &rankUrl, "url"},
                           {"announceUrl", &announceUrl, "url"},
                           {"cdKeyUrl", &cdKeyUrl, "url"},
                           {"arenaUrl", &arenaUrl, "url"},
                           {"bossWarRankUrl", &bossWarRankUrl, "url"},
                           {"superBossUrl", &superBossUrl, "url"}});

    // One text holds two switches: "1,0" reports asset loading but nothing else, and a lone "1"
    // leaves the second off.
    const auto switches = splitText(reports, ",");
    isReportLoadAsset = toInt(switches[0]) != 0;
    isReport = switches.size() > 1 && toInt(switches[1]) != 0;
    blacklist = splitText(players, ",");
    isDebug = debug != 0;
    serverUrl = address + "?uid=" + GameParam.uid + "&ran=" + GameParam.ran;
    // From here on this platform counts as the blue one, and only the flag still tells them apart.
    // As platform is a reference to the launch setting, the change shows there too.
    if (platform == PlatformParamState::QQ_3366) {
        platform = PlatformParamState::QQ_BLUE;
        PlatformParam.isQQ3366 = true;
    }
    // Any debug value but 0 sets the member isDebug, which drops the server folder from package
    // addresses; only 1 also switches the global state and extends the server address.
    if (debug == 1) {
        Global.isDebug = true;
        ResourceMode.mode = ResourceMode.NORMAL;
        serverUrl += "&pf=" + GameParam.pf + "&debug=ran";
    }
}

void GameConfigState::parseGameXML(const XmlDocument& document) {
    if (!document) return;
    readFields(document, {{"version", &_version}});
    Global.version = _version;
}

std::string GameConfigState::startPackage(const std::string& name) const {
    std::string folder;
    // Servers up to 1 have a folder of their own, those from 1000 on share one, and the rest use
    // the root: server 1 gets "s1/Game.pkg", server 500 "Game.pkg", server 1200 "s1000/Game.pkg".
    if (!isDebug && GameParam.sNum <= 1)
        folder = "s" + std::to_string(GameParam.sNum) + "/";
    else if (!isDebug && GameParam.sNum >= 1000)
        folder = "s1000/";
    return resourcePreUrl + folder + name + std::string(PACKAGE);
}

// Skips startPackage, so this package lies in the root for every server.
std::string GameConfigState::getGameWz4Url() const { return resourcePreUrl + "Game.wz4" + std::string(PACKAGE); }
