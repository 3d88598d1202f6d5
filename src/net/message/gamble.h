/*
 * Carries the turns of a gamble and the state its panel shows. The info answer brings everything
 * at once: tickets, notices, coins, open levels and the crazy mode. A turn of either kind is
 * answered with the same GambleTurn; the crazy answer adds a CrazyGamble, so the time left and the
 * values are renewed with the result.
 */
#pragma once
#include "net/message/wheelRecord.h"

// Turns for tickets at three levels, and the crazy mode in which they cost none.

struct GambleTicket {
    std::string name{};
    int32_t num = 0;
    void fields(Fields& f) { f(name, num); }
};
struct CrazyGamble {
    Long left{};  // milliseconds
    int32_t value1 = 0, value2 = 0, value3 = 0;
    void fields(Fields& f) { f(left, value1, value2, value3); }
};

using CG_Turn_InfoMessage = Empty<29000>;
struct GC_Turn_InfoMessage {
    static constexpr int type = 29001;
    Long startTime{}, endTime{};          // of the crazy activity
    std::vector<GambleTicket> tickets{};  // by level
    std::vector<WheelRecord> notices{};
    int32_t coins = 0;
    int32_t tab1 = 0, tab2 = 0, tab3 = 0;  // 1: the level is open
    CrazyGamble crazy{};
    int32_t purchases1 = 0, purchases2 = 0, purchases3 = 0;  // left of each crazy pack
    void fields(Fields& f) {
        f(startTime, endTime, tickets, notices, coins, tab1, tab2, tab3, crazy, purchases1, purchases2, purchases3);
    }
};

struct CG_TurnMessage {
    static constexpr int type = 29002;
    int32_t level = 1;
    int32_t ten = 0;  // 1: ten turns
    void fields(Fields& f) { f(level, ten); }
};
struct GambleTurn {
    // level and ten have the names and order of the request's fields, so an answer can be shown
    // without remembering what was asked.
    int32_t level = 1, ten = 0, coins = 0;
    std::vector<Prize> prizes{};
    std::vector<WheelRecord> notices{};
    void fields(Fields& f) { f(level, ten, coins, prizes, notices); }
};
struct GC_TurnMessage {
    static constexpr int type = 29003;
    GambleTurn turn{};
    void fields(Fields& f) { f(turn); }
};

struct GC_Turn_Crazy_StartMessage {
    static constexpr int type = 29005;
    CrazyGamble crazy{};
    void fields(Fields& f) { f(crazy); }
};
struct CG_Turn_CrazyMessage {
    static constexpr int type = 29006;
    // ten starts at 1 here but at 0 in CG_TurnMessage, so set it explicitly wherever code fills
    // both requests.
    int32_t level = 1, ten = 1;
    void fields(Fields& f) { f(level, ten); }
};
struct GC_Turn_CrazyMessage {
    static constexpr int type = 29007;
    GambleTurn turn{};
    CrazyGamble crazy{};
    void fields(Fields& f) { f(turn, crazy); }
};
