/*
 * Runs a board of 36 face-down cards that the player turns for gold, one at a time or all at once,
 * with one grand prize on each board. CardDraw stores only the turned cards and derives the
 * prices, the cards left and the grand prize from them and the board count. Both ways of drawing
 * go through turn, which picks, records and gives the prize. Once the grand prize is out, reset
 * starts the next board.
 */
#include "net/message/drawCard.h"

#include "draws.h"
#include "purse.h"

namespace {

constexpr int32_t CARDS = 36, FIRST_PRICE = 50, PRICE_STEP = 5;
const std::vector<Prize> GRAND{{2, 4001, 1}, {ITEM, 10, 20}, {2, 4003, 1}};

struct CardDraw {
    static constexpr const char* name = "cardDraw";
    int32_t boards = 0;
    std::vector<DrawnCard> drawn;
    Winnings won;

    // The grand prizes take turns from board to board and start over after the third.
    Prize grandPrize() const { return GRAND[size_t(boards) % GRAND.size()]; }
    int32_t left() const { return CARDS - int32_t(drawn.size()); }
    int32_t cost() const { return FIRST_PRICE + PRICE_STEP * int32_t(drawn.size()); }
    // Adds up the rising prices of the cards left, so turning all costs the same as turning them
    // singly. A fresh board costs 36 * 50 + 5 * 36 * 35 / 2 = 4950.
    int32_t allCost() const { return left() * cost() + PRICE_STEP * left() * (left() - 1) / 2; }
    // Recognises the grand prize by its value. This works because ordinary cards hold 2 to 4 of an
    // item, while grand prizes hold 1 or 20; new prizes must keep that difference.
    bool hasGrand() const { return std::ranges::count(drawn, grandPrize(), &DrawnCard::prize); }
    bool isUp(int32_t index) const { return std::ranges::count(drawn, index, &DrawnCard::index); }
    void fields(Fields& f) { f(boards, drawn, won); }
};

CardBoard boardOf(const CardDraw& game) {
    CardBoard board{game.grandPrize(), game.cost(), game.allCost(), Calendar::start(), Calendar::end(), {}, GRAND};
    for (int32_t index = 1; index <= CARDS; ++index) board.cards.push_back({index});
    // Turned cards replace the blank ones at their place; indexes count from 1.
    for (const auto& card : game.drawn) board.cards[size_t(card.index - 1)] = card;
    return board;
}

// The draw depends on the number of cards still down, counted before this one is added. A luck of
// 1 yields the grand prize if it is not out yet; other draws are ordinary, so a luck of 14 gives 4
// of item 3.
DrawnCard turn(Visit& visit, CardDraw& game, int32_t index) {
    const int32_t luck = drawOf(visit.player, game.left());
    game.drawn.push_back(
        {index, luck == 1 && !game.hasGrand() ? game.grandPrize() : Prize{ITEM, luck % 12 + 1, luck % 3 + 2}});
    game.won.add(visit.player, {game.drawn.back().prize});
    give(visit, {game.drawn.back().prize});
    return game.drawn.back();
}

const Serves board(CG_DrawCard_GetListMessage::type, [](Visit& visit) {
    visit.reply.add(GC_DrawCard_GetListMessage{boardOf(visit.player.record<CardDraw>())});
});
const Serves won(CG_DrawCard_HadListMessage::type, [](Visit& visit) {
    visit.reply.add(GC_DrawCard_HadListMessage{visit.player.record<CardDraw>().won.all});
});

const Serves one(CG_DrawCard_DrawMessage::type, [](Visit& visit) {
    const int32_t index = visit.asked<CG_DrawCard_DrawMessage>().index;
    auto& game = visit.player.record<CardDraw>();
    if (index < 1 || index > CARDS || game.isUp(index))
        return visit.reply.refuse(GC_DrawCard_DrawMessage::type, Refusal::FAILED);
    // Paid before the turn, because turning the card raises cost(). The reply below then carries
    // the price of the next card.
    if (!pay(visit, GOLD, game.cost())) return visit.reply.refuse(GC_DrawCard_DrawMessage::type, Refusal::NO_GOLD);
    const DrawnCard card = turn(visit, game, index);
    visit.reply.add(GC_DrawCard_DrawMessage{card, game.cost(), game.allCost()});
});

const Serves all(CG_DrawCard_AllMessage::type, [](Visit& visit) {
    auto& game = visit.player.record<CardDraw>();
    // A full board has a total cost of 0, so it must be ruled out before the payment.
    if (!game.left() || !pay(visit, GOLD, game.allCost()))
        return visit.reply.refuse(GC_DrawCard_AllMessage::type, Refusal::NO_GOLD);
    GC_DrawCard_AllMessage reply;
    for (int32_t index = 1; index <= CARDS; ++index)
        if (!game.isUp(index)) reply.cards.push_back(turn(visit, game, index));
    visit.reply.add(reply);
});

const Serves reset(CG_DrawCard_ResetMessage::type, [](Visit& visit) {
    auto& game = visit.player.record<CardDraw>();
    if (!game.hasGrand()) return visit.reply.refuse(GC_DrawCard_ResetMessage::type, Refusal::FAILED);
    // Moving on changes the grand prize, and clearing the cards brings the price back to 50. The
    // list of winnings stays. Both steps must come before boardOf builds the reply.
    ++game.boards;
    game.drawn.clear();
    visit.reply.add(GC_DrawCard_ResetMessage{boardOf(game)});
});

}  // namespace
