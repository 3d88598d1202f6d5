/*
 * Serves a prize draw with several levels, in a plain form and a crazy form. Both check the level
 * against the player's privileges and then share play, which draws the prizes, hands them over and
 * adds coins to the Gamble record. The plain form takes tickets first, while the crazy form needs
 * time left on its clock and counts its turns by level. Buying one of three shop articles uses up
 * the matching pack at once and extends that clock. The coins gathered here are what the comfort
 * store in gambleStore.cpp spends.
 */
#include "gamble.h"

#include "../onGranted.h"
#include "base/number.h"
#include "data/crazyOffer.h"
#include "data/globalDes.h"
#include "data/item.h"
#include "data/shop.h"
#include "lord.h"
#include "memberships.h"
#include "net/message/gamble.h"
#include "purse.h"
#include "till.h"
#include "waits.h"

namespace {

constexpr int32_t FIRST_TICKET = 2811;

// The time left is cut off at zero, so a period that has ended reads as zero, and crazyTurn
// refuses on exactly that.
CrazyGamble crazyOf(const Gamble& gamble) {
    return {Long::of(std::max<int64_t>(0, Calendar::millisecondsTo(gamble.crazyUntil))), gamble.crazyTurns[0],
            gamble.crazyTurns[1], gamble.crazyTurns[2]};
}
// Counts down from the article's shop limit by what the Till has noted; a kind without a pack or
// an article gives 0.
int32_t purchasesLeft(Player& player, int32_t kind) {
    const auto* const pack = crazyPlacateData().find(kind);
    const auto* const article = pack ? shopData().find(pack->shopId) : nullptr;
    return article ? article->limitNum - player.record<Till>().count(article->id) : 0;
}

const Serves info(CG_Turn_InfoMessage::type, [](Visit& visit) {
    Player& player = visit.player;
    auto& gamble = player.record<Gamble>();
    // Tickets come with the first info request of a day, fewer for the higher levels. This has to
    // precede the ticket counts below, so that the reply includes them.
    if (Calendar::isNewDay(gamble.day))
        give(visit, {{ITEM, FIRST_TICKET, 25}, {ITEM, FIRST_TICKET + 1, 12}, {ITEM, FIRST_TICKET + 2, 3}});
    GC_Turn_InfoMessage reply{Calendar::start(),
                              Calendar::end(),
                              {},
                              gamble.won.news,
                              gamble.coins,
                              1,
                              privilegesOf(player).gambleLv >= 2,
                              privilegesOf(player).gambleLv >= 3,
                              crazyOf(gamble),
                              purchasesLeft(player, 1),
                              purchasesLeft(player, 2),
                              purchasesLeft(player, 3)};
    for (int32_t ticket = FIRST_TICKET; ticket < FIRST_TICKET + 3; ++ticket)
        reply.tickets.push_back({propData().find(ticket)->name, heldOf(player, ITEM, ticket)});
    visit.reply.add(reply);
});

// Expects a level that isOpen has let through and a turn already paid for, since it checks
// neither.
GambleTurn play(Visit& visit, const CG_TurnMessage& asked) {
    // The pools start at row 2: level 1 reads row 2, level 3 reads row 4. Entries are parted by
    // "|", and the type and id within one by ",".
    const auto pool = splitText(globalDes().find(asked.level + 1)->des1, "|");
    auto& gamble = visit.player.record<Gamble>();
    GambleTurn turn{asked.level, asked.ten};
    for (int i = 0; i < (asked.ten ? 10 : 1); ++i) {
        const auto thing = splitText(drawFrom(visit.player, pool), ",");
        turn.prizes.push_back({toInt(thing[0]), toInt(thing[1]), 1});
    }
    // Each level doubles the worth of a turn: one turn at level 1 is worth 1 (500 silver, 1 coin),
    // ten at level 3 are worth 10 << 2 = 40 (20000 silver, 40 coins).
    const int32_t worth = int32_t(turn.prizes.size()) << (asked.level - 1);
    give(visit, turn.prizes);
    give(visit, {{CURRENCY, SILVER, 500 * worth}});
    gamble.won.add(visit.player, turn.prizes);
    // The reply carries the new total of coins, not the gain.
    turn.coins = gamble.coins += worth;
    turn.notices = {gamble.won.news.front()};
    return turn;
}
// The lower bound matters as much as the privilege: level - 1 later serves as a shift and as an
// index into crazyTurns.
bool isOpen(Player& player, int32_t level) { return level >= 1 && level <= privilegesOf(player).gambleLv; }

const Serves turn(CG_TurnMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_TurnMessage>();
    if (!isOpen(visit.player, asked.level)) return visit.reply.refuse(GC_TurnMessage::type, Refusal::LOW_VIP);
    // Each level has its own ticket, so ten turns at level 2 cost ten of ticket 2812.
    if (!pay(visit, {ITEM, FIRST_TICKET + asked.level - 1, asked.ten ? 10 : 1}))
        return visit.reply.refuse(GC_TurnMessage::type, Refusal::NO_MATERIAL);
    visit.reply.add(GC_TurnMessage{play(visit, asked)});
    for (int i = 1; asked.ten && i < 10; ++i) OnGranted::tell(asked.type, visit);  // each turn counts
});

const Serves crazyTurn(CG_Turn_CrazyMessage::type, [](Visit& visit) {
    // Read in the layout of the plain turn, so that play can take it as it is.
    const auto asked = visit.asked<CG_TurnMessage>();
    auto& gamble = visit.player.record<Gamble>();
    if (!isOpen(visit.player, asked.level)) return visit.reply.refuse(GC_Turn_CrazyMessage::type, Refusal::LOW_VIP);
    if (crazyOf(gamble).left.isZero()) return visit.reply.refuse(GC_Turn_CrazyMessage::type, Refusal::NO_PACK);
    // Counted before the reply is built, so crazyOf below already shows these turns.
    gamble.crazyTurns[size_t(asked.level - 1)] += asked.ten ? 10 : 1;
    const GambleTurn played = play(visit, asked);
    visit.reply.add(GC_Turn_CrazyMessage{played, crazyOf(gamble)});
});

// A crazy pack is used as soon as it is bought.
const OnPurchase crazyPack({2811, 2812, 2813}, [](Visit& visit, const CG_Shop_Buy_ItemMessage& bought) {
    auto& gamble = visit.player.record<Gamble>();
    // The time grows only if the pack could be taken from him again; the reply goes out in either
    // case with whatever time is left.
    for (const auto& pack : crazyPlacateData())
        if (toInt(pack.shopId) == bought.id && pay(visit, pack)) prolong(gamble.crazyUntil, toInt(pack.time) * 60);
    visit.reply.add(GC_Turn_Crazy_StartMessage{crazyOf(gamble)});
});

}  // namespace
