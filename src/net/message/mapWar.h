/*
 * Carries the war from its map down to single battles: the panel of all cities, the details and
 * scouting of one city, the guild's orders, past fights, ranks, leagues and supplies. Several
 * requests need nothing but a city and share the MapWarAsked template. Cities, guilds and battles
 * are tied together by their ids. The enums for steps, city status and orders use some of the same
 * names with different numbers, so they must not be mixed.
 */
#pragma once
#include "net/message/warGuild.h"

// The war of the guilds of several servers on one map. Its messages call a guild a corps; its shop stands in
// warShops.h.
struct MapWarStep {
    // EXPAND follows as 4, which leaves 0 to 2 for the steps of peace. The enum has no name, so
    // its values compare directly with the plain number in currentStep.
    enum : int32_t { ATTACK = 3, EXPAND };  // those before are peace
};
struct MapWarStatus {  // of a city, for the player's guild
    // The values run from 0 to 3. ATTACK is 2 here but 3 in MapWarStep and 1 in the order to
    // select a city, so the name needs its qualifier.
    enum : int32_t { NONE, DEFENCE, ATTACK, OTHER };
};
// Each Type makes a separate message with the same layout, a cityId alone. In the request for
// rewards the default of 0 has a meaning of its own, so an id left unset there asks for all
// cities.
template <int Type>
struct MapWarAsked {
    static constexpr int type = Type;
    int32_t cityId = 0;
    void fields(Fields& f) { f(cityId); }
};

using CG_GET_MAP_INFOMessage = Empty<32501>;
struct GC_GET_MAP_INFOMessage {
    static constexpr int type = 32502;
    // The default signState of 0 equals neither constant, so a test for "not SIGNED" and a test
    // for NOT_SIGNED give different results for it.
    static constexpr int32_t SIGNED = 1, NOT_SIGNED = -1;
    struct City {
        int32_t cityId = 0, status = MapWarStatus::NONE;
        void fields(Fields& f) { f(cityId, status); }
    };
    int32_t currentStep = 0, currentIndex = 0;  // the day, from 0
    bool isController = false;
    std::vector<int32_t> activeCityList{};
    Long startTime{}, endTime{};
    int32_t activeType = 0, rewardRatio = 0;
    std::vector<City> cities{};  // all others are locked
    int32_t signOpen = 0, signState = 0;
    Long timeLeft{};
    int32_t season = 0, joinedCity = 0;
    // The two calls form one sequence: cities comes straight after rewardRatio. The split has no
    // meaning of its own, but the order across both calls does.
    void fields(Fields& f) {
        f(currentStep, currentIndex, isController, activeCityList, startTime, endTime, activeType, rewardRatio);
        f(cities, signOpen, signState, timeLeft, season, joinedCity);
    }
};
struct GC_CORPS_TAKE_INFOMessage {
    static constexpr int type = 32530;
    struct Owner {
        int32_t cityId = 0, server = 0;
        std::string groupName{}, leagueName{};
        void fields(Fields& f) { f(cityId, server, groupName, leagueName); }
    };
    std::vector<Owner> owners{};
    void fields(Fields& f) { f(owners); }
};
struct MapWarRewards {  // of one city
    static constexpr int32_t RECEIVED = 2;
    struct Gift {
        int32_t giftId = 0, num = 0, isReward = 0;
        void fields(Fields& f) { f(giftId, num, isReward); }
    };
    int32_t cityId = 0;
    std::vector<Gift> gifts{};
    // Judges the city by its first gift alone: states 2 and 0 give true, 0 and 2 give false. An
    // empty list gives false, and the emptiness test has to come first because gifts[0] does not
    // exist then.
    bool isReceived() const { return !gifts.empty() && gifts[0].isReward == RECEIVED; }
    void fields(Fields& f) { f(cityId, gifts); }
};
struct GC_CORPS_REWARD_INFOMessage {
    static constexpr int type = 32517;
    std::vector<MapWarRewards> cities{};
    void fields(Fields& f) { f(cities); }
};
using CG_CORPS_GET_REWARDMessage = MapWarAsked<32518>;  // 0: of all
using GC_CORPS_GET_REWARDMessage = Empty<32519>;
using CG_CORPS_ENCOURAGE_SIGNMessage = Empty<32509>;
using GC_CORPS_ENCOURAGE_SIGNMessage = Empty<32510>;

