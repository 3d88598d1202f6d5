// Rewards for the gold spent today, and the seven days of the rebate.
#include "data/spending.h"

#include "../order.h"
#include "calendar.h"
#include "data/dayRebate.h"
#include "mailBox.h"
#include "net/message/consume.h"
#include "net/message/rebate.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

// Adds to the Till through the same call that pay() makes for gold, so both feed the amount that
// the tiers compare.
const Order spent("spent", [](const Ordered& o) { o.player().record<Till>().spend(o.number()); });

// Puts the day into the claim number, so that a tier can be claimed anew the next day: tier 3
// gives 2503 on day 250 and 2513 on day 251. Tiers must stay below 10, or two days would share a
// number.
int32_t todays(int32_t tier) { return Calendar::today() * 10 + tier; }

const Serves tiers(CG_Act_Minus_OpenMessage::type, [](Visit& visit) {
    GC_Act_Minus_OpenMessage state{.millisecondsLeft = Long::of(Calendar::millisecondsTo(Calendar::end())),
                                   .spent = visit.player.record<Till>().spentToday()};
    for (const auto& row : consumeData()) {
        state.reached += state.spent >= row.gold;
        // Type and number must match those that tierGift passes to claim(), or the state shown
        // would belong to another claim.
        state.tiers.push_back({row.id, visit.player.record<Claims>().state(GC_Act_Minus_AwardMessage::type,
                                                                           todays(row.id), state.spent >= row.gold)});
    }
    visit.reply.add(state);
});
const Serves tierGift(CG_Act_Minus_AwardMessage::type, [](Visit& visit) {
    const auto [tier, choice] = visit.asked<CG_Act_Minus_AwardMessage>();
    const auto* const row = consumeData().find(tier);
    if (!row) return visit.reply.refuse(GC_Act_Minus_AwardMessage::type, Refusal::FAILED);
    // The condition is worked out again from the Till and not taken from the request. Choice 1
    // gives the first gift, any other value the second.
    if (claim(visit, GC_Act_Minus_AwardMessage::type, todays(tier),
              visit.player.record<Till>().spentToday() >= row->gold,
              giftContents(choice == 1 ? row->gift1 : row->gift2)))
        visit.reply.add(GC_Act_Minus_AwardMessage{});
});

const Perishable ofTheDay("Tiêu Vàng Mỗi Ngày", [](Player& player) {  // of the two gifts the first
    std::vector<Prize> left;
    for (const auto& row : consumeData())
        if (player.record<Claims>().state(GC_Act_Minus_AwardMessage::type, todays(row.id),
                                          player.record<Till>().spentToday() >= row.gold) == 1)
            for (const Prize& thing : giftContents(row.gift1)) left.push_back(thing);
    return left;
});

struct RebateBought {
    static constexpr const char* name = "rebate";
    int32_t day = 0, firstRow = 0, gold = 0;  // 0: not bought
    // Days count from the purchase: bought on day 100, this is 0 on that day, so reward 1 is
    // reached on day 101 and bonus 3 on day 103. Without a purchase, marked by firstRow being 0,
    // it stays 0.
    int32_t daysSince() const { return firstRow ? Calendar::today() - day : 0; }
    bool hasReached(int32_t number) const { return daysSince() >= number; }
    void fields(Fields& f) { f(day, firstRow, gold); }
};
using Take = CG_MidAutumn_Return_RewardMessage;
constexpr int TAKEN = GC_MidAutumn_Return_RewardMessage::type;

const Serves rebate(CG_MidAutumn_Return_OpenMessage::type, [](Visit& visit) {
    using State = GC_MidAutumn_Return_OpenMessage;
    const auto& bought = visit.player.record<RebateBought>();
    const auto stateOf = [&](int32_t kind, int32_t number) {
        return visit.player.record<Claims>().state(TAKEN, kind * 10 + number, bought.hasReached(number));
    };
    // The purchase day as an offset from today: bought two days ago gives -2. Before a purchase it
    // is 0, so the dates below move along with today.
    const int32_t saleDay = -bought.daysSince();  // the first reward falls due on the day after
    const Long middle = Calendar::midnight(saleDay + 1);
    State state{Calendar::midnight(saleDay - 1),
                Calendar::midnight(saleDay + 1 + REBATE_DAYS),
                middle,
                Long::of(Calendar::millisecondsTo(middle)),
                stateOf(Take::BONUS, 3),
                stateOf(Take::BONUS, 7),
                bought.firstRow ? State::TAKEN : State::READY,
                bought.firstRow ? bought.gold : visit.player.record<Till>().recharged};
    for (int32_t day = 1; day <= REBATE_DAYS; ++day) state.days.push_back(stateOf(Take::DAY, day));
    visit.reply.add(state);
});
const Serves rebateBought(CG_MidAutumn_Return_BuyMessage::type, [](Visit& visit) {
    auto& bought = visit.player.record<RebateBought>();
    const int32_t gold = visit.player.record<Till>().recharged;
    const RebateTier tier = REBATE_TIERS[rebateTierOf(gold)];
    if (bought.firstRow || gold < tier.gold)
        return visit.reply.refuse(GC_MidAutumn_Return_BuyMessage::type, Refusal::FAILED);
    if (!pay(visit, GOLD, rebateData().find(tier.firstRow)->cost))
        return visit.reply.refuse(GC_MidAutumn_Return_BuyMessage::type, Refusal::NO_GOLD);
    // Stored only once pay has succeeded, so lacking gold leaves no purchase behind. gold is
    // frozen as it stood, so later recharges change neither the amount shown nor the rows of the
    // tier.
    bought = {Calendar::today(), tier.firstRow, gold};
    visit.reply.add(GC_MidAutumn_Return_BuyMessage{});
});
const Serves rebateTaken(Take::type, [](Visit& visit) {
    const auto [kind, number] = visit.asked<Take>();
    const auto& bought = visit.player.record<RebateBought>();
    // Bonus rows lie at a fixed offset, daily rows in sequence from the firstRow of the tier
    // bought: with firstRow 8, day 3 is row 10.
    const auto* const row =
        rebateData().find(kind == Take::BONUS ? REBATE_BONUS_ROWS + number : bought.firstRow + number - 1);
    if (!row) return visit.reply.refuse(TAKEN, Refusal::FAILED);
    if (claim(visit, TAKEN, kind * 10 + number, bought.hasReached(number), {row->reward}))
        visit.reply.add(GC_MidAutumn_Return_RewardMessage{});
});

}  // namespace
