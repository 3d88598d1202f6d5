/*
 * Runs a daily table of 30 cards, of which five hide great prizes, and a shop for the coins that
 * opening cards earns. The handlers reach the player's Poker record through pokerOf, which clears
 * the opened cards on a new day. Prizes aren't laid out beforehand: each opening draws from what
 * is left, and the table is then sent whole.
 */
#include "data/pokerAct.h"

#include "base/number.h"
#include "draws.h"
#include "net/message/pokerAct.h"
#include "newCharacter.h"
#include "purse.h"

namespace {

constexpr int32_t CARDS = 30, FREE_OPENINGS = 10, PRICE = 20, COINS = 10;
const std::vector<Prize> REWARDS{{ITEM, 10, 2}, {2, 3001, 1}, {ITEM, 5, 3}, {ITEM, 9, 2}, {CURRENCY, GOLD, 200}};
const std::vector<Prize> PLAIN{{ITEM, 2, 2}, {ITEM, 7, 3}, {ITEM, 11, 5}, {ITEM, 4, 1}, {CURRENCY, SILVER, 10'000}};

struct Poker {  // the cards are dealt anew each day
    static constexpr const char* name = "poker";
    int32_t day = 0, coins = 0, silver = 0;  // all the silver he has turned up, in ten thousands
    std::vector<PokerPlace> opened;
    std::vector<PokerWinner> winners{{"Mã Siêu", REWARDS[1]}, {"Lữ Mông", REWARDS[3]}};
    void fields(Fields& f) { f(day, coins, silver, opened, winners); }
};
const Past dealt([](Player& player) { player.record<Poker>().coins = 40; });
Poker& pokerOf(Player& player) {
    auto& poker = player.record<Poker>();
    // Just the opened cards go; coins, silver and the winners are carried over to the next day.
    if (Calendar::isNewDay(poker.day)) poker.opened.clear();
    return poker;
}

void tellTable(Visit& visit) {
    const auto& poker = pokerOf(visit.player);
    GC_PokerAct_InfoMessage table{poker.winners, {},         poker.opened, int32_t(poker.opened.size()),
                                  poker.silver,  poker.coins};
    for (const Prize& reward : REWARDS) table.rewards.push_back({int32_t(table.rewards.size()) + 1, reward});
    visit.reply.add(table);
}
const Serves table(CG_PokerAct_InfoMessage::type, tellTable);

const Serves opening(CG_PokerAct_OpenMessage::type, [](Visit& visit) {
    const int32_t index = visit.asked<CG_PokerAct_OpenMessage>().index;
    auto& poker = pokerOf(visit.player);
    // Positions start at 1. This stands before the payment, so a wrong or already opened card
    // costs nothing.
    if (index < 1 || index > CARDS || std::ranges::count(poker.opened, index, &PokerPlace::pos))
        return visit.reply.refuse(GC_PokerAct_InfoMessage::type, Refusal::FAILED);
    // Ten cards a day are free; from the eleventh on each costs 20 gold.
    if (poker.opened.size() >= FREE_OPENINGS && !pay(visit, GOLD, PRICE))
        return visit.reply.refuse(GC_PokerAct_InfoMessage::type, Refusal::NO_GOLD);
    auto hidden = REWARDS;  // each lies under one of the cards
    // Great prizes already turned up today are struck out, which makes each come once a day. No
    // entry of PLAIN may equal one of REWARDS, or opening it would strike the great one too.
    std::erase_if(hidden,
                  [&](const Prize& great) { return std::ranges::count(poker.opened, great, &PokerPlace::prize); });
    // The chance is the great prizes left over the cards left: 5 in 30 at first, and 1 in 1 if the
    // last card still hides one. With none left it is false, so drawFrom doesn't get an empty
    // list.
    const bool isGreat = drawOf(visit.player, CARDS - int32_t(poker.opened.size())) <= int32_t(hidden.size());
    const Prize prize = drawFrom(visit.player, isGreat ? hidden : PLAIN);
    if (isGreat) poker.winners.insert(poker.winners.begin(), {visit.player.name, prize});
    // The newest stand first, so the cut drops the oldest. The minimum keeps resize from filling a
    // shorter list with blank winners.
    poker.winners.resize(std::min<size_t>(poker.winners.size(), 5));
    poker.opened.push_back({index, prize});
    poker.coins += COINS;
    if (prize.itemType == CURRENCY && prize.itemId == SILVER) poker.silver += prize.itemNum / 10'000;
    give(visit, {prize});
    tellTable(visit);
});

const Serves exchange(CG_PokerAct_ChangeMessage::type, [](Visit& visit) {
    const auto row = std::ranges::find(pokerActData(), std::to_string(visit.asked<CG_PokerAct_ChangeMessage>().id),
                                       &PokerActTemplateData::id);
    auto& poker = pokerOf(visit.player);
    // The table holds its numbers as text. An unknown id is caught first, so the price is read
    // from a row that exists.
    if (row == pokerActData().end() || poker.coins < toInt(row->need))
        return visit.reply.refuse(GC_PokerAct_ChangeMessage::type, Refusal::NO_POINTS);
    give(visit, {{toInt(row->itemType), toInt(row->itemId), 1}});
    visit.reply.add(GC_PokerAct_ChangeMessage{poker.coins -= toInt(row->need)});
});

}  // namespace
