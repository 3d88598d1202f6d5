/*
 * Covers one run of the expedition: its state and cities, the heroes who attend, the exchange of
 * tokens, a closer look at one city, and the reset. A city is picked by the uid that the list of
 * cities gave for it. The reset answer is Empty, so the new state has to be asked for with
 * CG_Expedition_InfoMessage.
 */
#pragma once
#include "net/wire/message.h"

// The expedition against a chain of cities that other players hold. Who attends and who fights: lineUp.h.
struct ExpeditionCity {
    // The member status is a plain int32_t, so a number outside 0 to 2 would be held as it comes.
    enum Status : int32_t { ahead, next, taken };
    Long uid{};
    int32_t status = ahead;
    std::string name{};
    int32_t level = 0;
    void fields(Fields& f) { f(uid, status, name, level); }
};
using CG_Expedition_InfoMessage = Empty<20101>;
struct GC_Expedition_InfoMessage {
    static constexpr int type = 20102;
    int32_t status = 0;  // 0: the heroes are still to be chosen
    int32_t hasResetNum = 0;
    std::vector<ExpeditionCity> cities{};
    void fields(Fields& f) { f(status, hasResetNum, cities); }
};

using CG_Expedition_HeroAttend_ListMessage = Empty<20105>;
struct GC_Expedition_HeroAttend_ListMessage {
    static constexpr int type = 20106;
    // A different type from the Hero in GC_Expedition_CityInfoMessage: this one only ties a hero's
    // id to his place.
    struct Hero {
        Long heroId{};
        int32_t pvpState = 0;  // his place in the last fight; -1: fallen
        void fields(Fields& f) { f(heroId, pvpState); }
    };
    int32_t pvpHeroNum1 = 0;
    std::vector<Hero> heroes{};
    void fields(Fields& f) { f(pvpHeroNum1, heroes); }
};

// Gives the panel and the exchange the same single number, while their types stay distinct.
template <int Type>
struct ExpeditionTokens {
    static constexpr int type = Type;
    int32_t tokens = 0;
    void fields(Fields& f) { f(tokens); }
};
using CG_Expedition_Exchange_TokenMessage = Empty<20109>;
using GC_Expedition_Exchange_TokenMessage = ExpeditionTokens<20110>;
struct CG_Expedition_ExchangeMessage {
    static constexpr int type = 20111;
    // With only the id set, the request is for one.
    int32_t id = 0, count = 1;
    void fields(Fields& f) { f(id, count); }
};
using GC_Expedition_ExchangeMessage = ExpeditionTokens<20112>;

struct CG_Expedition_CityInfoMessage {
    static constexpr int type = 20113;
    Long uid{};
    void fields(Fields& f) { f(uid); }
};
struct GC_Expedition_CityInfoMessage {
    static constexpr int type = 20114;
    struct Hero {
        // Differs from the 0 that the numbers below start with, so an entry not yet filled is not
        // mistaken for the lord.
        static constexpr int32_t LORD = -10000;
        Long heroId{};
        int32_t heroCode = 0, jewelryCodeId = 0, trait = 0, lv = 0;
        Long attack{}, hp{};
        int32_t speed = 0, lvStar = 0;
        // Whole division drops the last two digits: a trait of 305 gives form 3, and one from 0 to
        // 99 gives 0. Meaningful for the lord's entry only.
        int32_t form() const { return trait / 100; }  // of the lord
        void fields(Fields& f) { f(heroId, heroCode, jewelryCodeId, trait, lv, attack, hp, speed, lvStar); }
    };
    struct Element {
        int32_t wuXingKey = 0, lv = 0, exp = 0;
        void fields(Fields& f) { f(wuXingKey, lv, exp); }
    };
    struct Banner {
        Long id{};
        int32_t code = 0, kind = 0, place = 0;
        Long time{};
        int32_t num = 0;
        void fields(Fields& f) { f(id, code, kind, place, time, num); }
    };
    int32_t surplusChallengeNum = 0;
    std::vector<Hero> heroes{};
    // Elements and banners stand beside the heroes, not inside them, so an entry here names no
    // hero it belongs to.
    std::vector<Element> elements{};
    std::vector<Banner> banners{};
    void fields(Fields& f) { f(surplusChallengeNum, heroes, elements, banners); }
};

using CG_Expedition_ResetMessage = Empty<20115>;
using GC_Expedition_ResetMessage = Empty<20116>;
