// What one frame of the fullest battle costs before anything is drawn: the clips' own clock, the frame handler, and the
// order of who stands in front.
#include <benchmark/benchmark.h>

#include "../tests/csvRows.h"
#include "../tests/game/client.h"
#include "data/wave.h"
#include "globals/userData.h"
#include "ui/units/bullet.h"
#include "ui/units/depthOrder.h"
#include "ui/units/monster.h"
#include "ui/units/tower.h"

namespace {

using Frame = ClipSymbol::Frame;

// Frame i gets part i in the single slot, whatever placement the caller gave, so the calls below
// pass just labels, events, stops and jumps. Each frame has a picture of its own.
void figure(const char* name, const char* domain, std::vector<Frame> frames) {
    auto symbol = std::make_shared<ClipSymbol>();
    symbol->slots = {""};
    for (uint32_t i = 0; i < frames.size(); ++i) {
        symbol->parts.emplace_back(make<Picture>(Pixels(40, 50, 0xFF808080)));
        frames[i].placed = {{.slot = 0, .part = i}};
    }
    // Moved out last, because the loop above still reads the size and fills in the placements.
    symbol->frames = std::move(frames);
    Resources.symbols.insert_or_assign(name, std::shared_ptr<const ClipSymbol>(symbol));
    Resources.addToDomain(domain);
}

class Battle {
public:
    Battle(int towers, size_t monsters, size_t shots) : _monsters(monsters), _shots(shots) {
        // Counting frames from 1, the eighth jumps back to the second: loadEnd comes once and
        // frames 2 to 8 repeat until the clip is sent to dead.
        figure(
            "Monster1", "monster1",
            {{.events = {"loadEnd"}}, {}, {}, {}, {}, {}, {}, {.next = 2}, {.label = "dead"}, {.events = {"dieEnd"}}});
        figure("Tower1", "tower1",
               {{.label = "noHero", .stops = 1},
                {.label = "begin", .stops = 1},
                {},
                {.events = {"fire"}},
                {.events = {"fireEnd"}, .next = 2}});
        figure("Bullet1", "tower1", {{.stops = 1}});
        figure("BulletEffect1", "tower1", {{}, {}, {.events = {"realFire"}}, {}, {}, {}, {}, {.events = {"playEnd"}}});
        figure("GroundEffect1", "tower1", {{}, {}, {}, {}, {}, {}, {}, {}, {}, {.events = {"playEnd"}}});
        figure("BuffState1", "fightScene", {{}, {}, {}, {}});
        readRow("app_effect.csv",  // slows and burns
                {{0, "1"}, {1, "1"}, {2, "0.5"}, {3, "1500"}, {4, "0.1"}, {5, "500"}, {6, "4"}, {7, "1"}});
        readRow("app_harmRate.csv", {{0, "1"}, {2, "1"}});
        readRow("app_monster.csv", {{0, "5"}, {3, "1"}, {5, "3000000"}, {6, "40"}, {7, "1"}});
        readRow("app_building.csv", {{0, "1"},
                                     {3, "1"},
                                     {4, "1"},
                                     {8, "1"},
                                     {9, "1"},
                                     {10, "1"},
                                     {11, "1"},
                                     {15, "1"},
                                     {17, "30"},
                                     {18, "1"},
                                     {19, "200"},
                                     {22, "1000"},
                                     {25, "1"}});
        SceneType.curType = SceneType.BATTLE;
        UserData.isInPve = UserData.isInPveFighting = true;
        for (int i = 0; i < towers; ++i) {
            const auto hero = std::make_shared<HeroVo>();
            hero->heroCode = 1000 + i;
            hero->type = 1;
            hero->attack = 10'000;
            // Twenty-four towers to a line, with lines three cells apart: i = 0 gives {1, 1}, 23
            // gives {24, 1}, 24 gives {1, 4} and 119 gives {24, 13}.
            const GridPoint cell{1 + i % 24, 1 + i / 24 * 3};
            UnitsManager::addTower(1, cell);
            UnitsManager::addHeroToTower(hero, cell);
        }
    }
    // These are globals that outlive the battle, so without the reset the next run would start
    // with this one's state. _client is destroyed after this body.
    ~Battle() {
        SceneType = {};
        UserData = {};
        Resources = {};
    }

    // Tops up the monsters and shots that are gone, then lets one frame pass, so each step starts
    // with the full number of both.
    void frame() {
        while (Units.monsters.size() < _monsters) {
            const int row = static_cast<int>(randomNumber() * 28), column = static_cast<int>(randomNumber() * 20);
            // From {5, 3} the way leads over {14, 3} and {14, 5} to {48, 5}.
            UnitsManager::addMonster(
                {.monsterCode = 5, .path = {{column, row}, {column + 9, row}, {column + 9, row + 2}, {48, row + 2}}});
        }
        // Monsters come first because a shot picks its target among them; with no tower or no
        // monster the index 0 would already lie outside the list.
        while (Units.bullets.size() < _shots) {
            const Tower& from = *Units.towers[static_cast<size_t>(randomNumber() * double(Units.towers.size()))];
            BulletVo shot(from.data(), from.heroCode());
            shot.target = Units.monsters[static_cast<size_t>(randomNumber() * double(Units.monsters.size()))].get();
            shot.attack = shot.harm = 10'000;
            shot.startPoint = {from.x, from.y};
            UnitsManager::addBullet(shot);
        }
        _client.after(Global.frameTime);
        UnitsManager::sortLayers();
    }

private:
    Client _client;
    const size_t _monsters, _shots;
};

void battleFrame(benchmark::State& state) {
    const int times = static_cast<int>(state.range(0));
    // Seeded before the battle is built, so that each run draws the same places and targets.
    seedChance(1);
    Battle battle(60 * times, 150 * size_t(times), 300 * size_t(times));
    // The first frame has to create every monster and shot; these hundred keep that filling up out
    // of the measured time.
    for (int i = 0; i < 100; ++i) battle.frame();
    for (auto _ : state) battle.frame();
}
BENCHMARK(battleFrame)->Arg(1)->Arg(2)->Unit(benchmark::kMillisecond)->Iterations(3000);

}  // namespace
