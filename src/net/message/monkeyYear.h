/*
 * Carries the monkeys' panel, joining and leaving, the seats of a running monkey and the records
 * of past ones. PrizeMonkey is used both in the panel's list and as the single monkey of the info
 * reply, so a change to its fields alters both messages. The history is fetched in two stages:
 * first the records, then the shares of one record.
 */
#pragma once
#include <array>

#include "base/prize.h"
#include "net/wire/message.h"

// The three prize monkeys, which share gold out among those who have joined.

struct PrizeMonkey {
    // The values are OPEN 0, RUNNING 1 and READY 2, so a default monkey is open.
    enum State : int32_t { OPEN, RUNNING, READY };
    int32_t monkeyType = 0, state = 0;
    Prize prize{};
    void fields(Fields& f) { f(monkeyType, state, prize); }
};
using CG_Monkey_PanelMessage = Empty<5470>;
struct GC_Monkey_PanelMessage {
    static constexpr int type = 5471;
    std::vector<PrizeMonkey> monkeys{};
    void fields(Fields& f) { f(monkeys); }
};
struct CG_Monkey_OperateMessage {
    static constexpr int type = 5472;
    // JOIN is 1 and LEAVE is 2. The default action of 0 is neither and has to be set, as does the
    // monkeyType.
    enum Action : int32_t { JOIN = 1, LEAVE };
    int32_t monkeyType = 0, action = 0;
    void fields(Fields& f) { f(monkeyType, action); }
};
struct GC_Monkey_OperateMessage {
    static constexpr int type = 5473;
    // The reply repeats the monkey and the action and adds the state and prize, so one entry of
    // the panel can be updated from it.
    int32_t monkeyType = 0, action = 0, state = 0;
    Prize prize{};
    void fields(Fields& f) { f(monkeyType, action, state, prize); }
};
struct CG_Monkey_InfoMessage {
    static constexpr int type = 5474;
    int32_t monkeyType = 0;
    void fields(Fields& f) { f(monkeyType); }
};
struct GC_Monkey_InfoMessage {
    static constexpr int type = 5475;
    PrizeMonkey monkey{};
    int32_t gold = 0;
    void fields(Fields& f) { f(monkey, gold); }
};
struct MonkeySeat {
    std::string name{};
    std::array<int32_t, 5> gold{};
    // A seat is a name followed by exactly five numbers, one for each turn; a player with gold in
    // the first turn only still has four zeros after it. The loop goes by reference so that Fields
    // works on the array itself and not on copies.
    void fields(Fields& f) {
        f(name);
        for (auto& ofTurn : gold) f(ofTurn);
    }
};
struct CG_Monkey_CheckMessage {
    static constexpr int type = 5476;
    int32_t monkeyType = 0;
    void fields(Fields& f) { f(monkeyType); }
};
struct GC_Monkey_CheckMessage {
    static constexpr int type = 5477;
    int32_t monkeyType = 0;
    std::vector<MonkeySeat> seats{};
    void fields(Fields& f) { f(monkeyType, seats); }
};
struct MonkeyRecord {
    // Together with the monkeyType this is what the request for a record's details needs.
    int32_t id = 0;
    Long time{};
    Prize prize{};
    void fields(Fields& f) { f(id, time, prize); }
};
struct CG_Monkey_HistoryMessage {
    static constexpr int type = 5478;
    int32_t monkeyType = 0;
    void fields(Fields& f) { f(monkeyType); }
};
struct GC_Monkey_HistoryMessage {
    static constexpr int type = 5479;
    int32_t monkeyType = 0, gold = 0;
    std::vector<MonkeyRecord> records{};
    void fields(Fields& f) { f(monkeyType, gold, records); }
};
struct MonkeyShare {
    std::string name{};
    int32_t gold = 0;
    void fields(Fields& f) { f(name, gold); }
};
struct CG_Monkey_HistoryDetailMessage {
    static constexpr int type = 5480;
    // The id is one from MonkeyRecord. It is passed with the monkeyType, as the history is also
    // asked for by monkey.
    int32_t monkeyType = 0, id = 0;
    void fields(Fields& f) { f(monkeyType, id); }
};
struct GC_Monkey_HistoryDetailMessage {
    static constexpr int type = 5481;
    int32_t monkeyType = 0;
    std::vector<MonkeyShare> shares{};
    void fields(Fields& f) { f(monkeyType, shares); }
};
