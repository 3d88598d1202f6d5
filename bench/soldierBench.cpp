// Six soldiers against six, of whom each blow hits the whole other side: the replay's ticks and its picture.
#include <benchmark/benchmark.h>

#include "../tests/game/client.h"
#include "animated.h"
#include "globals/pvpFight.h"
#include "runtime/surface.h"
#include "ui/scene/soldierBattle/soldierBattleScene.h"

namespace {

constexpr int SIDE = 6, FRAMES = 1000;

SoldierBattleRecord longBattle() {
    SoldierBattleRecord record;
    // Soldiers are numbered 0 to 11 across both teams, while the place within a team runs from 0
    // to 5.
    for (int i = 0; i < 2 * SIDE; ++i)
        (i < SIDE ? record.team1 : record.team2).arrHero.push_back({i, 110101, 1, i % SIDE, 100'000, 100'000});
    for (int i = 0; i < FRAMES / 10; ++i) {
        // All twelve take turns, and first is the lowest number on the other side: attacker 3 hits
        // 6 to 11, attacker 8 hits 0 to 5.
        const int attacker = i % (2 * SIDE), first = attacker < SIDE ? SIDE : 0;
        auto& action = record.battle.emplace_back(SoldierAction{i, attacker, first});
        for (int hit = first; hit < first + SIDE; ++hit) action.arrReaction.push_back({hit, 1, i, {{1, 900 + i}}});
    }
    return record;
}

void soldierBattle(benchmark::State& state) {
    Client client;
    for (const char* name : {"S110101_stand", "S110101_attack", "soldierHurtEff"}) animated(name, 110, 120);
    Resources.addToDomain("soldierbattle");
    Client::symbol("pvp_arenaMapBg", 980, 600);
    enterScene<SoldierBattleScene>().show(longBattle());
    Surface surface(980, 600);
    for (auto _ : state) {
        // One frame of the replay passes before its picture is drawn; both are timed.
        client.after(Global.frameTime);
        client.stage->drawOn(surface.canvas());
    }
    // Both are globals and would carry over into the next benchmark.
    Resources = {};
    PvpFight = {};
}
BENCHMARK(soldierBattle)->Unit(benchmark::kMillisecond)->Iterations(FRAMES);

}  // namespace
