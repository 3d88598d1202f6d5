/*
 * Draws pointers, a lamp, beams of light, a bobbing bubble and a hand as films. lamp and beam each
 * make a stopped first frame and hand their film on to fading, which adds the flash and the way
 * back. A part is shown in the film that made it, so stills are taken before the film is moved.
 */
#include "../drawsFilm.h"

namespace {

Film pointer(std::string_view) {  // upwards from its pivot
    Film film;
    Sketch s(40, 120);
    s.shape({{20, 2}, {36, 44}, {26, 44}, {26, 118}, {14, 118}, {14, 44}, {4, 44}}).solid(GOLD.lighter(0.3), INK, 2);
    film.frame().show(film.still(s, {20, 112}), {}).stop();
    return film;
}
const DrawsFilm wheelPointer("ArrowMc", pointer), rechargePointer("Arrow", pointer), boxPointer("LuckyBoxKey", pointer);

// Dark on its first frame; sent to the second, it lights and fades.
Film fading(Film film, Film::Part light) {
    // Alpha falls from 1 to 0.125; the return to the first frame takes the rest of the light away.
    for (int i = 0; i < 8; ++i) film.frame().show(light, {.alpha = 1 - i / 8.0});
    return film.next(1);
}

const DrawsFilm lamp("YellowBox", [](std::string_view) {
    Film film;
    Sketch dark(24, 24), lit(24, 24);
    dark.circle(12, 12, 6).solid(GOLD.darker(0.4));
    lit.glow(12, 12, 12, GOLD.lighter(0.6)).circle(12, 12, 6).solid(WHITE);
    const auto on = film.still(lit, {12, 12});
    film.frame().show(film.still(dark, {12, 12}), {}).stop();
    return fading(std::move(film), on);
});

Film beam(double width, double leftOfMiddle) {
    Film film;
    Sketch s(width, 184);
    // The beam widens upwards from its foot. For 96 and 48 it opens evenly to both sides; with
    // leftOfMiddle 0 its left edge is upright and the right corner drops to 54, so it leans to the
    // right.
    s.shape({{leftOfMiddle, 184}, {0, 4}, {width, leftOfMiddle ? 4.0 : 54}}).fill(WHITE.faded(0.4));
    const auto light = film.still(s, {leftOfMiddle, 184});
    film.frame().show(light, {.alpha = 0}).stop();
    return fading(std::move(film), light);
}
const DrawsFilm flash("ShanLite", [](std::string_view) { return beam(96, 48); });
const DrawsFilm boxFlash("LuckyBoxEffect", [](std::string_view) { return beam(130, 0); });

const DrawsFilm bubble("TipEffect", [](std::string_view) {  // it bobs, with a prize in its part "mc"
    Film inner, film("mc");
    Sketch s(54, 58);
    s.box(2, 2, 50, 54, 14).solid(PARCHMENT.faded(0.85), GOLD, 2);
    inner.frame().show(inner.still(s, {0, 0}), {});
    const auto part = film.part(std::move(inner));
    for (const double y : {0, -2, -4, -2}) film.frame().show(part, {.x = -37, .y = y - 36}).hold(4);
    return film;
});

const DrawsFilm hand("BetEffect", [](std::string_view) {  // a fist with no, two or all fingers out, to the left
    Film film;
    for (int step = 0; const int fingers : {0, 2, 5}) {
        Sketch s(130, 110);
        // The fingers are centred on y = 55: two lie 18 above and below it, five lie 20 apart from
        // 15 to 95. The first and the fifth end at x = 30, the others reach on to 14.
        for (int i = 0; i < fingers; ++i)
            s.line({{75, 55}, {i % 4 ? 14.0 : 30, 55 + (i - (fingers - 1) / 2.0) * (fingers == 2 ? 36 : 20)}})
                .draw(INK, 15, true)
                .draw(SKIN, 12);
        s.box(100, 38, 28, 34, 4).solid(LACQUER).circle(78, 55, 30).solid(SKIN);
        const auto shown = film.still(s, {65, 55});
        film.frame("step" + std::to_string(++step))
            .show(shown, {.x = 30, .scale = 0.7})
            .frame()
            .show(shown, {.x = 12, .scale = 0.9});
        film.frame().show(shown, {}).stop();
    }
    return film;
});

}  // namespace
