/*
 * Lays out the messages of the city war from signing up to the award. GC_Robcity_InfoMessage gives
 * the phase, GC_Robcity_MyZoneMessage the player's whole standing, and GC_Robcity_CityProMessage
 * the owner of each listed city. Moving, robbing and cheering then answer with just the values
 * they touch, so a client has to merge these into the standing it already holds. Requests have
 * even numbers and their replies the next odd one.
 */
#pragma once
#include "net/wire/message.h"

// The robbing of cities: three countries fight for a map, and each player gathers silver where he stands.

using CG_Robcity_InfoMessage = Empty<5640>;
struct GC_Robcity_InfoMessage {
    static constexpr int type = 5641;
    // Begins at 1, so the default slot of 0 is none of these phases.
    enum Slot : int32_t { SIGN_UP = 1, WAITING, RUNNING, ENDED };
    int32_t slot = 0;
    int32_t state = 0;  // 1: signed up
    int32_t seconds = 0;
    void fields(Fields& f) { f(slot, state, seconds); }
};
using CG_Robcity_UpInfoMessage = Empty<5642>;
using GC_Robcity_UpInfoMessage = Empty<5643>;

using CG_Robcity_MyZoneMessage = Empty<5644>;
struct GC_Robcity_MyZoneMessage {
    static constexpr int type = 5645;
    int32_t actEndTime = 0, silverNum = 0, myCityId = 0, richCityId = 0, robCd = 0, guwuCd = 0, buffNum = 0,
            hasReport = 0;
    int32_t runCd = 0, detectCd = 0, richCd = 0, cityNum = 0;
    void fields(Fields& f) {
        f(actEndTime, silverNum, myCityId, richCityId, robCd, guwuCd, buffNum, hasReport, runCd, detectCd, richCd,
          cityNum);
    }
};
// Repeats two fields of GC_Robcity_MyZoneMessage, so a change of the rich city can be told without
// sending the whole standing again.
struct GC_Robcity_NewRichCityMessage {
    static constexpr int type = 5647;
    int32_t richCityId = 0, richCd = 0;
    void fields(Fields& f) { f(richCityId, richCd); }
};

struct RobcityOwner {
    int32_t cityId = 0, countryId = 0;
    void fields(Fields& f) { f(cityId, countryId); }
};
using CG_Robcity_CityProMessage = Empty<5648>;
struct GC_Robcity_CityProMessage {
    static constexpr int type = 5649;
    std::vector<RobcityOwner> owners{};
    void fields(Fields& f) { f(owners); }
};

struct RobcityDefender {
    std::string roleName{};
    int32_t roleLv = 0, attack = 0;
    void fields(Fields& f) { f(roleName, roleLv, attack); }
};
struct CG_Robcity_ViewCityMessage {
    static constexpr int type = 5650;
    int32_t cityId = 0;  // 0: where the player stands
    void fields(Fields& f) { f(cityId); }
};
// personNum is sent beside defenders and not derived from it, so the two need not agree; take the
// length of the list from the list.
struct GC_Robcity_ViewCityMessage {
    static constexpr int type = 5651;
    int32_t produce = 0, personNum = 0;
    std::vector<RobcityDefender> defenders{};
    int32_t detectCd = 0;
    void fields(Fields& f) { f(produce, personNum, defenders, detectCd); }
};

struct CG_Robcity_RunCityMessage {
    static constexpr int type = 5652;
    int32_t cityId = 0;
    void fields(Fields& f) { f(cityId); }
};
// Brings both cooldowns, the city and cityNum along with the outcome, so the standing can be
// brought up to date from this reply alone. Both win and kind are 0 by default.
struct GC_Robcity_RunCityMessage {
    static constexpr int type = 5653;
    int32_t runCd = 0, cityId = 0, cityNum = 0, robCd = 0, win = 0;
    int32_t kind = 0;  // picks the text of a success
    std::string name{};
    void fields(Fields& f) { f(runCd, cityId, cityNum, robCd, win, kind, name); }
};

using CG_Robcity_RobMessage = Empty<5654>;
struct GC_Robcity_RobMessage {
    static constexpr int type = 5655;
    int32_t robCd = 0, silver = 0;
    void fields(Fields& f) { f(robCd, silver); }
};

struct RobcityReport {
    // An ordinary field of the record, unlike the static type of the messages, which is their
    // number. A report has no number of its own, since it travels inside GC_Robcity_MyRegMessage.
    int32_t type = 0;
    std::string name{}, reportName{};
    void fields(Fields& f) { f(type, name, reportName); }
};
using CG_Robcity_MyRegMessage = Empty<5656>;
struct GC_Robcity_MyRegMessage {
    static constexpr int type = 5657;
    std::vector<RobcityReport> reports{};
    void fields(Fields& f) { f(reports); }
};

using CG_Robcity_getAwardMessage = Empty<5658>;
using GC_Robcity_getAwardMessage = Empty<5659>;
using CG_Robcity_guwuMessage = Empty<5660>;
struct GC_Robcity_guwuMessage {
    static constexpr int type = 5661;
    int32_t guCd = 0, guWuNum = 0;
    void fields(Fields& f) { f(guCd, guWuNum); }
};

// One shape for four kinds of event: kind tells them apart, and param and second are sent
// whichever it is. Its even number falls outside the pairs of request and reply.
struct GC_Robcity_SendMessage {
    static constexpr int type = 5662;
    enum Kind : int32_t { MOVED = 1, REPORT, CHEERS_OVER, ROB_COOLDOWN };
    int32_t kind = 0, param = 0, second = 0;
    void fields(Fields& f) { f(kind, param, second); }
};
