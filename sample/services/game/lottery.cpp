/*
 * Runs a daily lottery in which a player bets tokens against a pot that grows with each bet. No
 * timer draws it: lotteryOf compares the stored day with today, so the first request after
 * midnight draws before it is answered. A draw moves today's bets to the earlier ones, writes the
 * prize list and adds a win to what is due, which waits there until the award request turns it
 * into gold.
 */
#include "net/message/lottery.h"

#include "../order.h"
#include "draws.h"
#include "purse.h"
#include "till.h"

namespace {

constexpr int32_t TOKEN = 2821, BETS_A_DAY = 20, POT = 12'000, PACK = 11099, BOX = 2821;

// It is drawn at midnight. The player's first bet of a day wins the grand prize if its number is even.
struct Lottery {
    static constexpr const char* name = "lottery";
    int32_t day = Calendar::today(), due = 0;
    std::vector<LotteryBet> today, earlier;
    std::vector<LotteryPrizeBean> prizes;

    // 12,000 and 100 more for each bet of the day: three bets make 12,300, of which the grand
    // prize is half, 6,150.
    int32_t score() const { return POT + 100 * int32_t(today.size()); }
    void draw(const Player& player) {
        // Read before the bets are moved away below; afterwards it would be 12,000 whatever was
        // bet.
        const int32_t pot = score();
        prizes = {{88'203, 1, "Lữ Mông", pot / 2, "7002"},
                  {40'517, 2, "Mã Siêu", pot / 5, "7001"},
                  {1'964, 2, "Cam Ninh", pot / 5, "7003"}};
        if (!today.empty() && today.front().num % 2 == 0) {
            today.front().state = 1;
            prizes[0] = {today.front().num, 1, player.name, pot / 2, std::to_string(player.uid)};
            due += pot / 2;  // with what he has not claimed yet
        }
        earlier = std::exchange(today, {});
        // Without this, lotteryOf would draw again at the next request and replace the earlier
        // bets with an empty list.
        day = Calendar::today();
    }
    void fields(Fields& f) { f(day, due, today, earlier, prizes); }
};
Lottery& lotteryOf(Player& player) {
    auto& lottery = player.record<Lottery>();
    if (lottery.day != Calendar::today()) lottery.draw(player);
    return lottery;
}
// An even number wins and adds 6,150 to what is due; an odd one adds nothing. The draw leaves the
// day at today, so the next request does not draw again.
const Order won("lotteryWon", [](const Ordered& o) {  // yesterday, with that number
    auto& lottery = o.player().record<Lottery>();
    lottery.today = {{o.number()}, {53'771}, {9'005}};
    lottery.draw(o.player());
});

const Serves state(CG_LOTTERY_OPENPANELMessage::type, [](Visit& visit) {
    using Reply = GC_LOTTERY_OPENPANELMessage;
    giveDaily(visit, CG_LOTTERY_OPENPANELMessage::type, {{ITEM, TOKEN, 5}});
    const auto& lottery = lotteryOf(visit.player);
    const auto bets = int32_t(lottery.today.size());
    // A prize not yet claimed goes before all else: the state is CLAIM even while bets are left.
    visit.reply.add(Reply{lottery.score(),
                          Long::of(Calendar::millisecondsTo(Calendar::midnight(1))),
                          lottery.due         ? Reply::CLAIM
                          : bets < BETS_A_DAY ? Reply::BET
                                              : Reply::CLOSED,
                          lottery.prizes,
                          {},
                          heldOf(visit.player, ITEM, TOKEN),
                          bets});
});

// The window's rules promise a box with each token.
const OnPurchase packSold({PACK}, [](Visit& visit, const CG_Shop_Buy_ItemMessage& bought) {
    give(visit, {{Prize::GIFT_BOX, BOX, bought.num}});
});

const Serves bet(CG_LOTTERY_BETMessage::type, [](Visit& visit) {
    auto& lottery = lotteryOf(visit.player);
    // Checked before the payment, so a bet over the limit costs no token.
    if (lottery.today.size() >= BETS_A_DAY) return visit.reply.refuse(GC_LOTTERY_BETMessage::type, Refusal::NO_TURNS);
    if (!pay(visit, {ITEM, TOKEN, 1})) return visit.reply.refuse(GC_LOTTERY_BETMessage::type, Refusal::NO_MATERIAL);
    lottery.today.push_back({drawOf(visit.player, 99'999)});
    visit.reply.add(GC_LOTTERY_BETMessage{lottery.today.back().num});
});

const Serves ownBets(CG_LOTTERY_SELFBETINFOMessage::type, [](Visit& visit) {
    const auto& lottery = lotteryOf(visit.player);
    GC_LOTTERY_SELFBETINFOMessage reply{lottery.earlier};
    reply.bets.insert(reply.bets.end(), lottery.today.begin(), lottery.today.end());
    visit.reply.add(reply);
});

const Serves award(CG_LOTTERY_AWARDMessage::type, [](Visit& visit) {
    // Read and emptied in one step, so a second request finds 0 and is refused. 6,150 points
    // become 615 gold.
    const int32_t points = std::exchange(lotteryOf(visit.player).due, 0);
    if (!points) return visit.reply.refuse(GC_LOTTERY_AWARDMessage::type, Refusal::TAKEN);
    give(visit, {{CURRENCY, GOLD, points / 10}});
    visit.reply.add(GC_LOTTERY_AWARDMessage{});
});

}  // namespace
