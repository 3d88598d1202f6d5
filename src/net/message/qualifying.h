/*
 * Takes a player from the panel through the search to a match, with ranking and rewards beside
 * that path. Asking for a match and cancelling it get empty replies, so the progress of both sides
 * has to be read from the state reply 32407. The reply 32409 then describes both players. The
 * season's reward is claimed without arguments, a task's reward by the taskId that the panel
 * lists.
 */
#pragma once
#include "net/message/claimState.h"

// The season's qualifying arena. Its line-ups stand in lineUp.h, its fight in pvpFight.h, its shop in warShops.h.
struct QualifyingTask {
    int32_t taskId = 0, num = 0;
    ClaimState state{};
    void fields(Fields& f) { f(taskId, num, state); }
};
struct QualifyingFigure {
    std::string name{};
    int32_t lv = 0, winrate = 0;
    std::string imgUrl{};
    int32_t mainRole = 0, vip = 0;
    void fields(Fields& f) { f(name, lv, winrate, imgUrl, mainRole, vip); }
};
using CG_QUALIFYING_OPENPANALMessage = Empty<32400>;
struct GC_QUALIFYING_OPENPANALMessage {
    static constexpr int type = 32401;
    std::vector<QualifyingTask> tasks{};
    std::vector<QualifyingFigure> figures{};
    int32_t score = 0, remaining = 0;
    ClaimState rewardState{};
    void fields(Fields& f) { f(tasks, figures, score, remaining, rewardState); }
};

using CG_QUALIFYING_MATCHMessage = Empty<32402>;
using GC_QUALIFYING_MATCHMessage = Empty<32403>;
using CG_QUALIFYING_CANCELMessage = Empty<32404>;
using GC_QUALIFYING_CANCELMessage = Empty<32405>;
using CG_QUALIFYING_STATEMessage = Empty<32406>;
struct GC_QUALIFYING_STATEMessage {
    static constexpr int type = 32407;
    // The first three count up from 0 and READY is set to 4, so the value 3 has no name here.
    enum : int32_t { IDLE, SEARCHING, CHOOSING, READY = 4 };
    int32_t mine = IDLE, other = IDLE, found = 0;
    void fields(Fields& f) { f(mine, other, found); }
};

using CG_QUALIFYING_MATCH_OPENMessage = Empty<32408>;
struct GC_QUALIFYING_MATCH_OPENMessage {
    static constexpr int type = 32409;
    int32_t seconds = 0, mould = 0, myLv = 0, otherLv = 0;
    std::vector<int32_t> myHeroes{}, otherHeroes{}, myBanners{}, otherBanners{};
    std::string myName{}, myImage{}, otherName{}, otherImage{};
    Long otherUid{};
    int32_t otherScore = 0, otherWinrate = 0;
    std::vector<Long> order{};
    // Both calls form one sequence: eight values, then eight more. The lists and names of the two
    // sides have equal types and are told apart by order alone, so a swap would compile unnoticed.
    void fields(Fields& f) {
        f(seconds, mould, myLv, otherLv, myHeroes, otherHeroes, myBanners, otherBanners);
        f(myName, myImage, otherName, otherImage, otherUid, otherScore, otherWinrate, order);
    }
};
using CG_QUALIFYING_FIGHT_PREPAREMessage = Empty<32414>;
using GC_QUALIFYING_FIGHT_PREPAREMessage = Empty<32415>;

struct CG_QUALIFYING_GET_RANKMessage {
    static constexpr int type = 32410;
    // The defaults ask for ranks 1 to 10; the ten after them would be 11 to 20.
    int32_t first = 1, last = 10;
    void fields(Fields& f) { f(first, last); }
};
struct GC_QUALIFYING_GET_RANKMessage {
    static constexpr int type = 32411;
    struct Row {
        int32_t rank = 0;
        std::string name{};
        int32_t server = 0, lv = 0, score = 0;
        void fields(Fields& f) { f(rank, name, server, lv, score); }
    };
    std::vector<Row> rows{};
    // Stands apart from the rows because the player's own rank may lie outside the range asked
    // for.
    int32_t ownRank = 0, ownScore = 0;
    void fields(Fields& f) { f(rows, ownRank, ownScore); }
};

using CG_QUALIFYING_SEASON_REWARDMessage = Empty<32412>;
using GC_QUALIFYING_SEASON_REWARDMessage = Empty<32413>;
struct CG_QUALIFYING_GET_REWARDMessage {
    static constexpr int type = 32416;
    int32_t taskId = 0;
    void fields(Fields& f) { f(taskId); }
};
using GC_QUALIFYING_GET_REWARDMessage = Empty<32417>;
