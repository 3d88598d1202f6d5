/*
 * Lets a player draw cards of five kinds and, once that is over, claim a share of a pool of gold.
 * The three handlers reach the record through cardsOf, which empties the draws when the period has
 * ended. Therefore isOver looks at the draws alone, whichever way they ran out.
 */
#include <numeric>

#include "../order.h"
#include "feastKit.h"
#include "globals/constObject.h"
#include "net/message/collectCard.h"

namespace {

using State = GC_Act_CollectCard_OpenpanelMessage;
using Gold = GC_Act_CollectCard_OpenMessage;
constexpr int32_t CARDS = 5, OF_OTHERS = 480;

// The result period begins when a player has made all his draws, or their time is over, or by the order
// `blessings=result`.
struct BlessingCards {
    static constexpr const char* name = "blessingCards";
    // An entry counts the draws left of one size: three of one card, two of two and one of three,
    // ten cards in all.
    std::vector<int32_t> draws{3, 2, 1}, held = std::vector<int32_t>(CARDS);
    Calendar::Period time{};
    int32_t own() const { return std::reduce(held.begin(), held.end()); }
    bool isOver() const { return std::reduce(draws.begin(), draws.end()) == 0; }
    void fields(Fields& f) { f(draws, held, time); }
};
BlessingCards& cardsOf(Player& player) {
    auto& cards = player.record<BlessingCards>();
    if (cards.time.isOver()) cards.draws = {0, 0, 0};
    return cards;
}
const Order result("blessings", [](const Ordered& o) {
    // No draws are left and ten cards are held, as many as a full set of draws brings.
    o.player().record<BlessingCards>() = {{0, 0, 0}, {2, 1, 0, 4, 3}};
});

Prize rewardOf(int32_t card) { return {ITEM, card + 1, 2}; }

const Serves state(CG_Act_CollectCard_OpenpanelMessage::type, [](Visit& visit) {
    constexpr int64_t HOUR = 3'600'000;
    const auto& cards = cardsOf(visit.player);
    const int64_t opening = cards.isOver() ? epochMilliseconds() : cards.time.end.value();
    State state{cards.time.start, cards.time.end, Long::of(opening), Long::of(opening + 2 * HOUR),
                cards.draws[0],   cards.draws[1], cards.draws[2]};
    for (int32_t card = 1; card <= CARDS; ++card)
        state.cards.push_back({card, cards.held[size_t(card - 1)], rewardOf(card)});
    state.own = cards.own();
    state.collected = OF_OTHERS + cards.own();
    state.state = State::COLLECTING + Feast::claimState<Gold>(visit.player, 0, cards.isOver());
    visit.reply.add(state);
});
const Serves draw(CG_Act_CollectCard_PokerMessage::type, [](Visit& visit) {
    const int32_t count = visit.asked<CG_Act_CollectCard_PokerMessage>().draw;  // the better the draw, the more cards
    auto& cards = cardsOf(visit.player);
    // The range is tested first because count - 1 is the index into draws.
    if (count < 1 || count > 3 || cards.draws[size_t(count - 1)] < 1)
        return Feast::refuse<GC_Act_CollectCard_PokerMessage>(visit, Refusal::NO_TURNS);
    --cards.draws[size_t(count - 1)];
    // Compares the count from before the increase, so only the first card of a kind brings its
    // reward; later copies just add to the player's share.
    for (int32_t i = 0; i < count; ++i)
        if (const int32_t card = rollBetween(1, CARDS); cards.held[size_t(card - 1)]++ == 0)
            give(visit, {rewardOf(card)});
    visit.reply.add(GC_Act_CollectCard_PokerMessage{count});
});
const Serves share(CG_Act_CollectCard_OpenMessage::type, [](Visit& visit) {
    const auto& cards = cardsOf(visit.player);
    // Ten cards earn 10 of 490 parts of the gold. The cards of others keep the divisor above zero.
    const int32_t gold = ConstObject.totalGold * cards.own() / (OF_OTHERS + cards.own());
    Feast::grantOnce(visit, 0, cards.isOver(), Feast::gold(gold), Gold{gold});
});

}  // namespace
