/*
 * Registers the drawing for LightMc, a pot with a slot in front of a pulsing glow.
 */
#include "../drawsFilm.h"

namespace {

const DrawsFilm furnace("LightMc", [](std::string_view) {
    Film film;
    Sketch fire(200, 200), pot(140, 130);
    fire.glow(100, 100, 100, GOLD.lighter(0.3));
    for (const double left : {28.0, 98.0}) pot.box(left, 90, 14, 36, 4).solid(GOLD.darker(0.45), INK, 2);
    pot.circle(70, 62, 50).solid(GOLD.darker(0.3), INK, 2).circle(70, 68, 20).solid(LACQUER.lighter(0.2), INK, 2);
    pot.box(14, 10, 112, 18, 6).solid(GOLD.darker(0.1), INK, 2);
    // Each point is the middle of its sketch: 140 by 130 gives 70, 65.
    const auto glow = film.still(fire, {100, 100}), body = film.still(pot, {70, 65});
    const auto front = film.slot("");
    // Stops at 0.6, as the closing frame shows 0.4 itself.
    for (const double heat : {0.4, 0.6, 0.8, 1.0, 0.8, 0.6})
        film.frame().show(glow, {.alpha = heat}).show(body, {}, front).hold(2);
    film.frame("", {"playEnd"}).show(glow, {.alpha = 0.4}).show(body, {}, front);
    return film;
});

}  // namespace
