/*
 * Carries a tournament match from the lobby to its end. The lobby's structs fetch title, score and
 * battle counts, and the answer to a search gives the address and port for the tournament's
 * socket. There the client names itself with uId and sNum, follows the search state, answers a
 * confirmation and receives the players with the current step. Choices then go out as
 * BudokaiChoice and come back as BudokaiChosen, whose curStep moves the match on.
 */
#pragma once
#include "base/prize.h"
#include "net/message/claimState.h"
#include "net/wire/message.h"

// The martial tournament. Its lobby speaks with the game server.
using CG_InteractiveArena_PanelMessage = Empty<21901>;
struct GC_InteractiveArena_PanelMessage {
    static constexpr int type = 21902;
    // How many players hold one title. The Holder in the ranks reply is a single player instead,
    // so the two are not interchangeable.
    struct Holders {
        int32_t title = 0, roleNum = 0;
        void fields(Fields& f) { f(title, roleNum); }
    };
    ClaimState awardState{};  // of the title's reward
    // The unused members still go through fields to keep the places of the others: without
    // unused1, wait and all that follows it would move up by one.
    Long unused1{}, wait{};   // milliseconds until he may search
    int32_t score = 0;
    Long unused2{};
    std::vector<Holders> holders{};
    Long unused3{};
    int32_t points = 0, title = 0, freeBattles = 0, paidCount = 0, boughtBattles = 0;
    void fields(Fields& f) {
        f(awardState, unused1, wait, score, unused2, holders, unused3, points, title, freeBattles, paidCount,
          boughtBattles);
    }
};
struct CG_InteractiveArena_RanksRoleMessage {
    static constexpr int type = 21903;
    int32_t title = 1;
    void fields(Fields& f) { f(title); }
};
struct GC_InteractiveArena_RanksRoleMessage {
    static constexpr int type = 21904;
    struct Holder {
        int32_t mainRoleCode = 0;
        std::string serverName{}, roleName{};
        int32_t score = 0;
        void fields(Fields& f) { f(mainRoleCode, serverName, roleName, score); }
    };
    int32_t title = 0;
    std::vector<Holder> holders{};
    void fields(Fields& f) { f(title, holders); }
};
using CG_InteractiveArena_AwardMessage = Empty<21905>;
struct GC_InteractiveArena_AwardMessage {
    static constexpr int type = 21906;
    int32_t currentScore = 0;  // the points afterwards
    std::vector<Prize> items{};
    void fields(Fields& f) { f(currentScore, items); }
};
using CG_InteractiveArena_FightMessage = Empty<16619>;
// Answers request 16619, so its number is not the request's plus one, as it is for the award pair
// 21905 and 21906.
struct GC_InteractiveArena_FightMessage {
    static constexpr int type = 21908;
    std::string serverIp{};
    int32_t serverPort = 0;
    std::string serverName{};
    void fields(Fields& f) { f(serverIp, serverPort, serverName); }
};
using CG_ADD_PAY_TIMESMessage = Empty<16617>;
struct GC_ADD_PAY_TIMESMessage {
    static constexpr int type = 16618;
    int32_t times = 0, userTimes = 0;  // bought and not yet used; paid for in all
    void fields(Fields& f) { f(times, userTimes); }
};
struct CG_WUDAO_EXCHANGEMessage {
    static constexpr int type = 5766;
    int32_t id = 0;
    void fields(Fields& f) { f(id); }
};
struct GC_WUDAO_EXCHANGEMessage {
    static constexpr int type = 5767;
    int32_t points = 0;
    void fields(Fields& f) { f(points); }
};

// All that follows travels on the tournament's socket.
struct CG_InteractiveArena_ConnInfoMessage {
    static constexpr int type = 21941;
    Long uId{};
    int32_t sNum = 0;
    void fields(Fields& f) { f(uId, sNum); }
};
struct GC_InteractiveArena_ConnInfoMessage {
    static constexpr int type = 21942;
    enum State : int32_t { ENDED, SEARCHING, FOUND };
    // Starts as 1, so an unfilled reply reads as still searching and not as ENDED, which is 0.
    int32_t state = SEARCHING;
    void fields(Fields& f) { f(state); }
};
struct CG_InteractiveArena_ConfirmMessage {
    static constexpr int type = 21943;
    int32_t agrees = 1;
    void fields(Fields& f) { f(agrees); }
};
struct GC_InteractiveArena_ConfirmMessage {
    static constexpr int type = 21944;
    // Counts from 1, unlike the State of the connection reply: 2 is CONFIRMED here but FOUND
    // there.
    enum State : int32_t { ASKED = 1, CONFIRMED, CALLED_OFF };
    int32_t state = ASKED, unused = 0;
    void fields(Fields& f) { f(state, unused); }
};
struct GC_InteractiveArena_EnterMessage {
    static constexpr int type = 21946;
    struct Player {
        Long uid{};
        std::string roleImg{}, serverName{}, roleName{};
        void fields(Fields& f) { f(uid, roleImg, serverName, roleName); }
    };
    int32_t curStep = 0;
    std::vector<Player> players{};  // the left one first
    void fields(Fields& f) { f(curStep, players); }
};

// A choice of one code or of several, and the server's report of it to both players. Code 0: the time ran out.
template <int Type, class Codes>
struct BudokaiChoice {
    static constexpr int type = Type;
    // Empty braces give 0 for an int32_t and an empty list for a vector, so a single choice that
    // nobody sets goes out as the code for time run out.
    Codes codes{};
    void fields(Fields& f) { f(codes); }
};
// Codes has to be the same type as in the matching BudokaiChoice: 21949 and 21950 both carry a
// vector, 21953 and 21954 both a plain int32_t.
template <int Type, class Codes>
struct BudokaiChosen {
    static constexpr int type = Type;
    // Whose choice it was. Both players get the same report, so this has to be compared with the
    // player's own uid to tell his choice from his opponent's.
    Long uid{};
    Codes codes{};
    int32_t curStep = 0;  // that follows
    void fields(Fields& f) { f(uid, codes, curStep); }
};
using CG_InteractiveArena_Hero_DisableMessage = BudokaiChoice<21947, int32_t>;
using GC_InteractiveArena_Hero_DisableMessage = BudokaiChosen<21948, int32_t>;
using CG_InteractiveArena_Hero_ChoseMessage = BudokaiChoice<21949, std::vector<int32_t>>;
using GC_InteractiveArena_Hero_ChoseMessage = BudokaiChosen<21950, std::vector<int32_t>>;
using CG_InteractiveArena_Vex_ChoseMessage = BudokaiChoice<21951, std::vector<int32_t>>;
using GC_InteractiveArena_Vex_ChoseMessage = BudokaiChosen<21952, std::vector<int32_t>>;
using CG_InteractiveArena_Skill_ChoseMessage = BudokaiChoice<21953, int32_t>;
using GC_InteractiveArena_Skill_ChoseMessage = BudokaiChosen<21954, int32_t>;

struct CG_InteractiveArena_ChatMessage {
    static constexpr int type = 21955;
    int32_t face = 1;
    void fields(Fields& f) { f(face); }
};
struct GC_InteractiveArena_ChatMessage {
    static constexpr int type = 21956;
    Long uid{};
    int32_t face = 1;
    void fields(Fields& f) { f(uid, face); }
};
using CG_InteractiveArena_Match_CancelMessage = Empty<21973>;
struct GC_InteractiveArena_ExitMessage {
    static constexpr int type = 21974;
    int32_t exitType = 0;
    void fields(Fields& f) { f(exitType); }
};
using GC_InteractiveArena_HeatBeatMessage = Empty<21976>;
