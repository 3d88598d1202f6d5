/*
 * Answers a map request by limiting the wanted map and wave to what the player has reached,
 * storing both in his Lord record and sending what stands on that map.
 */
#include "home.h"

#include "../game.h"
#include "lord.h"

namespace {

const Serves map(CGInitMapMessage::type, [](Visit& visit) {
    auto& lord = visit.player.record<Lord>();
    const auto wanted = visit.asked<CGInitMapMessage>();
    lord.map = std::clamp(wanted.mapId, 1, lord.maxMap);
    lord.wave = std::clamp(wanted.waveId, 1, lord.maxWave);
    GCInitMapMessage reply{{.mapId = lord.map, .waveId = lord.wave}};
    visit.player.record<Home>().map(lord.map).tell(reply);
    visit.reply.add(reply);
});

}  // namespace
