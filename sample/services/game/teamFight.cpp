/*
 * Runs fights of three against three in which the player is the only real person. He founds or
 * joins a team, its members get ready and take sides, and matching ends in three duels, one for
 * each side. Nothing happens between requests: each look at his team makes the others act once, or
 * brings the match nearer. The other players are not stored but worked out from numbers, so the
 * same number must go on giving the same one. Finished fights are kept as reports, listed in the
 * records and served over the web.
 */
#include "net/message/teamFight.h"

#include <set>

#include "../order.h"
#include "../web.h"
#include "base/clock.h"
#include "base/number.h"
#include "calendar.h"
#include "duel.h"
#include "lord.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

using Team = GC_Teamfight_MyTeamInfoMessage;
using Report = GC_Teamfight_ReportMessage;

constexpr int32_t ENDED = -10, DONE = 0, NO_SUCH_TEAM = -5602, WRONG_PASSWORD = -5603;
// The listed teams have the ids 1001 to 1019, and a team founded by the player has the next, 1020.
constexpr int32_t FIRST_TEAM = 1001, TEAMS = 19, PAGE = 10, FIGHTS_A_DAY = 10;
constexpr size_t FULL = 3, KEPT_REPORTS = 11;
constexpr const char* PASSWORD_OF_OTHERS = "12345678";

// The others are played by the service: each time the player looks, one of them does the next thing.
struct Teams {
    static constexpr const char* name = "teamFight";
    Team own{};
    bool isOver = false;
    int32_t looksWhileMatching = 0, fought = 0, joined = 0, day = 0, foughtToday = 0;
    std::vector<Report> reports{};  // the latest first
    void fields(Fields& f) { f(own, isOver, looksWhileMatching, fought, joined, day, foughtToday, reports); }
};

// On a new day the player's count and those shown beside the members go back to 0 together.
Teams& teamsOf(Player& player) {
    auto& teams = player.record<Teams>();
    if (Calendar::isNewDay(teams.day)) {
        teams.foughtToday = 0;
        for (auto& member : teams.own.members) member.fightNum = 0;
    }
    return teams;
}

Army other(Player& player, int32_t number, double strength = 1) {
    const double own = 0.86 + number % 7 * 0.04;  // no two are equally strong, nor one as the player
    return armyOf({.code = number, .strength = strength * own}, FightType::PVP_NORMAL, armyOf(player));
}
TeamMemberInfo memberOf(const Army& army, int32_t number) {
    return {army.uid, army.name, army.level, number % 4 * 2, 1 + number % 3, army.power(), number % 7};
}
TeamMemberInfo self(Player& player) {
    TeamMemberInfo member = memberOf(armyOf(player), 0);
    member.vipLv = player.record<Lord>().vipLevel;
    member.fightNum = teamsOf(player).foughtToday;
    return member;
}
// The pointer leads into the team's members, so it must not be used after one is added or removed.
TeamMemberInfo* find(Team& team, Long uid) {
    const auto found = std::ranges::find(team.members, uid, &TeamMemberInfo::memberUid);
    return found == team.members.end() ? nullptr : &*found;
}
bool leads(Player& player) {
    const auto* const member = find(teamsOf(player).own, uidOf(player));
    return member && member->isLeader;
}
// Sides are gathered in a set, so two members on one side count once: 1, 2 and 2 are not enough.
// fightIt needs this, as it files each duel under its side.
bool isSet(const Team& team) {
    std::set<int32_t> sides;
    for (const auto& member : team.members)
        if (member.isReady() && member.hasSide()) sides.insert(member.side);
    return sides.size() == FULL;
}
// Worked out from the place alone, so the list and a later join see the same team. Place 4 has two
// members; place 5 has three, is locked and is matching. The places shown as matching, 5, 11 and
// 17, are all full, so none of them can be joined.
TeamListed listed(Player& player, int32_t place) {
    return {Long::of(int64_t{FIRST_TEAM + place}), other(player, place * 3).name, 1 + place % 3, place % 4 == 1,
            place % 6 == 5 ? Team::MATCHING : Team::MAY_MATCH};
}

std::vector<TeamListed> allTeams(Player& player) {
    std::vector<TeamListed> all;
    for (int32_t place = 0; place < TEAMS; ++place) all.push_back(listed(player, place));
    const Team& own = teamsOf(player).own;
    if (own.members.empty()) return all;
    // A joined team is already in the list, but without the player, so its count and state are
    // replaced by the real ones. A founded team is not there and goes to the end.
    auto one = std::ranges::find(all, own.teamId, &TeamListed::teamId);
    if (one == all.end()) one = all.insert(one, {own.teamId, player.name});
    one->members = int32_t(own.members.size());
    one->state = own.state;
    return all;
}

