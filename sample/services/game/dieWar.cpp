/*
 * Serves the copy areas, in which a player fights through numbered waves for silver and exploit.
 * The handlers share one CopyAreas record: enter sets the current area, start sets the wave and
 * the blood, and end reads both area and wave to work out the reward and the progress. A run
 * therefore needs these calls in that order. Daily orders limit how often a fresh run can begin.
 */
#include "dieWar.h"

#include "calendar.h"
#include "globals/globalVarData.h"
#include "home.h"
#include "lord.h"
#include "net/message/dieWar.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

CopyAreas& copiesOf(Visit& visit) {
    auto& copies = visit.player.record<CopyAreas>();
    // A new day fills the orders up to 3 but never lowers them: 1 becomes 3, while 5 stays 5.
    if (Calendar::isNewDay(copies.day)) copies.orders = std::max(copies.orders, CopyAreas::ORDERS);
    return copies;
}

// Areas open with the player's main progress: 10001 is listed once maxMap is above 0, and 10002
// once it is above 10.
const Serves list(CG_DieWarListMessage::type, [](Visit& visit) {
    constexpr int32_t CHAPTER = 10;  // maps; each area belongs to one
    const auto& lord = visit.player.record<Lord>();
    const auto& copies = copiesOf(visit);
    GC_DieWarListMessage reply{.areas = {}, .orderNum = copies.orders};
    for (const auto& [mapId, reached] : copies.areas)
        if (lord.maxMap > (mapId - CopyAreas::FIRST) * CHAPTER) reply.areas.push_back({mapId, reached});
    visit.reply.add(reply);
});

const Serves enter(CG_InDieWarMapMessage::type, [](Visit& visit) {
    const int32_t mapId = visit.asked<CG_InDieWarMapMessage>().mapId;
    auto& copies = copiesOf(visit);
    // CopyAreas::area() dereferences its search result, so current must always name an area in the
    // list. This check keeps it so.
    if (std::ranges::find(copies.areas, mapId, &CopyAreas::Area::mapId) == copies.areas.end())
        return visit.reply.refuse(GC_InDieWarMapMessage::type, Refusal::NOT_OPEN);
    copies.current = mapId;
    GC_InDieWarMapMessage reply{{mapId, copies.area().reached}, 2, copies.orders};
    visit.player.record<Home>().map(mapId).tell(reply);
    visit.reply.add(reply);
});

const Serves start(CG_DieWarStartMessage::type, [](Visit& visit) {
    constexpr int32_t BOSS = 2008, BOSS_WAVES = 5;  // one in so many; each area has a boss of its own
    const auto asked = visit.asked<CG_DieWarStartMessage>();
    auto& copies = copiesOf(visit);
    // The first wave is open even when nothing has been reached yet; later ones are open up to
    // reached, which a win moves on.
    const bool isOpen = asked.waveId == copies.firstWave() || asked.waveId <= copies.area().reached;
    if (asked.mapId != copies.current || !isOpen)
        return visit.reply.refuse(GC_DieWarStartMessage::type, Refusal::NOT_OPEN);
    // A continued run costs no order and keeps the blood left by the last win; a fresh one pays an
    // order and starts with full blood.
    if (!asked.isFightSave) {
        if (copies.orders < 1) return visit.reply.refuse(GC_DieWarStartMessage::type, Refusal::NO_ORDERS);
        --copies.orders;
        copies.blood = CopyAreas::BLOOD;
    }
    copies.wave = asked.waveId;
    visit.reply.add(
        GC_DieWarStartMessage{.waveId = copies.wave,
                              .hp = copies.blood,
                              .bossCode = copies.wave % BOSS_WAVES ? 0 : BOSS + copies.current - CopyAreas::FIRST,
                              .orderNum = copies.orders});
});

const Serves end(CG_DieWarEndMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_DieWarEndMessage>();
    auto& copies = copiesOf(visit);
    // The reward grows with the wave's place inside its area. Wave 13 in area 10002, whose first
    // wave is 11, is the third: 1500 silver and 60 exploit.
    const int32_t silver = 500 * (copies.wave - copies.firstWave() + 1), exploit = silver / 25;
    GC_DieWarEndMessage reply{.mapId = copies.current, .waveId = copies.wave, .bossNum = 2};
    if (asked.result == GlobalVarData.winNum) {
        copies.blood = asked.blood;
        // A win opens the next wave, but not beyond the area's last: winning wave 11 gives 12,
        // winning wave 20 stays at 20. The outer max keeps a replayed early wave from taking
        // progress back.
        copies.area().reached = std::max(copies.area().reached, std::min(copies.wave + 1, copies.lastWave()));
        reply.items = {{CURRENCY, SILVER, silver}, {CURRENCY, EXPLOIT, exploit}};
    }
    reply.saveWaveId = copies.area().reached;
    visit.reply.add(reply);
    give(visit, reply.items);
});

const Serves boss(CG_DieWarKbossMessage::type, [](Visit& visit) {
    const GC_DieWarKbossMessage reply{.hp = 3, .items = {{ITEM, 5, 1}, {ITEM, 6, 1}}};
    visit.reply.add(reply);
    give(visit, reply.items);
});

}  // namespace
