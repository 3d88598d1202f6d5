/*
 * Follows a guild's war for a city from registration to the report of the battle. The panel and
 * the map give the stage and the cities, and most further requests name one city through
 * CityWarAsked. The vanguard structs show the guild's members page by page and send back who
 * stands in which slot. Afterwards the 504x messages bring lists of fights and the full report,
 * which is built from duels and blows.
 */
#pragma once
#include "net/data/pvpFightBean.h"
#include "net/message/warGuild.h"

// The war of one server's guilds for its cities. Its shop stands in warShops.h.
struct CityWarStage {
    // The numbers run from 0 to 3. The enum is unscoped, so CityWarStage::WAR compares with a
    // plain int32_t member without a cast, and the struct keeps the short names out of the
    // namespace.
    enum : int32_t { NONE, REGISTER, MUSTER, WAR };
};
// Six requests share this body. Each alias is still a C++ type of its own because the number is
// part of the template, so code written for one does not take another by mistake.
template <int Type>
struct CityWarAsked {
    static constexpr int type = Type;
    int32_t cityId = 0;
    void fields(Fields& f) { f(cityId); }
};

using CG_ARMYFIGHT_OPEN_PANELMessage = Empty<23800>;
struct GC_ARMYFIGHT_OPEN_PANELMessage {
    static constexpr int type = 23801;
    // Not the City of the map reply, which also has a state and registrations and calls its first
    // member cityId.
    struct City {
        int32_t codeId = 0;
        std::string owner{};
        void fields(Fields& f) { f(codeId, owner); }
    };
    struct Vanguard {
        std::string name{};
        int32_t level = 0, position = 0;
        void fields(Fields& f) { f(name, level, position); }
    };
    int32_t stage = 0, seconds = 0, registrations = 0, registered = 0;
    std::vector<City> cities{};
    std::string fightInfo{};
    int32_t cityId = 0;
    std::vector<int32_t> prizeList{};
    std::vector<Vanguard> vanguardList{};
    int32_t canGetPrize = 0;
    void fields(Fields& f) {
        f(stage, seconds, registrations, registered, cities, fightInfo, cityId, prizeList, vanguardList, canGetPrize);
    }
};
using CG_ARMYFIGHT_APPLYMessage = Empty<23830>;
// Answers request 23830, not 23802 as the neighbouring pairs would suggest.
struct GC_ARMYFIGHT_APPLYMessage {
    static constexpr int type = 23803;
    int32_t registrations = 0;
    void fields(Fields& f) { f(registrations); }
};
using CG_ARMYFIGHT_COMMON_AWARDMessage = Empty<23826>;
using GC_ARMYFIGHT_COMMON_AWARDMessage = Empty<23827>;

// One city.
struct CityWarPairing {
    int32_t slot = 0;
    std::string leftName{}, rightName{};
    int32_t win = 0;  // 1: the left one
    void fields(Fields& f) { f(slot, leftName, rightName, win); }
};
using CG_ARMYFIGHT_CITY_INFOMessage = CityWarAsked<23804>;
struct GC_ARMYFIGHT_CITY_INFOMessage {
    static constexpr int type = 23805;
    // Which page of the city to show, counted from 1. The reply has both guilds and fights
    // whichever view it names, so look at view before choosing the list.
    enum View : int32_t { SIGN_UP = 1, FIGHT };
    int32_t view = SIGN_UP, stage = 0, seconds = 0, cityId = 0, joined = 0, canFree = 0;
    std::vector<WarGuild> guilds{};
    std::string fightText{};
    std::vector<CityWarPairing> fights{};
    void fields(Fields& f) { f(view, stage, seconds, cityId, joined, canFree, guilds, fightText, fights); }
};
using CG_ARMYFIGHT_JOINMessage = CityWarAsked<23806>;
using GC_ARMYFIGHT_JOINMessage = Empty<23807>;
using CG_ARMYFIGHT_FIGHTARMYINFOMessage = CityWarAsked<23816>;
using GC_ARMYFIGHT_FIGHTARMYINFOMessage = WarGuilds<23817>;
using CG_ARMYFIGHT_CITY_AWARDMessage = CityWarAsked<23818>;
using GC_ARMYFIGHT_CITY_AWARDMessage = Empty<23819>;
using CG_ARMYFIGHT_CITY_WAR_FREEMessage = CityWarAsked<23820>;
struct GC_ARMYFIGHT_CITY_WAR_FREEMessage {
    static constexpr int type = 23821;
    int32_t canFree = 0;
    void fields(Fields& f) { f(canFree); }
};

using CG_ARMYFIGHT_OPEN_MAPMessage = Empty<23814>;
struct GC_ARMYFIGHT_OPEN_MAPMessage {
    static constexpr int type = 23815;
    struct City {
        enum : int32_t { OPEN, TRUCE };
        int32_t cityId = 0, state = OPEN;
        std::string owner{};
        int32_t registrations = 0;
        void fields(Fields& f) { f(cityId, state, owner, registrations); }
    };
    // Here seconds comes before stage, while the panel and city replies hand over stage first.
    // With the order of either of those, a wait of 90 seconds would be read as stage 90.
    int32_t seconds = 0, stage = 0, appliedCity = 0, awardFlag = 0, ownCity = 0;
    std::vector<City> cities{};
    void fields(Fields& f) { f(seconds, stage, appliedCity, awardFlag, ownCity, cities); }
};

