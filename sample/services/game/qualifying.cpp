// The season's qualifying. A search takes a few seconds; the fight comes with the first poll after both are ready.
#include "net/message/qualifying.h"

#include "calendar.h"
#include "data/newArena.h"
#include "duel.h"
#include "lineUp.h"
#include "lord.h"
#include "lordEstate.h"
#include "mailBox.h"
#include "newCharacter.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"
#include "waits.h"
#include "wars.h"

namespace {

using State = GC_QUALIFYING_STATEMessage;

constexpr int32_t FIGHTS_A_DAY = 10, SEARCH_SECONDS = 5, CHOICE_SECONDS = 30, BEST_SCORE = 3000, SCORE_STEP = 20,
                  SEASON_DAYS = 7;

// Counts the seasons already over, which is also the number of the running one: days 0 to 6 give
// 0, day 7 gives 1.
int32_t pastSeasons() { return Calendar::today() / SEASON_DAYS; }

struct Season {
    static constexpr const char* name = "qualifying";
    int32_t score = 0, day = 0, fights = 0, wins = 0, state = State::IDLE;
    int32_t first = pastSeasons();  // season in which he took part
    Long stepEnds{};
    void fields(Fields& f) { f(score, day, fights, wins, state, first, stepEnds); }
};
// A score of 1180 means rank 92, and first = 0 makes a chest due as soon as one season is over.
const Past ranked([](Player& player) {
    auto& season = player.record<Season>();
    season.score = 1180;
    season.first = 0;
});
// The day's counters are cleared on the first access of a new day, not at midnight, so handlers
// must reach the season through here. Score, state and stepEnds carry over.
Season& seasonOf(Player& player) {
    auto& season = player.record<Season>();
    if (Calendar::isNewDay(season.day)) season.fights = season.wins = 0;
    return season;
}
bool hasChest(const Season& season) { return season.first < pastSeasons(); }
// The last row whose score is reached wins, so the table must be sorted by rising score and hold
// at least one row. A score below them all still gets the first.
const NewArenaRankTemplateData& tierOf(int32_t score) {
    const auto* reached = &*newArenaRankData().begin();
    for (const auto& tier : newArenaRankData())
        if (tier.score <= score) reached = &tier;
    return *reached;
}
// Every SCORE_STEP below BEST_SCORE costs one rank: 3000 and 2981 give 1, 2980 gives 2, 1180 gives
// 92. The max keeps scores above 3000 at rank 1.
int32_t rankOf(int32_t score) { return std::max(1, (BEST_SCORE - score) / SCORE_STEP + 1); }
int32_t progress(const Season& season, const NewArenaTaskTemplateData& task) {
    return task.type == 1 ? season.fights : season.wins;
}
// The day is part of the claim key, so a task can be claimed again tomorrow: task 3 on day 12 is
// 1203. Task ids must stay below 100, or they would run into the next day's keys.
int32_t todays(int32_t taskId) { return Calendar::today() * 100 + taskId; }
// The rival follows from score and fights alone, so sides and fightIt meet the same one while
// these stand still. Every third fight of the day is the hard one: with 2, 5 or 8 fights done the
// strength is 1.3, otherwise 0.7.
Opponent opponentOf(const Season& season) {
    return {.code = season.score, .strength = season.fights % 3 == 2 ? 1.3 : 0.7, .name = warRivalName(season.score)};
}
void enter(Season& season, int32_t state, int32_t seconds) {
    season.state = state;
    // Cleared first, so that time left from the step before does not count towards the new one.
    season.stepEnds = {};
    prolong(season.stepEnds, seconds);
}

const Serves open(CG_QUALIFYING_OPENPANALMessage::type, [](Visit& visit) {
    const Season& season = seasonOf(visit.player);
    const auto& claims = visit.player.record<Claims>();
    GC_QUALIFYING_OPENPANALMessage all{
        .score = season.score,
        .remaining = FIGHTS_A_DAY - season.fights,
        .rewardState = claims.state(GC_QUALIFYING_SEASON_REWARDMessage::type, pastSeasons(), hasChest(season))};
    for (const auto& task : newArenaTaskData())
        all.tasks.push_back({task.id, progress(season, task),
                             claims.state(GC_QUALIFYING_GET_REWARDMessage::type, todays(task.id),
                                          progress(season, task) >= task.count)});
    for (int32_t rank = 1; rank <= 5; ++rank)
        all.figures.push_back({warRivalName(rank + 60), 131 - rank, 96 - rank * 3, std::to_string(1000 + rank) + ".png",
                               1 + rank % 3, 11 - rank});
    // From a score of 2901 the player is among the five and replaces the figure at his rank,
    // keeping its win rate. rankOf gives at least 1, so own - 1 is a valid index.
    if (const auto own = size_t(rankOf(season.score)); own <= all.figures.size()) {
        const auto& lord = visit.player.record<Lord>();
        const Army army = armyOf(visit.player);
        all.figures[own - 1] = {army.name, lord.level, all.figures[own - 1].winrate, army.image, 1, lord.vipLevel};
    }
    visit.reply.add(all);
});

// Searching costs nothing: fights rises only when a fight is booked. A repeated request starts the
// search afresh.
const Serves match(CG_QUALIFYING_MATCHMessage::type, [](Visit& visit) {
    Season& season = seasonOf(visit.player);
    if (season.fights >= FIGHTS_A_DAY) return visit.reply.refuse(GC_QUALIFYING_MATCHMessage::type, NO_FIGHTS);
    enter(season, State::SEARCHING, SEARCH_SECONDS);
    visit.reply.add(GC_QUALIFYING_MATCHMessage{});
});
const Serves cancel(CG_QUALIFYING_CANCELMessage::type, [](Visit& visit) {
    seasonOf(visit.player).state = State::IDLE;
    visit.reply.add(GC_QUALIFYING_CANCELMessage{});
});
const Serves prepare(CG_QUALIFYING_FIGHT_PREPAREMessage::type, [](Visit& visit) {
    Season& season = seasonOf(visit.player);
    if (season.state != State::CHOOSING)
        return visit.reply.refuse(GC_QUALIFYING_FIGHT_PREPAREMessage::type, Refusal::FAILED);
    // Zero seconds make the step due at once, so the next poll starts the fight.
    enter(season, State::READY, 0);
    visit.reply.add(GC_QUALIFYING_FIGHT_PREPAREMessage{});
});

Army armyOfSeason(Player& player) { return armyOf(player, qualifyingLineUp(player).heroIds); }

void fightIt(Visit& visit, Season& season) {
    visit.reply.add(State{State::READY, State::READY, 1});
    fight(visit, FightType::PVP_NEWARENA, opponentOf(season),
          {.own = armyOfSeason(visit.player),
           .silver = 0,
           .exploit = 0,
           .exp = 0,
           .pokerId = 0,
           .first = [&](Fought& fought) {
               auto& record = fought.report.beanData;
               record.oldScore = season.score;
               // The tier belongs to the score before this fight, so it is read before score
               // changes below. loseScore is expected as a positive number.
               record.addScore = fought.won() ? tierOf(season.score).winScore : -tierOf(season.score).loseScore;
               record.itemList = {{3, 2, fought.won() ? 3 : 1}, {3, 4, fought.won() ? 2 : 1}};
               give(visit, record.itemList);
               earnWarTokens(visit.player, WarTokens::QUALIFYING, fought.won() ? 5 : 1);
               season.score += record.addScore;
               ++season.fights;
               season.wins += fought.won();
               // Back to idle, or the next poll would find the step still due and fight again.
               season.state = State::IDLE;
           }});
}
const Serves poll(CG_QUALIFYING_STATEMessage::type, [](Visit& visit) {
    Season& season = seasonOf(visit.player);
    const bool isDue = !secondsUntil(season.stepEnds);
    // Comes before the search step, so the poll that ends a search cannot start the fight as well.
    // A choice that runs out leads to the fight just as READY does.
    if (isDue && season.state >= State::CHOOSING) return fightIt(visit, season);
    if (isDue && season.state == State::SEARCHING) enter(season, State::CHOOSING, CHOICE_SECONDS);
    const bool found = season.state == State::CHOOSING;
    // The time is read anew, as enter may just have set another end. The rival counts as ready
    // once fewer than 25 of the 30 seconds are left.
    const bool otherIsReady = secondsUntil(season.stepEnds) < CHOICE_SECONDS - 5;
    visit.reply.add(State{season.state, !found ? State::IDLE : otherIsReady ? State::READY : State::CHOOSING, found});
});

const Serves sides(CG_QUALIFYING_MATCH_OPENMessage::type, [](Visit& visit) {
    const Season& season = seasonOf(visit.player);
    const Army own = armyOfSeason(visit.player), other = armyOf(opponentOf(season), FightType::PVP_NEWARENA, own);
    GC_QUALIFYING_MATCH_OPENMessage both{secondsUntil(season.stepEnds),
                                         qualifyingLineUp(visit.player).mould,
                                         own.level,
                                         other.level,
                                         {},
                                         {},
                                         wornBanners(visit.player, own.uid),
                                         wornBanners(visit.player, {}),  // the fight asks for them by his name
                                         own.name,
                                         own.image,
                                         other.name,
                                         other.image,
                                         other.uid,
                                         season.score + 14,
                                         other.wins * 100 / (other.wins + other.losses)};
    for (const auto& hero : own.fighters)
        if (!hero.isLord()) {
            // Code and id are pushed together, so myHeroes and order match position by position.
            // The lord is left out of both.
            both.myHeroes.push_back(hero.heroCode);
            both.order.push_back(hero.heroId);
        }
    for (const auto& hero : other.fighters)
        if (!hero.isLord()) both.otherHeroes.push_back(hero.heroCode);
    visit.reply.add(both);
});

const Serves ranks(CG_QUALIFYING_GET_RANKMessage::type, [](Visit& visit) {
    constexpr int32_t LISTED = 100;
    const auto asked = visit.asked<CG_QUALIFYING_GET_RANKMessage>();
    const int32_t score = seasonOf(visit.player).score, own = rankOf(score);
    GC_QUALIFYING_GET_RANKMessage list{.ownRank = own <= LISTED ? own : 0, .ownScore = score};
    // The asked range is cut to ranks 1 to 100. At his own rank the player stands in for the
    // rival; the other scores reverse rankOf, so rank 92 shows 1180.
    for (int32_t rank = std::max(1, asked.first); rank <= std::min(asked.last, LISTED); ++rank)
        if (rank == own)
            list.rows.push_back(
                {rank, visit.player.name, visit.player.server, visit.player.record<Lord>().level, score});
        else
            list.rows.push_back(
                {rank, warRivalName(rank + 60), 1 + rank % 9, 131 - rank % 20, BEST_SCORE - (rank - 1) * SCORE_STEP});
    visit.reply.add(list);
});

const Serves seasonGift(CG_QUALIFYING_SEASON_REWARDMessage::type, [](Visit& visit) {
    const Season& season = seasonOf(visit.player);
    // The season number is the claim key, which allows one chest per season. Its tier follows the
    // score at the moment of claiming.
    if (claim(visit, GC_QUALIFYING_SEASON_REWARDMessage::type, pastSeasons(), hasChest(season),
              {tierOf(season.score).item}))
        visit.reply.add(GC_QUALIFYING_SEASON_REWARDMessage{});
});
// Offers the same chest as seasonGift while it can be claimed. The second function gives the last
// day of the running season: on day 9 that is (1 + 1) * 7 - 1 = 13.
const Perishable seasonChest(
    "Đấu Hạng",
    [](Player& player) {
        const Season& season = seasonOf(player);
        const int32_t state =
            player.record<Claims>().state(GC_QUALIFYING_SEASON_REWARDMessage::type, pastSeasons(), hasChest(season));
        return state == 1 ? std::vector<Prize>{tierOf(season.score).item} : std::vector<Prize>();
    },
    [](Player&) { return (pastSeasons() + 1) * SEASON_DAYS - 1; });
const Perishable todaysGifts("Đấu Hạng", [](Player& player) {
    std::vector<Prize> left;
    // Picks the tasks that are fulfilled but not yet claimed. items[0] is also what taskGift hands
    // out, so the two must change together.
    for (const auto& task : newArenaTaskData())
        if (player.record<Claims>().state(GC_QUALIFYING_GET_REWARDMessage::type, todays(task.id),
                                          progress(seasonOf(player), task) >= task.count) == 1)
            left.push_back(task.items[0]);
    return left;
});

const Serves taskGift(CG_QUALIFYING_GET_REWARDMessage::type, [](Visit& visit) {
    const auto* const task = newArenaTaskData().find(visit.asked<CG_QUALIFYING_GET_REWARDMessage>().taskId);
    if (!task) return visit.reply.refuse(GC_QUALIFYING_GET_REWARDMessage::type, Refusal::FAILED);
    if (claim(visit, GC_QUALIFYING_GET_REWARDMessage::type, todays(task->id),
              progress(seasonOf(visit.player), *task) >= task->count, {task->items[0]}))
        visit.reply.add(GC_QUALIFYING_GET_REWARDMessage{});
});

}  // namespace
