#pragma once
#include <optional>
#include <string>
#include <vector>

struct BattleModuleParams {
    std::string battleString;
    unsigned endTalkid = 0;
    bool isChallenged = false, isFirstFight = false, isRecord = false;
    std::optional<std::string> brid, serverid, selfLeaderName, armyLeaderName;
    std::vector<unsigned> talkidList, roundList;  // side by side: what is said in which round

    bool hasTeamNameInfo() const;
    bool hasTalkid(unsigned talkId) const;
    bool isRoundHasTalk(unsigned round) const;
    int getTalkidWithRound(unsigned round) const;  // -1: nothing is said in it
    std::string traceInfo() const;
    void reset();  // keeps who fights and where
};

// How soldier battles are shown. It lasts as long as their scene, from one battle to the next.
struct BattleConfiger {
    BattleModuleParams battlePara;
    bool showAnimation = true, isdoubleSpeed = false;
};
