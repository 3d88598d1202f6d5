// What the player holds, for a script's `note` and `expect`.
#include "../order.h"
#include "../web.h"
#include "base/number.h"
#include "lord.h"
#include "purse.h"
#include "stock.h"

namespace {

Player noted;

int64_t countOf(Player& player, int32_t kind, int32_t code) {
    const auto& lord = player.record<Lord>();
    if (kind != CURRENCY) return player.record<Stock>().count(kind, code);
    return code == SILVER ? lord.silver.value() : code == GOLD ? lord.gold : lord.exploit;
}

const Order note("note", [](const Ordered& ordered) {
    noted.record<Lord>() = ordered.player().record<Lord>();
    noted.record<Stock>() = ordered.player().record<Stock>();
});

const WebRoute held("held", [](const WebRequest& request) {
    if (!World.newest()) return WebAnswer::notFound();
    const int32_t kind = toInt(request.value("kind")), code = toInt(request.value("code"));
    return WebAnswer{.body = std::to_string(countOf(*World.newest(), kind, code)) + " " +
                             std::to_string(countOf(noted, kind, code))};
});

}  // namespace
