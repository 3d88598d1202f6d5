/*
 * Draws a straw target that can stand, sway and take a hit, with the crosshair and the arrow aimed
 * at it. The target is jointed from three stills in named slots, while the other two are single
 * stopped frames.
 */
#include <cmath>

#include "../drawsFilm.h"

namespace {

const DrawsFilm target("BuyGiftHero", [](std::string_view) {  // a man of straw
    Film film;
    Sketch head(34, 34), body(56, 46), legs(36, 36);
    head.circle(17, 17, 15).solid(EARTH.lighter(0.3), INK, 2);
    head.circle(10, 15, 2).fill(INK).circle(19, 15, 2).fill(INK);
    body.box(1, 6, 54, 9, 4).solid(EARTH, INK, 1.5);
    body.box(12, 1, 32, 44, 6).solid(LACQUER, INK, 2);
    legs.box(3, 1, 11, 34, 3).solid(EARTH, INK, 1.5);
    legs.box(22, 1, 11, 34, 3).solid(EARTH, INK, 1.5);
    // The origins put the three parts on one point at the feet, so the same turn leans them as one
    // figure. They overlap by two units: the legs reach up to -36 and the body down to -34.
    const Film::Part parts[]{film.still(legs, {18, 36}), film.still(body, {28, 80}), film.still(head, {17, 112})};
    const uint32_t slots[]{film.slot("leg"), film.slot("body"), film.slot("head")};
    const auto frame = [&](const char* label, double turn) {
        film.frame(label);
        for (size_t i = 0; i < 3; ++i) film.show(parts[i], {.turn = turn}, slots[i]);
    };
    frame("stand", 0);
    film.stop();
    // Twelve steps of 0.52 come close to a full wave. The label goes on the first frame alone.
    for (int i = 0; i < 12; ++i) frame(i ? "" : "move", 4 * std::sin(i * 0.52));
    // Counted from one, frame 2 is the first "move" frame, after the single "stand" frame.
    film.next(2);
    for (int i = 0; i < 6; ++i) frame(i ? "" : "hit", 18 - 3 * i);
    return film.next(2);
});
const DrawsFilm crosshair("BuyGift_Crosshairs", [](std::string_view) {
    Film film;
    Sketch s(40, 40);
    s.circle(20, 20, 13)
        .draw(WHITE, 2)
        .line({{20, 0}, {20, 40}})
        .draw(WHITE, 1.5)
        .line({{0, 20}, {40, 20}})
        .draw(WHITE, 1.5);
    return film.frame().show(film.still(s, {20, 20}), {}).stop();
});
const DrawsFilm arrow("BuyGift_Arrow", [](std::string_view) {
    Film film;
    Sketch shaft(36, 36), tip(8, 8);
    shaft.line({{2, 34}, {34, 2}}).draw(PARCHMENT, 2.5);
    tip.shape({{8, 0}, {0, 2}, {6, 8}}).fill(WHITE);
    const auto point = film.slot("arrow");
    return film.frame().show(film.still(shaft, {36, 0}), {}).show(film.still(tip, {4, 4}), {}, point).stop();
});

}  // namespace
