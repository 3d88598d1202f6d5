#pragma once
#include "net/wire/message.h"

// The melee, in which all players fight with the same thirty heroes.
struct FuzionQueue {
    enum Status : int32_t { IDLE, WAITING, MATCHED };  // the fight follows the last
    int32_t status = IDLE;
    Long cooldown{};  // milliseconds until he may join again
    void fields(Fields& f) { f(status, cooldown); }
};
using CG_Fuzion_InfoMessage = Empty<21501>;
struct GC_Fuzion_InfoMessage : FuzionQueue {
    static constexpr int type = 21502;
};
struct CG_Fuzion_FightMessage {
    static constexpr int type = 21503;
    enum Action : int32_t { JOIN = 1, POLL, LEAVE };
    int32_t action = JOIN;
    void fields(Fields& f) { f(action); }
};
struct GC_Fuzion_FightMessage : FuzionQueue {
    static constexpr int type = 21504;
};

struct FightLog {  // of this mode and of the ultimate tournament
    Long logId{}, time{};
    int32_t win = 0;
    std::string server{}, name{};
    int32_t score = 0;
    void fields(Fields& f) { f(logId, time, win, server, name, score); }
};
using CG_Fuzion_FightLogListMessage = Empty<21505>;
struct GC_Fuzion_FightLogListMessage {
    static constexpr int type = 21506;
    std::vector<FightLog> logs{};
    void fields(Fields& f) { f(logs); }
};
struct CG_Fuzion_FightLog_ShowMessage {
    static constexpr int type = 21507;
    Long logId{};
    void fields(Fields& f) { f(logId); }
};
using GC_Fuzion_FightLog_ShowMessage = Empty<21508>;  // the fight follows, as one of the past
