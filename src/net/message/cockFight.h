#pragma once
#include "net/wire/message.h"

// The cockfight: a bout of four players, which the server decides.

inline constexpr size_t COCKS_A_BOUT = 4;

using CG_CHICKEN_PANLEMessage = Empty<19935>;
struct GC_CHICKEN_PANLEMessage {
    static constexpr int type = 19936;
    struct Room {
        int32_t room = 0, cost = 0, players = 0;
        void fields(Fields& f) { f(room, cost, players); }
    };
    std::vector<Room> rooms{};
    int32_t matching = 0;  // the room in which he waits
    void fields(Fields& f) { f(rooms, matching); }
};
using CG_CHICKEN_CANCELMessage = Empty<19937>;
using GC_CHICKEN_CANCELMessage = Empty<19938>;

struct CG_CHICKEN_STARTMessage {
    static constexpr int type = 19928;
    int32_t room = 0;
    void fields(Fields& f) { f(room); }
};
struct GC_CHICKEN_STARTMessage {
    static constexpr int type = 19929;
    struct Cock {
        int32_t reward = 0, rank = 0;  // a row of the prizes, and the place that it goes to
        std::string roleName{};
        void fields(Fields& f) { f(reward, rank, roleName); }
    };
    std::vector<Cock> cocks{};  // none: the room is not full yet, and a poll will bring the start
    int32_t seconds = 0;        // of preparation
    void fields(Fields& f) { f(cocks, seconds); }
};

using CG_CHICKEN_PER_GETMessage = Empty<19930>;  // its answer is whatever has happened

template <int Type>
struct CockFightItem {
    static constexpr int type = Type;
    int32_t item = 0;  // 1 to 3
    void fields(Fields& f) { f(item); }
};
using CG_CHICKEN_USE_BUFFMessage = CockFightItem<19931>;
using GC_CHICKEN_USE_BUFFMessage = CockFightItem<19932>;

struct GC_USER_BUFF_BACKMessage {
    static constexpr int type = 19939;
    struct Use {
        int32_t item = 0;
        std::string name{};
        void fields(Fields& f) { f(item, name); }
    };
    std::vector<Use> uses{};
    void fields(Fields& f) { f(uses); }
};

using CG_CHICKEN_WAR_ENDMessage = Empty<19933>;
struct GC_CHICKEN_WAR_ENDMessage {
    static constexpr int type = 19934;
    struct Place {
        std::string name{};
        Long uid{};
        int32_t reward = 0;
        void fields(Fields& f) { f(name, uid, reward); }
    };
    std::vector<Place> places{};  // the first one first
    void fields(Fields& f) { f(places); }
};
