/*
 * Gives a small gift of gold up to five times a day, with a minute between claims. Both requests
 * fetch the record through beaconOf, which clears the count on a new day, and answer with the
 * count and the wait.
 */
#include "net/message/beacon.h"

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
    // Only the count starts again; a wait still running goes on into the new day.
    if (Calendar::isNewDay(beacon.day)) beacon.used = 0;
    return beacon;
}

template <class Reply>
void answer(Visit& visit) {
    const auto& beacon = beaconOf(visit);
    visit.reply.add(Reply{beacon.used, Long::of(beacon.wait())});
}

const Serves state(CG_Beacon_OpenMessage::type, answer<GC_Beacon_OpenMessage>);
const Serves claim(CG_Beacon_RewardMessage::type, [](Visit& visit) {
    auto& beacon = beaconOf(visit);
    if (beacon.used >= CLAIMS || beacon.wait())
        return visit.reply.refuse(GC_Beacon_RewardMessage::type, Refusal::TAKEN);
    ++beacon.used;
    // Set before answer, so the reply carries the new wait.
    beacon.readyAt = Long::of(epochMilliseconds() + WAIT);
    give(visit, {{CURRENCY, GOLD, GIFT}});
    answer<GC_Beacon_RewardMessage>(visit);
});

}  // namespace