// One city.
struct MapWarBattle {
    Long recordId{};
    int32_t day = 0;
    std::string leftName{}, rightName{};
    bool leftWin = false;
    void fields(Fields& f) { f(recordId, day, leftName, rightName, leftWin); }
};
using CG_GET_CORPS_INFOMessage = MapWarAsked<32503>;
struct GC_GET_CORPS_INFOMessage {
    static constexpr int type = 32504;
    // Keeps an unknown strength apart from a real strength of 0. It is the default both for an
    // attacker's memberNum and for the garrison, so either number has to be compared with it
    // before it is shown or added up.
    static constexpr int32_t NOT_SCOUTED = -1;
    struct Attacker {
        int32_t guildID = 0, serverID = 0;
        std::string name{};
        int32_t memberNum = NOT_SCOUTED;
        void fields(Fields& f) { f(guildID, serverID, name, memberNum); }
    };
    int32_t cityId = 0;
    std::vector<Attacker> attackers{};
    std::vector<MapWarBattle> records{};
    std::string garrisonName{};
    int32_t garrisonNum = NOT_SCOUTED, encourage = 0, expedition = 0, extraKill = 0;
    int32_t status = MapWarStatus::NONE, joinedCity = 0, chosenTarget = 0;
    std::string serverId{}, leagueName{};
    // Two calls again make one sequence, with joinedCity straight after status.
    void fields(Fields& f) {
        f(cityId, attackers, records, garrisonName, garrisonNum, encourage, expedition, extraKill, status);
        f(joinedCity, chosenTarget, serverId, leagueName);
    }
};
struct CG_GET_CORPS_SEEMessage {
    static constexpr int type = 32505;
    enum Kind : int32_t { GARRISON = 1, ATTACKER };
    int32_t kind = GARRISON, id = 0;  // of the city, or of the guild
    // Text here, while Attacker::serverID is a number, so an id taken from that list has to be
    // converted first.
    std::string serverId{};
    void fields(Fields& f) { f(kind, id, serverId); }
};
struct GC_GET_CORPS_SEEMessage {
    static constexpr int type = 32506;
    // The kind and guild come back with the count, so the receiver can tell which strength has
    // been scouted without remembering its request.
    int32_t count = 0, kind = 0, guildId = 0;
    void fields(Fields& f) { f(count, kind, guildId); }
};
using CG_CORPS_ENCOURAGEMessage = MapWarAsked<32507>;
using GC_CORPS_ENCOURAGEMessage = Empty<32508>;
struct CG_CORPS_SEL_CITYMessage {
    static constexpr int type = 32511;
    // ATTACK is 1 and EXPAND is 2, whereas the steps of the same names in MapWarStep are 3 and 4.
    // A currentStep therefore cannot be passed on as the kind.
    enum Kind : int32_t { ATTACK = 1, EXPAND };
    int32_t kind = ATTACK, cityId = 0;
    void fields(Fields& f) { f(kind, cityId); }
};
using GC_CORPS_SEL_CITYMessage = Empty<32512>;
using CG_CORPS_JOIN_ARMYMessage = MapWarAsked<32513>;
using GC_CORPS_JOIN_ARMYMessage = Empty<32514>;
using CG_CORPS_ADD_KILLMessage = Empty<32515>;
using GC_CORPS_ADD_KILLMessage = Empty<32516>;

using CG_PVP_RECORD_LISTMessage = Empty<32553>;
struct GC_PVP_RECORD_LISTMessage {
    static constexpr int type = 32554;
    struct Fight {
        Long recordId{};
        int32_t cityId = 0;
        std::string enemyName{};
        int32_t enemyServer = 0, win = 0, kills = 0;
        void fields(Fields& f) { f(recordId, cityId, enemyName, enemyServer, win, kills); }
    };
    std::vector<Fight> fights{};
    void fields(Fields& f) { f(fights); }
};
struct SideMapWarRecord {  // a battle, fetched by its id from beside the game
    // Comes to 65536 + 32554 = 98090. It is built on the number of the list of fights but lies
    // above all the other types here, so the two cannot be confused.
    static constexpr int type = (1 << 16) + 32554;
    struct Soldier {
        int32_t side = 1;  // the left one
        std::string name{};
        int32_t lv = 0;
        Long hp{};
        void fields(Fields& f) { f(side, name, lv, hp); }
    };
    struct Blow {
        // Both refer to attackerList, which in spite of its name holds the soldiers of both sides,
        // told apart by Soldier::side. The list must therefore keep its order, since sorting or
        // filtering it would make the blows point to other soldiers.
        int32_t attacker = 0, defender = 0;  // places in the list
        Long harm{};
        void fields(Fields& f) { f(attacker, defender, harm); }
    };
    std::string leftName{}, rightName{};
    bool leftWin = false;
    int32_t leftLost = 0, rightLost = 0;
    std::vector<Soldier> attackerList{};
    std::vector<Blow> blows{};
    void fields(Fields& f) { f(leftName, rightName, leftWin, leftLost, rightLost, attackerList, blows); }
};

