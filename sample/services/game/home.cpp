#include "home.h"

#include "../game.h"
#include "lord.h"

namespace {

const Serves map(10301, [](Visit& visit) {
    auto& lord = visit.player.record<Lord>();
    const int32_t wantedMap = visit.body.readInt(), wantedWave = visit.body.readInt();
    lord.map = std::clamp(wantedMap, 1, lord.maxMap);
    lord.wave = std::clamp(wantedWave, 1, lord.maxWave);
    const auto& home = visit.player.record<Home>().map(lord.map);

    auto& body = visit.reply.message(10302);
    for (const int32_t value : {1000, lord.map, lord.wave}) body.writeInt(value);
    body.writeInt(static_cast<int32_t>(home.heroes.size()));
    for (const auto& [id, x, y] : home.heroes) {
        body.writeLong(id);
        body.writeInt(x);
        body.writeInt(y);
    }
    body.writeInt(static_cast<int32_t>(home.towers.size()));
    for (const auto& [building, x, y] : home.towers) {
        body.writeInt(building);
        body.writeInt(x);
        body.writeInt(y);
    }
});

}  // namespace
