/*
 * Draws a tower, lettered signs and an arrow. pulsing turns one drawing into four beats for the
 * sign to enter by and for the arrow, while cheer moves its sign by itself.
 */
#include "../drawsFilm.h"
#include "../pieces.h"
#include "../scenes.h"

namespace {

Film pulsing(const Pixels& drawing, Point origin, double rise = 0) {
    Film film;
    const auto still = film.still(drawing, origin);
    // With a rise the drawing keeps its size and moves up, for 2 by 0, 1, 2 and 1; without one it
    // swells to 1.025 and 1.05 and back.
    for (const double beat : {0.0, 0.5, 1.0, 0.5})
        film.frame().show(still, {.y = -rise * beat, .scale = rise ? 1 : 1 + beat * 0.05}).hold(2);
    return film;
}
Pixels sign(std::string_view words, double width) {
    Sketch s(width, 44);
    drawPlate(s, 0, 0, width, 44, LACQUER);
    s.word(words, width / 2, 22, 17, GOLD.lighter(0.6), INK, width - 24);
    return s.pixels();
}

const DrawsFilm tower("DoorMC", [](std::string_view) {
    Sketch s(420, 460);
    // The top storey comes first, at 210 and size 1.5, so that each lower and larger one is drawn
    // over it.
    for (int storey = 3; storey >= 0; --storey) drawHouse(s, "heroTower", 210, 420 - storey * 70, 3 - storey * 0.5);
    Film film;
    film.frame().show(film.still(s, {210, 270}), {});
    return film;
});
const DrawsFilm enter("EnterMC", [](std::string_view) { return pulsing(sign("Vào Tháp", 130), {65, 22}); });
const DrawsFilm cheer("BuffMc", [](std::string_view) {
    Film film;
    const auto words = film.still(sign("Cổ Vũ!", 100), {50, 22});
    film.frame("miss").stop();
    for (int i = 0; i < 12; ++i) film.frame(i ? "" : "up").show(words, {.y = -3.0 * i, .alpha = 1 - i / 14.0});
    // The words still have an alpha of about 0.21 after twelve frames, so this empty frame is what
    // takes them away.
    return film.frame("", {"playEnd"}).stop();
});
const DrawsFilm nextCity("ArrowMc pc/ExpeditionMc.pkg", [](std::string_view) {
    Sketch s(40, 32);
    s.shape({{20, 30}, {36, 14}, {26, 14}, {26, 2}, {14, 2}, {14, 14}, {4, 14}}).solid(GOLD.lighter(0.3), INK, 2);
    return pulsing(s.pixels(), {20, 22}, 2);
});

}  // namespace
