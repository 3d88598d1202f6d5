/*
 * Describes the guild's requests (CG_) and replies (GC_) as plain structs: a static type number,
 * members with defaults, and a fields method that passes the members to a Fields object. The order
 * of the arguments there fixes the order in the message, so it has to agree with the server's, and
 * a new member stays out of the message until fields names it. Some replies are empty or do not
 * repeat what was asked, so the caller has to remember its request. AboutUnionMember and UnionName
 * serve several messages, and a change to either changes them all.
 */
#pragma once
#include "net/data/unionEvent.h"
#include "net/wire/message.h"

// The guild: finding one, its members and officers, and what they build up together.

using CG_Alliance_EnterMessage = Empty<5000>;
struct GC_Alliance_EnterMessage {
    static constexpr int type = 5001;
    bool isMember = false;
    void fields(Fields& f) { f(isMember); }
};

// The kind chooses the list, and its two values are not neighbours: 0 and 4. Both numbers come
// back in the reply, so an answer can be matched to the list and page that were asked for.
struct CG_Alliance_RankMessage {
    static constexpr int type = 5002;
    enum Kind : int32_t { toJoin = 0, leaderboard = 4 };
    int32_t kind = toJoin, page = 1;
    void fields(Fields& f) { f(kind, page); }
};
struct UnionRankBean {
    int32_t allianceId = 0, rank = 0;
    std::string name{};
    int32_t level = 0, members = 0, cap = 0;
    std::string head{};
    Long headUid{};
    int32_t needVip = 0, needLevel = 0;  // of who wants to join
    std::string declaration{};
    void fields(Fields& f) {
        f(allianceId, rank, name, level, members, cap, head, headUid, needVip, needLevel, declaration);
    }
};
// Brings the page together with the conditions of founding a guild, so the list and the form for
// founding can be filled from one answer. An answer that arrives after the player has turned the
// page can be told by its kind and page.
struct GC_Alliance_RankMessage {
    static constexpr int type = 5003;
    int32_t kind = 0, page = 0, pages = 0, myRank = 0;
    int32_t needViplv = 0, needSilver = 0, hasItems = 0, needItems = 0;  // to found one
    int32_t joinWait = 0;                                                // seconds
    std::vector<UnionRankBean> unions{};
    void fields(Fields& f) {
        f(kind, page, pages, myRank, needViplv, needSilver, hasItems, needItems, joinWait, unions);
    }
};

struct CG_Alliance_joinMessage {
    static constexpr int type = 5004;
    int32_t allianceId = 0;
    void fields(Fields& f) { f(allianceId); }
};
struct GC_Alliance_joinMessage {
    static constexpr int type = 5005;
    // Counts from 1, so joined is 1 and applied is 2. The default 0 of status is neither, and a
    // reply that was never filled does not pass for a success.
    enum Status : int32_t { joined = 1, applied };
    int32_t status = 0;
    void fields(Fields& f) { f(status); }
};

struct CG_Alliance_createMessage {
    static constexpr int type = 5006;
    std::string name{};
    void fields(Fields& f) { f(name); }
};
struct GC_Alliance_createMessage {
    static constexpr int type = 5007;
    // Differs from the default 0 of status, so success has to be stated by the server and is not
    // assumed.
    static constexpr int32_t CREATED = 1;
    int32_t status = 0;
    void fields(Fields& f) { f(status); }
};

using CG_Alliance_myInfoMessage = Empty<5008>;
struct GC_Alliance_myInfoMessage {
    static constexpr int type = 5009;
    int32_t unionId = 0;
    std::string name{};
    int32_t level = 0;
    Long money{};
    int32_t members = 0, cap = 0, exp = 0, expLimit = 0;
    std::string declaration{};
    int32_t rankId = 0, post = 0;  // of the player, as the next
    Long contribution{};
    bool enrolment = false;  // it takes new members at once
    int32_t countdown = 0;   // seconds until a member may be expelled again
    bool redIsOpen = false;
    int32_t strengthNum = 0;
    // One sequence of sixteen values in two calls on the same Fields: nine about the guild, then
    // seven that begin with the player's rank. Swapping the calls would put rankId where unionId
    // is expected, and since both are int32_t the compiler would not notice.
    void fields(Fields& f) {
        f(unionId, name, level, money, members, cap, exp, expLimit, declaration);
        f(rankId, post, contribution, enrolment, countdown, redIsOpen, strengthNum);
    }
};

