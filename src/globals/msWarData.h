#pragma once
#include <map>
#include <optional>

#include "base/life.h"
#include "base/point.h"
#include "net/message/championship.h"
#include "net/message/side.h"

struct MSWarType {
    enum Stage : int {
        // clang-format off
        STEP_FIRST = 1, STEP_SECOND, STEP_THIRD, STEP_FUORTH, STEP_FIFTH, STEP_SIXTH, STEP_SEVENTH, STEP_EIGHTH,
        STEP_NINTH, STEP_TENTH, STEP_ELEVENTH, STEP_TWELFTH, STEP_THIRTEENTH, STEP_FOURTEENTH, STEP_FIFTHTEENTH
        // clang-format on
    };
    enum Code : int {  // the views of SideKind::CHAMPIONSHIP
        SERVER_MESSAGE_MY_SCORE = 801,
        SERVER_MESSAGE_HTY_RANK,
        SERVER_MESSAGE_PLAYER_LIST,
        SERVER_MESSAGE_SCENE,
        SERVER_MESSAGE_BATTLE_REPORT,
        SERVER_MESSAGE_CHALLENGE_REPORT,
        SERVER_MESSAGE_BACK_FROM_FIGHT = 901
    };
};

struct MatchAsked {  // what the question for a championship's final ranking carries
    int match = 0;
};

struct MSWarSeat {
    Point at{};
    bool isLeft = true;
    std::optional<SideMatch::Player> playerInfo{};
};
struct MSWarLine {
    Point startPoint{}, middlePoint{}, endPoint{};
    uint32_t color = 0;
};

// The championship across servers.
struct MSWarDataState {
    int curWarStage = MSWarType::STEP_FIRST;
    int matchNum = 1;
    bool isIn32Race = false;
    bool hasBeenObsoleteed = false;  // the player is out of it, so the scores no longer change
    bool hasGetPlayerInfo = false;
    std::vector<std::vector<MSWarSeat>> memberInfoList;  // by tier: 32 seats, 16, ... and the champion's
    std::vector<MSWarLine> lineInfoList;
    std::vector<std::vector<Point>> btnPosInfoList;  // by tier and pair, but for the final
    std::optional<SideMatchScores> myScoreInfoList;
    std::map<int, SideMatchHistory> htyRecordList;  // by match
    std::vector<ChampionshipBet> myBetRecordList;
};
inline MSWarDataState MSWarData;
