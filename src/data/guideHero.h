#pragma once
#include "data/table.h"

// The towers with heroes that help a new player through the first waves. When the build cells open stands in
// towerOpenInfo of globals/guideLimits.h.

struct NewGuideTower {
    struct Talk {
        int time = 0;
        std::string word;
    };
    int towerId = 0, heroCode = 0, heroLV = 0;
    int time = 0;         // milliseconds of the battle until it is built; its talks count alike
    double x = 0, y = 0;  // the build cell
    std::vector<Talk> talkStr;
};
struct NewGuideHelpHeroTempData {
    struct EndTalk {
        int order = 0, code = 0;
        std::string word;
    };
    int waveId = 0;
    std::vector<NewGuideTower> towerList;
    std::vector<EndTalk> endTalkList;  // in the order of the file
};
const Table<NewGuideHelpHeroTempData>& newGuideHelpHeroData();  // by wave
