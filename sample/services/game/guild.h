#pragma once
#include "../game.h"
#include "globals/constantType.h"
#include "net/message/unionRed.h"
#include "refusals.h"
#include "util/unionUtil.h"
#include "waits.h"

// The guilds of the sample world. A character of the first server heads the first of them from the start; the order
// `guild=head|officer|member|none` puts him elsewhere.
struct Guild {
    enum Rank : int32_t { HEAD = 1, ORDINARY = 3 };
    struct Logged : UnionEvent {
        Long at{};
        void fields(Fields& f) {
            UnionEvent::fields(f);
            f(at);
        }
    };
    struct Science {
        int32_t id = 0, offer1 = 0, offer2 = 0;
        void fields(Fields& f) { f(id, offer1, offer2); }
    };
    struct Packet : GC_Alliance_GetRedGiftInfoMessage {
        Long id{}, endsAt{};
        int32_t shares = 0;  // that are left
        void fields(Fields& f) {
            GC_Alliance_GetRedGiftInfoMessage::fields(f);
            f(id, endsAt, shares);
        }
    };

    static constexpr int32_t FIRST_FOUNDED = 13;  // by a player; those before have always been there

    int32_t id = 0;
    std::string name{}, declaration{};
    int32_t level = 1, exp = 0, extensions = 0;
    Long money{};
    bool enrolment = true;
    int32_t needVip = 0, needLevel = 1, bid = 0;
    Long expelsFrom{};  // nobody is expelled before
    std::vector<UnionMemberBean> members{};
    std::vector<Logged> events{};
    int32_t carLevel = 1, carExp = 0, carAttack = 0, carBlood = 0;  // the last two in points
    std::vector<Science> sciences{};
    std::vector<Packet> packets{};

    int32_t cap() const;
    UnionMemberBean* member(Long uid);
    void log(int32_t kind, std::vector<std::string> names);  // such as ConstantType.UNION_GONG_XIAN
    void fields(Fields& f) {
        f(id, name, declaration, level, exp, extensions, money, enrolment, needVip, needLevel, bid, expelsFrom);
        f(members, events, carLevel, carExp, carAttack, carBlood, sciences, packets);
    }
};

Guild* guildOf(Player&);      // null: he has none
Guild* joinedGuild(Player&);  // the same, but he does not yet come into one by asking
enum class Technology {
    ATTACK = 1,
    HP,
    SPEED,
    TAX,
    EXPERIENCE,
    EXPLOIT,
    HARM_TO_BOSSES,
    CHARIOT_ATTACK,
    CHARIOT_HP,
    CRITICAL
};
int32_t chariotHp(Player&);
double technologyGain(Player&, Technology);  // of which his guild and his own studies add that share

// A request of a member, with his guild and his own entry in it.
struct GuildVisit : Visit {
    Guild& guild;
    UnionMemberBean& me;
    const int replyId;

    UnionRights rights() const;
    bool isHead() const { return me.rankId == Guild::HEAD; }
    void refuse(int code) { reply.refuse(replyId, code); }
};
Serves servesMember(int request, std::function<void(GuildVisit&)>, int reply = 0);  // refuses whoever is none

enum GuildError : int32_t {
    NO_GUILD = -11001,
    NO_RIGHT = -11002,
    NAME_TAKEN = -11003,
    IS_FULL = -11004,
    NOT_ENOUGH_FUNDS = -11005,
    TOO_SOON = -11006,
    USED_UP = -11007,
    ALREADY_IN = -11012,
    ENOUGH_GIVEN = -11014
};
enum GuildItem : int32_t { WOOD = 11001, IRON, CHARIOT_STONE, FOUNDING_ORDER };

std::string clockText(int64_t epochMilliseconds);  // 09/05 07:00
Long inSeconds(int64_t seconds);
