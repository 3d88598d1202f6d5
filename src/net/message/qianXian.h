/*
 * Shows the points, two statuses and a log, then lets a player be looked up and sent love with the
 * same request. The reply does not say which of the two kinds it answers.
 */
#pragma once
#include "net/wire/message.h"

// Matchmaking: points earn the right to send love to another player.
struct QianXianRecord {
    // SENT is 2; the default sendType of 0 is neither.
    enum Type : int32_t { RECEIVED = 1, SENT };
    int32_t sendType = 0;
    Long time;
    std::string name;
    void fields(Fields& f) { f(sendType, time, name); }
};

using CG_Act_BuyGoldContact_OpenPanelMessage = Empty<7138>;
struct GC_Act_BuyGoldContact_OpenPanelMessage {
    static constexpr int type = 7139;
    // A score of 1200 lies past FIRST_TIER but short of SECOND_TIER.
    static constexpr int32_t FIRST_TIER = 1000, SECOND_TIER = 5000, USED = 2;
    int32_t score = 0, status1 = 0, status2 = 0;
    std::vector<QianXianRecord> log{};
    Long start{}, end{};
    void fields(Fields& f) { f(score, status1, status2, log, start, end); }
};

struct CG_Act_BuyGoldContact_FriendMessage {
    static constexpr int type = 7140;
    enum Kind : int32_t { LOOK_UP = 1, SEND };
    int32_t kind = LOOK_UP;
    std::string playerId;
    void fields(Fields& f) { f(kind, playerId); }
};
struct GC_Act_BuyGoldContact_FriendMessage {
    static constexpr int type = 7141;
    std::string name;
    int32_t level = 0;
    void fields(Fields& f) { f(name, level); }
};
