/*
 * Runs an event in two phases: while the world's period lasts players pour water, and once it is
 * over they can claim a box. The same record type is kept twice, in the world for the common total
 * and the period, and with the player for his own total. The player's copy of the period is not
 * read here.
 */
#include "net/message/watering.h"

#include "../order.h"
#include "feastKit.h"

namespace {

using namespace Feast;
using State = GC_Act_Watering_OpenMessage;

constexpr int32_t BOX = 11240, POURED = 10;

// All water until midnight; then the boxes can be opened. The order `watering=over` begins that at once.
struct Water {
    static constexpr const char* name = "water";
    int32_t poured = 0;
    Calendar::Period time{.end = Calendar::midnight(1)};
    void fields(Fields& f) { f(poured, time); }
};
const Order over("watering", [](const Ordered&) { World.record<Water>().time.end = Calendar::midnight(0); });

const Serves state(CG_Act_Watering_OpenMessage::type, [](Visit& visit) {
    constexpr int64_t BY_OTHERS = 128'450;
    const auto& all = World.record<Water>();
    // After a first pour the reply shows 128460 in all and 10 of his own. The countdown runs to
    // the end of pouring, and from then on to the end of the calendar.
    visit.reply.add(State{Long::of(BY_OTHERS + all.poured), visit.player.record<Water>().poured,
                          int32_t(Calendar::millisecondsTo(all.time.isOver() ? Calendar::end() : all.time.end)),
                          claimState<GC_Act_Watering_RewardMessage>(visit.player, 0, all.time.isOver())});
});
const Serves pouring(CG_Act_WateringMessage::type, [](Visit& visit) {
    if (World.record<Water>().time.isOver()) return refuse<GC_Act_WateringMessage>(visit, Refusal::NOT_NOW);
    World.record<Water>().poured += POURED;
    visit.player.record<Water>().poured += POURED;
    visit.reply.add(GC_Act_WateringMessage{});
});
const Serves box(CG_Act_Watering_RewardMessage::type, [](Visit& visit) {
    const GC_Act_Watering_RewardMessage opened{giftContents(BOX)};
    if (claim(visit, opened.type, 0, World.record<Water>().time.isOver(), opened.prizes)) visit.reply.add(opened);
});

}  // namespace
