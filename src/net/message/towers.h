/*
 * Gives the layouts for two towers, which share the ranking rows and the gains of a sweep. The
 * hero tower sends its state whole in two answers and in part in others, so a receiver has to
 * merge the partial ones into what it holds. The thousand-floor tower has one state of eight
 * numbers, which its replies inherit and one extends. An exchange of items and one of skill books
 * stand beside the hero tower's messages.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The two towers that are climbed floor by floor.
struct TowerRank {
    int32_t rank = 0;
    std::string name{};
    int32_t floor = 0;
    void fields(Fields& f) { f(rank, name, floor); }
};
// Both towers' sweep answers end with this block, so a change here alters both layouts.
struct SweepGains {  // only to be shown: the server adds them as it adds all gains
    int32_t silver = 0, exploit = 0, addExp = 0;
    std::vector<Prize> items{};
    void fields(Fields& f) { f(silver, exploit, addExp, items); }
};

// ------------------------------------------------------------------------------------------------------ hero tower

struct HeroTowerState {
    int32_t curFloor = 0, maxFloor = 0;  // cleared since the last reset, and ever
    int32_t freeTime = 0, resetTime = 0;
    void fields(Fields& f) { f(curFloor, maxFloor, freeTime, resetTime); }
};
using CG_KillHero_PanelMessage = Empty<5690>;
struct GC_KillHero_PanelMessage {
    static constexpr int type = 5691;
    HeroTowerState state{};
    std::vector<TowerRank> topRank{};
    void fields(Fields& f) { f(state, topRank); }
};
using CG_KillHero_ResetMessage = Empty<5692>;
// Leaves out `maxFloor`, so a receiver must keep the value that it has and replace the other
// three.
struct GC_KillHero_ResetMessage {
    static constexpr int type = 5693;
    int32_t curFloor = 0, freeTime = 0, resetTime = 0;
    void fields(Fields& f) { f(curFloor, freeTime, resetTime); }
};
using CG_KillHero_RushMessage = Empty<5694>;
struct GC_KillHero_RushMessage {
    static constexpr int type = 5695;
    HeroTowerState state{};
    SweepGains gains{};
    void fields(Fields& f) { f(state, gains); }
};
using CG_KillHero_ChallengeMessage = Empty<5697>;
// Here the answer's number, 5696, is one below the request's, 5697.
struct GC_KillHero_ChallengeMessage {
    static constexpr int type = 5696;
    int32_t curFloor = 0;
    void fields(Fields& f) { f(curFloor); }
};
using CG_KillHero_RankMessage = Empty<5698>;
struct GC_KillHero_RankMessage {
    static constexpr int type = 5699;
    int32_t myRank = 0;
    std::vector<TowerRank> ranks{};
    void fields(Fields& f) { f(myRank, ranks); }
};

// `times` counts exchanges, not items: 3 gives six of item 57 for three of item 36.
struct CG_KillHero_ExchangeMessage {  // two of one item for one of another
    static constexpr int type = 5700;
    static constexpr int32_t GIVEN = 57, TAKEN = 36;
    int32_t times = 0;  // 0 only asks what he holds
    void fields(Fields& f) { f(times); }
};
struct GC_KillHero_ExchangeMessage {
    static constexpr int type = 5701;
    // These are amounts held after the request, not changes, so they replace older counts and are
    // not added to them.
    int32_t count = 0, gained = 0;  // held of the two items
    void fields(Fields& f) { f(count, gained); }
};

// The layout depends on the action: `list` is one number, `trade` is four.
struct CG_SKILLBOOK_EXCHANGE_SKILLBOOKMessage {
    static constexpr int type = 5688;
    enum Action : int32_t { list = 1, trade };
    int32_t action = list, given = 0, wanted = 0, count = 0;
    void fields(Fields& f) {
        f(action);
        // `action` is handed over before it is tested, so a visitor that fills in the members has
        // already set it when the choice is made.
        if (action == trade) f(given, wanted, count);
    }
};
struct GC_SKILLBOOK_EXCHANGE_SKILLBOOKMessage {
    static constexpr int type = 5689;
    struct Book {
        int32_t bookId = 0, bookNum = 0;
        void fields(Fields& f) { f(bookId, bookNum); }
    };
    std::vector<Book> books{};
    void fields(Fields& f) { f(books); }
};

// -------------------------------------------------------------------------------------------------- thousand floors

struct ThousandTowerState {
    static constexpr int32_t COUNT = 5, MAX_LAYER = 1000;  // floors of a block, and fights on a floor; the top
    // `level` is the next floor and not the last one cleared, so a player who has cleared 12
    // floors has 13 here.
    int32_t level = 0, rank = 0;                           // the floor that he is to fight next
    int32_t curCount = 0, totalCount = 0, vit = 0;         // fights used and allowed; vitality
    // `curLevel` is the floor being viewed and may differ from `level`; `curLevelCount` belongs to
    // it, not to the floor that comes next.
    int32_t curLevelCount = 0, curLevel = 0;               // fights on the floor that is viewed, and that floor
    // The initial 0 does not mean that purchases are used up; that is -1, so a test for zero would
    // be wrong.
    int32_t vitBuyId = 0;                                  // -1: no purchase is left
    void fields(Fields& f) { f(level, rank, curCount, totalCount, vit, curLevelCount, curLevel, vitBuyId); }
};
// Adds just the number to the state, so one handler for `ThousandTowerState` can serve the replies
// to opening, sweeping and buying vitality.
template <int Type>
struct ThousandTowerReply : ThousandTowerState {
    static constexpr int type = Type;
};
using CG_BASIL_OPEN_PANELMessage = Empty<13470>;
using GC_BASIL_OPEN_PANELMessage = ThousandTowerReply<13471>;

struct CG_BASIL_OPEN_RANKMessage {
    static constexpr int type = 13472;
    // A constant for whoever uses the request; it is not handed over, so changing it does not
    // alter what is asked for.
    static constexpr int32_t PER_PAGE = 7;
    int32_t page = 1;
    void fields(Fields& f) { f(page); }
};
struct GC_BASIL_OPEN_RANKMessage {
    static constexpr int type = 13473;
    int32_t page = 0, pages = 0;
    std::vector<TowerRank> ranks{};
    void fields(Fields& f) { f(page, pages, ranks); }
};
using CG_BASIL_START_FIGHTMessage = Empty<13474>;
using GC_BASIL_START_FIGHTMessage = Empty<13475>;

// Serves in both directions: as the request to sweep a floor a number of times, and as the answer
// about a viewed floor.
template <int Type>
struct FloorFights {
    static constexpr int type = Type;
    int32_t floor = 0, count = 0;
    void fields(Fields& f) { f(floor, count); }
};
using CG_BASIL_SWEETMessage = FloorFights<13476>;
struct GC_BASIL_SWEETMessage : ThousandTowerReply<13477> {
    SweepGains gains{};
    void fields(Fields& f) {
        // This method hides the inherited one, so the eight numbers of the state must be handed
        // over explicitly, and before the gains.
        ThousandTowerState::fields(f);
        f(gains);
    }
};
struct CG_BASIL_LEVEL_INFOMessage {
    static constexpr int type = 13478;
    int32_t floor = 0;
    void fields(Fields& f) { f(floor); }
};
using GC_BASIL_LEVEL_INFOMessage = FloorFights<13479>;
using CG_BASIL_ADD_VITMessage = Empty<13480>;
using GC_BASIL_ADD_VITMessage = ThousandTowerReply<13481>;
