/*
 * Ranks a player by the gold spent up to the end of a race and gives a prize for the place once it
 * is over. The end time lies in the World record and so is shared by all players, while points and
 * ranking are worked out anew for each request. Both handlers get them through the same functions.
 */
#include "net/message/rankingRace.h"

#include "../order.h"
#include "data/festival.h"
#include "feastKit.h"
#include "rivals.h"

namespace {

using namespace Feast;

// Gold spent counts as points. The order `raceEnds=5` ends the race in so many seconds; 0: it is over.
struct RankingRace {
    static constexpr const char* name = "rankingRace";
    Calendar::Period time{};
    void fields(Fields& f) { f(time); }
};
const Order ending("raceEnds", [](const Ordered& o) {
    World.record<RankingRace>().time.end = Long::of(epochMilliseconds() + 1000 * int64_t{o.number()});
});

// Spending after the end no longer counts, so the points stand still while prizes are claimed.
int32_t pointsOf(Player& player) { return player.record<Till>().spentUntil(World.record<RankingRace>().time.end); }
auto rankingOf(Player& player) { return rankingWithRivals<RankingRaceRow>(player.name, pointsOf(player), 13, 60); }
bool isDue(Player& player) { return World.record<RankingRace>().time.isOver() && pointsOf(player) > 0; }

const Serves state(CG_ActAnmin_OpenMessage::type, [](Visit& visit) {
    const Calendar::Period& time = World.record<RankingRace>().time;
    visit.reply.add(
        GC_ActAnmin_OpenMessage{.status = time.isOver() ? 2 : GC_ActAnmin_OpenMessage::RUNNING,
                                .millisecondsLeft = time.millisecondsLeft(),
                                .claimStart = time.end,
                                .claimEnd = Long::of(time.end.value() + Calendar::DAY),
                                .value = pointsOf(visit.player),
                                .ranks = rankingOf(visit.player),
                                .claim = claimState<GC_ActAnmin_AwardMessage>(visit.player, 0, isDue(visit.player))});
});
const Serves reward(CG_ActAnmin_AwardMessage::type, [](Visit& visit) {
    constexpr int RANKING_RACE = 3;
    const int32_t rank = rankOf(visit.player.name, rankingOf(visit.player));
    int32_t gift = 0;
    // award is the first rank a tier covers and the last match wins, so rows must rise: with tiers
    // from 1, 2 and 4, rank 3 gets the one from 2. Without a match gift stays 0.
    for (const auto& tier : xmasData())
        if (tier.actType == RANKING_RACE && tier.award <= rank) gift = tier.giftId;
    if (claim(visit, GC_ActAnmin_AwardMessage::type, 0, isDue(visit.player), giftContents(gift)))
        visit.reply.add(GC_ActAnmin_AwardMessage{});
});

}  // namespace
