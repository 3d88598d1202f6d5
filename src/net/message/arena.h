/*
 * Declares the messages of the arenas at home and across servers, and of the event that rewards
 * their best. The home arena uses numbers from 30000 up, the lines across servers and the top war
 * 12350 to 12363, and the event those from 13100. One fight request serves home, lines and top war
 * alike, told apart by its mode. The standings are built on the SideArena types, so a change to
 * those reaches the messages here.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"
#include "net/message/side.h"

// The arena of one server, its three lines across servers and the top war. Their standings come from beside the game.
using CG_Arena_InfoMessage = Empty<30000>;
struct GC_Arena_InfoMessage {
    static constexpr int type = 30001;
    ClaimState boxState{};
    int32_t winNum = 0, time = 0, challengeNum = 0, cdTime = 0, arenaLv = 0;
    void fields(Fields& f) { f(boxState, winNum, time, challengeNum, cdTime, arenaLv); }
};
struct CG_ARENA_FightMessage {
    static constexpr int type = 30002;
    // mode runs from 0 to 4: 0 is the home arena, 1 to 3 are the lines across servers and 4 is the
    // top war.
    static constexpr int32_t HOME = 0, TOP_WAR = 4;  // the lines lie between
    int32_t mode = HOME;
    Long uid{};
    std::string server{};
    int32_t rank = 0;
    void fields(Fields& f) { f(mode, uid, server, rank); }
};
using CG_Arena_Horn_ListMessage = Empty<30003>;
struct GC_Arena_Horn_ListMessage {
    static constexpr int type = 30004;
    std::vector<std::string> texts{};
    void fields(Fields& f) { f(texts); }
};

// Shared by two replies, 30006 at home and 12355 across servers; the number as template argument
// makes them distinct types with one layout.
template <int Type>
struct ArenaBoxTaken {
    static constexpr int type = Type;
    ClaimState boxState{};
    void fields(Fields& f) { f(boxState); }
};
using CG_Arena_RewardMessage = Empty<30005>;
using GC_Arena_RewardMessage = ArenaBoxTaken<30006>;

struct CG_Arena_Add_ChallengeNumMessage {  // answered with the arena's state
    static constexpr int type = 30011;
    int32_t count = 1;
    void fields(Fields& f) { f(count); }
};

// The standings as the game server tells them, where no service beside it does.
struct GC_Arena_HOME_INFOMessage {
    static constexpr int type = 30013;
    static constexpr bool hasResult = false;
    Long allArenaPnum{}, uid{};
    int32_t arenaLv = 0, rankIndex = 0;
    std::vector<SideArenaRow> challengList{}, yesterdayRankList{};
    Long yesterdayUid{};
    int32_t yesterdayArenaLv = 0, yesterdayRankIndex = 0;
    std::vector<SideArenaRow> nowRankList{};
    // The ten members go out in two calls, six and then four. The second call continues the
    // sequence of the first, so the calls must keep their order.
    void fields(Fields& f) {
        f(allArenaPnum, uid, arenaLv, rankIndex, challengList, yesterdayRankList);
        f(yesterdayUid, yesterdayArenaLv, yesterdayRankIndex, nowRankList);
    }
};
// Adds just its number to the base, so a member added to SideArenaToday becomes part of this
// message's type too.
struct GC_Arena_RankListMessage : SideArenaToday {
    static constexpr int type = 30017;
};
struct GC_Arena_Yester_Rank_InfoMessage : SideArenaYesterday {
    static constexpr int type = 30019;
};

using CG_Arena_Challenge_List_BackMessage = Empty<30020>;
struct GC_Arena_Challenge_List_BackMessage {
    static constexpr int type = 30021;
    std::vector<SideArenaRow> opponents{};
    void fields(Fields& f) { f(opponents); }
};
using CG_Arena_Into_AdvancedMessage = Empty<30031>;
// arenaLv starts at ADVANCED, so a reply built with its defaults already reports level 7.
struct GC_Arena_Into_AdvancedMessage {
    static constexpr int type = 30032;
    static constexpr int32_t ADVANCED = 7;
    int32_t arenaLv = ADVANCED;
    void fields(Fields& f) { f(arenaLv); }
};

struct CG_Main_Role_Info_ListMessage {
    static constexpr int type = 19926;
    std::vector<Long> uids{};
    void fields(Fields& f) { f(uids); }
};
// Carries its own uid, so a figure can be matched to a requested player by uid rather than by its
// place in the list.
struct ArenaFigure {
    Long uid{};
    std::string name{};
    int32_t lv = 0, rank = 0, lordFigure = 0, vipLv = 0;
    void fields(Fields& f) { f(uid, name, lv, rank, lordFigure, vipLv); }
};
struct GC_Main_Role_Info_ListMessage {
    static constexpr int type = 19927;
    std::vector<ArenaFigure> figures{};
    void fields(Fields& f) { f(figures); }
};

// The event that rewards the ten best of each arena.
using CG_REWARD_INFOMessage = Empty<13100>;
struct GC_REWARD_INFOMessage {
    static constexpr int type = 13101;
    static constexpr bool hasResult = false;
    int32_t rankLv = 0, rankIndex = 0;
    ClaimState hasReward{};
    int32_t giftId = 0, remindSecond = 0;
    void fields(Fields& f) { f(rankLv, rankIndex, hasReward, giftId, remindSecond); }
};
using CG_GET_ARENA_REWARDMessage = Empty<13102>;

// Across servers.
template <int Type>
struct CrossArenaLine {
    // Request 12350 and reply 12351 both use this layout, so the reply names a line as well.
    static constexpr int type = Type;
    int32_t lineNum = 0;
    void fields(Fields& f) { f(lineNum); }
};
// Serves three requests, 12354, 12356 and 12358. The flag starts as false, so the top war has to
// be asked for.
template <int Type>
struct CrossArenaMode {
    static constexpr int type = Type;
    bool isTopWar = false;
    void fields(Fields& f) { f(isTopWar); }
};
using CG_CrossArena_ApplyMessage = CrossArenaLine<12350>;
using GC_CrossArena_ApplyMessage = CrossArenaLine<12351>;
using CG_CrossArena_UpdateMessage = Empty<12352>;  // the line-up that defends the player's rank
using GC_CrossArena_UpdateMessage = Empty<12353>;
using CG_CrossArena_AwardMessage = CrossArenaMode<12354>;
using GC_CrossArena_AwardMessage = ArenaBoxTaken<12355>;
using CG_CrossArena_SpeedMessage = CrossArenaMode<12356>;
using GC_CrossArena_SpeedMessage = Empty<12357>;
using CG_CrossArena_AddCountMessage = CrossArenaMode<12358>;
using GC_CrossArena_AddCountMessage = Empty<12359>;
using CG_CrossArena_CDMessage = Empty<12360>;
using GC_CrossArena_CDMessage = Empty<12361>;
using CG_CrossArena_PanleMessage = Empty<12362>;
struct GC_CrossArena_PanleMessage {
    static constexpr int type = 12363;
    std::vector<int32_t> numList{};  // players on each line
    int32_t topWarStatte = 0, lineNum = 0;
    void fields(Fields& f) { f(numList, topWarStatte, lineNum); }
};
