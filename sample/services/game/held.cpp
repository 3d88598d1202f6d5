// What the player holds, for a script's `note` and `expect`, and which request has changed it, for the tour.
#include "held.h"

#include "../onGranted.h"
#include "../order.h"
#include "../web.h"
#include "base/number.h"
#include "lord.h"
#include "purse.h"
#include "stock.h"

namespace {

Player noted;

// A currency that is neither silver nor gold is counted as exploit.
int64_t countOf(Player& player, int32_t kind, int32_t code) {
    const auto& lord = player.record<Lord>();
    if (kind != CURRENCY) return player.record<Stock>().count(kind, code);
    return code == SILVER ? lord.silver.value() : code == GOLD ? lord.gold : lord.exploit;
}

// Copies just the two records that countOf reads.
const Order note("note", [](const Ordered& ordered) {
    noted.record<Lord>() = ordered.player().record<Lord>();
    noted.record<Stock>() = ordered.player().record<Stock>();
});

// Answers with two numbers, what is held now and what was held at the note: "80 100".
const WebRoute held("held", [](const WebRequest& request) {
    if (!World.newest()) return WebAnswer::notFound();
    const int32_t kind = toInt(request.value("kind")), code = toInt(request.value("code"));
    return WebAnswer{.body = std::to_string(countOf(*World.newest(), kind, code)) + " " +
                             std::to_string(countOf(noted, kind, code))};
});

using Holdings = std::map<std::string, int64_t>;

Holdings holdingsOf(Player& player) {
    const auto& lord = player.record<Lord>();
    const auto& stock = player.record<Stock>();
    Holdings all{{"gold", lord.gold}, {"silver", lord.silver.value()}, {"exploit", lord.exploit}};
    // Added up, as one thing may lie in several stacks. Equipment is counted by piece.
    for (const auto& stack : stock.stacks)
        all["thing " + std::to_string(stack.codeId) + " of tab " + std::to_string(stack.itemType)] += stack.num;
    for (const auto& piece : stock.equipment) ++all["equipment " + std::to_string(piece.code)];
    return all;
}

// One line for each change since the order `ledger=1`: "10401 -20 gold"
std::string ledger;
// Empty until the first order, which keeps the ledger off until then; holdingsOf itself never
// returns an empty map.
Holdings former;
Holdings paid;  // for the request that is being served

void enter(int request, int64_t change, const std::string& thing) {
    if (change) ledger += std::to_string(request) + ' ' + std::to_string(change) + ' ' + thing + '\n';
}

const Order newLedger("ledger", [](const Ordered& ordered) {
    ledger.clear();
    paid.clear();
    former = holdingsOf(ordered.player());
});

const OnServed book([](int request, Visit& visit) {
    if (former.empty() || &visit.player != World.newest()) return;
    Holdings now = holdingsOf(visit.player), both = now;
    // Brings in the names that were held only before, so things used up are entered too. The
    // counts merged here are not used.
    both.merge(Holdings(former));
    for (const auto& [thing, count] : both) {
        // The price gets its own line and the rest another: from 100 gold to 85 with 20 paid gives
        // -20 and 5.
        const int64_t price = paid[thing];
        enter(request, -price, thing);
        enter(request, now[thing] - former[thing] + price, thing);
    }
    paid.clear();
    former = std::move(now);
});

const WebRoute ledgerRoute("ledger", [](const WebRequest&) { return WebAnswer{.body = ledger}; });

}  // namespace

void notePayment(int32_t currency, int32_t price) {
    // Payments in another currency appear only within the total change.
    if (currency == GOLD || currency == SILVER) paid[currency == GOLD ? "gold" : "silver"] += price;
}