struct CG_Alliance_operateMessage {
    static constexpr int type = 5010;
    // Counts up from the 1 given: extend is 2, leave 3, dissolve 4 and enrolment 5. The value goes
    // along with every kind, also where it is left at 0.
    enum Kind : int32_t { upgrade = 1, extend, leave, dissolve, enrolment };
    int32_t kind = upgrade, value = 0;
    void fields(Fields& f) { f(kind, value); }
};
// Repeats the kind but not the value, so who switched the enrolment has to remember which way.
struct GC_Alliance_operateMessage {
    static constexpr int type = 5011;
    int32_t kind = 0;
    void fields(Fields& f) { f(kind); }
};

struct CG_Alliance_memberRankInfoMessage {
    static constexpr int type = 5012;
    // Not passed by fields, so the server does not learn it from the request; it has to agree with
    // the size of the pages that come. With pages counted from 1, page 3 begins at member (3 - 1)
    // * 10 + 1 = 21.
    static constexpr int32_t PER_PAGE = 10;
    int32_t kind = 2, order = 3, page = 1;
    void fields(Fields& f) { f(kind, order, page); }
};
struct UnionMemberBean {
    Long uid{};
    std::string name{};
    int32_t level = 0, rankId = 0, post = 0;
    Long contribution{};
    // A duration as of the reply, not a moment, so it goes stale while the list is kept.
    int32_t offlineSeconds = 0;
    void fields(Fields& f) { f(uid, name, level, rankId, post, contribution, offlineSeconds); }
};
struct GC_Alliance_memberRankInfoMessage {
    static constexpr int type = 5013;
    int32_t page = 0, pages = 0, total = 0;
    std::vector<UnionMemberBean> members{};
    void fields(Fields& f) { f(page, pages, total, members); }
};

struct CG_Alliance_offerMessage {
    static constexpr int type = 5014;
    enum Kind : int32_t { query = 1, donate };
    // Not applied by fields, which passes points just as it was set. Whoever fills in a donation
    // has to set points along with iron and wood.
    static constexpr int32_t WOOD_POINTS = 4, IRON_POINTS = 8;
    int32_t kind = query, iron = 0, wood = 0, points = 0;
    void fields(Fields& f) {
        f(kind);
        // Depends on the kind that the line above has passed, so that line has to stay first. A
        // query is a single number, and amounts set on it are not passed; a donation of 5 iron and
        // 3 wood goes as 2, 5, 3 and then the points.
        if (kind == donate) f(iron, wood, points);
    }
};
struct GC_Alliance_offerMessage {
    static constexpr int type = 5015;
    int32_t iron = 0, wood = 0;  // held
    void fields(Fields& f) { f(iron, wood); }
};

struct CG_Alliance_editDeclarationMessage {
    static constexpr int type = 5016;
    std::string text{};
    void fields(Fields& f) { f(text); }
};
using GC_Alliance_editDeclarationMessage = Empty<5017>;

// One shape for requests that name a single player. The number is the only difference, yet each
// alias is a type of its own, so a request to expel cannot be given by mistake where one to
// transfer the lead is expected.
template <int Type>
struct AboutUnionMember {
    static constexpr int type = Type;
    Long uid{};
    void fields(Fields& f) { f(uid); }
};
using CG_Alliance_fireMessage = AboutUnionMember<5018>;
// As it reaches more than one side, uid has to be compared with the player's own before it is
// shown: the same text does not suit the one who is out and the one who sent him away.
struct GC_Alliance_fireMessage {  // also comes unasked to who is expelled
    static constexpr int type = 5019;
    Long uid{};
    int32_t rankId = 0;  // of who did it, as the name
    std::string name{}, unionName{};
    void fields(Fields& f) { f(uid, rankId, name, unionName); }
};
using CG_Alliance_transferHeadMessage = AboutUnionMember<5020>;
using GC_Alliance_transferHeadMessage = Empty<5021>;

