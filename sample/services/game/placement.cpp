#include "net/message/placement.h"

#include "guide.h"
#include "heroes.h"
#include "home.h"
#include "lord.h"

namespace {

constexpr int REFUSED = -1;

Home::Map& homeOf(Visit& visit) { return visit.player.record<Home>().map(visit.player.record<Lord>().map); }

auto at(const auto& place) {
    return [x = place.xIndex, y = place.yIndex](const auto& one) { return one.x == x && one.y == y; };
}
void leave(Home::Map& home, const Long& hero) {
    std::erase_if(home.heroes, [&](const auto& one) { return one.id == hero; });
}

// A tower for a hero, or for the building that the number names.
const Serves insertTower(10307, [](Visit& visit) {
    const auto asked = visit.asked<HeroPlace>();
    auto& home = homeOf(visit);
    if (std::ranges::any_of(home.towers, at(asked))) return visit.reply.refuse(10308, REFUSED);
    const auto* hero = visit.player.record<Heroes>().find(asked.heroId);
    GCInsertTowerMessage reply;
    reply.towerId = hero ? hero->kind : int32_t(asked.heroId.low);
    reply.xIndex = asked.xIndex, reply.yIndex = asked.yIndex;
    home.towers.push_back({reply.towerId, asked.xIndex, asked.yIndex});
    if (hero) {
        reply.heroId = asked.heroId;
        leave(home, asked.heroId);
        home.heroes.push_back({asked.heroId, asked.xIndex, asked.yIndex});
    }
    visit.reply.add(reply);
    guideGoesOn(visit);
});

const Serves insertHero(10303, [](Visit& visit) {
    const auto asked = visit.asked<HeroPlace>();
    auto& home = homeOf(visit);
    if (!visit.player.record<Heroes>().find(asked.heroId)) return visit.reply.refuse(10304, REFUSED);
    leave(home, asked.heroId);
    std::erase_if(home.heroes, at(asked));
    home.heroes.push_back({asked.heroId, asked.xIndex, asked.yIndex});
    visit.reply.add(GCInserHeroMessage{asked});
    guideGoesOn(visit);
});

const Serves removeHero(10305, [](Visit& visit) {
    const auto asked = visit.asked<HeroPlace>();
    leave(homeOf(visit), asked.heroId);
    visit.reply.add(GCRemoveHeroMessage{asked});
});

const Serves removeTower(10309, [](Visit& visit) {
    const auto asked = visit.asked<TowerPlace>();
    auto& home = homeOf(visit);
    std::erase_if(home.heroes, at(asked));
    std::erase_if(home.towers, at(asked));
    visit.reply.add(GCRemoveTowerMessage{asked});
});

const Serves transformTower(10311, [](Visit& visit) {
    const auto asked = visit.asked<TowerPlace>();
    auto& home = homeOf(visit);
    for (auto& tower : home.towers)
        if (at(asked)(tower)) tower.building = asked.towerId;
    visit.reply.add(GCTransformTowerMessage{asked});
});

const Serves insertMany(10339, [](Visit& visit) {
    auto& home = homeOf(visit);
    home.heroes.clear(), home.towers.clear();
    GCInsertManyTowerMessage reply;
    for (const auto& one : visit.asked<CGInsertManyTowerMessage>().towers) {
        home.towers.push_back({one.towerCode, one.xIndex, one.yIndex});
        if (!one.heroId.isZero()) home.heroes.push_back({one.heroId, one.xIndex, one.yIndex});
        reply.towers.push_back({one.heroId, one.towerCode, one.xIndex, one.yIndex});
    }
    visit.reply.add(reply);
});

const Serves removeAll(10342, [](Visit& visit) {
    auto& home = homeOf(visit);
    home.heroes.clear(), home.towers.clear();
    visit.reply.add(GC_RemoveAllTowersMessage{});
});

}  // namespace
