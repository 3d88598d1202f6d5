/*
 * Serves a daily contest in which the player's heroes fight, pair by pair, against an army
 * modelled on his own, and hands out its prizes. Handlers reach the stored tallies through
 * contestOf, which starts a new day when one has begun. The challenge handler builds both armies,
 * has pairOff decide each pair, then updates the tallies that daily and forTheRun turn into claim
 * states. The award handler asks those same two functions, so the panel and the claim follow one
 * rule.
 */
#include "net/message/heroChallenge.h"

#include "calendar.h"
#include "data/contest.h"
#include "duel.h"
#include "globals/constObject.h"
#include "heroes.h"
#include "mailBox.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

constexpr int32_t FREE_FIGHTS = 3, OF_THE_DAY = 3;
constexpr double WEAKER = 0.85;

struct Contest {
    static constexpr const char* name = "heroChallenge";
    int32_t day = 0, fightNum = 0, winNum = 0, run = 0, bestRun = 0, runAwardsTaken = 0;
    std::vector<int32_t> takenToday{};
    void fields(Fields& f) { f(day, fightNum, winNum, run, bestRun, runAwardsTaken, takenToday); }
};
Contest& contestOf(Player& player) {
    auto& contest = player.record<Contest>();
    // On a day change the counts drop to zero and takenToday, left out of the braces, becomes
    // empty, while a run of wins carries on over midnight.
    if (contest.day != Calendar::today())
        contest = {Calendar::today(), 0, 0, contest.run, contest.bestRun, contest.runAwardsTaken};
    return contest;
}

std::vector<Prize> prizesOf(const ContestTemplateData& award) {
    std::vector<Prize> prizes;
    std::ranges::copy_if(award.rewardList, std::back_inserter(prizes), &Prize::itemType);
    return prizes;
}
ContestAward daily(const Contest& contest, const ContestTemplateData& row) {
    if (std::ranges::count(contest.takenToday, row.awardID)) return {row.awardID, ClaimState::TAKEN};
    return {row.awardID, contest.winNum >= row.winNum ? ClaimState::READY : ClaimState::NOT_YET};
}
// Run awards are taken strictly in table order, so runAwardsTaken doubles as the index of the next
// one: at 2 the third row is returned. Once it reaches the table's length, the last row is
// returned as TAKEN.
ContestAward forTheRun(const Contest& contest) {
    ContestAward last;
    int32_t place = 0;
    for (const auto& row : contestTenAwardData()) {
        if (place++ == contest.runAwardsTaken)
            return {row.awardID, contest.bestRun >= row.winNum ? ClaimState::READY : ClaimState::NOT_YET};
        last = {row.awardID, ClaimState::TAKEN};
    }
    return last;
}

const Perishable ofTheDay("Tranh Phong", [](Player& player) {
    std::vector<Prize> left;
    for (const auto& row : contestAwardData())
        if (row.awardType == OF_THE_DAY && daily(contestOf(player), row).state == ClaimState::READY)
            for (const Prize& prize : prizesOf(row)) left.push_back(prize);
    return left;
});

// As many as the player can bring, and nearly as strong, but in another order: it counts whom he sends against whom.
Army enemyOf(Player& player) {
    constexpr size_t MOST = 12;
    std::vector<Long> ids;
    for (const auto& hero : player.record<Heroes>().all) ids.push_back(hero.heroId);
    Army own = armyOf(player, ids);
    std::ranges::sort(own.fighters, std::greater(), &HeroPvpBean::attack);
    own.fighters.resize(std::min(MOST, own.fighters.size()));
    // The code changes with fightNum alone, so the enemies handler and the next challenge pass the
    // same one until that fight is counted.
    Army enemy = armyOf({.code = 40 + contestOf(player).fightNum}, FightType::PVP_NORMAL, own);
    // Shifts the strengths by a third: of 12, the fifth strongest comes first and the strongest
    // lands at index 8. With fewer than three the shift is 0. The loop below needs enemy to have
    // at least as many fighters as own.
    std::rotate(own.fighters.begin(), own.fighters.begin() + std::ssize(own.fighters) / 3, own.fighters.end());
    for (size_t i = 0; i < own.fighters.size(); ++i) {
        enemy.fighters[i].lv = own.fighters[i].lv;
        enemy.fighters[i].attack = own.fighters[i].attack * WEAKER;
        enemy.fighters[i].hp = own.fighters[i].hp * WEAKER;
    }
    return enemy;
}

const Serves standing(CG_ContestHeroAct_Panel_InfoMessage::type, [](Visit& visit) {
    const auto& contest = contestOf(visit.player);
    GC_ContestHeroAct_Panel_InfoMessage reply{contest.fightNum, contest.winNum, contest.run,
                                              std::max(0, FREE_FIGHTS - contest.fightNum)};
    for (const auto& row : contestAwardData())
        if (row.awardType == OF_THE_DAY) reply.dataProvider.push_back(daily(contest, row));
    reply.continuousWinAward = forTheRun(contest);
    visit.reply.add(reply);
});