struct CG_Alliance_bidRankMessage {  // for a place among the recommended guilds
    static constexpr int type = 5022;
    enum Kind : int32_t { query, bid };
    // The amount is passed for a query too, where it stays 0.
    int32_t kind = query, amount = 0;
    void fields(Fields& f) { f(kind, amount); }
};
struct GC_Alliance_bidRankMessage {
    static constexpr int type = 5023;
    struct Bid {
        int32_t rank = 0;
        std::string name{};
        int32_t amount = 0;
        void fields(Fields& f) { f(rank, name, amount); }
    };
    enum BidKind : int32_t { first, raised };
    static constexpr int32_t HAS_BID = 1;
    // A sliverWan of 25 stands for 25 * 10,000 = 250,000 silver. Compare state with HAS_BID and
    // bidKind with the enum above: a 1 has a different meaning in each.
    int32_t bidKind = first, state = 0, sliverWan = 0;  // the guild's own bid, in ten thousands of silver
    std::vector<Bid> bids{};
    void fields(Fields& f) { f(bidKind, state, sliverWan, bids); }
};

// Unlike CG_Alliance_offerMessage it has no short form: a query passes all three numbers, with
// both levels left at 0.
struct CG_Alliance_normalMessage {  // the conditions of joining
    static constexpr int type = 5024;
    enum Kind : int32_t { query, set };
    int32_t kind = query, vipLevel = 0, level = 0;
    void fields(Fields& f) { f(kind, vipLevel, level); }
};
// Has no kind, so the answer to a query and the answer to a change look alike.
struct GC_Alliance_normalMessage {
    static constexpr int type = 5025;
    int32_t vipLevel = 0, level = 0;
    void fields(Fields& f) { f(vipLevel, level); }
};

struct CG_Alliance_eventsMessage {
    static constexpr int type = 5028;
    int32_t filter = -1;
    void fields(Fields& f) { f(filter); }
};
struct GC_Alliance_eventsMessage {
    static constexpr int type = 5029;
    std::vector<UnionEvent> events{};
    void fields(Fields& f) { f(events); }
};

// Also used by GC_Alliance_GetRedGiftInfoMessage in unionRed.h, so a change to its fields changes
// that message as well as the list of officers.
struct UnionName {
    Long id{};
    std::string name{};
    void fields(Fields& f) { f(id, name); }
};
struct CG_Alliance_officerInfoMessage {
    static constexpr int type = 5032;
    int32_t post = 0;
    void fields(Fields& f) { f(post); }
};
struct GC_Alliance_officerInfoMessage {
    static constexpr int type = 5033;
    int32_t titleId = 0;
    std::vector<UnionName> memberList{};
    void fields(Fields& f) { f(titleId, memberList); }
};
// Since no answer confirms it, a screen that shows the officers has to ask for them again or
// change its own list.
struct CG_Alliance_setOfficerMessage {  // has no reply, nor has the next
    static constexpr int type = 5034;
    Long uid{};
    int32_t post = 0;
    void fields(Fields& f) { f(uid, post); }
};
using CG_Alliance_delOfficerMessage = AboutUnionMember<5035>;

