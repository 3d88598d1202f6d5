#include "newCharacter.h"

#include "dieWar.h"
#include "heroes.h"
#include "home.h"
#include "lord.h"
#include "lordEstate.h"
#include "mailBox.h"
#include "stock.h"
#include "workshop.h"

namespace {

constexpr int32_t VETERANS = 1, BEGINNERS = 5;  // servers

std::vector<std::function<void(Player&)>>& pasts() {  // filled by static objects of other files
    static std::vector<std::function<void(Player&)>> all;
    return all;
}

// He has nothing but his heroes, and the tower on which the first of them fights the first battle.
void begin(Player& player) {
    player.record<Lord>() = Lord::beginner();
    for (auto& hero : player.record<Heroes>().all) hero.level = 1;
    for (auto& piece : player.record<Stock>().equipment) piece.lv = 1;
    auto& home = player.record<Home>().map(1);
    home.towers = {Home::STARTER};
    home.heroes = {{Long::of(int64_t{1}), Home::STARTER.x, Home::STARTER.y}};
}

// His four strongest heroes hold his towers, and fight for him in duels.
void comeFar(Player& player) {
    constexpr Home::Tower TOWERS[]{{1, 10, 10}, {2, 17, 10}, {3, 13, 10}, {4, 11, 7}};
    auto& lord = player.record<Lord>() = Lord::veteran();
    auto& heroes = player.record<Heroes>();
    heroes.addVeterans();
    player.record<CopyAreas>().area().reached = 6;
    stockWorkshop(player);
    furnishLord(player);
    fillMailBox(player);
    for (const auto& past : pasts()) past(player);

    auto& home = player.record<Home>().map(lord.map);
    home = {.id = lord.map};
    for (auto& hero : heroes.all) {
        hero.pvpState = 0;
        if (hero.level < Heroes::VETERAN) continue;
        const auto& tower = TOWERS[hero.kind - 1];
        home.towers.push_back(tower);
        home.heroes.push_back({hero.heroId, tower.x, tower.y});
        hero.pvpState = int32_t(home.heroes.size());
    }
}

}  // namespace

void settle(Player& player) {
    clotheLord(player);
    if (hasComeFar(player)) comeFar(player);
    if (player.server == BEGINNERS) begin(player);
}

bool hasComeFar(const Player& player) { return player.server == VETERANS; }

Past::Past(std::function<void(Player&)> past) { pasts().push_back(std::move(past)); }
