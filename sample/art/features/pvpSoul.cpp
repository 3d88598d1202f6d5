/*
 * Draws a three-step altar and a flame that hovers over it, as a film of 24 frames. The flame has
 * a slot of its own above the steps.
 */
#include <cmath>

#include "../drawsFilm.h"

namespace {

const DrawsFilm altar("PvpSoulAltar", [](std::string_view) {
    const Colour stone = Colour::of(0xA59C8C);
    Film film;
    Sketch base(320, 150), flame(160, 160);
    for (int step = 0; step < 3; ++step)
        base.box(10 + 35 * step, 112 - 30 * step, 300 - 70 * step, 32, 4).solid(stone.darker(0.1 * step));
    base.blob({{110, 20}, {210, 20}, {195, 54}, {125, 54}}).solid(GOLD.darker(0.2));
    flame.glow(80, 80, 78, PLUM.lighter(0.5));
    flame.blob({{80, 14}, {112, 92}, {80, 128}, {48, 92}}).fillDown(WHITE, PLUM.lighter(0.3));
    const auto steps = film.still(base, {160, 144}), soul = film.still(flame, {80, 130});
    const uint32_t above = film.slot("");
    for (int i = 0; i < 24; ++i) {
        // 0.2618 is about pi / 12, so 24 frames make one full wave. At i = 6 the flame is highest,
        // y = -122 at scale 1.06.
        const double breath = std::sin(i * 0.2618);
        film.frame().show(steps, {}).show(soul, {.y = -118 - 4 * breath, .scale = 1 + 0.06 * breath}, above);
    }
    return film;
});

}  // namespace
