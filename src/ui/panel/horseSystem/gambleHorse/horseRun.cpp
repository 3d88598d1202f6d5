/*
 * Turns ranks into places and moves the lanes by speeds in pixels per second.
 */
#include "ui/panel/horseSystem/gambleHorse/horseRun.h"

#include <cmath>
#include <numeric>

#include "base/clock.h"

HorseRun::HorseRun(const std::vector<RaceRunner>& runners) : lanes(runners.size()) {
    std::vector<size_t> order(runners.size());
    std::iota(order.begin(), order.end(), size_t{0});
    std::ranges::stable_sort(order, {}, [&](size_t lane) { return runners[lane].rank; });
    for (size_t i = 0; i < order.size(); ++i) lanes[order[i]].place = int(i) + 1;
}

void HorseRun::randomSpeeds() {
    for (Lane& lane : lanes) lane.speed = std::floor(96 + randomNumber() * 55);
}

void HorseRun::finalSpeeds() {
    // The time left depends on the place alone, not on the distance. With 400 to go, place 1 gets
    // 400 * 1350 / 2000 = 270 and place 2 gets 234; the minimum of 1 keeps a horse moving.
    for (Lane& lane : lanes)
        if (lane.x < FINISH)
            lane.speed = std::max(1.0, std::floor((FINISH - lane.x) * 1350 / (2000 + 300 * (lane.place - 1))));
}

void HorseRun::step(double seconds) {
    for (Lane& lane : lanes) lane.x = std::min(STOP, lane.x + lane.speed * seconds);
}
