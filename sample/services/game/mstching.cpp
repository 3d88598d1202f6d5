/*
 * A memory game of sixteen cards in eight pairs, kept in the player's record. Opening the board
 * deals it if there is none, and each turn uncovers one card, free at first and then for an item.
 * The second open card either makes a pair, which pays at once, or both go face down again. When
 * all cards are matched the gift can be taken, which deals the next board.
 */
#include "net/message/mstching.h"

#include "draws.h"
#include "globals/constObject.h"
#include "purse.h"

namespace {

constexpr int32_t FREE_TURNS = 6;

struct Matching {
    static constexpr const char* name = "matching";
    std::vector<MstchingCard> cards;
    int32_t day = 0, turnsToday = 0;

    // The count belongs to the stored day, so on any other day all six turns are free again.
    int32_t freeTurns() const { return day == Calendar::today() ? std::max(0, FREE_TURNS - turnsToday) : FREE_TURNS; }
    bool isSolved() const { return std::ranges::count(cards, MstchingCard::MATCHED, &MstchingCard::state) == 16; }
    void deal(Player& player) {
        std::vector<int32_t> pictures;
        // Pictures 1 to 8, each twice.
        for (int32_t i = 0; i < 16; ++i) pictures.push_back(i / 2 + 1);
        cards.clear();
        for (int32_t i = 0; i < 16; ++i) {
            // Draws from the pictures still left, so none is dealt more often than it was put in.
            // Card 6 lies in row 1, column 2.
            const auto picture = pictures.begin() + drawOf(player, 16 - i) - 1;
            cards.push_back({.row = i / 4, .column = i % 4, .index = *picture});
            pictures.erase(picture);
        }
    }
    void fields(Fields& f) { f(cards, day, turnsToday); }
};

void tellBoard(Visit& visit) {
    auto& game = visit.player.record<Matching>();
    if (game.cards.empty()) game.deal(visit.player);
    GC_Mstching_OpenMessage board{game.cards,       heldOf(visit.player, ITEM, ConstObject.mstchingCostId),
                                  game.freeTurns(), Calendar::start(),
                                  Calendar::end(),  game.isSolved()};
    // Hides the pictures of covered cards from the client. This must touch the message alone, as
    // the turns compare the indexes in the record.
    for (auto& card : board.dataList)
        if (card.itemType == MstchingCard::DOWN) card.index = 0;
    visit.reply.add(board);
}
const Serves board(CG_Mstching_OpenMessage::type, [](Visit& visit) {
    giveDaily(visit, CG_Mstching_OpenMessage::type, {{ITEM, ConstObject.mstchingCostId, 40}});
    tellBoard(visit);
});

const Serves turn(CG_Mstching_TurnoverMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Mstching_TurnoverMessage>();
    auto& game = visit.player.record<Matching>();
    const auto card = std::ranges::find_if(
        game.cards, [&](const auto& one) { return one.row == asked.row && one.column == asked.column; });
    if (card == game.cards.end() || card->itemType == MstchingCard::UP)
        return visit.reply.refuse(GC_Mstching_TurnoverMessage::type, Refusal::FAILED);
    // Asked before the count below goes up, so the sixth turn of a day is still free and the
    // seventh costs an item.
    if (!game.freeTurns() && !pay(visit, {ITEM, ConstObject.mstchingCostId, 1}))
        return visit.reply.refuse(GC_Mstching_TurnoverMessage::type, Refusal::NO_MATERIAL);
    game.turnsToday = Calendar::isNewDay(game.day) ? 1 : game.turnsToday + 1;

    GC_Mstching_TurnoverMessage reply{.index = card->index};
    // Must be looked up before the card itself is turned, or the search could find that same card
    // and match it with itself.
    const auto first = std::ranges::find_if(game.cards, [](const auto& one) {
        return one.itemType == MstchingCard::UP && one.state == MstchingCard::IN_PLAY;
    });
    card->itemType = MstchingCard::UP;
    if (first != game.cards.end() && first->index == card->index) {
        // Matched cards stay face up, so they cannot be turned again, and their state keeps them
        // out of the search for an open card.
        first->state = card->state = MstchingCard::MATCHED;
        give(visit, reply.rewards = {{ITEM, card->index, 1}});
    } else if (first != game.cards.end()) {
        // The reply still carries the picture, though the record has both cards covered again.
        // Without a first card, this one stays open and waits for the next turn.
        first->itemType = card->itemType = MstchingCard::DOWN;
    }
    visit.reply.add(reply);
});

const Serves gift(CG_Mstching_RewardMessage::type, [](Visit& visit) {
    auto& game = visit.player.record<Matching>();
    if (!game.isSolved()) return visit.reply.refuse(GC_Mstching_RewardMessage::type, Refusal::FAILED);
    give(visit, {{Prize::GIFT_BOX, ConstObject.mstchingGiftId, 1}});
    // The new deal clears the solved board, so the gift cannot be taken twice for it.
    game.deal(visit.player);
    visit.reply.add(GC_Mstching_RewardMessage{});
    tellBoard(visit);
});

}  // namespace
