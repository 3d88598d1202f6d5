#pragma once

// The wave battle that has just been fought, and what it has opened.
struct CampaignDataState {
    int fightResult = -99;         // winNum or loseNum of GlobalVarData
    int dungeonId = 0;             // 0: a wave of the campaign
    int mapId = 0, levelType = 0;  // of the dungeon
    bool isFirepower = false;      // an activity makes skills free
    bool isFirstWin = false;
    bool hadNewMap = false, hadNewChapter = false;  // the world map shows it and takes it back
};
inline CampaignDataState CampaignData;
