#pragma once
#include <map>
#include <optional>

#include "net/message/side.h"

// The championship across servers.
struct MSWarDataState {
    int matchNum = 0;                // 0: not known yet
    bool hasBeenObsoleteed = false;  // the player is out of it, so the scores no longer change
    std::optional<SideMatchScores> myScoreInfoList;
    std::map<int, SideMatchHistory> htyRecordList;  // by match
};
inline MSWarDataState MSWarData;