// Ranks.
struct CG_GET_CROSS_RANKMessage {
    static constexpr int type = 32549;
    static constexpr int32_t CITIES = 7;
    // With the defaults the request is for rank list 1, from 0 to 10. The bounds let a long list
    // be fetched in parts.
    int32_t rankType = 1, first = 0, end = 10;
    void fields(Fields& f) { f(rankType, first, end); }
};
struct GC_GET_CROSS_RANKMessage {
    static constexpr int type = 32550;
    struct Row {
        int32_t rank = 0;  // in the list of cities: the city
        std::string p1{}, p2{}, p3{};
        void fields(Fields& f) { f(rank, p1, p2, p3); }
    };
    // The reply repeats the rankType, which is needed to read the rows: with 7, CITIES, a row's
    // rank is a city, and otherwise it is a place in the ranking.
    int32_t rankType = 0, ownRank = 0, rewardState = 0;
    std::vector<Row> rows{};
    // Stands apart from the number of rows, as the request asks for a span only.
    int32_t total = 0;
    void fields(Fields& f) { f(rankType, ownRank, rewardState, rows, total); }
};
struct CG_GET_CROSS_REWARDMessage {
    static constexpr int type = 32551;
    int32_t rankType = 0;
    void fields(Fields& f) { f(rankType); }
};
using GC_GET_CROSS_REWARDMessage = Empty<32552>;

// Leagues.
struct CG_LEAGUE_GET_LISTMessage {
    static constexpr int type = 32557;
    // The values start at 1. Three list messages follow with different contents: leagues, guilds
    // alone, and guilds together with the names of their leader and league.
    enum List : int32_t { ALL = 1, APPLICATIONS, OWN };
    int32_t listType = ALL;
    void fields(Fields& f) { f(listType); }
};
struct GC_LEAGUE_GET_LISTMessage {
    static constexpr int type = 32558;
    struct League {
        int32_t leagueId = 0;
        std::string name{}, leader{};
        int32_t memberNum = 0;
        bool isOwn = false;
        void fields(Fields& f) { f(leagueId, name, leader, memberNum, isOwn); }
    };
    int32_t flag = 0;  // 1: the guild is in one
    // Holds bare numbers, unlike leagues, which has the full entries.
    std::vector<int32_t> applied{};
    std::vector<League> leagues{};
    void fields(Fields& f) { f(flag, applied, leagues); }
};
using GC_LEAGUE_GET_ASK_LISTMessage = WarGuilds<32559>;
struct GC_LEAGUE_GET_JOIN_LISTMessage {
    static constexpr int type = 32560;
    std::string leader{}, league{};
    std::vector<WarGuild> guilds{};
    void fields(Fields& f) { f(leader, league, guilds); }
};
struct CG_LEAGUE_JOINMessage {
    static constexpr int type = 32561;
    int32_t leagueId = 0;
    void fields(Fields& f) { f(leagueId); }
};
using GC_LEAGUE_JOINMessage = Empty<32562>;
struct CG_LEAGUE_ALLOWMessage {
    static constexpr int type = 32563;
    // A guild is named by its own id and its server's together, as the guilds here come from
    // several servers.
    int32_t guildId = 0, serverId = 0;
    void fields(Fields& f) { f(guildId, serverId); }
};
using GC_LEAGUE_ALLOWMessage = Empty<32564>;
using CG_LEAGUE_CANCELMessage = Empty<32565>;
using GC_LEAGUE_CANCELMessage = Empty<32566>;
struct CG_LEAGUE_CREATEMessage {
    static constexpr int type = 32567;
    std::string name{};
    void fields(Fields& f) { f(name); }
};
using GC_LEAGUE_CREATEMessage = Empty<32568>;

// Supplies.
using CG_CORPS_CONTRI_PANELMessage = Empty<32625>;
struct GC_CORPS_CONTRI_PANELMessage {
    static constexpr int type = 32626;
    Long startMill{}, endMill{};
    int32_t mycontri = 0, corpcontri = 0, nextcontri = 0;
    // An int32_t holds at most 2147483647 milliseconds, a little under 25 days, which is enough
    // for a round but not for a point in time such as startMill.
    int32_t contridown = 0;  // milliseconds of this round
    int32_t currate = 0;
    std::array<int32_t, 3> num{};  // that the player can give, for each slot
    // The three elements of num are passed one by one as plain numbers at the end, not as a list.
    // If the array grew, the new element would be left out until it was named here too.
    void fields(Fields& f) {
        f(startMill, endMill, mycontri, corpcontri, nextcontri, contridown, currate, num[0], num[1], num[2]);
    }
};
struct CG_CORPS_DO_CONTRIMessage {
    static constexpr int type = 32627;
    int32_t slot = 1, multiples = 0;
    void fields(Fields& f) { f(slot, multiples); }
};
using GC_CORPS_DO_CONTRIMessage = Empty<32628>;
