/*
 * Defines the messages of horse racing: the state before a race, tips, the race with its result,
 * the records and the token shop. Each fields() passes the members in wire order. The info reply
 * shows the entrants with their payouts and the current bet, the race request names one horse, and
 * its reply gives the runners by lane together with the rewards. Shop replies repeat the token
 * balance, so a purchase needs no second query for it.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// Horse racing: the bet, the race, the horses' records, and the shop for its tokens.
struct RaceEntrant {
    int32_t horseId = 0;
    // Passed as six separate numbers with no count before them, so another array size would shift
    // whatever follows in the message.
    int32_t payouts[6]{};  // tokens, by place
    void fields(Fields& f) {
        f(horseId);
        for (int32_t& payout : payouts) f(payout);
    }
};

struct CG_HR_BuyMsgMessage {  // an insider's tip
    static constexpr int type = 6120;
    int32_t slot = 1;  // 1 to 3
    void fields(Fields& f) { f(slot); }
};
struct GC_HR_BuyMsgMessage {
    static constexpr int type = 6121;
    int32_t slot = 1;
    std::string text;
    void fields(Fields& f) { f(slot, text); }
};

using CG_HR_InfoMessage = Empty<6124>;
struct GC_HR_InfoMessage {
    static constexpr int type = 6125;
    // Marks that no horse has been bet on; it is also the default of betHorse.
    static constexpr int32_t NONE = -1;
    int32_t left = 0, bet = 0;  // tokens
    std::vector<RaceEntrant> horses;
    int32_t betHorse = NONE;
    std::vector<GC_HR_BuyMsgMessage> tips;  // bought for the next race
    void fields(Fields& f) {
        f(left, bet, horses, betHorse);
        // Optional and therefore last: a reply may end after betHorse, and a field added behind
        // the tips could not be told apart from them.
        f.ifSent(tips);
    }
};

struct RaceRunner {
    int32_t id = 0, rank = 0;
    void fields(Fields& f) { f(id, rank); }
};
struct CG_HR_RaceMessage {
    static constexpr int type = 6122;
    int32_t horseId = 0;
    void fields(Fields& f) { f(horseId); }
};
struct GC_HR_RaceMessage {
    static constexpr int type = 6123;
    static constexpr size_t LANES = 8;
    // Counts from 1 while runners counts from 0, so lane 3 is runners[2]; the default 0 names no
    // lane and must not be used as an index.
    int32_t lane = 0;                 // of the player's horse, from 1
    std::vector<RaceRunner> runners;  // by lane
    std::vector<Prize> rewards;
    void fields(Fields& f) { f(lane, runners, rewards); }
};

using CG_HR_Info_AllMessage = Empty<6126>;
struct GC_HR_Info_AllMessage {
    static constexpr int type = 6127;
    struct Best {
        int32_t id = 0, wins = 0, races = 0;  // id 0: there is none
        void fields(Fields& f) { f(id, wins, races); }
    };
    struct Line {
        std::string name, today, history, state;
        void fields(Fields& f) { f(name, today, history, state); }
    };
    Best server, today;
    std::vector<Line> ranks;
    void fields(Fields& f) { f(server, today, ranks); }
};
using CG_HR_HornMessage = Empty<6128>;
struct GC_HR_HornMessage {
    static constexpr int type = 6129;
    std::vector<std::string> news;
    void fields(Fields& f) { f(news); }
};

using CG_HR_SilverMessage = Empty<6116>;
struct GC_HR_SilverMessage {
    static constexpr int type = 6117;
    struct Exchanged {
        int32_t row = 0, count = 0;
        void fields(Fields& f) { f(row, count); }
    };
    int32_t tokens = 0;
    std::vector<Exchanged> exchanged;
    void fields(Fields& f) { f(tokens, exchanged); }
};
struct CG_HR_ExchangeMessage {
    static constexpr int type = 6118;
    int32_t row = 0;
    void fields(Fields& f) { f(row); }
};
struct GC_HR_ExchangeMessage {
    static constexpr int type = 6119;
    // The row and its count have the same meaning as in Exchanged, so one entry of that list can
    // be updated from this reply.
    int32_t tokens = 0, row = 0, count = 0;
    void fields(Fields& f) { f(tokens, row, count); }
};
