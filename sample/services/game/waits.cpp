/*
 * Keeps a register of waits that gold can end, and the arithmetic for them. A feature adds its
 * wait with an `EndsWait` constant; `clearWait` finds it by kind, charges for the time left and
 * resets the moment. `secondsUntil` and `prolong` turn between seconds and the stored
 * milliseconds.
 */
#include "waits.h"

#include "base/clock.h"
#include "data/cost.h"
#include "globals/constantType.h"
#include "net/message/cooldown.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

// A static inside the function exists from the first call on. `EndsWait` constants of other source
// files are built in no fixed order, so a plain global map might not be ready for them.
auto& waits() {
    static std::map<int32_t, std::function<Long&(Player&)>> byKind;
    return byKind;
}

const Serves clearWait(CG_Reduce_CDMessage::type, [](Visit& visit) {
    constexpr int32_t LONGEST = 120 * 60;  // that the table prices
    if (const auto wait = waits().find(visit.asked<CG_Reduce_CDMessage>().kind); wait != waits().end()) {
        Long& readyAt = wait->second(visit.player);
        // A wait longer than 7200 seconds costs as much as one of 7200.
        const auto* const price = priceOfWait(std::min(secondsUntil(readyAt), LONGEST));
        const bool isCheaper = wait->first == ConstantType.CD_UP_TYPE_QIANG_HUA;
        if (price && !pay(visit, GOLD, isCheaper ? price->equipUpLvCostNum : price->taxCostNum))
            return visit.reply.refuse(GC_Reduce_CDMessage::type, Refusal::NO_GOLD);
        readyAt = {};
    }
    visit.reply.add(GC_Reduce_CDMessage{});
});

}  // namespace

EndsWait::EndsWait(int32_t kind, std::function<Long&(Player&)> readyAt) { waits().emplace(kind, std::move(readyAt)); }

int32_t secondsUntil(Long readyAt) {
    // Adding 999 rounds up, so 1500 milliseconds are 2 seconds and a wait with 1 millisecond left
    // is not yet over. A past moment gives 0.
    return int32_t(std::max<int64_t>(0, readyAt.value() - epochMilliseconds() + 999) / 1000);
}
void prolong(Long& readyAt, int32_t seconds) {
    // A running wait grows from its end, one that is over starts from now: 20 seconds left and 30
    // more make 50. The factor is 64 bits wide, as milliseconds in 32 bits overflow after about 24
    // days.
    readyAt = Long::of(std::max<int64_t>(readyAt.value(), epochMilliseconds()) + seconds * int64_t{1000});
}