// Replaces any team the player had, so callers check first if that matters.
void found(Player& player) {
    Team& team = teamsOf(player).own = {Team::MAY_MATCH, Long::of(int64_t{FIRST_TEAM + TEAMS}), {self(player)}};
    team.members[0].isLeader = 1;
}

// Needs a full team with the sides 1 to 3 each taken once. It works out a duel for each member,
// pays the player, files the report and leaves the team ready to be matched again.
void fightIt(Visit& visit) {
    auto& teams = teamsOf(visit.player);
    Report report;
    int wins = 0;
    std::set<std::string> names;
    for (const auto& member : teams.own.members) names.insert(member.memberName);
    for (const auto& member : teams.own.members) {
        const bool isPlayer = member.memberUid == uidOf(visit.player);
        // Relies on the uid ending in the number the member was made from; other() then builds the
        // same army again.
        const Army own =
            isPlayer ? armyOf(visit.player) : other(visit.player, int32_t(member.memberUid.value() % 1000));
        // The first fight gives the sides 501, 502 and 503, the next 504 to 506. Rivals start
        // above 500, listed members stay below 100, and those who join later have 100 to 399.
        const int32_t number = 500 + (teams.fought * 3 + member.side) % 400;
        int32_t rival = number;
        while (!names.insert(other(visit.player, rival).name).second) ++rival;  // nobody fights twice
        // In the first fight side 1 meets a stronger rival, at 1.25, and the other two weaker
        // ones, at 0.8. In every third fight all three are strong.
        const Fought fought =
            workOut(own, other(visit.player, rival, number % 3 && teams.fought % 3 != 2 ? 0.8 : 1.25));
        auto& fight = report.fights[size_t(member.side - 1)] = {own.uid, fought.report.beanData};
        fight.beanData.myName = own.name;
        // Parts the lord from the heroes, since the report holds his hp in a field of its own.
        const auto split = [](const std::vector<HeroPvpBean>& all, std::vector<HeroPvpBean>& heroes, double& lordHp) {
            for (const auto& one : all) {
                if (one.isLord())
                    lordHp = one.hp;
                else
                    heroes.push_back(one);
            }
        };
        split(fought.report.myHerobean, fight.tempMhero, fight.myLordHp);
        split(fought.report.enemyHerobean, fight.tempOhero, fight.enemyLordHp);
        wins += fought.won();
    }
    // Raised after the duels, whose numbers depend on it. From here on it is also the number of
    // this newest report.
    ++teams.fought;
    // Only the first ten fights of a day pay; later ones are fought and recorded without a prize.
    // Two wins bring 7'500 silver and 3 of the item, and even three defeats bring 2'500 and 1.
    if (teams.foughtToday < FIGHTS_A_DAY) {
        ++teams.foughtToday;
        report.prizeArr = {{CURRENCY, SILVER, 2500 * (1 + wins)}, {ITEM, 2, 1 + wins}};
        give(visit, report.prizeArr);
    }
    visit.reply.add(report);
    teams.reports.insert(teams.reports.begin(), report);
    // The min is needed because resize would otherwise fill a short list with blank reports.
    teams.reports.resize(std::min(teams.reports.size(), KEPT_REPORTS));
    teams.own.state = Team::MAY_MATCH;
    // Everyone has to get ready anew before the next match.
    for (auto& member : teams.own.members) {
        member.state = 0;
        member.fightNum = std::min(member.fightNum + 1, FIGHTS_A_DAY);
    }
}

// One step for each look. Those already in the team get ready, then either one more joins or, in a
// full team the player does not lead, the leader gives out the sides. Matching starts by itself
// only when the player is ready too. If he leads, the team waits for him.
void letOthersAct(Player& player) {
    auto& teams = teamsOf(player);
    auto& members = teams.own.members;
    for (auto& member : members)
        if (member.memberUid != uidOf(player)) member.state = 1;
    if (members.size() < FULL) {
        // The newcomer arrives after the loop above, so he gets ready only at the next look.
        const int32_t number = 100 + teams.joined++ % 300;
        members.push_back(memberOf(other(player, number), number));
    } else if (!leads(player)) {
        for (size_t i = 0; i < members.size(); ++i) members[i].side = int32_t(i) + 1;
        if (isSet(teams.own)) {
            teams.own.state = Team::MATCHING;
            teams.looksWhileMatching = 0;
        }
    }
}