// The three who fight first.
struct UnionVanguardBean {
    // The uid is what sets this apart from the Vanguard of the panel reply, and it is needed to
    // name a member when the arrangement is sent.
    Long uid{};
    std::string name{};
    int32_t level = 0, position = 0;
    void fields(Fields& f) { f(uid, name, level, position); }
};
using CG_ARMYFIGHT_OPEN_XFMessage = Empty<23808>;
struct GC_ARMYFIGHT_OPEN_XFMessage {
    static constexpr int type = 23809;
    struct Slot {
        int32_t index = 0;  // from 1
        UnionVanguardBean member{};
        void fields(Fields& f) { f(index, member); }
    };
    // The page turn reply repeats total, curPage and members but not slots, so the slots received
    // here have to be kept while the player leafs through the members.
    int32_t total = 0, curPage = 0;  // pages
    std::vector<Slot> slots{};
    std::vector<UnionVanguardBean> members{};
    void fields(Fields& f) { f(total, curPage, slots, members); }
};
struct CG_ARMYFIGHT_SET_XFMessage {
    static constexpr int type = 23810;
    std::string arrangement{};  // "uid:slot,uid:slot"
    void fields(Fields& f) { f(arrangement); }
};
using GC_ARMYFIGHT_SET_XFMessage = Empty<23811>;
struct CG_ARMYFIGHT_XF_TURNMessage {
    static constexpr int type = 23812;
    int32_t page = 1;
    void fields(Fields& f) { f(page); }
};
struct GC_ARMYFIGHT_XF_TURNMessage {
    static constexpr int type = 23813;
    // A constant of the type and not a member of the message: fields does not pass it on. No other
    // struct in this header declares it.
    static constexpr bool hasResult = false;
    int32_t total = 0, curPage = 0;
    std::vector<UnionVanguardBean> members{};
    void fields(Fields& f) { f(total, curPage, members); }
};

// What has come of it.
struct CG_Alliance_fight_teamMessage {
    static constexpr int type = 5042;
    // The value 2 has no name here, so OWN needs its explicit 3; without it, OWN would become 2
    // and ask for another list.
    enum List : int32_t { ALL = 1, OWN = 3 };
    int32_t cityId = 0, listType = ALL;
    void fields(Fields& f) { f(cityId, listType); }
};
struct GC_Alliance_fight_teamMessage {
    static constexpr int type = 5043;
    int32_t listType = 0;
    std::vector<CityWarPairing> fights{};
    void fields(Fields& f) { f(listType, fights); }
};
using CG_Alliance_fight_personMessage = Empty<5046>;
struct GC_Alliance_fight_personMessage {
    static constexpr int type = 5047;
    struct Fight {
        std::string enemyGuild{}, enemyName{};
        int32_t win = 0;
        Long time{};
        void fields(Fields& f) { f(enemyGuild, enemyName, win, time); }
    };
    std::vector<Fight> fights{};
    void fields(Fields& f) { f(fights); }
};

struct CityWarDuel {
    std::string myName{}, enemyName{};
    int32_t iswin = 0;
    std::vector<HeroPvpBean> tempMhero{}, tempOhero{};
    // The codes are declared together, but fields pairs each with its health: lordCode, lordHp,
    // enemyLordCode, enemyLordHp. Follow the order in fields, not this one, when building or
    // reading a duel.
    int32_t lordCode = HeroPvpBean::LORD, enemyLordCode = HeroPvpBean::LORD;
    Long lordHp{}, enemyLordHp{};
    std::vector<PvpFightOneBean> items{};
    void fields(Fields& f) {
        f(myName, enemyName, iswin, tempMhero, tempOhero, lordCode, lordHp, enemyLordCode, enemyLordHp, items);
    }
};
struct CityWarBlow {
    int32_t side = FightSide::OWN, harm = 0;  // who deals it
    void fields(Fields& f) { f(side, harm); }
};
using CG_Alliance_warReportMessage = CityWarAsked<5044>;
struct GC_Alliance_challenge_reportMessage {  // a whole battle; the left side is the player's guild
    static constexpr int type = 5045;
    struct Troop {
        int32_t soldierId = 0, num = 0;
        void fields(Fields& f) { f(soldierId, num); }
    };
    int32_t cityId = 0;
    std::string leftName{}, rightName{};
    std::vector<UnionVanguardBean> ownVanguards{}, enemyVanguards{};
    // Exactly three, and fields names each by its index, so no length goes with them. A different
    // size also needs a change in fields.
    std::array<CityWarDuel, 3> duels{};
    int32_t vanguardResult = 0;
    Long ownCarHp{}, enemyCarHp{};
    int32_t carWin = 0;
    std::vector<CityWarBlow> carBlows{};
    std::vector<Troop> ownTroops{}, enemyTroops{};
    int32_t soldierResult = 0;
    std::vector<CityWarBlow> soldierBlows{};
    void fields(Fields& f) {
        // The two calls continue one sequence: first the names, vanguards and duels, then the
        // cars, then the soldiers. Swapping the calls or moving a member between them changes the
        // layout, although every member would still be passed.
        f(cityId, leftName, rightName, ownVanguards, enemyVanguards, duels[0], duels[1], duels[2], vanguardResult);
        f(ownCarHp, enemyCarHp, carWin, carBlows, ownTroops, enemyTroops, soldierResult, soldierBlows);
    }
};
