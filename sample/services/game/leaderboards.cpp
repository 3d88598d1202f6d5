/*
 * Fills the rankings and score races with rivals computed from rank and board number, so the same
 * request shows the same rivals again without any being stored. The real player is then set among
 * them by his level or score. For the races, `scoreOf`, `timeOf` and `prizeOf` are the common
 * ground: pages and prize handlers both use them, so a prize follows from the same numbers that
 * were shown. Only the times of the races are kept for the whole world, while the prizes taken lie
 * in each player's Claims.
 */
#include "../game.h"
#include "calendar.h"
#include "data/festival.h"
#include "data/hero.h"
#include "folk.h"
#include "heroes.h"
#include "lord.h"
#include "net/message/heroList.h"
#include "net/message/otherHeroes.h"
#include "net/message/scoreRace.h"
#include "newCharacter.h"
#include "till.h"

namespace {

constexpr int32_t PLAYERS = 100, PAGE = 15, LEVEL = 40;  // who stands on a board is above that level

// Sorts a copy, so the player's own order of heroes stays as it is. Heroes of equal level keep
// their order, and a short list is returned whole.
std::vector<Heroes::Hero> bestOf(Player& player, size_t count) {
    auto heroes = player.record<Heroes>().all;
    std::ranges::stable_sort(heroes, std::greater(), &HeroBean::level);
    heroes.resize(std::min(heroes.size(), count));
    return heroes;
}
SideRankHeroes heroesOf(Player* asks, const std::string& uid, size_t count) {
    SideRankHeroes list;
    // Only the asking player's own uid leads to real heroes. For another one the last two digits
    // of the number choose them, so the same uid shows the same heroes each time.
    if (asks && uid == std::to_string(asks->uid)) {
        for (const auto& hero : bestOf(*asks, count)) list.heroes.push_back({hero.heroCode, hero.lvStar});
        return list;
    }
    const auto n = int32_t(Long::stringToLong(uid).value() % 100);
    // Stars fall slowly along the list, 8, 8, 7, 6 and so on, and the twelfth hero still has 8 -
    // 22 / 3 = 1.
    for (int32_t i = 0; i < int32_t(count); ++i) list.heroes.push_back({Folk::hero(n + i), 8 - i * 2 / 3});
    return list;
}

std::string heroName(int32_t code) {
    const auto* const hero = heroData().find(Heroes::tableCode(code));
    return hero ? hero->name : "";
}
SideRankRow rowOf(int32_t kind, int32_t rank) {
    // The kind shifts the number by 9, so boards show different people at the same rank. `lead`
    // runs from 100 at rank 1 down to 1 at rank 100, and the figures below grow with it, which
    // keeps them in the order of the ranks.
    const int32_t n = rank + 9 * kind, lead = PLAYERS + 1 - rank;
    SideRankRow row;
    row.uid = std::to_string(Folk::FIRST_ID + n);
    row.rank = rank;
    row.lv = LEVEL + lead;
    row.endNum = lead / 8;
    row.shengNum = lead / 6;
    row.godNum = lead / 5;
    row.goldNum = lead / 4;
    row.yellowNum = lead / 3;
    row.redNum = lead / 2;
    row.userName = Folk::name(n);
    row.heroName = heroName(Folk::hero(n));
    row.totalAttack = lead * 9137;
    row.attack = lead * 811;
    row.blood = lead * 4021;
    row.heroNum = 12;
    row.starPoint = lead * 7;
    return row;
}

const ServesSide ranks(SideKind::RANKS, [](SideVisit& visit) {
    // Rounded up: 100 players at 15 a page make 7 pages, the last with 10 rows.
    constexpr int32_t PAGES = (PLAYERS + PAGE - 1) / PAGE;
    const int32_t kind = visit.number(1);
    if (kind == SideRankHeroes::view) {
        // Three integers stand before the uid in the body and must be read off, or the string
        // would be read from the wrong place.
        for (int i = 0; i < 3; ++i) visit.body.readInt();
        return visit.reply.add(heroesOf(visit.player, visit.body.readString(), 12));
    }
    const int32_t level = visit.player ? visit.player->record<Lord>().level : 0;
    // This is `rowOf` turned round, where the level is 141 less the rank: level 41 gives rank 100,
    // and 140 or more gives rank 1. Level 40 or less gives 0, which is no rank.
    const int32_t ownRank = level > LEVEL ? std::max(1, PLAYERS + 1 + LEVEL - level) : 0;  // among his equals
    SideRanks list{kind, std::clamp(visit.number(2), 1, PAGES), PAGES, ownRank, {}};
    for (int32_t rank = (list.page - 1) * PAGE + 1; rank <= std::min(PLAYERS, list.page * PAGE); ++rank) {
        list.rows.push_back(rowOf(kind % 10, rank));
        // Without a player the own rank is 0 and matches no row, so the lines below can rely on
        // `visit.player`.
        if (rank != list.ownRank) continue;
        SideRankRow& own = list.rows.back();
        own.uid = std::to_string(visit.player->uid);
        own.userName = visit.player->name;
        own.lv = level;
        // The loop runs once at most, and a player without heroes keeps the computed name.
        for (const auto& best : bestOf(*visit.player, 1)) own.heroName = heroName(best.heroCode);
    }
    visit.reply.add(list);
});
const Serves otherHeroes(CG_Loading_Other_HeroMessage::type, [](Visit& visit) {
    visit.reply.add(
        GC_Loading_Other_HeroMessage{heroesOf(&visit.player, visit.asked<CG_Loading_Other_HeroMessage>().uid, 8)});
});

std::vector<SideServerRow> acrossServers(int32_t board, int32_t count = 12) {
    std::vector<SideServerRow> rows;
    // Every fourth rival stands on a server numbered above 1000, the others on 1 to 5: rank 4 gets
    // 1004 and rank 6 gets 2.
    for (int32_t rank = 1; rank <= count; ++rank)
        rows.push_back({rank, rank % 4 ? rank % 5 + 1 : 1000 + rank, Folk::name(rank + board % 97),
                        9800 - 610 * rank + board % 97});
    return rows;
}
const ServesSide allRanks(SideKind::ALL_RANKS,
                          [](SideVisit& visit) { visit.reply.add(SideAllRanks{acrossServers(visit.number(1) * 5)}); });
const ServesSide boards(SideKind::GAMBLE_RANKS, [](SideVisit& v) {
    v.reply.add(SideGambleRanks{acrossServers(v.number(1) + 7 * v.number(2))});
});

// When somebody first looks at the races, the one of spending runs for two more days, and the others pay out. Who has
// no points is in no ranking.
struct ScoreRaceTimes {
    static constexpr const char* name = "scoreRaces";
    Calendar::Period spending{.end = Calendar::midnight(2)}, others{.end = Calendar::midnight(0)};
    Long awardEnd = Calendar::end();
    void fields(Fields& f) { f(spending, others, awardEnd); }
};
const Calendar::Period& timeOf(int32_t event) {
    const auto& times = World.record<ScoreRaceTimes>();
    return event == ScoreRace::SPENDING ? times.spending : times.others;
}
int32_t scoreOf(Player& player, int32_t event) {
    // Spending is counted up to the end of the race, so later purchases do not move a finished
    // ranking.
    if (event == ScoreRace::SPENDING) return player.record<Till>().spentUntil(timeOf(event).end);
    return !hasComeFar(player) ? 0 : event == ScoreRace::TAVERN ? 1200 : 2600;
}
const XmasTemplateData* prizeOf(int32_t event, ScoreRace::Board board, int32_t award) {
    // The range check relies on TAVERN being the lowest event and SPENDING the highest. An event
    // outside it gets null, as does an award without a row.
    if (event < ScoreRace::TAVERN || event > ScoreRace::SPENDING) return nullptr;
    for (const auto& row : xmasData())
        if (row.actType == ScoreRace::actType(event, board) && row.award == award) return &row;
    return nullptr;
}

const Serves standards(CG_RankAll_ScoreOpenMessage::type, [](Visit& visit) {
    const int32_t event = visit.asked<CG_RankAll_ScoreOpenMessage>().event;
    GC_RankAll_ScoreOpenMessage reply{event, scoreOf(visit.player, ScoreRace::TAVERN),
                                      scoreOf(visit.player, ScoreRace::GAMBLING), timeOf(event).millisecondsLeft(),
                                      scoreOf(visit.player, event)};
    // Tiers are read from 1 until one is missing, so a gap in the table would hide all tiers
    // behind it, and an unknown event yields an empty list.
    for (int32_t tier = 1; const auto* const row = prizeOf(event, ScoreRace::STANDARDS, tier); ++tier)
        reply.standards.push_back(
            {tier, visit.player.record<Claims>().state(GC_RankAll_ScoreAwardMessage::type, event + tier,
                                                       reply.score >= row->condition)});
    visit.reply.add(reply);
});
const Serves standardPrize(CG_RankAll_ScoreAwardMessage::type, [](Visit& visit) {
    const auto [event, tier] = visit.asked<CG_RankAll_ScoreAwardMessage>();
    const auto* const row = prizeOf(event, ScoreRace::STANDARDS, tier);
    // Without a row the condition is false, so no tier can be claimed, and key and gift fall back
    // to 0 instead of reading a null row.
    if (claim(visit, GC_RankAll_ScoreAwardMessage::type, row ? event + tier : 0,
              row && scoreOf(visit.player, event) >= row->condition, giftContents(row ? row->giftId : 0)))
        visit.reply.add(GC_RankAll_ScoreAwardMessage{event, tier});
});

// In the race of spending the others stand where they are, and he rises among them: never higher among all servers than
// on his own.
constexpr int32_t RACERS = 18, STEP = 900, STEP_OF_ALL = 1000;
// On this server the first racer has 18 * 900 = 16'200 points and the last has 900.
int32_t racerScore(int32_t place, int32_t step) { return (RACERS + 1 - place) * step; }
template <class Row>
void placeAmong(std::vector<Row>& rows, const Row& own, int32_t step) {
    for (auto& row : rows) row.score = racerScore(row.rank, step);
    // The player is added last and the sort is stable, so he ends up behind those with an equal
    // score. He comes in with rank 0, and the loop after the sort gives everyone his final rank.
    if (own.score > 0) rows.push_back(own);
    std::ranges::stable_sort(rows, std::greater(), &Row::score);
    for (int32_t rank = 0; auto& row : rows) row.rank = ++rank;
}

const ServesSide spendingRanks(SideKind::SPENDING_RANKS, [](SideVisit& visit) {
    const int32_t event = visit.number(1);
    auto rows = acrossServers(event, RACERS);
    if (visit.player)
        placeAmong(rows, {0, visit.player->server, visit.player->name, scoreOf(*visit.player, event)}, STEP_OF_ALL);
    visit.reply.add(SideSpendingRanks{event, rows});
});

constexpr int32_t OWN_RANK = 4, OWN_RANK_OF_ALL = 11;
const ServesSide scoreRanks(SideKind::SCORE_RANKS, [](SideVisit& visit) {
    const int32_t event = visit.number(1);
    auto rows = acrossServers(event);
    if (visit.player) {
        const int32_t own = scoreOf(*visit.player, event);
        // The rivals' scores are laid around the player's own: with 2600 points rank 10 has 3210
        // and rank 12 has 1990, so he fits in at 11. The floor of 1000 keeps the last row above
        // zero when he has no points.
        for (auto& row : rows) row.score = std::max(own, 1000) + (OWN_RANK_OF_ALL - row.rank) * 610;
        // Place 11 is written directly, so the list must have at least 11 rows, and
        // `acrossServers` makes 12 by default.
        if (own > 0) rows[OWN_RANK_OF_ALL - 1] = {OWN_RANK_OF_ALL, visit.player->server, visit.player->name, own};
    }
    visit.reply.add(SideScoreRanks{event, rows});
});
int32_t placeOf(Player& player, int32_t event, ScoreRace::Board board) {  // 0: in no ranking
    const int32_t score = scoreOf(player, event), step = board == ScoreRace::THIS_SERVER ? STEP : STEP_OF_ALL;
    if (score <= 0) return 0;
    if (event != ScoreRace::SPENDING) return board == ScoreRace::THIS_SERVER ? OWN_RANK : OWN_RANK_OF_ALL;
    int32_t place = 1;  // behind all who have as much, as `placeAmong` puts him
    while (place <= RACERS && racerScore(place, step) >= score) ++place;
    return place;
}
int32_t rankGiftOf(Player& player, int32_t event, ScoreRace::Board board) {  // 0: none, or not yet
    constexpr int32_t REWARDED = 15;
    const int32_t place = placeOf(player, event, board);
    // No gift is due before the race is over or beyond place 15. Place 0 passes this test, but
    // then the loop below does not run and the gift stays 0.
    if (!timeOf(event).isOver() || place > REWARDED) return 0;
    int32_t gift = 0;  // of the last tier that begins at his place or before it
    // The award number is the place at which a tier begins. If tiers began at 1, 4 and 10, place 7
    // would keep the gift of tier 4.
    for (int32_t first = 1; first <= place; ++first)
        if (const auto* const row = prizeOf(event, board, first)) gift = row->giftId;
    return gift;
}

const Serves local(CG_RankAll_LocalOpenMessage::type, [](Visit& visit) {
    const int32_t event = visit.asked<CG_RankAll_LocalOpenMessage>().event, score = scoreOf(visit.player, event);
    // Only the spending race lets him move. In the others he takes the fixed fourth row as soon as
    // he has points.
    const bool rises = event == ScoreRace::SPENDING, isRanked = !rises && score > 0;
    const Calendar::Period& time = timeOf(event);
    ScoreRaceRanking race{
        time.millisecondsLeft(),
        time.start,
        time.end,
        time.end,
        World.record<ScoreRaceTimes>().awardEnd,
        visit.player.record<Claims>().state(GC_RankAll_LocalAwardMessage::type, event,
                                            rankGiftOf(visit.player, event, ScoreRace::THIS_SERVER) != 0),
        score};
    // At rank 4 the offset is 0, so the row shows his exact score, and each rank above has 70
    // more. In the spending race `placeAmong` replaces these scores.
    for (int32_t rank = 1; rank <= RACERS; ++rank)
        race.list.push_back({rank, isRanked && rank == OWN_RANK ? visit.player.name : Folk::name(rank + event % 97),
                             (isRanked ? score : 5000) + (OWN_RANK - rank) * 70});
    if (rises) placeAmong(race.list, {0, visit.player.name, score}, STEP);
    visit.reply.add(GC_RankAll_LocalOpenMessage{event, race});
});
template <class Reply, ScoreRace::Board board>
void payRank(Visit& visit) {
    constexpr int32_t STILL_RUNS = -26106;
    const int32_t event = visit.asked<CG_RankAll_LocalAwardMessage>().event;
    // A race that still runs gets a refusal of its own, so a gift of 0 further down means that his
    // place earns nothing.
    if (!timeOf(event).isOver()) return visit.reply.refuse(Reply::type, STILL_RUNS);
    const int32_t gift = rankGiftOf(visit.player, event, board);
    if (claim(visit, Reply::type, event, gift != 0, {{Prize::GIFT_BOX, gift, 1}})) visit.reply.add(Reply{event, gift});
}
const Serves localPrize(CG_RankAll_LocalAwardMessage::type,
                        payRank<GC_RankAll_LocalAwardMessage, ScoreRace::THIS_SERVER>);
const Serves allPrize(CG_RankAll_AllAwardMessage::type, payRank<GC_RankAll_AllAwardMessage, ScoreRace::ALL_SERVERS>);

}  // namespace
