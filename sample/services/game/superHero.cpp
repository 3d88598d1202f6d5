#include "../order.h"
#include "heroes.h"
#include "home.h"
#include "lord.h"

namespace {

// "superHero=11,7": at that cell of the home stands a high tower, with a hero of its own who takes its place.
const Order seat("superHero", [](const Ordered& order) {
    constexpr int32_t CODE = 104008, TOWER = 414, ARMS = 4;
    const auto cell = order.numbers();
    const int32_t x = cell.at(0), y = cell.at(1);
    auto& heroes = order.player().record<Heroes>().all;
    Heroes::Hero hero = heroes.at(0);
    hero.heroId = Long::of(int64_t{CODE} + 100 * x + y);
    hero.heroCode = CODE;
    hero.kind = ARMS;
    heroes.push_back(hero);
    auto& map = order.player().record<Home>().map(order.player().record<Lord>().map);
    std::erase_if(map.towers, [&](const auto& tower) { return tower.x == x && tower.y == y; });
    map.towers.push_back({TOWER, x, y});
    map.heroes.push_back({hero.heroId, x, y});
});

}  // namespace
