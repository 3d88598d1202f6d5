/*
 * Serves two games of chance, a wheel and a board, and the bet on hands that the board can open.
 * Tries are not stored: `triesLeft` derives them from the gold in `Till` and the tries used in
 * `TurnTables`. `attempt` checks the count, draws the prizes, books the tries, adds to the news
 * and gives the prizes out. When a single try of the board stops at BET_CELL it sets `mayBet`,
 * which `bet` uses up.
 */
#include "net/message/turnTable.h"

#include "data/item.h"
#include "data/luckyWheel.h"
#include "draws.h"
#include "purse.h"
#include "till.h"

namespace {

constexpr int32_t FIRST_TRIES = 25, GOLD_FOR_A_TRY = 100, BET_CELL = 5;

struct TurnTables {
    static constexpr const char* name = "turnTables";
    int32_t wheelTries = 0, boardTries = 0;  // used
    Winnings won;
    bool mayBet = false;
    void fields(Fields& f) { f(wheelTries, boardTries, won, mayBet); }
};

// Every full 100 gold adds a try to the first 25: with 350 gold and 4 tries used, 24 are left.
int32_t triesLeft(Player& player, bool isWheel) {  // the wheel's come of gold bought, the board's of gold spent
    const auto& till = player.record<Till>();
    const auto& used = player.record<TurnTables>();
    return FIRST_TRIES + (isWheel ? till.recharged : till.spent) / GOLD_FOR_A_TRY -
           (isWheel ? used.wheelTries : used.boardTries);
}

// The board shows its news without the picture that names the prize elsewhere.
std::string named(const Prize& prize) {
    // Only items have a row to take the name from. Other prizes are named by their id as gold or
    // silver, and whatever remains gets the last name.
    const auto* const item = prize.itemType == ITEM ? propData().find(prize.itemId) : nullptr;
    const std::string name = item                     ? item->name
                             : prize.itemId == GOLD   ? "Vàng"
                             : prize.itemId == SILVER ? "Bạc"
                                                      : "Chiến Công";
    return name + " * " + std::to_string(prize.itemNum);
}

const Serves info(CG_Wheel_InfoMessage::type, [](Visit& visit) {
    GC_Wheel_InfoMessage reply{
        triesLeft(visit.player, visit.asked<CG_Wheel_InfoMessage>().kind == CG_Wheel_InfoMessage::WHEEL),
        visit.player.record<TurnTables>().won.news};
    for (auto& notice : reply.notices) notice.text += " " + named(notice.prize);
    visit.reply.add(reply);
});

const Serves attempt(CG_Wheel_TryMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Wheel_TryMessage>();
    // Any kind other than WHEEL is treated as the board.
    const bool isWheel = asked.kind == CG_Wheel_InfoMessage::WHEEL;
    // The lower bound matters too: a negative count would otherwise pass the second test and give
    // tries back when it is added to those used.
    if (asked.count < 1 || asked.count > triesLeft(visit.player, isWheel))
        return visit.reply.refuse(GC_Wheel_TryMessage::type, Refusal::NO_TURNS);
    auto& state = visit.player.record<TurnTables>();
    const auto& slots = isWheel ? turnTable2Data() : turnTableData();
    GC_Wheel_TryMessage won;
    // The number drawn is used as the id of a slot, so the table needs a row for each number that
    // can come up. After the loop `position` is that of the last draw.
    for (int32_t i = 0; i < asked.count; ++i)
        won.prizes.push_back(*slots.find(won.position = drawOf(visit.player, int32_t(slots.size()))));
    (isWheel ? state.wheelTries : state.boardTries) += asked.count;
    // Asked after the tries were booked, so the client gets what is left now.
    won.tries = triesLeft(visit.player, isWheel);
    // Assigned on each try, so a further spin of either kind ends a bet that was not used.
    won.bet = state.mayBet = !isWheel && asked.count == 1 && won.position == BET_CELL;
    state.won.add(visit.player, won.prizes);
    visit.reply.add(won);
    if (isWheel || asked.count > 1)
        grant(visit.player, won.prizes);
    else
        give(visit, won.prizes);  // the client books no single prize of the board
});

const Serves bet(CG_Wheel_HandMessage::type, [](Visit& visit) {
    const int32_t hand = visit.asked<CG_Wheel_HandMessage>().hand, heros = drawOf(visit.player, 3);
    // The hand is tested first, so a wrong one leaves the bet open. `std::exchange` then reads and
    // clears the right to bet in one step, which allows one bet for each time it was won.
    if (hand < 1 || hand > 3 || !std::exchange(visit.player.record<TurnTables>().mayBet, false))
        return visit.reply.refuse(GC_Wheel_HandMessage::type, Refusal::NO_TURNS);
    // Adding 3 keeps the remainder from being negative. Hand 1 against 2 gives 1 and wins, as does
    // 3 against 1: (1 - 3 + 3) % 3 = 1. Equal hands give 0, and 2 is a loss.
    const int32_t outcome = (heros - hand + 3) % 3;  // 1: each hand beats the next
    if (outcome == 1) give(visit, {{CURRENCY, SILVER, 20'000}});
    visit.reply.add(GC_Wheel_HandMessage{outcome, hand, heros});
});

}  // namespace
