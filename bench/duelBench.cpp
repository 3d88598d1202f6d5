// The thirteen fights of a hero challenge at once: their timelines, dust and rising numbers, and the picture of it all.
#include <benchmark/benchmark.h>

#include "../tests/game/client.h"
#include "animated.h"
#include "runtime/stage.h"
#include "runtime/surface.h"
#include "ui/panel/challenge/challengeFightLayer.h"

namespace {

constexpr int FIGHTS = 13, FRAMES = 1000;

// The same round of three blows, repeated FRAMES / 10 = 100 times, so that there is one for every
// ten measured frames.
ChallengeFightBean longFight() {
    ChallengeFightBean fight;
    fight.myHerobeanShow.emplace_back().heroCode = 1;
    const std::vector<PvpHit> hits{{1, PvpHit::BLOW, 123'400}, {2, PvpHit::BLOW, 98'700}, {1, PvpHit::BLOW, 456'700}};
    fight.beanData.items.assign(FRAMES / 10, {Long::of(int64_t{1}), 1, Long::of(int64_t{2}), 2, 1, hits});
    return fight;
}

void thirteenDuels(benchmark::State& state) {
    Client client;
    // The symbols have to be there before the layers that show them are made.
    animated("PvpFightingSmoke", 120, 100);
    animated("PvpHero", 70, 100);
    Resources.addToDomain("pvpHero");
    const auto stage = make<Stage>(980, 600);
    stage->addChild(make<Bitmap>(make<Picture>(Pixels(980, 600, 0xFF305030))));
    for (int i = 0; i < FIGHTS; ++i) {
        const auto fight = make<ChallengeFightLayer>(i, longFight(), [] {});
        // Five to a row, 150 apart: fight 5 begins the second row at {100, 190} and fight 12
        // stands at {400, 340}.
        fight->moveTo({100.0 + i % 5 * 150, 40.0 + i / 5 * 150});
        stage->addChild(fight);
        fight->play();
    }
    Surface surface(980, 600);
    for (auto _ : state) {
        // Timelines move first, then the stage is drawn, so each iteration pictures the state it
        // has just reached.
        client.after(Global.frameTime);
        stage->drawOn(surface.canvas());
    }
    Resources = {};
}
BENCHMARK(thirteenDuels)->Unit(benchmark::kMillisecond)->Iterations(FRAMES);

}  // namespace
