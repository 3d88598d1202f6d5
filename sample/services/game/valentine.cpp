/*
 * Runs a game of nine face-down cards: four pairs and a single one, each with a gift. `boardOf`
 * deals on the first visit, and the board then stays in the player's record. `flip` charges for a
 * card, turns it and makes a gift ready when its cards are up; `take` hands the gift out.
 * `newGame` is paid for, mails the gifts that were ready but not taken, and deals afresh.
 */
#include "net/message/valentine.h"

#include "feastKit.h"
#include "mailBox.h"

namespace {

constexpr int32_t FREE_FLIPS = 2, STEP = 80, RESET_PRICE = 100, FACE_UP = 2;

struct ValentineBoard {
    static constexpr const char* name = "valentineBoard";
    std::vector<ValentineCard> cards;
    std::vector<ValentineReward> rewards;

    void deal() {
        cards.clear();
        rewards.clear();
        // Each card goes in at a random place among those already laid, before, between or after
        // them, which shuffles the board as it is built.
        for (const int32_t id : {101, 102, 103, 104, 105, 106, 107, 108, ValentineCard::SINGLE})
            cards.insert(cards.begin() + rollBetween(0, int32_t(cards.size())), {id, ValentineCard::FACE_DOWN});
        // Row 0 pairs cards 101 and 102 with gift 17002, row 3 pairs 107 and 108 with gift 17005.
        for (int32_t row = 0; row < 4; ++row) rewards.push_back({17002 + row, 0, 101 + 2 * row, 102 + 2 * row});
        // The single card has no partner: `cardId2` is left out, and `take` tells it from a pair
        // by that.
        rewards.push_back({17001, 0, ValentineCard::SINGLE});
    }
    // Asks that no card of this id is still down, so an id that is on no card counts as up. The
    // single card's reward relies on this for its missing partner.
    bool isUp(int32_t id) const {
        return std::ranges::none_of(cards, [id](const auto& card) { return card.id == id && card.status != FACE_UP; });
    }
    // The price of the next flip. It is 0 with none or one card up, 80 with two, 160 with three
    // and 560 for the ninth card.
    int32_t cost() const {
        return STEP * std::max(0, int32_t(std::ranges::count(cards, FACE_UP, &ValentineCard::status)) + 1 - FREE_FLIPS);
    }
    void fields(Fields& f) { f(cards, rewards); }
};
ValentineBoard& boardOf(Player& player) {
    auto& board = player.record<ValentineBoard>();
    // No cards means that nothing was dealt yet, since `deal` leaves nine.
    if (board.cards.empty()) board.deal();
    return board;
}

const Serves state(CG_Valentine_PANLEMessage::type, [](Visit& visit) {
    const auto& board = boardOf(visit.player);
    GC_Valentine_PANLEMessage state{Calendar::start(), Calendar::end(), board.cost(), board.cards, board.rewards};
    // The ids of cards that are still down are blanked in the reply, so the client does not learn
    // where the pairs lie.
    for (auto& card : state.board)
        if (card.status != FACE_UP) card.id = 0;
    visit.reply.add(state);
});
const Serves flip(CG_Valentine_OPENMessage::type, [](Visit& visit) {
    const int32_t position = visit.asked<CG_Valentine_OPENMessage>().position;
    auto& board = boardOf(visit.player);
    // A negative position becomes a very large number here, so the one comparison with the size
    // refuses it too.
    const auto place = size_t(position);
    if (place >= board.cards.size() || board.cards[place].status == FACE_UP)
        return Feast::refuse<GC_Valentine_OPENMessage>(visit);
    // Has to come before the card is turned, because `cost` counts the cards that are up.
    if (!pay(visit, Feast::gold(board.cost()))) return Feast::refuse<GC_Valentine_OPENMessage>(visit, Refusal::NO_GOLD);
    board.cards[place].status = FACE_UP;
    // Passes over rewards that are READY or TAKEN, so a later flip does not make a taken gift
    // ready again.
    for (auto& reward : board.rewards)
        if (reward.status == ClaimState::NOT_YET && board.isUp(reward.cardId1) && board.isUp(reward.cardId2))
            reward.status = ClaimState::READY;
    visit.reply.add(GC_Valentine_OPENMessage{board.cost(), position, board.cards[place].id, board.rewards});
});
const Serves take(CG_Valentine_REWARDMessage::type, [](Visit& visit) {
    const int32_t key = visit.asked<CG_Valentine_REWARDMessage>().key;
    auto& rewards = boardOf(visit.player).rewards;
    // The client names a reward by its cards: 103 and 104 make the key 103104, and the single card
    // is its own key.
    const auto reward = std::ranges::find(
        rewards, key, [](const auto& one) { return one.cardId2 ? one.cardId1 * 1000 + one.cardId2 : one.cardId1; });
    if (reward == rewards.end() || !reward->status.isReady()) return Feast::refuse<GC_Valentine_REWARDMessage>(visit);
    reward->status = ClaimState::TAKEN;
    give(visit, {Feast::giftBox(reward->giftId)});
    visit.reply.add(GC_Valentine_REWARDMessage{rewards});
});
const Serves newGame(CG_Valentine_RESETMessage::type, [](Visit& visit) {
    if (!pay(visit, GOLD, RESET_PRICE)) return Feast::refuse<GC_Valentine_RESETMessage>(visit, Refusal::NO_GOLD);
    // Gathered before `deal`, which clears the rewards and with them any gift not yet taken.
    std::vector<Prize> left;
    for (const auto& reward : boardOf(visit.player).rewards)
        if (reward.status.isReady()) left.push_back(Feast::giftBox(reward.giftId));
    mailLateReward(visit.player, left, "Lật Thẻ Tình Nhân");
    boardOf(visit.player).deal();
    visit.reply.add(GC_Valentine_RESETMessage{});
});

}  // namespace
