/*
 * Puts heroes on horses and takes them off. The rider is stored on the horse, so mounting first
 * clears the hero from whichever horse carries him and then sets the chosen one; the other order
 * would wipe out the new rider too.
 */
#include "stable.h"

#include "../game.h"
#include "refusals.h"

namespace {

const Serves mount(CG_On_HorseMessage::type, [](Visit& visit) {
    const auto ride = visit.asked<CG_On_HorseMessage>();
    auto& stable = visit.player.record<Stable>();
    HorseBean* const horse = stable.horseOf(ride.horseId);
    if (!horse) return visit.reply.refuse(GC_On_HorseMessage::type, Refusal::FAILED);
    for (auto& other : stable.horses)
        if (other.heroId == ride.heroId) other.heroId = {};
    horse->heroId = ride.heroId;
    visit.reply.add(GC_On_HorseMessage{ride.horseId, ride.heroId});
});

const Serves dismount(CG_Off_HorseMessage::type, [](Visit& visit) {
    const auto ride = visit.asked<CG_Off_HorseMessage>();
    // An unknown horse changes nothing and still gets the same answer.
    if (HorseBean* const horse = visit.player.record<Stable>().horseOf(ride.horseId)) horse->heroId = {};
    visit.reply.add(GC_Off_HorseMessage{ride.horseId, ride.heroId});
});

}  // namespace
