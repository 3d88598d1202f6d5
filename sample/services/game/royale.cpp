/*
 * Runs the queue, the daily entries, the ranking and its prizes around one RoyaleGame for each
 * player. A match request takes the payment and sets a countdown, which polls run down until the
 * game begins. From then on polls that name the round move the rivals, and move requests move the
 * player. When the game has an outcome, finish() books the score and the prize and clears the
 * game, while the Entrant record lives on from game to game.
 */
#include "data/royalePrizes.h"
#include "feastKit.h"
#include "folk.h"
#include "purse.h"
#include "royaleGame.h"

namespace {

using Claimed = GC_ROUND_GET_REWARDMessage;

constexpr int32_t RIVALS = 11, POLLS_TO_FILL = 2;

struct Entrant {
    static constexpr const char* name = "royale";
    int32_t day = 0, games = 0, score = 0;
    int32_t pollsToWait = 0;  // above 0: he has paid, and keeps his place in the queue
    // The count goes stale overnight without being reset, so read it through here and not from the
    // field.
    int32_t gamesToday() const { return day == Calendar::today() ? games : 0; }
    void fields(Fields& f) { f(day, games, score, pollsToWait); }
};

// Falls from 481 for number 0 to 1 for number 10. ownRank and the ranking list rely on this
// descending order.
int32_t rivalScore(int32_t number) { return (RIVALS - number) * (RIVALS - number) * 4 - 3; }
// A rival with an equal score stays ahead. With 97 points, rivals 0 to 6 have at least as many, so
// he is 8th. The result runs from 1 to 12.
int32_t ownRank(Player& player) {
    int32_t ahead = 0;
    while (ahead < RIVALS && rivalScore(ahead) >= player.record<Entrant>().score) ++ahead;
    return ahead + 1;
}

const auto* prizeOf(Player& player) {  // for his place in the ranking; null: he has no points yet
    return player.record<Entrant>().score > 0 ? royalePrize(RoyaleList::ranking, ownRank(player)) : nullptr;
}

void finish(Visit& visit, int32_t rank) {
    const auto& prize = *royalePrize(RoyaleList::game, rank);
    visit.player.record<Entrant>().score += prize.score;
    give(visit, {prize});
    // An empty record means that no game is on, so the same game cannot be booked twice.
    visit.player.record<RoyaleGame>() = {};
}
void finishIfOver(Visit& visit) {
    // A copy, since finish() wipes the game before the outcome is sent.
    const auto end = visit.player.record<RoyaleGame>().outcome();
    if (!end) return;
    finish(visit, end->rank);
    visit.reply.add(*end);
}
void giveUp(Visit& visit) {
    // He still counts among those standing, so he takes the last place of them: with five left he
    // comes 5th.
    if (const auto& game = visit.player.record<RoyaleGame>(); !game.roundId.empty()) finish(visit, game.standing());
}
RoyaleGame* gameAt(Visit& visit, const RoyaleSeat& seat) {
    auto& game = visit.player.record<RoyaleGame>();
    // The check for an empty id matters, as the round id is empty while no game is on and the two
    // would match.
    return !seat.roundId.empty() && seat.roundId == game.roundId ? &game : nullptr;
}

const Serves host(CG_ROUND_GET_IPMessage::type, [](Visit& visit) { visit.reply.add(GC_ROUND_GET_IPMessage{}); });
const Serves state(CG_ROUND_GET_INFOMessage::type, [](Visit& visit) {
    const auto& he = visit.player.record<Entrant>();
    const auto* const prize = prizeOf(visit.player);
    const int32_t games = he.pollsToWait ? 0 : he.gamesToday();  // who has paid for his place goes in for nothing
    visit.reply.add(GC_ROUND_GET_INFOMessage{Calendar::start(), Calendar::end(), games, he.score,
                                             prize ? Feast::claimState<Claimed>(visit.player, prize->id, true) : 0});
});
const Serves ranking(CG_ROUND_GET_RANKMessage::type, [](Visit& visit) {
    GC_ROUND_GET_RANKMessage list;
    for (int32_t i = 0; i < RIVALS; ++i) list.entries.push_back({0, Folk::name(i), i % 3 + 1, rivalScore(i)});
    // The list still holds just the rivals here, so his rank less one is where he goes in. Without
    // points he is left out.
    if (const int32_t score = visit.player.record<Entrant>().score)
        list.entries.insert(list.entries.begin() + ownRank(visit.player) - 1,
                            {0, visit.player.name, visit.player.server, score});
    // Ranks are filled in last because his entry shifts those behind it.
    for (int32_t rank = 0; auto& entry : list.entries) entry.rank = ++rank;
    visit.reply.add(list);
});
const Serves reward(CG_ROUND_GET_REWARDMessage::type, [](Visit& visit) {
    const auto* const prize = prizeOf(visit.player);
    if (prize)  // each once: who claims early still gets the better ones that he reaches later
        Feast::grantOnce<Claimed>(visit, prize->id, true, *prize);
    else
        Feast::refuse<Claimed>(visit);
});

const Serves match(CG_ROUND_DO_MATCHMessage::type, [](Visit& visit) {
    // A game still running is booked first, even if the payment below is then refused.
    giveUp(visit);
    auto& he = visit.player.record<Entrant>();
    // Whoever is already waiting pays nothing again and keeps his countdown.
    if (!he.pollsToWait) {
        // Priced as the next game of the day, because a game is counted when it begins and not
        // when it is paid for. A price of 0 skips the payment.
        const int32_t price = royalePrice(he.gamesToday() + 1);
        if (price && !pay(visit, GOLD, price)) return Feast::refuse<GC_ROUND_DO_MATCHMessage>(visit, Refusal::NO_GOLD);
        he.pollsToWait = POLLS_TO_FILL;
    }
    visit.reply.add(GC_ROUND_DO_MATCHMessage{});
});
const Serves poll(CG_PER_ROUNDMessage::type, [](Visit& visit) {
    if (auto* const game = gameAt(visit, visit.asked<CG_PER_ROUNDMessage>().seat)) {
        visit.reply.add(GC_PER_ROUNDMessage{game->roundId});
        game->poll(visit.reply);
        return finishIfOver(visit);
    }
    auto& he = visit.player.record<Entrant>();
    // From 2, the first poll leaves 1 and gets an empty answer, and the second reaches 0 and
    // begins the game. The first test keeps the count from going below 0.
    if (!he.pollsToWait || --he.pollsToWait) return visit.reply.add(GC_PER_ROUNDMessage{});
    // Must come before the day is set, or the count of an earlier day would pass for today's.
    he.games = he.gamesToday() + 1;
    he.day = Calendar::today();
    visit.player.record<RoyaleGame>().begin(visit);
});
const Serves move(CG_ROUND_DO_MOVEMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_ROUND_DO_MOVEMessage>();
    auto* const game = gameAt(visit, asked.seat);
    if (!game || !game->move(visit.reply, asked.px, asked.py)) return Feast::refuse<GC_ROUND_DO_MOVEMessage>(visit);
    // His own move can end the game, by his fall or by that of the last rival, as can the poison
    // that follows a turn.
    finishIfOver(visit);
});
const Serves bag(CG_ROUND_EQUP_LISTMessage::type, [](Visit& visit) {
    visit.reply.add(GC_ROUND_EQUP_LISTMessage{visit.player.record<RoyaleGame>().bag});
});
const Serves leave(CG_ROUND_REF_GOLDMessage::type, giveUp);

}  // namespace
