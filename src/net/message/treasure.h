/*
 * Gives the layouts for staking on treasures, seeing the winners and numbers, and collecting
 * rewards or returned materials. One request with a view number opens the activity's pages, whose
 * contents have separate answer types. Staking and collecting name a treasure by id, and their
 * answers bring back the list that has changed.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"

// The treasure activity: each stake buys a number, and a full treasure draws one of them.

struct CG_GET_CIMELIA_INFOMessage {
    static constexpr int type = 16601;
    // Counted from 1 to 4; stakes, winners, numbers and returned materials have different layouts,
    // so the answer's type tells which view it fills.
    enum View : int32_t { STAKES = 1, WINNERS, NUMBERS, TAKE_BACK };
    int32_t view = STAKES;
    void fields(Fields& f) { f(view); }
};

struct TreasureStake {
    int32_t id = 0, mine = 0, all = 0;
    int32_t state = 0;  // 0: open
    void fields(Fields& f) { f(id, mine, all, state); }
};
struct GC_CIMELIA_ACT_INFOMessage {
    static constexpr int type = 16602;
    int32_t status = 0;  // 1: it has ended
    Long start{}, end{};
    std::vector<TreasureStake> stakes{};
    void fields(Fields& f) { f(status, start, end, stakes); }
};
struct CG_DO_CIMELIAMessage {
    static constexpr int type = 16605;
    // `count` starts at 1, so a request that sets just the id stakes once.
    int32_t id = 0, count = 1;
    void fields(Fields& f) { f(id, count); }
};
// Carries the stakes without the status and the times, which a receiver must keep from the
// activity's information.
struct GC_DO_CIMELIAMessage {
    static constexpr int type = 16606;
    std::vector<TreasureStake> stakes{};
    void fields(Fields& f) { f(stakes); }
};

struct TreasureClaim {
    int32_t id = 0;
    ClaimState state{};
    void fields(Fields& f) { f(id, state); }
};
struct TreasureWinner {
    std::string name{};
    int32_t id = 0;
    void fields(Fields& f) { f(name, id); }
};
struct GC_CIMELIA_CAN_LISTMessage {
    static constexpr int type = 16603;
    std::vector<TreasureClaim> claims{};
    std::vector<TreasureWinner> winners{};
    void fields(Fields& f) { f(claims, winners); }
};
struct CG_PICK_REWARD_CIMELIAMessage {
    static constexpr int type = 16610;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
// Brings the claims but no winners, so the winners already shown must not be cleared by it.
struct GC_PICK_REWARD_CIMELIAMessage {
    static constexpr int type = 16611;
    std::vector<TreasureClaim> claims{};
    void fields(Fields& f) { f(claims); }
};

struct TreasureNumber {
    int32_t id = 0, number = 0;
    void fields(Fields& f) { f(id, number); }
};
struct GC_CIMELIA_NUMBER_LISTMessage {
    static constexpr int type = 16604;
    // Both lists have the same element type, so their order alone tells them apart: the player's
    // own first, then the winning ones.
    std::vector<TreasureNumber> own{}, winning{};
    void fields(Fields& f) { f(own, winning); }
};

struct GC_BACK_MATERIAL_LISTMessage {
    static constexpr int type = 16607;
    std::vector<Prize> materials{};
    void fields(Fields& f) { f(materials); }
};
using CG_PICK_BACK_MATERIALMessage = Empty<16608>;
using GC_PICK_BACK_MATERIALMessage = Empty<16609>;
