/*
 * Draws a speech bubble that grows and fades in before stopping, and a star that twinkles in a
 * loop.
 */
#include "../drawsFilm.h"
#include "../pieces.h"

namespace {

// The adviser's speech bubble opens, and stays for his words.
const DrawsFilm bubble("ActivityPanelTitle", [](std::string_view) {
    Sketch s(290, 76);
    s.box(10, 2, 276, 70, 12).fillDown(PARCHMENT.lighter(0.2), PARCHMENT, true).draw(INK, 1.6);
    Film film;
    const auto paper = film.still(s, {});
    for (int i = 1; i < 6; ++i) film.frame().show(paper, {.scale = i / 6.0, .alpha = i / 6.0});
    // The sixth frame shows the paper at full size and carries "playEnd", so it comes after the
    // five growing steps.
    return film.frame("", {"playEnd"}).show(paper, {}).stop();
});

const DrawsFilm twinkle("StarEffect", [](std::string_view) {
    Sketch s(20, 20);
    s.star(10, 10, 9, 4, 0.3).fill(WHITE);
    Film film;
    const auto star = film.still(s, {10, 10});
    // The scale falls from 1 to 0.5 at i = 12 and climbs again.
    for (int i = 0; i < 24; ++i) film.frame().show(star, {.x = 6, .y = 24, .scale = 0.5 + std::abs(i - 12) / 24.0});
    return film;
});

}  // namespace
