#pragma once
#include "../game.h"
#include "base/prize.h"
#include "net/message/warGuild.h"

// What the guild wars and the arenas share: made-up rivals, of whom a number always gives the same, and tokens.
std::string warRivalName(int32_t number);
WarGuild warRivalGuild(int32_t number);
WarGuild warOwnGuild(Player&);
bool leadsWars(Player&);                 // his guild's head or its general; for a guild without him others decide
bool mayLeadWar(Visit&, int replyType);  // refuses all others

struct HomeArena {
    int32_t level = 0, fightsLeft = 0;  // today
};
HomeArena homeArenaOf(Player&);

inline constexpr int32_t NO_FIGHTS = -12002;  // the refusal when none is left today

struct WarTokens {
    static constexpr const char* name = "warTokens";
    enum Kind : size_t {
        ARENA = 0,
        CITY_WAR = 8,
        CHAMPIONSHIP = 13,
        QUALIFYING,
        MERIT,
        KINDS
    };  // eight and five, then one each
    std::vector<int32_t> held = std::vector<int32_t>(KINDS);
    std::vector<int32_t> meritRows;  // each time that one was exchanged
    void fields(Fields& f) { f(held, meritRows); }
};
inline void earnWarTokens(Player& player, size_t kind, int32_t count) {
    player.record<WarTokens>().held[kind] += count;
}