const Serves enemies(CG_ContestHeroAct_Fight_StartMessage::type, [](Visit& visit) {
    GC_ContestHeroAct_Fight_StartMessage reply;
    for (const auto& one : enemyOf(visit.player).fighters) reply.heroCodes.push_back(one.heroCode);
    visit.reply.add(reply);
});

ChallengeFightBean pairOff(const std::optional<HeroPvpBean>& own, const HeroPvpBean& enemy) {
    if (!own) return {.beanData = {.iswin = PvpFightBean::LOST}, .myHerobeanShow = {{}}, .enemyHerobeanShow = {enemy}};
    return {workOut({.fighters = {*own}}, {.fighters = {enemy}}).report.beanData, {*own}, {enemy}, {*own}, {enemy}};
}

const Serves challenge(CG_ContestHeroAct_FightMessage::type, [](Visit& visit) {
    using Reply = GC_ContestHeroAct_FightMessage;
    auto& contest = contestOf(visit.player);
    const auto ids = visit.asked<CG_ContestHeroAct_FightMessage>().heroIds;
    if (ids.empty()) return visit.reply.refuse(Reply::type, Refusal::FAILED);
    // fightNum is still the count before this fight: at 3 the fourth fight costs one costAddNum,
    // at 4 the fifth costs two. A price of 0 skips pay.
    const int32_t price = std::max(0, contest.fightNum + 1 - FREE_FIGHTS) * ConstObject.costAddNum;
    if (price && !pay(visit, GOLD, price)) return visit.reply.refuse(Reply::type, Refusal::NO_GOLD);

    const Army own = armyOf(visit.player, ids), enemy = enemyOf(visit.player);
    Reply reply;
    // The enemy's size sets the number of pairs, so sending fewer heroes loses the remaining pairs
    // rather than shrinking the contest.
    for (size_t i = 0; i < enemy.fighters.size(); ++i)
        reply.fights.push_back(
            pairOff(i < own.fighters.size() ? std::optional(own.fighters[i]) : std::nullopt, enemy.fighters[i]));
    // A lord who stands last in the full army adds one pair, against his own copy at 0.85 of
    // attack and hp.
    if (const Army whole = armyOf(visit.player); !whole.fighters.empty() && whole.fighters.back().isLord()) {
        HeroPvpBean lord = whole.fighters.back();
        lord.trait = 2;
        lord.attack *= WEAKER;
        lord.hp *= WEAKER;
        reply.fights.push_back(pairOff(whole.fighters.back(), lord));
    }
    const auto wins =
        std::ranges::count_if(reply.fights, [](const auto& one) { return one.beanData.iswin == PvpFightBean::WON; });
    // A strict majority is needed: 7 of 13 wins, 6 of 12 does not.
    const bool won = 2 * wins > std::ssize(reply.fights);
    reply.iswin = won ? PvpFightBean::WON : PvpFightBean::LOST;
    ++contest.fightNum;
    contest.winNum += won;
    contest.run = won ? contest.run + 1 : 0;
    contest.bestRun = std::max(contest.bestRun, contest.run);  // its award stays after a defeat
    visit.reply.add(reply);
    for (const auto& row : contestAwardData())
        if (row.awardType == reply.iswin) return give(visit, prizesOf(row));
});

const Serves award(CG_ContestHeroAct_AwardMessage::type, [](Visit& visit) {
    auto& contest = contestOf(visit.player);
    const auto asked = visit.asked<CG_ContestHeroAct_AwardMessage>();
    const bool isDaily = asked.kind == asked.DAILY;
    const auto* const row = (isDaily ? contestAwardData() : contestTenAwardData()).find(asked.awardID);
    const auto state = [&] { return isDaily ? daily(contest, *row) : forTheRun(contest); };
    // The null test must stay first, as state() dereferences row for daily awards. Comparing
    // awardID lets through just the next run award, not one further along.
    if (!row || (isDaily && row->awardType != OF_THE_DAY) || state().awardID != asked.awardID ||
        state().state != ClaimState::READY)
        return visit.reply.refuse(GC_ContestHeroAct_AwardMessage::type, Refusal::NOT_REACHED);
    if (isDaily)
        contest.takenToday.push_back(asked.awardID);
    else
        ++contest.runAwardsTaken;
    // state() runs again after the change: a daily award now reads TAKEN, a run award gives way to
    // the next in line.
    visit.reply.add(GC_ContestHeroAct_AwardMessage{asked.kind, state()});
    give(visit, prizesOf(*row));
});

}  // namespace