// "over": the activity has ended. "fought": the player leads a full team that has some fights behind it.
const Order stage("teamFight", [](const Ordered& o) {
    auto& teams = teamsOf(o.player());
    // Any other text, "fought" among them, opens the activity again.
    teams.isOver = o.text == "over";
    if (o.text != "fought") return;
    found(o.player());
    while (teams.own.members.size() < FULL) letOthersAct(o.player());
    // The player leads here, so nobody else gives out the sides, and fightIt cannot do without
    // them.
    for (size_t i = 0; i < FULL; ++i) teams.own.members[i].side = int32_t(i) + 1;
    GameByteArray nothing;
    GameReply unseen;
    // fightIt wants a visit to answer, so it gets one with an empty request and a reply that is
    // thrown away. The prizes are still paid, and the six fights count towards the day's ten.
    Visit quietly{o.player(), nothing, unseen};
    for (int fight = 0; fight < 6; ++fight) fightIt(quietly);
});

const Serves list(CG_Teamfight_InfoMessage::type, [](Visit& visit) {
    const auto teams = allTeams(visit.player);
    const auto count = int32_t(teams.size());
    GC_Teamfight_InfoMessage reply{.pages = (count + PAGE - 1) / PAGE, .leftTime = 0};
    // There are at least 19 teams, so pages is never below 1 and the clamp has a valid range. With
    // 19, page 2 holds the last nine.
    reply.page = std::clamp(visit.asked<CG_Teamfight_InfoMessage>().page, 1, reply.pages);
    if (!teamsOf(visit.player).isOver) reply.leftTime = Calendar::secondsTo(Calendar::midnight(1));
    reply.teams.assign(teams.begin() + (reply.page - 1) * PAGE, teams.begin() + std::min(count, reply.page * PAGE));
    visit.reply.add(reply);
});

const Serves state(CG_Teamfight_MyTeamInfoMessage::type, [](Visit& visit) {
    auto& teams = teamsOf(visit.player);
    // Noted before the others act, so a match they start in this very look is not counted as a
    // look while matching.
    const bool isMatching = teams.own.state == Team::MATCHING;
    if (!teams.own.teamId.isZero() && !isMatching && !teams.isOver) letOthersAct(visit.player);
    visit.reply.add(teams.own);
    // The first look while matching only counts, the second fights. The team goes into the reply
    // before the report.
    if (isMatching && ++teams.looksWhileMatching > 1) fightIt(visit);
});

// `change` says why it was refused, or DONE.
Serves operation(int request, int32_t (*change)(Visit&, Teams&)) {
    return {request, [=](Visit& visit) {
                auto& teams = teamsOf(visit.player);
                if (teams.isOver && request != CG_Teamfight_QuitMessage::type)
                    return visit.reply.refuse(GC_Teamfight_OperateMessage::type, ENDED);
                // While matching nothing may change the team, not even quitting, since the coming
                // fight relies on its sides. Once the activity is over, quitting is the one change
                // still let through.
                const int32_t refusal = teams.own.state == Team::MATCHING ? Refusal::FAILED : change(visit, teams);
                if (refusal != DONE) return visit.reply.refuse(GC_Teamfight_OperateMessage::type, refusal);
                visit.reply.add(GC_Teamfight_OperateMessage{});
            }};
}

