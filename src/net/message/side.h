/*
 * Declares the answers of the side services and the kinds by which they are asked for. A question
 * starts with a SideKind number and, where a kind has several views, adds the view constant of the
 * answer wanted. The answer is then known by its own type, from 65537 (SIDE + 1) to 65563 (SIDE +
 * 27). Kinds and types are separate series: GLORY is asked for as 55 and answered as SIDE + 22. In
 * each struct fields() sets the order of the values, so members may not be reordered there on one
 * side only.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "net/message/claimState.h"
#include "net/wire/message.h"

// Answers of the services beside the game server: leaderboards, notices, gift codes, events that span servers. They are
// numbered beyond the ids that travel, so a window binds to one as to any reply.
constexpr int SIDE = 1 << 16;

// What they are asked for: the first number of each question. Some kinds have several views, told apart by a further
// one, which stands with the answer that it brings.
struct SideKind {
    // A name without a number counts on from the one before: TOP_WAR_RANKS is 48, GLORY to
    // YESTERDAY_BY_LOVE run from 55 to 61, and SPENDING_RANKS is 66. A name inserted in such a run
    // renumbers the rest of it. The gaps matter too: the line arena takes 26, 27 and 28, right up
    // to LINE_RANKS at 29.
    enum : int32_t {
        RANKS = 1,
        NOTICES,
        GIFT_CODE,
        ARENA,
        ARENA_RANKS,
        BOSS_RANKS = 7,
        CHAMPIONSHIP = 9,
        HOTEL_RANKS = 20,
        LINE_ARENA = 26,  // across servers, on the first of its three lines; the others follow
        LINE_RANKS = 29,
        LINE_TOP_FIVE = 35,
        LINE_RECORDS = 38,
        TOP_WAR = 47,
        TOP_WAR_RANKS,
        TOP_WAR_TOP_FIVE = 50,
        TOP_WAR_RECORDS,
        ALL_RANKS = 54,
        GLORY,
        INVITE_BUYING,
        INVITE_FRIENDS,
        GIFTS_BY_MONEY,
        GIFTS_BY_LOVE,
        YESTERDAY_BY_MONEY,
        YESTERDAY_BY_LOVE,
        BILLION = 63,
        SCORE_RANKS,
        GAMBLE_RANKS,
        SPENDING_RANKS
    };
};

struct SideRankRow {
    std::string uid;
    int32_t rank = 0, lv = 0, endNum = 0, shengNum = 0, godNum = 0, goldNum = 0, yellowNum = 0, redNum = 0;
    std::string userName;
    int32_t totalAttack = 0;
    std::string heroName;
    int32_t attack = 0, blood = 0, heroTotalNum = 0;
    // Yellow level 3, blue year 1 and blue level 5 give 30105. Back again: 30105 / 10000 = 3,
    // 30105 / 100 % 100 = 1 and 30105 % 100 = 5, which holds only while the two lower parts stay
    // below 100.
    int32_t marks = 0;  // yellow level x 10000 + blue year x 100 + blue level
    int32_t arenaLv = 0;
    std::string unionName, unionHead;
    int32_t unionNum = 0, unionLv = 0, starPoint = 0, heroCode = 0, heroNum = 0;
    void fields(Fields&);
};
struct SideRanks {
    static constexpr int type = SIDE + 1;
    // The answer names its rankType and page, so a window can tell a late reply to an earlier
    // choice from the one it waits for.
    int32_t rankType = 0, page = 0, pages = 0, ownRank = 0;
    std::vector<SideRankRow> rows;
    void fields(Fields& f) { f(rankType, page, pages, ownRank, rows); }
};
struct SideRankHeroes {
    // The answer holds heroes alone, with neither a uid nor a rankType, so the asker must remember
    // what it asked about.
    static constexpr int type = SIDE + 2, view = 100;
    struct Hero {
        int32_t heroCode = 0, lvStar = 0;
        void fields(Fields& f) { f(heroCode, lvStar); }
    };
    std::vector<Hero> heroes;
    void fields(Fields& f) { f(heroes); }
};

struct SideNotices {
    static constexpr int type = SIDE + 3;
    struct Picture {
        std::string imgKey, linkUrl, toolTip;
        void fields(Fields& f) { f(imgKey, linkUrl, toolTip); }
    };
    std::vector<Picture> pictures;
    std::string text;
    void fields(Fields& f) { f(pictures, text); }
};

struct SideGiftCode {
    static constexpr int type = SIDE + 4;
    std::string text;  // "": the code was taken, nothing more to say
    void fields(Fields& f) { f(text); }
};
struct SideGiftClaim {
    // View 1 marks this question, where SideGiftCode declares no view. The two answers also differ
    // in type, so a window can bind to each separately.
    static constexpr int type = SIDE + 5, view = 1;
    int32_t actId = 0, itemType = 0, itemId = 0, itemNum = 0;
    std::string iosCdkey, androidCdkey;
    void fields(Fields& f) { f(actId, itemType, itemId, itemNum, iosCdkey, androidCdkey); }
};

// Shared by the three arena answers below, so a change to its field order changes all of them.
struct SideArenaRow {
    Long uid;
    std::string name;
    int32_t lv = 0, arenaLv = 0, rank = 0;
    void fields(Fields& f) { f(uid, name, lv, arenaLv, rank); }
};
struct SideArena {
    static constexpr int type = SIDE + 6;
    int32_t myRank = 0, myYesterRank = 0, myYesterArena = 0, attendNum = 0;
    std::vector<SideArenaRow> topList, challengeList, nowTopThree;
    void fields(Fields& f) { f(myRank, myYesterRank, myYesterArena, attendNum, topList, challengeList, nowTopThree); }
};
struct SideArenaYesterday {
    // The answer tells how many pages there are but, unlike SideArenaToday, not which one it
    // brings. The asker has to keep that.
    static constexpr int type = SIDE + 7, view = 6;
    std::vector<SideArenaRow> rows;
    int32_t ownRank = 0, pages = 0;
    // Nothing here ties the length of this list to that of rows, which have an arenaLv of their
    // own. Check the size before using one index for both.
    std::vector<int32_t> arenaLvs;
    void fields(Fields& f) { f(rows, ownRank, pages, arenaLvs); }
};
struct SideArenaToday {
    static constexpr int type = SIDE + 8, view = 4;
    std::vector<SideArenaRow> rows;
    int32_t ownRank = 0, page = 0, pages = 0;
    void fields(Fields& f) { f(rows, ownRank, page, pages); }
};

struct SideBossRanks {
    static constexpr int type = SIDE + 9;
    struct Row {
        int32_t rank = 0;
        std::string name;
        int32_t bosses = 0;
        void fields(Fields& f) { f(rank, name, bosses); }
    };
    // The player's own rank stands outside the rows, so it can be shown even when he is not among
    // them.
    int32_t ownRank = 0;
    std::vector<Row> rows;
    void fields(Fields& f) { f(ownRank, rows); }
};

// The championship across servers.
struct SideMatchScores {
    static constexpr int type = SIDE + 10;
    struct Fight {
        std::string enemyName;
        int32_t state = 0, stage = 0;
        void fields(Fields& f) { f(enemyName, state, stage); }
    };
    std::vector<Fight> fights;
    void fields(Fields& f) { f(fights); }
};
struct SideMatchHistory {
    static constexpr int type = SIDE + 11;
    struct Row {
        int32_t rank = 0;
        // The uid is text here and in SideRankRow, but a Long in the other rows that have one.
        // Comparing the two forms takes a conversion.
        std::string name, uid, server;
        void fields(Fields& f) { f(rank, name, uid, server); }
    };
    std::vector<Row> rows;
    void fields(Fields& f) { f(rows); }
};
struct SideMatch {
    static constexpr int type = SIDE + 12;
    struct Player {
        // Each player brings his tier and seat, so his place need not be guessed from his index in
        // players.
        int32_t tier = 0, seat = 0;
        Long uid;
        std::string name, server;
        int32_t lv = 0, win = 0;
        void fields(Fields& f) { f(tier, seat, uid, name, server, lv, win); }
    };
    int32_t matchNum = 0, stage = 0, seconds = 0, in32 = 0, out = 0;
    std::vector<std::string> lastPlaces;
    int32_t standing = 0, signState = 0, prizeFlag = 0, support = 0;
    std::vector<Player> players;
    void fields(Fields& f) {
        f(matchNum, stage, seconds, in32, out, lastPlaces, standing, signState, prizeFlag, support, players);
    }
};

struct SideHotelRanks {
    static constexpr int type = SIDE + 13;
    struct Row {
        int32_t rank = 0;  // 0: not ranked
        Long uid;
        std::string name;
        int32_t value = 0, lordFigure = 0;
        void fields(Fields& f) { f(rank, uid, name, value, lordFigure); }
    };
    int32_t taskType = 0;
    // Has the shape of a ranked row. Its rank starts at 0, so until an answer fills it, it reads
    // as not ranked.
    Row own;
    std::vector<Row> rows;
    void fields(Fields& f) { f(taskType, own, rows); }
};

// The arena across servers, on each of its lines, and the top war, which looks the same.
struct SideArenaPlayer {
    // The row of SideCrossArena, SideCrossRanks and SideCrossTopFive, for the lines and the top
    // war alike.
    Long uid;
    std::string name, server;
    int32_t lv = 0, rank = 0, vipLv = 0, lordFigure = 0;
    void fields(Fields& f) { f(uid, name, server, lv, rank, vipLv, lordFigure); }
};
struct SideCrossArena {
    // The top war uses the same layout and type with a view 100 higher: 861 becomes 961, and the
    // same goes for the views of the next three answers. The type alone therefore does not tell a
    // line from the top war; the asker must know which it wanted.
    static constexpr int type = SIDE + 14, view = 861, topWarView = 961;
    int32_t serverState = 0, surplusCalBeginTime = 0, curRank = 0, awardRank = 0;
    ClaimState awardState{};
    int32_t maxWin = 0, total = 0;
    std::string calBeginTime;
    int32_t applyState = 0, chaCount = 0, chaCD = 0, cdCount = 0;
    std::string fightBeginTime, fightEndTime;
    int32_t addWin = 0, decreaseWin = 0, updateCD = 0;
    std::vector<SideArenaPlayer> yesFiveRanks, enemyInfos;
    // Only 1 counts as applied. The default 0 and any other state do not.
    bool hasApplied() const { return applyState == 1; }
    void fields(Fields&);
};
struct SideCrossRanks {
    static constexpr int type = SIDE + 15, view = 864, topWarView = 964;
    // The page is given without a number of pages, so this answer alone does not tell where the
    // ranking ends.
    int32_t myRank = 0, page = 0;
    std::vector<SideArenaPlayer> yesRank;
    void fields(Fields& f) { f(myRank, page, yesRank); }
};
struct SideCrossTopFive {
    static constexpr int type = SIDE + 16, view = 865, topWarView = 965;
    std::vector<SideArenaPlayer> players;
    void fields(Fields& f) { f(players); }
};
struct SideCrossRecords {
    static constexpr int type = SIDE + 17, view = 862, topWarView = 962;
    struct Fight {
        Long time;
        static constexpr int32_t CHALLENGED = 0;  // by the player himself; any other: he was challenged
        // CHALLENGED is also the default, so a fight that was never filled in looks like one the
        // player began.
        int32_t fightState = CHALLENGED, result = 0, rank = 0;
        std::string otherServer;
        int32_t vipLv = 0;
        std::string otherName;
        void fields(Fields& f) { f(time, fightState, result, rank, otherServer, vipLv, otherName); }
    };
    std::vector<Fight> fights;
    void fields(Fields& f) { f(fights); }
};

// Rankings of events that all servers share.
struct SideServerRow {
    // The row of the four rankings that follow. The server is a number here, while the
    // championship and the arena players carry it as text.
    int32_t rank = 0, server = 0;
    std::string name;
    int32_t score = 0;
    void fields(Fields& f) { f(rank, server, name, score); }
};
struct SideAllRanks {
    static constexpr int type = SIDE + 18;
    std::vector<SideServerRow> rows;
    void fields(Fields& f) { f(rows); }
};
struct SideGambleRanks {
    // Laid out exactly as SideAllRanks. The separate type is what lets a window bind to one
    // without getting the other.
    static constexpr int type = SIDE + 19;
    std::vector<SideServerRow> rows;
    void fields(Fields& f) { f(rows); }
};
struct SideScoreRanks {
    static constexpr int type = SIDE + 20;
    // Comes before the rows here and in SideSpendingRanks, so a window can check that they belong
    // to its event before it shows them.
    int32_t event = 0;
    std::vector<SideServerRow> rows;
    void fields(Fields& f) { f(event, rows); }
};
struct SideSpendingRanks {
    static constexpr int type = SIDE + 21;
    int32_t event = 0;
    std::vector<SideServerRow> rows;
    void fields(Fields& f) { f(event, rows); }
};
struct SideGlory {
    static constexpr int type = SIDE + 22;
    struct Winner {
        std::string name;
        int32_t server = 0;
        Long uid;
        void fields(Fields& f) { f(name, server, uid); }
    };
    // One state for the whole answer; the winners carry none of their own.
    ClaimState state{};
    std::vector<Winner> winners;
    void fields(Fields& f) { f(state, winners); }
};

struct SideInvite {
    static constexpr int type = SIDE + 23;
    struct Friend {
        std::string name;
        int32_t state = 0;
        void fields(Fields& f) { f(name, state); }
    };
    struct Record {
        std::string name;
        Long time;
        void fields(Fields& f) { f(name, time); }
    };
    // Both pages arrive as the same type, so a window must look at page before it takes the rest
    // as its own.
    int32_t page = 0;  // 0 buying, 1 inviting
    Long start, end;
    int32_t places = 0;
    std::vector<std::string> infoList;
    std::vector<Friend> inviteList;
    // A single record, not a list like the friends above.
    Record inviteRecord;
    std::string inviteText;
    int32_t inviteNumber = 0, status = 0, lastNumber = 0;
    std::string roleText;
    void fields(Fields&);
};

struct SideGiftRanks {
    static constexpr int type = SIDE + 24;
    struct Row {
        std::string name;
        // Nothing in this answer says what the score counts, whereas the rows of yesterday keep
        // money and love apart.
        int32_t score = 0;
        void fields(Fields& f) { f(name, score); }
    };
    std::vector<Row> rows;
    void fields(Fields& f) { f(rows); }
};
struct SideYesterdayGifts {
    std::string name;
    // Both scores travel in both of the next two answers. These differ only in type, so the type
    // has to tell which ranking the rows are for.
    int32_t YesScoreMoney = 0, YesScoreLove = 0;
    void fields(Fields& f) { f(name, YesScoreMoney, YesScoreLove); }
};
struct SideGiftsByMoney {
    static constexpr int type = SIDE + 25;
    std::vector<SideYesterdayGifts> rows;
    void fields(Fields& f) { f(rows); }
};
struct SideGiftsByLove {
    static constexpr int type = SIDE + 26;
    std::vector<SideYesterdayGifts> rows;
    void fields(Fields& f) { f(rows); }
};

struct SideBillion {
    static constexpr int type = SIDE + 27;
    struct Winner {
        int32_t server = 0;
        std::string Name;
        int32_t GoldNum = 0;
        void fields(Fields& f) { f(server, Name, GoldNum); }
    };
    struct Opening {
        Long times;
        int32_t goldNum = 0;
        void fields(Fields& f) { f(times, goldNum); }
    };
    // The time is what remains, not a moment on the clock. As milliseconds in 32 bits it reaches
    // at most 2147483647, a little under 25 days.
    int32_t millisecondsLeft = 0, gold = 0, state = 0, openingsLeft = 0;
    std::vector<Winner> winners;
    std::vector<Opening> openings;
    void fields(Fields& f) { f(millisecondsLeft, gold, state, openingsLeft, winners, openings); }
};
