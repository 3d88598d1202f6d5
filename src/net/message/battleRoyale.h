#pragma once
#include "net/message/claimState.h"
#include "net/wire/message.h"

// The battle royale: eight players move in turns on a map that a ring of poison closes in on.

inline constexpr int32_t ROYALE_PLAYERS = 8;

// Before a game

using CG_ROUND_GET_IPMessage = Empty<32581>;
struct GC_ROUND_GET_IPMessage {
    static constexpr int type = 32582;
    std::string address{}, name{}, key{};
    void fields(Fields& f) { f(address, name, key); }
};

using CG_ROUND_GET_INFOMessage = Empty<32616>;
struct GC_ROUND_GET_INFOMessage {
    static constexpr int type = 32617;
    Long start{}, end{};
    int32_t gamesToday = 0, score = 0;
    ClaimState status{};  // of the ranking's prize
    void fields(Fields& f) { f(start, end, gamesToday, score, status); }
};

template <int Type>
struct RoyaleEntrant {
    static constexpr int type = Type;
    int32_t server = 0;
    Long uid{};
    void fields(Fields& f) { f(server, uid); }
};
using CG_ROUND_DO_MATCHMessage = RoyaleEntrant<32583>;
using GC_ROUND_DO_MATCHMessage = Empty<32584>;

using CG_ROUND_GET_RANKMessage = RoyaleEntrant<32609>;
struct GC_ROUND_GET_RANKMessage {
    static constexpr int type = 32610;
    struct Entry {
        int32_t rank = 0;
        std::string name{};
        int32_t server = 0, score = 0;
        void fields(Fields& f) { f(rank, name, server, score); }
    };
    std::vector<Entry> entries{};
    void fields(Fields& f) { f(entries); }
};
using CG_ROUND_GET_REWARDMessage = Empty<32611>;
using GC_ROUND_GET_REWARDMessage = Empty<32612>;

// What the player asks during a game

struct RoyaleSeat {
    std::string roundId{};  // empty while he waits for a game
    int32_t server = 0;
    Long uid{};
    void fields(Fields& f) { f(roundId, server, uid); }
};
template <int Type>
struct RoyaleRequest {
    static constexpr int type = Type;
    RoyaleSeat seat{};
    void fields(Fields& f) { f(seat); }
};

using CG_PER_ROUNDMessage = RoyaleRequest<32585>;
struct GC_PER_ROUNDMessage {  // the news follow it in the same reply
    static constexpr int type = 32586;
    std::string roundId{};
    void fields(Fields& f) { f(roundId); }
};

struct CG_ROUND_DO_MOVEMessage {
    static constexpr int type = 32605;
    RoyaleSeat seat{};
    int32_t px = 0, py = 0;
    void fields(Fields& f) { f(seat, px, py); }
};
using GC_ROUND_DO_MOVEMessage = Empty<32603>;

using CG_ROUND_EQUP_LISTMessage = RoyaleRequest<32618>;
struct GC_ROUND_EQUP_LISTMessage {
    static constexpr int type = 32619;
    std::vector<int32_t> ids{};
    void fields(Fields& f) { f(ids); }
};

using CG_ROUND_REF_GOLDMessage = Empty<32622>;  // he has left the game

// The news of a game

struct RoyaleElement {
    enum Kind : int32_t { PLAYER = 1, MONSTER, EQUIPMENT, BOX };
    int32_t id = 0, kind = 0, px = 0, py = 0;
    int32_t code = 0;  // a lord's form, or the row of the monster or the equipment
    Long uid{};
    std::string name{};
    void fields(Fields& f) { f(id, kind, px, py, code, uid, name); }
};

struct GC_ROUND_MAP_INFOMessage {
    static constexpr int type = 32587;
    int32_t side = 0;     // in cells
    int32_t seconds = 0;  // until his first move is due
    std::vector<RoyaleElement> elements{};
    void fields(Fields& f) { f(side, seconds, elements); }
};
struct GC_ROUND_MAP_DESTROYMessage {
    static constexpr int type = 32588;
    int32_t rings = 0;  // of poisoned cells, from the edge
    void fields(Fields& f) { f(rings); }
};
struct GC_ROUND_SPRITE_DESTROYMessage {
    static constexpr int type = 32589;
    std::vector<int32_t> ids{};
    void fields(Fields& f) { f(ids); }
};
struct GC_ROUND_SPRITE_ADDMessage {  // one that is there already has moved
    static constexpr int type = 32600;
    std::vector<RoyaleElement> elements{};
    void fields(Fields& f) { f(elements); }
};
struct GC_ROUND_BATTLE_RECORDMessage {
    static constexpr int type = 32601;
    int32_t attacker = 0, defender = 0, dealt = 0, taken = 0, loser = 0;  // elements by their ids; 0: nobody fell
    Long attackerUid{};
    int32_t attackerHp = 0;        // afterwards
    std::vector<int32_t> blows{};  // by turns, the attacker's first
    std::vector<int32_t> loot{};   // equipment that the winner takes
    std::string count{};           // of those still standing
    void fields(Fields& f) { f(attacker, defender, dealt, taken, loser, attackerUid, attackerHp, blows, loot, count); }
};
struct GC_ROUND_UPDATE_WAITMessage {
    static constexpr int type = 32602;
    int32_t milliseconds = 0;  // until his next move is due
    void fields(Fields& f) { f(milliseconds); }
};
struct GC_ROUND_BUFF_SEEMessage {
    static constexpr int type = 32604;
    int32_t see = 0;
    void fields(Fields& f) { f(see); }
};
struct GC_ROUND_ATTRIBUTEMessage {
    static constexpr int type = 32613;
    std::string name{};
    int32_t hp = 0, attack = 0;
    int32_t sight = 0;  // in cells; he moves one less
    int32_t players = 0;
    void fields(Fields& f) { f(name, hp, attack, sight, players); }
};
struct GC_ROUND_CUR_MOVEMessage {
    static constexpr int type = 32614;
    int32_t index = 0;
    void fields(Fields& f) { f(index); }
};
struct GC_ROUND_REF_BOXXMessage {
    static constexpr int type = 32615;
    enum Kind : int32_t { LIST = 1, BOX };
    int32_t kind = LIST;
    std::vector<int32_t> ids{};
    void fields(Fields& f) { f(kind, ids); }
};

struct RoyaleHurt {
    Long uid{};
    int32_t hurt = 0;
    std::string name{};  // not sent: the map knows it
    void fields(Fields& f) { f(uid, hurt); }
};
struct GC_ROUND_GET_SCOREMessage {
    static constexpr int type = 32621;
    static constexpr int32_t ELIMINATED = -1;
    enum Cause : int32_t { PLAYERS = 1, MONSTERS, POISON };
    int32_t rank = 0, endState = 0, cause = 0;
    std::vector<RoyaleHurt> hurtList{};
    void fields(Fields& f) { f(rank, endState, cause, hurtList); }
};
