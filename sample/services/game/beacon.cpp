#include "base/clock.h"
#include "calendar.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

constexpr int32_t CLAIMS = 5, GIFT = 20;
constexpr int64_t WAIT = 60'000;

struct Beacon {
    static constexpr const char* name = "beacon";
    int32_t used = 0;
    Long readyAt{};
    int32_t day = 0;
    void fields(Fields& f) { f(used, readyAt, day); }
    int64_t wait() const { return std::max<int64_t>(0, readyAt.value() - epochMilliseconds()); }
};

Beacon& beaconOf(Visit& visit) {
    auto& beacon = visit.player.record<Beacon>();
    if (Calendar::isNewDay(beacon.day)) beacon.used = 0;
    return beacon;
}

void answer(Visit& visit, int type) {
    const auto& beacon = beaconOf(visit);
    auto& body = visit.reply.message(type);
    body.writeInt(1000);
    body.writeInt(beacon.used);
    body.writeLong(Long::of(beacon.wait()));
}

const Serves state(9167, [](Visit& visit) { answer(visit, 9168); });
const Serves claim(9169, [](Visit& visit) {
    auto& beacon = beaconOf(visit);
    if (beacon.used >= CLAIMS || beacon.wait()) return visit.reply.refuse(9170, Refusal::TAKEN);
    ++beacon.used;
    beacon.readyAt = Long::of(epochMilliseconds() + WAIT);
    give(visit, {{CURRENCY, GOLD, GIFT}});
    answer(visit, 9170);
});

}  // namespace