const Serves create = operation(CG_Teamfight_CreateTeamMessage::type, [](Visit& visit, Teams& teams) -> int32_t {
    if (!teams.own.teamId.isZero()) return Refusal::FAILED;
    found(visit.player);
    return DONE;
});
const Serves join = operation(CG_Teamfight_JoinOneMessage::type, [](Visit& visit, Teams& teams) -> int32_t {
    const auto asked = visit.asked<CG_Teamfight_JoinOneMessage>();
    const int64_t place = asked.teamId.value() - FIRST_TEAM;
    if (!teams.own.teamId.isZero()) return Refusal::FAILED;
    if (place < 0 || place >= TEAMS) return NO_SUCH_TEAM;
    const TeamListed team = listed(visit.player, int32_t(place));
    if (size_t(team.members) == FULL) return Refusal::ALL_PLACES_TAKEN;
    if (team.locked && asked.password != PASSWORD_OF_OTHERS) return WRONG_PASSWORD;
    teams.own = {Team::MAY_MATCH, team.teamId};
    // Numbers from place * 3 on, as in listed(), so the leader bears the name shown there. Place 4
    // gets 12 and 13; three numbers for each place keep the teams apart.
    for (int32_t number = int32_t(place) * 3; std::ssize(teams.own.members) < team.members; ++number)
        teams.own.members.push_back(memberOf(other(visit.player, number), number));
    // The first member made leads, and the player comes last, so he never leads a team he has just
    // joined.
    teams.own.members[0].isLeader = 1;
    teams.own.members.push_back(self(visit.player));
    return DONE;
});
const Serves ready = operation(CG_Teamfight_ReadyMessage::type, [](Visit& visit, Teams& teams) -> int32_t {
    auto* const member = find(teams.own, uidOf(visit.player));
    if (member) member->state = 1;
    return member ? DONE : Refusal::FAILED;
});
const Serves quit = operation(CG_Teamfight_QuitMessage::type, [](Visit& visit, Teams& teams) -> int32_t {
    const Long uid = visit.asked<CG_Teamfight_QuitMessage>().uid;
    if (uid == uidOf(visit.player)) {
        // When the player leaves, the whole team is dropped. Naming anyone else throws that member
        // out, which only a leader may do.
        teams.own = {};
        return DONE;
    }
    const bool isGone =
        leads(visit.player) && std::erase_if(teams.own.members, [&](const auto& one) { return one.memberUid == uid; });
    return isGone ? DONE : Refusal::FAILED;
});
const Serves side = operation(CG_Teamfight_ChangeSideMessage::type, [](Visit& visit, Teams& teams) -> int32_t {
    const auto asked = visit.asked<CG_Teamfight_ChangeSideMessage>();
    auto* const member = find(teams.own, asked.uid);
    if (!member || !leads(visit.player) || asked.side < 1 || asked.side > 3) return Refusal::FAILED;
    // Whoever holds the wanted side gets the member's old one, so no side is held twice. If the
    // member had none, the other is left without.
    for (auto& one : teams.own.members)
        if (one.side == asked.side) one.side = member->side;
    member->side = asked.side;
    return DONE;
});

const Serves match(CG_Teamfight_MatchMessage::type, [](Visit& visit) {
    auto& teams = teamsOf(visit.player);
    // A team the player does not lead starts matching in letOthersAct instead.
    if (teams.isOver || !leads(visit.player) || !isSet(teams.own))
        return visit.reply.refuse(GC_Teamfight_OperateMessage::type, teams.isOver ? ENDED : Refusal::FAILED);
    teams.own.state = Team::MATCHING;
    teams.looksWhileMatching = 0;
    visit.reply.add(teams.own);
});

const Serves records(CG_Teamfight_RegInfoMessage::type, [](Visit& visit) {
    const auto& teams = teamsOf(visit.player);
    GC_Teamfight_RegInfoMessage reply;
    for (const auto& [fights, prizes] : teams.reports) {
        TeamFightRecord record{fights[0].uid1, fights[1].uid1, fights[2].uid1};
        int wins = 0;
        for (size_t i = 0; i < fights.size(); ++i) {
            record.memberName[2 * i] = fights[i].beanData.myName;
            record.memberName[2 * i + 1] = fights[i].beanData.enemyName;
            wins += fights[i].beanData.iswin == PvpFightBean::WON;
        }
        // Two duels of the three decide the fight.
        record.win = wins > 1 ? FightSide::OWN : FightSide::ENEMY;
        // Reports run from the newest back: after 12 fights the first is number 12, the next 11.
        // The web route below takes these names apart again.
        record.reportName =
            std::to_string(visit.player.uid) + "-" + std::to_string(teams.fought - int32_t(reply.records.size()));
        reply.records.push_back(record);
    }
    visit.reply.add(reply);
});

const WebRoute stored("teamReport/", [](const WebRequest& request) {
    const std::string name = request.path.substr(request.path.find('/') + 1);
    // Without a dash this is the length of the name, which the test below turns into "not found".
    const size_t dash = std::min(name.find('-'), name.size());
    const auto player = std::ranges::find(World.players, toInt(name.substr(0, dash)), &Player::uid);
    if (player == World.players.end() || dash == name.size()) return WebAnswer::notFound();
    const auto& teams = teamsOf(*player);
    // With 12 fights behind the player, number 10 has the age 2 and is the third report. A number
    // still to come makes the difference negative, hence huge as size_t, and is refused like one
    // no longer kept.
    const auto age = size_t(teams.fought - toInt(name.substr(dash + 1)));
    if (age >= teams.reports.size()) return WebAnswer::notFound();
    Report report = teams.reports[age];
    report.prizeArr.clear();  // they were paid after the fight
    GameByteArray body;
    body.writeInt(1000);
    body.writeBytes(bodyOf(report).bytes());
    return WebAnswer{.body = {body.bytes().begin(), body.bytes().end()}, .type = "application/octet-stream"};
});

}  // namespace
