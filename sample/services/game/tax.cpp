/*
 * Lets the player levy silver in two ways, ordinary and forced, and answers with the state of
 * both. An ordinary levy is limited by a daily count and a growing wait, a forced one by the
 * player's privileges and his tax orders. Both pay the same sum and end in the same answer as a
 * plain request for information. The counts are renewed lazily, by the first request of a new day.
 */
#include "net/message/tax.h"

#include "base/clock.h"
#include "calendar.h"
#include "globals/constantType.h"
#include "guild.h"
#include "lord.h"
#include "memberships.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "waits.h"

namespace {

constexpr int32_t ALLOWED = 10, NEEDED = 1, SILVER_PER_LEVEL = 500;
constexpr int64_t WAIT = 5 * 60'000;  // milliseconds that a levy adds

struct Taxes {
    static constexpr const char* name = "taxes";
    static constexpr int32_t ORDERS = 3;
    int32_t used = 0, forcedUsed = 0, orders = ORDERS;
    Long readyAt{};
    int32_t day = 0;
    void fields(Fields& f) { f(used, forcedUsed, orders, readyAt, day); }
};

// To be called before the counts are read, or yesterday's would still apply.
Taxes& taxesOf(Visit& visit) {
    auto& taxes = visit.player.record<Taxes>();
    if (Calendar::isNewDay(taxes.day)) {
        taxes.used = taxes.forcedUsed = 0;
        // Fills the orders up to 3 but takes none away: 1 becomes 3, while 5 stays 5.
        taxes.orders = std::max(taxes.orders, Taxes::ORDERS);
    }
    return taxes;
}

// Level 20 with a gain of 0.25 brings 20 * 500 * 1.25 = 12'500; a fraction is cut off.
int32_t levyOf(Visit& visit) {
    const double gain = technologyGain(visit.player, Technology::TAX);
    return int32_t(visit.player.record<Lord>().level * SILVER_PER_LEVEL * (1 + gain));
}
int32_t forcedAllowed(Visit& visit) { return privilegesOf(visit.player).strongTax; }
int64_t waitOf(const Taxes& taxes) { return std::max<int64_t>(0, taxes.readyAt.value() - epochMilliseconds()); }

void answer(Visit& visit) {
    const auto& taxes = taxesOf(visit);
    // The wait is rounded up to whole seconds, so the client does not see 0 while a millisecond is
    // left.
    visit.reply.add(GC_Tax_InfoMessage{.silver = levyOf(visit),
                                       .used = taxes.used,
                                       .allowed = ALLOWED,
                                       .forcedUsed = taxes.forcedUsed,
                                       .forcedAllowed = forcedAllowed(visit),
                                       .secondsLeft = int32_t((waitOf(taxes) + 999) / 1000),
                                       .ordersNeeded = NEEDED,
                                       .orders = taxes.orders});
}
const Serves info(CG_Tax_InfoMessage::type, answer);

const Serves levy(CG_Tax_RewardMessage::type, [](Visit& visit) {
    constexpr int64_t LONGEST_WAIT = 600'000;
    auto& taxes = taxesOf(visit);
    const bool forced = visit.asked<CG_Tax_RewardMessage>().kind == CG_Tax_RewardMessage::FORCED;
    constexpr int32_t NO_TAX_ORDERS = -24002;
    if (forced ? taxes.forcedUsed >= forcedAllowed(visit) : taxes.used >= ALLOWED)
        return visit.reply.refuse(GC_Tax_InfoMessage::type, Refusal::NO_ATTEMPTS);
    // Waits may pile up to just under ten minutes. Two levies in a row make 5 and then 10, and a
    // third must wait a moment. A forced levy neither heeds nor lengthens the wait.
    if (forced ? taxes.orders < NEEDED : waitOf(taxes) >= LONGEST_WAIT)
        return visit.reply.refuse(GC_Tax_InfoMessage::type, forced ? NO_TAX_ORDERS : Refusal::MUST_WAIT);
    if (forced) {
        ++taxes.forcedUsed;
        taxes.orders -= NEEDED;
    } else {
        ++taxes.used;
        // waitOf is never negative, so time passed since the last wait ended is not saved up.
        taxes.readyAt = Long::of(epochMilliseconds() + waitOf(taxes) + WAIT);
    }
    give(visit, {{CURRENCY, SILVER, levyOf(visit)}});
    answer(visit);
});

const EndsWait clearWait(ConstantType.CD_UP_TYPE_ZHENG_SHOU,
                         [](Player& player) -> Long& { return player.record<Taxes>().readyAt; });

}  // namespace
