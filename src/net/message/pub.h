#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The tavern, and its crazy recruitment.

using CG_Pub_ListMessage = Empty<10613>;
struct CG_Pub_RefreshMessage {
    static constexpr int type = 10615;
    int32_t tier = 1;  // 1, 2, 3 or 5
    void fields(Fields& f) { f(tier); }
};
struct CG_Pub_Crazy_RefreshMessage {
    static constexpr int type = 10638;
    int32_t tier = 1;
    void fields(Fields& f) { f(tier); }
};
struct PubOffer {
    Long id{};
    int32_t heroCode = 0, level = 1;
    void fields(Fields& f) { f(id, heroCode, level); }
};
struct GC_Pub_ListMessage {  // answers all three
    static constexpr int type = 10614;
    std::vector<PubOffer> heroes{};
    int32_t plainCards = 0, yellowCards = 0;
    int32_t hit = 0;                                   // 1: the next refresh is a lucky one
    int32_t seconds1 = 0, seconds2 = 0, seconds3 = 0;  // until each tier is free
    int32_t tokens1 = 0, tokens2 = 0, tokens3 = 0, tokens5 = 0;
    int32_t activeLv = -1, activeLv2 = -1;  // the VIP levels that open tiers 3 and 5
    int32_t points = 0, pointsNeeded = 0, souls = 0;
    std::vector<Prize> soulItems{};
    void fields(Fields& f) {
        f(heroes, plainCards, yellowCards, hit, seconds1, seconds2, seconds3, tokens1, tokens2, tokens3, tokens5,
          activeLv, activeLv2, points, pointsNeeded, souls, soulItems);
    }
};

struct CG_Pub_RecruitmentMessage {
    static constexpr int type = 10617;
    enum Kind : int32_t { HIRE = 0, SEAL = 1000 };
    Long heroId{};
    int32_t kind = HIRE;
    void fields(Fields& f) { f(heroId, kind); }
};
struct CG_Pub_Crazy_Recruitment2FyMessage {  // seals him
    static constexpr int type = 10639;
    Long heroId{};
    void fields(Fields& f) { f(heroId); }
};
struct GC_Pub_RecruitmentMessage {  // answers both
    static constexpr int type = 10618;
    Long heroId{};
    int32_t souls = 0;  // gained
    Prize soulItem{};
    int32_t giftId = 0;  // of the cards that came with him, 0 for none
    void fields(Fields& f) { f(heroId, souls, soulItem, giftId); }
};

struct CrazyCards {
    int32_t surplusNum = 0, hasNum = 0;  // purchases left, cards held
    void fields(Fields& f) { f(surplusNum, hasNum); }
};
struct CrazyRun {
    Long left{};  // milliseconds, 0 while none runs
    CrazyCards oneMinute{}, threeMinutes{}, fiveMinutes{};
    void fields(Fields& f) { f(left, oneMinute, threeMinutes, fiveMinutes); }
};
using CG_Pub_Crazy_InfoMessage = Empty<10634>;
struct GC_Pub_Crazy_InfoMessage {  // may come with the list, unasked
    static constexpr int type = 10635;
    Long startTime{}, endTime{};
    Long left{};
    int32_t activeLV = -1;
    CrazyCards oneMinute{}, threeMinutes{}, fiveMinutes{};
    void fields(Fields& f) { f(startTime, endTime, left, activeLV, oneMinute, threeMinutes, fiveMinutes); }
};
struct CG_Pub_Crazy_StartMessage {
    static constexpr int type = 10636;
    int32_t kind = 1;  // of the card, 1 to 3
    void fields(Fields& f) { f(kind); }
};
struct GC_Pub_Crazy_StartMessage {
    static constexpr int type = 10637;
    CrazyRun run{};
    void fields(Fields& f) { f(run); }
};
