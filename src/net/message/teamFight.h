/*
 * Gives the layouts for finding or forming a team, preparing it, matching it and showing its
 * fights. A player goes from the list of teams to joining or creating one, and the operations on a
 * team share one answer without content. What a team looks like afterwards is therefore told by
 * the separate message about the player's team. Fights arrive as three reports together, and past
 * ones as records that name a report.
 */
#pragma once
#include <array>

#include "net/data/pvpFightBean.h"
#include "net/wire/message.h"

// Three players against three.
struct CG_Teamfight_InfoMessage {
    static constexpr int type = 5600;
    int32_t page = 1;
    void fields(Fields& f) { f(page); }
};
struct TeamListed {
    Long teamId{};
    std::string leader{};
    int32_t members = 0;
    // Tells that a password is wanted without giving it; the password itself travels in the
    // request to join.
    bool locked = false;
    int32_t state = 0;
    void fields(Fields& f) { f(teamId, leader, members, locked, state); }
};
// `page` and `pages` start at 1, so a list that has not been filled yet still reads as page 1 of
// 1.
struct GC_Teamfight_InfoMessage {
    static constexpr int type = 5601;
    int32_t page = 1, pages = 1, leftTime = 0;  // seconds of the activity
    std::vector<TeamListed> teams{};
    void fields(Fields& f) { f(page, pages, leftTime, teams); }
};

struct CG_Teamfight_JoinOneMessage {
    static constexpr int type = 5602;
    Long teamId{};
    std::string password{};
    void fields(Fields& f) { f(teamId, password); }
};
struct CG_Teamfight_CreateTeamMessage {
    static constexpr int type = 5604;
    std::string password{};
    void fields(Fields& f) { f(password); }
};
using CG_Teamfight_ReadyMessage = Empty<5608>;
struct CG_Teamfight_QuitMessage {  // the player himself, or whom the leader sends away
    static constexpr int type = 5609;
    Long uid{};
    void fields(Fields& f) { f(uid); }
};
// Names the member by `uid`, so the request can move someone other than its sender.
struct CG_Teamfight_ChangeSideMessage {
    static constexpr int type = 5610;
    Long uid{};
    int32_t side = 0;
    void fields(Fields& f) { f(uid, side); }
};
using GC_Teamfight_OperateMessage = Empty<5605>;  // answers all five
using CG_Teamfight_MatchMessage = Empty<5611>;    // answered by the team's state

struct TeamMemberInfo {
    Long memberUid{};
    std::string memberName{};
    int32_t memberLv = 0, vipLv = 0, image = 0;  // the last is his lord's form
    Long attack{};
    int32_t fightNum = 0, state = 0, isLeader = 0, side = 0;

    // Any state but 0 counts as ready, not just 1.
    bool isReady() const { return state != 0; }
    // Sides run from 1 to 3, so the initial 0 means that none is chosen, and a value such as 4 is
    // refused as well.
    bool hasSide() const { return side >= 1 && side <= 3; }
    void fields(Fields& f) {
        f(memberUid, memberName, memberLv, vipLv, image, attack, fightNum, state, isLeader, side);
    }
};
using CG_Teamfight_MyTeamInfoMessage = Empty<5606>;
struct GC_Teamfight_MyTeamInfoMessage {
    static constexpr int type = 5607;
    // Starts at 1, so the 0 that `state` begins with is neither of the two.
    enum State : int32_t { MAY_MATCH = 1, MATCHING };
    int32_t state = 0;
    Long teamId{};  // 0: he has none
    std::vector<TeamMemberInfo> members{};
    void fields(Fields& f) { f(state, teamId, members); }
};

struct TeamFightRecord {
    // These are players 1, 3 and 5, whose names stand at indexes 0, 2 and 4 below; the second side
    // has names at 1, 3 and 5 but no ids here.
    Long uid1{}, uid3{}, uid5{};              // of the first side
    std::array<std::string, 6> memberName{};  // first and second side by turns
    int32_t win = 0;                          // the side
    std::string reportName{};
    void fields(Fields& f) {
        f(uid1, uid3, uid5);
        // The six names are handed over one by one, with no count, between the ids and the winning
        // side.
        for (auto& name : memberName) f(name);
        f(win, reportName);
    }
};
using CG_Teamfight_RegInfoMessage = Empty<5613>;
struct GC_Teamfight_RegInfoMessage {
    static constexpr int type = 5614;
    std::vector<TeamFightRecord> records{};
    void fields(Fields& f) { f(records); }
};

// One fight of the three: the common report, the heroes of both sides and the health of both
// lords.
struct TeamFightInfo {
    Long uid1{};  // of the first player
    PvpFightBean beanData{};
    std::vector<HeroPvpBean> tempMhero{}, tempOhero{};
    double myLordHp = 0, enemyLordHp = 0;
    void fields(Fields& f) {
        // The name is a member of the bean, yet it is handed over separately after it; leaving it
        // out would shift what follows.
        f(uid1, beanData, beanData.myName, tempMhero, tempOhero);
        // The health is held as a double but goes through `wholeField`, so these two cannot be
        // merged into the call above.
        wholeField(f, myLordHp);
        wholeField(f, enemyLordHp);
    }
};
struct GC_Teamfight_ReportMessage {  // comes with the team's state once it is matched, and from the service of reports
    static constexpr int type = 5616;
    std::array<TeamFightInfo, 3> fights{};
    std::vector<Prize> prizeArr{};
    // The number of fights is fixed at three, so they are handed over singly; a longer array would
    // need this call changed too.
    void fields(Fields& f) { f(fights[0], fights[1], fights[2], prizeArr); }
};
