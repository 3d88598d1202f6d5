// The hero screen of a player with 300 heroes and 1,000 pieces of equipment.
#include <benchmark/benchmark.h>

#include "../tests/fakeNetwork.h"
#include "../tests/game/arrives.h"
#include "../tests/game/client.h"
#include "globals/userData.h"
#include "net/message/heroList.h"
#include "ui/panel/heroList/heroAbstractPanel.h"
#include "util/equipUtil.h"

namespace {

constexpr int64_t HEROES = 300, PIECES = 1000;

struct RichPlayer {
    RichPlayer() {
        // 37 and 100 have no common factor, so the levels run through 1 to 100 in mixed order,
        // three heroes on each: hero 1 has 38, hero 300 has 1.
        for (int64_t id = 1; id <= HEROES; ++id)
            roster.dataProvider.push_back({.heroId = Long::of(id), .heroCode = 7, .level = int32_t(1 + id * 37 % 100)});
        arrives(roster);
        for (int64_t id = 0; id < PIECES; ++id) {
            const EquipRef piece = EquipUtil::getItem(Long::of(id + 1), 1001);
            piece->heroId = Long::of(1 + id % HEROES);
            // Pieces 0 to 299 go to position 1, and the last hundred, from 900, to position 4, so
            // no hero gets two pieces at one position.
            piece->position = int(1 + id / HEROES);
            EquipUtil::addEquipOn(piece);
        }
        UIManager::init();
        UIManager::openPanel(1);
        screen().updateHeroList(UserData.hero);
    }
    ~RichPlayer() { UserData = {}; }
    static HeroAbstractPanel& screen() { return dynamic_cast<HeroAbstractPanel&>(*UIManager::getPanelByID(1)); }

    Client client;
    FakeNetwork network;
    GC_Loading_HeroMessage roster;
};

void rosterReply(benchmark::State& state) {
    RichPlayer player;
    for (auto _ : state) {
        arrives(player.roster);
        // Naming the class runs its own version, not one that a derived panel may override it
        // with.
        player.screen().HeroAbstractPanel::updateHeroList(UserData.hero);
    }
}
BENCHMARK(rosterReply)->Unit(benchmark::kMillisecond);

void heroPageTurn(benchmark::State& state) {  // with the rest of a refill, which a turn alone does not need
    RichPlayer player;
    int turns = 0;
    // The page goes 2, 3 up to 30, then 1 again, so no call repeats the page of the one before.
    for (auto _ : state) player.screen().HeroAbstractPanel::updateHeroList(UserData.hero, 1 + ++turns % 30);
}
BENCHMARK(heroPageTurn)->Unit(benchmark::kMillisecond);

}  // namespace
