/*
 * Covers signing up, betting and the rewards of a championship match, which most requests name by
 * matchNum. A bet goes out with its stage, stake and the player backed; the list of bets then
 * gives each a betId, and that is what a claim sends back. Rewards for fights and for elimination
 * each have one request that asks what there is and another that claims it by stage.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"

// The championship across servers. Its state, scores, history and fights come from beside the game: see side.h.
template <int Type>
struct ChampionshipAsked {
    static constexpr int type = Type;
    int32_t matchNum = 0;
    void fields(Fields& f) { f(matchNum); }
};
// Serves both the fight claim 15009 and the elimination claim 15018. Their contents are alike, so
// only the message number tells the server which reward is meant.
template <int Type>
struct ChampionshipClaim {
    static constexpr int type = Type;
    int32_t matchNum = 0, stage = 0;
    void fields(Fields& f) { f(matchNum, stage); }
};

struct CG_CROSSWAR_REPORTMessage {  // signs up
    static constexpr int type = 15001;
    std::string server{};
    void fields(Fields& f) { f(server); }
};
using GC_CROSSWAR_REPORTMessage = Empty<15002>;

struct CG_DO_BETMessage {
    static constexpr int type = 15003;
    int32_t matchNum = 0, stage = 0, stakeId = 0;
    std::string server{};
    Long uid{};
    void fields(Fields& f) { f(matchNum, stage, stakeId, server, uid); }
};
using GC_DO_BETMessage = Empty<15004>;
struct ChampionshipBet {
    enum Result : int32_t { UNDECIDED, WON, LOST };
    // The result tells how the bet ended and status whether its reward can be taken, so a bet that
    // is WON may be READY or already TAKEN.
    int32_t stage = 0, betId = 0, result = UNDECIDED;
    ClaimState status{};
    std::string name{}, server{};
    void fields(Fields& f) { f(stage, betId, result, status, name, server); }
};
using CG_BET_LISTMessage = ChampionshipAsked<15005>;
struct GC_BET_LISTMessage {
    static constexpr int type = 15006;
    std::vector<ChampionshipBet> bets{};
    void fields(Fields& f) { f(bets); }
};
struct CG_GET_BET_REWARDMessage {
    static constexpr int type = 15007;
    int32_t matchNum = 0, betId = 0;
    void fields(Fields& f) { f(matchNum, betId); }
};
// Brings no prize, just the betId by which the claimed bet can be found in the list received
// before.
struct GC_GET_BET_REWARDMessage {
    static constexpr int type = 15008;
    int32_t betId = 0;
    void fields(Fields& f) { f(betId); }
};
struct CG_BET_INFOMessage {
    static constexpr int type = 15014;
    int32_t matchNum = 0;
    // Text here and in request 15012, while the bets and claims carry the stage as an int32_t, so
    // a number has to be written out as a string first.
    std::string stage{};
    void fields(Fields& f) { f(matchNum, stage); }
};
struct GC_BET_INFOMessage {  // whom the player backs in this stage
    static constexpr int type = 15015;
    Long uid{};
    std::string server{};
    void fields(Fields& f) { f(uid, server); }
};

// For each fight that he has won in the bracket.
using CG_GET_FIGHT_REWARDMessage = ChampionshipClaim<15009>;
struct GC_GET_FIGHT_REWARDMessage {
    static constexpr int type = 15010;
    int32_t stage = 0;
    void fields(Fields& f) { f(stage); }
};
struct CG_GET_FIGHT_REWARD_INFOMessage {
    static constexpr int type = 15012;
    int32_t matchNum = 0;
    std::string stage{}, server{};
    void fields(Fields& f) { f(matchNum, stage, server); }
};
struct GC_GET_FIGHT_REWARD_INFOMessage {
    static constexpr int type = 15013;
    struct Entry {
        int32_t stage = 0;
        ClaimState state{};
        void fields(Fields& f) { f(stage, state); }
    };
    std::vector<Entry> prizes{};
    void fields(Fields& f) { f(prizes); }
};

// For the stage in which he went out.
using CG_GET_ELIMINATE_REWARD_INFOMessage = ChampionshipAsked<15016>;
struct GC_GET_ELIMINATE_REWARD_INFOMessage {
    static constexpr int type = 15017;
    Prize prize{};  // of kind 0: none
    int32_t stage = 0;
    void fields(Fields& f) { f(prize, stage); }
};
using CG_GET_ELIMINATE_REWARDMessage = ChampionshipClaim<15018>;

using CG_CROSS_IMAGE_TIMEMessage = ChampionshipAsked<15020>;
struct GC_CROSS_IMAGE_TIMEMessage {  // until he may challenge one of the bracket again
    static constexpr int type = 15021;
    int32_t seconds = 0;
    void fields(Fields& f) { f(seconds); }
};
