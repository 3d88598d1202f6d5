/*
 * Carries the lottery's four exchanges: opening the panel, betting, listing one's own bets and
 * claiming. A struct's fields method passes its members to Fields in a fixed order, and that order
 * is the message layout, so it has to stay the same at both ends. Messages without content are
 * plain Empty aliases.
 */
#pragma once
#include "net/wire/message.h"

// The lottery: each bet is given a number of five digits.

struct LotteryPrizeBean {
    int32_t num = 0;
    int32_t level = 0;  // 1 is the grand prize
    std::string name{};
    int32_t money = 0;
    std::string uidStr{};
    void fields(Fields& f) { f(num, level, name, money, uidStr); }
};
struct LotteryMsg {
    std::string name{};
    Long buyTime{};
    int32_t count = 0;
    void fields(Fields& f) { f(name, buyTime, count); }
};
using CG_LOTTERY_OPENPANELMessage = Empty<19880>;
struct GC_LOTTERY_OPENPANELMessage {
    static constexpr int type = 19881;
    // The values are BET 0, CLAIM 1 and CLOSED 2, so reordering the names would change what a
    // received mode means.
    enum Mode : int32_t { BET, CLAIM, CLOSED };
    int32_t score = 0;
    Long toDraw{};  // milliseconds
    // A plain number, so it can also hold a value that Mode does not name.
    int32_t mode = BET;
    std::vector<LotteryPrizeBean> prizes{};  // of the last draw
    std::vector<LotteryMsg> purchases{};
    int32_t items = 0, betsToday = 0;
    void fields(Fields& f) { f(score, toDraw, mode, prizes, purchases, items, betsToday); }
};

struct CG_LOTTERY_BETMessage {
    static constexpr int type = 19882;
    int32_t count = 1;
    void fields(Fields& f) { f(count); }
};
struct GC_LOTTERY_BETMessage {
    static constexpr int type = 19883;
    int32_t number = 0;
    void fields(Fields& f) { f(number); }
};

struct LotteryBet {
    int32_t num = 0;
    int32_t state = 0;  // 0 no prize, 1 the grand prize, any other the first
    void fields(Fields& f) { f(num, state); }
};
using CG_LOTTERY_SELFBETINFOMessage = Empty<19884>;
struct GC_LOTTERY_SELFBETINFOMessage {
    static constexpr int type = 19885;
    std::vector<LotteryBet> bets{};
    void fields(Fields& f) { f(bets); }
};

using CG_LOTTERY_AWARDMessage = Empty<19886>;
using GC_LOTTERY_AWARDMessage = Empty<19887>;
