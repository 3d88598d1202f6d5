#pragma once
#include "net/message/claimState.h"
#include "net/message/workShapes.h"

// The events and halls that bring heroes.

// Guessing who is hidden.
template <int Type>
struct HeroGuessState {
    static constexpr int type = Type;
    Long beginTime{}, endTime{};
    int32_t freeTimes = 0, restTimes = 0, itemNum = 0;
    int32_t restTime = 0;  // milliseconds of the running game
    int32_t randomNum = 0, wrongNum = 0;
    int32_t state = 0;              // 1: twelve candidates instead of sixteen
    std::vector<Prize> itemList{};  // for a game whose time has run out
    void fields(Fields& f) {
        f(beginTime, endTime, freeTimes, restTimes, itemNum, restTime, randomNum, wrongNum, state, itemList);
    }
};
using CG_HeroGuess_OpenMessage = Empty<3170>;
using GC_HeroGuess_OpenMessage = HeroGuessState<3171>;
struct CG_HeroGuess_StartMessage {
    static constexpr int type = 3172;
    enum Kind : int32_t { FREE_OR_GOLD = 10, TELESCOPE };
    int32_t kind = FREE_OR_GOLD;
    void fields(Fields& f) { f(kind); }
};
using GC_HeroGuess_StartMessage = HeroGuessState<3173>;
using CG_HeroGuess_GuessMessage = AboutNumber<3174>;
struct GC_HeroGuess_GuessMessage {
    static constexpr int type = 3175;
    int32_t wrongNum = 0;
    std::vector<Prize> itemList{};  // with any, the game is over
    void fields(Fields& f) { f(wrongNum, itemList); }
};

// The reward for inviting a friend; both carry its id.
using CG_ProtectInvite_AwardMessage = AboutNumber<5463>;
using GC_ProtectInvite_AwardMessage = AboutNumber<5464>;

// Packs at a discount that the server rolls.
using CG_Act_Poker_OpenPanelMessage = Empty<7054>;
struct GC_Act_Poker_OpenPanelMessage {
    static constexpr int type = 7055;
    struct Pack {
        int32_t aid = 1;  // its place in the discount's row
        bool bought = false;
        void fields(Fields& f) { f(aid, bought); }
    };
    Long start{}, end{};
    int32_t discount = 0, freeRefreshes = 0;
    std::vector<Pack> packs{};
    int32_t purchases = 0;
    Long left{};  // milliseconds
    void fields(Fields& f) { f(start, end, discount, freeRefreshes, packs, purchases, left); }
};
struct CG_Act_Poker_OperationTypeMessage {
    static constexpr int type = 7056;
    enum Operation : int32_t { ALL_PAID = 1, PACKS, ALL_FREE };
    int32_t operation = ALL_PAID;
    void fields(Fields& f) { f(operation); }
};
using GC_Act_Poker_OperationTypeMessage = Empty<7057>;
using CG_Act_Poker_BuyMessage = AboutNumber<7058>;
using GC_Act_Poker_BuyMessage = Empty<7059>;

// The fame hall; heroes go by their codes.
using CG_SROAD_INFOMessage = Empty<11911>;
struct GC_SROAD_INFOMessage {
    static constexpr int type = 11912;
    std::vector<int32_t> owned{}, exchanged{};
    int32_t fame = 0;
    void fields(Fields& f) { f(owned, exchanged, fame); }
};
using CG_SROAD_EXCHANGE_INFOMessage = AboutNumber<11913>;
using GC_SROAD_EXCHANGE_INFOMessage = AboutNumber<11914>;

// Lighting up the star of a line of heroes. Offer 1 is free, offer 2 costs gold.
using CG_Act_LightUpHeroList_OpenMessage = AboutNumber<5366>;
struct LightUpEntry {
    int32_t heroCode = 0, status = 0, heroCodeInit = 0, heroStarNum = 0;  // status 1: it counts
    void fields(Fields& f) { f(heroCode, status, heroCodeInit, heroStarNum); }
};
struct GC_Act_LightUpHeroList_OpenMessage {
    static constexpr int type = 5367;
    std::vector<LightUpEntry> entries{};
    void fields(Fields& f) { f(entries); }
};
struct CG_Act_LightUpHeroList_AwardMessage {
    static constexpr int type = 5368;
    int32_t offer = 1, line = 0;
    void fields(Fields& f) { f(offer, line); }
};
using GC_Act_LightUpHeroList_AwardMessage = Empty<5369>;

// A gift for collecting some heroes.
using CG_HeroAct_InfosMessage = Empty<5427>;
struct GC_HeroAct_InfosMessage {
    static constexpr int type = 5428;
    struct Hero {
        int32_t lid = 0, state = 0;  // his code; 0: not collected
        void fields(Fields& f) { f(lid, state); }
    };
    int32_t giftId = 0;
    ClaimState state{};
    std::vector<Hero> heroes{};
    void fields(Fields& f) { f(giftId, state, heroes); }
};
using CG_HeroAct_AwardMessage = Empty<5429>;
using GC_HeroAct_AwardMessage = Empty<5430>;

struct HeroGiftBean {
    int32_t mid = 0, gid = 0;
    ClaimState state{};
    void fields(Fields& f) { f(mid, gid, state); }
};
using CG_HeroGift_InfosMessage = Empty<5421>;
struct GC_HeroGift_InfosMessage {
    static constexpr int type = 5422;
    std::vector<HeroGiftBean> gifts{};
    void fields(Fields& f) { f(gifts); }
};
using CG_HeroGift_AwardMessage = AboutNumber<5423>;
struct GC_HeroGift_AwardMessage {
    static constexpr int type = 5424;
    int32_t mid = 0;
    ClaimState state{};
    void fields(Fields& f) { f(mid, state); }
};

// The gift for members of the yellow diamond.
struct CG_YELLOWDIAMON_REFERENCEMessage {
    static constexpr int type = 5864;
    enum Kind : int32_t { ASK = 1, CLAIM };
    int32_t kind = ASK;
    void fields(Fields& f) { f(kind); }
};
struct GC_YELLOWDIAMON_REFERENCEMessage {
    static constexpr int type = 5865;
    static constexpr bool hasResult = false;
    enum Back : int32_t { NOTHING, READY, CLAIMED };
    int32_t backType = NOTHING, feedback = SUCCESS;
    void fields(Fields& f) { f(backType, feedback); }
};
