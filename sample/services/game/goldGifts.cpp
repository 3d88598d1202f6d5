// Activities that give gold: the god of wealth, the four days' return and the pool of red packets.
#include "calendar.h"
#include "data/godWealth.h"
#include "lord.h"
#include "memberships.h"
#include "net/message/billion.h"
#include "net/message/goldComing.h"
#include "net/message/returnGold.h"
#include "net/message/side.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stock.h"
#include "till.h"

namespace {

struct WealthDraws {
    static constexpr const char* name = "wealthDraws";
    // Counts the draws and also picks the next one: after two draws the next uses row 3.
    int32_t made = 0;
    void fields(Fields& f) { f(made); }
};
// A won of 0 means that the window is merely being opened. The state is then NEXT while draws are
// left and DRAWN_SHUT after the last.
template <class Reply>
void tellWealth(Visit& visit, int32_t won) {
    // The table has one row for each draw, so with five rows and two draws made, three are left.
    const int32_t left = int32_t(goldComingData().size()) - visit.player.record<WealthDraws>().made;
    const int32_t state = won ? WealthDraw::DRAWN : left > 0 ? WealthDraw::NEXT : WealthDraw::DRAWN_SHUT;
    visit.reply.add(
        Reply{{state, visit.player.record<Lord>().gold, won, left, Calendar::firstDay(), Calendar::lastDay()}});
}
// The caller must have settled the price. Counting and giving come before tellWealth, because the
// reply reads both the draws left and the gold he now has.
template <class Reply>
void drawWealth(Visit& visit, const GoldComingData& row) {
    const int32_t won = rollBetween(row.minGold, row.maxGold);
    ++visit.player.record<WealthDraws>().made;
    give(visit, {{CURRENCY, GOLD, won}});
    tellWealth<Reply>(visit, won);
}
const Serves wealth(CG_OPEN_WHEALTH_PANNALMessage::type,
                    [](Visit& visit) { tellWealth<GC_OPEN_WHEALTH_PANNALMessage>(visit, 0); });
// The window has closed, and this reply opens it again.
const OnPurchase firstDraw({WealthDraw::FIRST_DRAW_ARTICLE}, [](Visit& visit, const auto&) {
    drawWealth<GC_OPEN_WHEALTH_PANNALMessage>(visit, *goldComingData().find(1));
});
const Serves laterDraw(CG_WHEALTH_AWARDMessage::type, [](Visit& visit) {
    // No row is found once all draws are made. A row with times 1 is refused here, as that draw is
    // made by buying the article above.
    const auto* const row = goldComingData().find(visit.player.record<WealthDraws>().made + 1);
    if (!row || row->times == 1 || vipLevelOf(visit.player) < row->needVip)
        return visit.reply.refuse(GC_WHEALTH_AWARDMessage::type, Refusal::LOW_VIP);
    if (!pay(visit, GOLD, row->needGold)) return visit.reply.refuse(GC_WHEALTH_AWARDMessage::type, Refusal::NO_GOLD);
    drawWealth<GC_WHEALTH_AWARDMessage>(visit, *row);
});

// A tenth of what was bought comes back on each of four days. Who buys more meanwhile gets more on those to come.
constexpr size_t RETURN_DAYS = 4;
struct GoldReturns {
    static constexpr const char* name = "goldReturns";
    // The sums really paid, one for each day taken. They are kept because the daily sum may grow
    // later, and the size of the list tells how many days are used.
    std::vector<int32_t> taken;
    int32_t lastDay = 0;
    // Days count by what was taken, not by the calendar, so a day on which he does not come is not
    // lost.
    bool isDue() const { return taken.size() < RETURN_DAYS && lastDay != Calendar::today(); }
    void fields(Fields& f) { f(taken, lastDay); }
};
// Whole gold only: 995 bought gives 99 a day, and less than 10 gives 0, which returned refuses.
int32_t dailyReturn(Visit& visit) { return visit.player.record<Till>().recharged / 10; }
const Serves returns(CG_ReGold_InfoMessage::type, [](Visit& visit) {
    const auto& returns = visit.player.record<GoldReturns>();
    const int32_t daily = dailyReturn(visit);
    const size_t taken = returns.taken.size();
    // He waits for midnight only if today's share is taken and further days remain; after the
    // fourth the time sent is 0.
    const bool isReady = daily > 0 && returns.isDue(), waits = !returns.isDue() && taken < RETURN_DAYS;
    // The state is 1 when gold can be taken, 0 when a day is due but nothing has been bought, and
    // 2 when today's share or all four are taken.
    GC_ReGold_InfoMessage state{daily, RETURN_DAYS, 0, returns.isDue() ? isReady : 2,
                                Long::of(waits ? Calendar::millisecondsTo(Calendar::midnight(1)) : 0)};
    for (const int32_t gold : returns.taken) state.entries.push_back({gold, 2});
    // The days to come are shown at the present rate, and only the next one can be ready. After 50
    // and 50 taken, a rate of 80 gives a total of 50 + 50 + 80 + 80 = 260.
    for (size_t day = taken; day < RETURN_DAYS; ++day) state.entries.push_back({daily, day == taken && isReady});
    for (const auto& entry : state.entries) state.total += entry.gold;
    visit.reply.add(state);
});
const Serves returned(CG_ReGold_AwardMessage::type, [](Visit& visit) {
    auto& returns = visit.player.record<GoldReturns>();
    if (!returns.isDue() || dailyReturn(visit) < 1)
        return visit.reply.refuse(GC_ReGold_AwardMessage::type, Refusal::TAKEN);
    // Fixes the sum for this day; later purchases change only the days not yet taken.
    returns.taken.push_back(dailyReturn(visit));
    returns.lastDay = Calendar::today();
    give(visit, {{CURRENCY, GOLD, returns.taken.back()}});
    visit.reply.add(GC_ReGold_AwardMessage{});
});

constexpr int32_t PACKETS = 8;
struct BillionOpenings {
    static constexpr const char* name = "billion";
    std::vector<SideBillion::Opening> openings;
    void fields(Fields& f) { f(openings); }
};
const ServesSide pool(SideKind::BILLION, [](SideVisit& visit) {
    if (!visit.player) return;
    const auto& own = visit.player->record<BillionOpenings>().openings;
    // The pool shown shrinks by the player's own openings only, so each player sees his own
    // remainder.
    int32_t gold = 12'345'678;
    for (const auto& one : own) gold -= one.goldNum;
    visit.reply.add(SideBillion{int32_t(Calendar::millisecondsTo(Calendar::end())),
                                gold,
                                1,
                                PACKETS - int32_t(own.size()),
                                {{3, "Tào Tháo", 8888}, {2015, "Lữ Bố", 6666}, {1000, "Chu Du", 1888}},
                                own});
});
const Serves packet(CG_Act_Billion_OpenMessage::type, [](Visit& visit) {
    auto& own = visit.player.record<BillionOpenings>().openings;
    // The list of openings is also the counter, and stopping at eight keeps the number left in the
    // pool's reply from going below 0.
    if (std::ssize(own) >= PACKETS) return visit.reply.refuse(GC_Act_Billion_OpenMessage::type, Refusal::NO_TURNS);
    // Rolled once and stored; the gift and the reply both read the stored sum.
    own.push_back({Long::of(epochMilliseconds()), rollBetween(18, 188)});
    give(visit, {{CURRENCY, GOLD, own.back().goldNum}});
    visit.reply.add(GC_Act_Billion_OpenMessage{own.back().goldNum});
});

}  // namespace
