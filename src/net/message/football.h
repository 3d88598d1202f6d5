/*
 * Carries bets of silver on football between client and server. Two lists show what can be bet on,
 * the days with their matches and the countries for the champion; both build on FootballCountry
 * and both bring the winnings with their claim state. A bet is answered with a FootballStake,
 * which says where the silver went, and a claim with the tab it was made for.
 */
#pragma once
#include "net/message/claimState.h"
#include "net/wire/message.h"

// Silver on football matches and on the champion.

struct FootballCountry {
    int32_t countryId = 0;
    // The difference is the room left: with 300 staked of at most 1000, another 700 may be added.
    int32_t sliver = 0, sliverMax = 0;  // what the player has staked, and may at most
    int32_t status = 1;
    int32_t odds = 0;
    int32_t win = 0;
    // Only status 1 takes bets. It is also the default, so an entry whose status was never filled
    // in counts as open.
    bool takesBets() const { return status == 1; }
    bool hasWon() const { return win == 1; }
    void fields(Fields& f) { f(countryId, sliver, sliverMax, status, odds, win); }
};
struct FootballMatch {
    int32_t id = 0;
    FootballCountry data1{}, data2{};
    void fields(Fields& f) { f(id, data1, data2); }
};
struct FootballDay {
    int32_t id = 0;
    std::string label{};
    std::vector<FootballMatch> matches{};
    void fields(Fields& f) { f(id, label, matches); }
};
struct FootballWinnings {
    ClaimState claim{};
    int32_t silver = 0;
    void fields(Fields& f) { f(claim, silver); }
};

using CG_Get_FIFA_ListMessage = Empty<11411>;
struct GC_Get_FIFA_ListMessage {
    static constexpr int type = 11410;
    FootballWinnings winnings{};
    std::string time{};
    std::vector<FootballDay> days{};
    int32_t dayIndex = 0;
    void fields(Fields& f) { f(winnings, time, days, dayIndex); }
};
using CG_Get_FIFA_ChampionMessage = Empty<11417>;
struct GC_Get_FIFA_ChampionMessage {
    static constexpr int type = 11416;
    FootballWinnings winnings{};
    std::vector<FootballCountry> countries{};
    void fields(Fields& f) { f(winnings, countries); }
};

struct FootballStake {
    int32_t countryId = 0;
    int32_t matchId = 0;  // 0: on the champion
    int32_t amount = 0;
    void fields(Fields& f) { f(countryId, matchId, amount); }
};
struct CG_Bet_FIFAMessage {
    static constexpr int type = 11412;
    int32_t matchId = 0, stake = 0, countryId = 0;
    void fields(Fields& f) { f(matchId, stake, countryId); }
};
struct GC_Bet_FIFAMessage {
    static constexpr int type = 11413;
    FootballStake stake{};
    void fields(Fields& f) { f(stake); }
};
struct CG_Bet_FIFA_ChampionMessage {
    static constexpr int type = 11414;
    // There is no matchId here: the message type alone says that the stake is on the champion,
    // while the answer says it with matchId 0.
    int32_t stake = 0, countryId = 0;
    void fields(Fields& f) { f(stake, countryId); }
};
struct GC_Bet_FIFA_ChampionMessage {
    static constexpr int type = 11415;
    FootballStake stake{};
    void fields(Fields& f) { f(stake); }
};

struct CG_Get_FIFA_RewardMessage {
    static constexpr int type = 11418;
    int32_t tab = 1;  // 1 matches, 2 champion
    void fields(Fields& f) { f(tab); }
};
struct GC_Get_FIFA_RewardMessage {
    static constexpr int type = 11419;
    int32_t tab = 1;
    void fields(Fields& f) { f(tab); }
};
