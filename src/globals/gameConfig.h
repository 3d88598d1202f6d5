#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "base/launch.h"
#include "base/xml.h"

// The configuration of the server that is played on.
struct GameConfigState {
    std::string encrypKey;  // the deployment's `loading_key`
    XmlDocument configXML;
    std::string serverUrl;                              // the game server, with who asks
    std::string server1Url, server1Name, key, roundId;  // a battle-royale match fills these
    std::string serverName, resourcePreUrl;
    bool isReportLoadAsset = false, isReport = false, isDebug = false;
    std::string shareUrl, rankUrl, announceUrl, cdKeyUrl, arenaUrl, bossWarRankUrl, superBossUrl;
    static inline int32_t& platform = Launch.platform;
    std::string lang = "CN";
    int32_t popType = 0;
    bool openStory = false, openNewGuide = false, openPanelReport = false;
    std::vector<std::string> blacklist;  // players who may not play here

    void parseXML(XmlDocument);  // the launch parameters must stand already
    void parseGameXML(const XmlDocument&);

    // Core packages on the content server.
    std::string getGameUrl() const { return startPackage("Game"); }
    std::string getLangUrl() const { return startPackage(lang); }
    std::string getGameWz4Url() const;

private:
    std::string startPackage(const std::string& name) const;
    std::string _version = "1.0.0.2014.0606.99";
};
inline GameConfigState GameConfig;