using CG_Alliance_getBuildingInfoMessage = Empty<5036>;
struct GC_Alliance_getBuildingInfoMessage {  // the war chariot
    static constexpr int type = 5037;
    int32_t level = 0, exp = 0, attackPoints = 0, bloodPoints = 0, strengthNum = 0, triesLeft = 0;
    void fields(Fields& f) { f(level, exp, attackPoints, bloodPoints, strengthNum, triesLeft); }
};
// Its reply is empty and so brings no new level, points or tries; those are in
// GC_Alliance_getBuildingInfoMessage.
struct CG_Alliance_operateBuildingMessage {
    static constexpr int type = 5038;
    enum Kind : int32_t { upgrade = 1, attack, blood };
    int32_t kind = upgrade, amount = 0;
    void fields(Fields& f) { f(kind, amount); }
};
using GC_Alliance_operateBuildingMessage = Empty<5039>;

// Shared by the requests to open a tech and to donate to it. It counts from 1, so the 0 with which
// kind starts in the replies is neither of the two.
enum UnionTechKind : int32_t { TECH_STUDY = 1, TECH_UPGRADE };
struct CG_Alliance_UpTechMessage {
    static constexpr int type = 5048;
    int32_t kind = TECH_STUDY, techId = 0, itemCode = 0, count = 0;
    void fields(Fields& f) { f(kind, techId, itemCode, count); }
};
struct GC_Alliance_UpTechMessage {
    static constexpr int type = 5049;
    int32_t kind = 0, scienceId = 0;  // the level that it has now
    void fields(Fields& f) { f(kind, scienceId); }
};
// Passes scienceId before kind, the reverse of CG_Alliance_UpTechMessage. Both are int32_t, so a
// swap would compile without complaint.
struct CG_Alliance_openTeckMessage {
    static constexpr int type = 5050;
    int32_t scienceId = 0, kind = TECH_STUDY;
    void fields(Fields& f) { f(scienceId, kind); }
};
struct GC_Alliance_openTeckMessage {
    static constexpr int type = 5051;
    int32_t kind = 0;
    int32_t donationType = 0, techId = 0;  // go back with a donation
    int32_t lv = 0;
    int32_t item1 = 0, item2 = 0, offer1 = 0, offer2 = 0;  // held by the player; donated by all
    void fields(Fields& f) { f(kind, donationType, techId, lv, item1, item2, offer1, offer2); }
};
using CG_Alliance_TechInfoMessage = Empty<5056>;
struct GC_Alliance_TechInfoMessage {
    static constexpr int type = 5057;
    std::vector<int32_t> scienceIds{};
    void fields(Fields& f) { f(scienceIds); }
};

using CG_Alliance_BoonInitListMessage = AboutUnionMember<5100>;
struct GC_Alliance_BoonInitListMessage {  // the daily gift; what is 0 of the next one is not shown
    static constexpr int type = 5101;
    int32_t nowUnionLv = 0, nowPostId = 0, nowGiftId = 0, nowStatus = 0;
    int32_t nextUnionLv = 0, nextPostId = 0, nextGiftId = 0;
    // Not two equal halves: four numbers for the present gift but three for the next, which has no
    // status.
    void fields(Fields& f) { f(nowUnionLv, nowPostId, nowGiftId, nowStatus, nextUnionLv, nextPostId, nextGiftId); }
};
// The request and the reply both carry giftId, so the reply tells by itself which gift it is
// about.
template <int Type>
struct UnionBoonGift {
    static constexpr int type = Type;
    int32_t giftId = 0;
    void fields(Fields& f) { f(giftId); }
};
using CG_Alliance_BoonGiftMessage = UnionBoonGift<5102>;
using GC_Alliance_BoonGiftMessage = UnionBoonGift<5103>;

using CG_Alliance_RenameInfoMessage = Empty<5520>;
struct GC_Alliance_RenameInfoMessage {
    static constexpr int type = 5521;
    std::string name{};
    int32_t gold = 0;
    void fields(Fields& f) { f(name, gold); }
};
struct CG_Alliance_RenameDoMessage {
    static constexpr int type = 5522;
    int32_t unionId = 0;
    std::string name{};
    void fields(Fields& f) { f(unionId, name); }
};
struct GC_Alliance_RenameDoMessage {
    static constexpr int type = 5523;
    std::string name{};
    void fields(Fields& f) { f(name); }
};
