/*
 * Lays out the races for points, three events with three boards each. Requests and replies carry
 * the event, so the same messages serve all three races and an answer can be matched to its race.
 * A race is opened for its standards or its ranking, and prizes are then claimed by tier or for
 * the event as a whole. Requests that differ only in their number are made from templates.
 */
#pragma once
#include "net/message/claimState.h"

// Races for points in the tavern, at gambling and in spending.
struct ScoreRace {
    enum Event : int32_t { TAVERN = 600000, GAMBLING = 601000, SPENDING = 602000 };
    enum Board : int32_t { STANDARDS = 1, THIS_SERVER, ALL_SERVERS };
    // Appends the board as a last decimal digit: GAMBLING with ALL_SERVERS gives 6010003. This
    // stays unique only while boards are below 10.
    static constexpr int32_t actType(int32_t event, Board board) { return event * 10 + board; }  // of its prizes' rows
};
template <int Type>
struct ScoreRaceRequest {
    static constexpr int type = Type;
    int32_t event = 0;
    void fields(Fields& f) { f(event); }
};
// Used for the claim as well as its answer, so the answer repeats which tier of which event it
// settles.
template <int Type>
struct ScoreRaceTier {
    static constexpr int type = Type;
    int32_t event = 0, tier = 0;
    void fields(Fields& f) { f(event, tier); }
};
// Answers a claim that named just the event; the gift is first told here.
template <int Type>
struct ScoreRaceGift {
    static constexpr int type = Type;
    int32_t event = 0, giftId = 0;
    void fields(Fields& f) { f(event, giftId); }
};
struct ScoreRaceRanking {
    // Has no number of its own: it is a field of GC_RankAll_LocalOpenMessage and the base of an
    // older message, so a change to its layout reaches both.
    enum Status : int32_t { RUNNING, READY, TAKEN };
    struct Entry {
        int32_t rank = 0;
        std::string name{};
        int32_t score = 0;
        void fields(Fields& f) { f(rank, name, score); }
    };
    Long countdown{}, beginTime{}, endTime{}, awardBeginTime{}, awardendTime{};
    int32_t status = RUNNING, ownScore = 0;
    std::vector<Entry> list{};
    void fields(Fields& f) { f(countdown, beginTime, endTime, awardBeginTime, awardendTime, status, ownScore, list); }
};

using CG_RankAll_ScoreOpenMessage = ScoreRaceRequest<26100>;
struct GC_RankAll_ScoreOpenMessage {
    static constexpr int type = 26101;
    struct Standard {
        int32_t tier = 0;
        ClaimState state{};
        void fields(Fields& f) { f(tier, state); }
    };
    int32_t event = 0, tavernNumber = 0, gamblingNumber = 0;
    Long countdown{};
    int32_t score = 0;
    std::vector<Standard> standards{};
    void fields(Fields& f) { f(event, tavernNumber, gamblingNumber, countdown, score, standards); }
};
using CG_RankAll_LocalOpenMessage = ScoreRaceRequest<26102>;
struct GC_RankAll_LocalOpenMessage {
    static constexpr int type = 26103;
    int32_t event = 0;
    ScoreRaceRanking ranking{};
    void fields(Fields& f) { f(event, ranking); }
};
using CG_RankAll_ScoreAwardMessage = ScoreRaceTier<26104>;
using GC_RankAll_ScoreAwardMessage = ScoreRaceTier<26105>;
using CG_RankAll_LocalAwardMessage = ScoreRaceRequest<26106>;
using GC_RankAll_LocalAwardMessage = ScoreRaceGift<26107>;
using CG_RankAll_AllAwardMessage = ScoreRaceRequest<26108>;
using GC_RankAll_AllAwardMessage = ScoreRaceGift<26109>;

// Of earlier races.
struct GC_Act_Rank_AwardMessage {
    static constexpr int type = 7137;
    struct Entry {
        // This type is a field of the entry and hides the static type of the message around it;
        // fields below passes the entry's own.
        int32_t orderId = 0, score = 0, type = 0;
        void fields(Fields& f) { f(orderId, score, type); }
    };
    int32_t actType = 0, score = 0;
    std::vector<Entry> costRankList{};
    void fields(Fields& f) { f(actType, score, costRankList); }
};
// Carries the ranking without an event in front, unlike GC_RankAll_LocalOpenMessage.
struct GC_Act_AnminAllSerever_LocalServerRankMessage : ScoreRaceRanking {
    static constexpr int type = 7169;
};
struct GC_Act_AnminAllSerever_LocalServerRank_AwardMessage {
    static constexpr int type = 7171;
    int32_t giftId = 0;
    void fields(Fields& f) { f(giftId); }
};
