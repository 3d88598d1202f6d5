/*
 * Draws four percentage lamps, two furry figures, a Santa and a sign for the turn. The figures
 * move by shifting or tilting one still, in labelled runs that loop, go back to standing or end in
 * an event. coupletLines and turnSign instead nest films whose frame number picks what is seen.
 */
#include "../drawsFilm.h"
#include "../pieces.h"

namespace {

const DrawsFilm coupletLines("LineMc", [](std::string_view) {
    Film film;
    film.frame();
    for (int line = 1; line <= 4; ++line) {
        Film lamp;
        for (const Colour colour : {WOOD, GOLD}) {
            Sketch s(130, 28);
            s.box(2, 2, 126, 24, 12).solid(colour).word(std::to_string(25 * line) + "%", 65, 13, 14, WHITE);
            const auto still = lamp.still(s, {65, 14});
            // Each lamp has 20 frames, 1 to 10 in wood and 11 to 20 in gold, so its look changes
            // only when it is sent across that border.
            for (int i = 0; i < 10; ++i) lamp.frame().show(still, {}).stop();
        }
        film.show(film.part(std::move(lamp)), {0, 95.0 - line * 38}, film.slot("line" + std::to_string(line)));
    }
    return film.stop();
});

Film::Part fellow(Film& film, Colour coat, Colour face, double size, bool hasTail) {
    Sketch s(70 * size, 90 * size);
    s.at(35 * size, 88 * size, size);
    // The tail comes first so that the body covers its root.
    if (hasTail) s.curve({{12, -14}, {28, -18}, {30, -38}}).draw(coat.darker(0.2), 4);
    s.oval(-9, -5, 8, 4).solid(coat).oval(9, -5, 8, 4).solid(coat).oval(0, -27, 17, 21).solid(coat);
    s.circle(-19, -62, 6).solid(face).circle(19, -62, 6).solid(face).circle(0, -62, 18).solid(coat);
    s.oval(0, -58, 13, 11).fill(face).circle(-5, -62, 1.8).fill(INK).circle(5, -62, 1.8).fill(INK);
    s.curve({{-5, -54}, {0, -51}, {5, -54}}).draw(INK, 1.2);
    s.back();
    return film.still(s, {35 * size, 88 * size});
}

const DrawsFilm ruffian("LoveDayMC", [](std::string_view) {
    Film film;
    const auto figure = fellow(film, SLATE, PARCHMENT, 2.3, false);
    film.frame("stand").show(figure, {}).stop();
    for (const double turn : {-8.0, 8.0, -5.0, 3.0})
        film.frame(turn == -8 ? "attack" : "").show(figure, {.turn = turn}).hold(2);
    return film.next(1);
});

const DrawsFilm monkey("MonkeyMovie", [](std::string_view) {
    Film film;
    const auto figure = fellow(film, WOOD_LIGHT, PARCHMENT, 1, true);
    film.frame("stand").show(figure, {}).stop();
    for (const double y : {0.0, -8.0, -12.0, -8.0}) film.frame(y == 0 ? "pre" : "").show(figure, {.y = y}).hold(1);
    // This skips the standing frame, so the hop repeats until the film is sent elsewhere, whereas
    // ruffian goes back to stand after one attack.
    return film.next(2);
});

const DrawsFilm santa("PersonSanta", [](std::string_view) {  // with the labels and events of all townspeople
    Film film;
    Sketch s(50, 70);
    s.oval(18, 66, 6, 3).oval(32, 66, 6, 3).fill(INK).oval(25, 48, 16, 17).solid(LACQUER.lighter(0.15));
    s.oval(25, 33, 10, 11).solid(WHITE).oval(25, 25, 8, 6).solid(SKIN).circle(22, 25, 1).circle(28, 25, 1).fill(INK);
    s.shape({{16, 20}, {26, 3}, {34, 20}}).solid(LACQUER.lighter(0.15)).box(14, 17, 22, 5, 2).solid(WHITE);
    const auto figure = film.still(s.circle(27, 5, 3).solid(WHITE), {25, 62});
    for (const double turn : {-5.0, 0.0, 5.0, 0.0})
        film.frame(turn < 0 ? "walk" : "").show(figure, {.turn = turn}).hold(2);
    // The walk must be closed here, or it would run on into stand and stop.
    film.next(1);
    film.frame("stand").show(figure, {}).stop();
    // Each run holds its picture, then fires its event on a last frame of its own and stops:
    // preSay fires say, while say and stop both fire sayEnd. Only the first entry is spelt as a
    // pair, and it gives the list its type.
    for (const auto& [label, event] :
         {std::pair("stop", "sayEnd"), {"preSay", "say"}, {"say", "sayEnd"}, {"fadeOut", "playEnd"}})
        film.frame(label).show(figure, {}).hold(6).frame("", {event}).show(figure, {}).stop();
    return film;
});

const DrawsFilm turnSign("RoundMovie", [](std::string_view) {
    Film number, film;
    for (int turn = 1; turn <= 5; ++turn) {
        Sketch s(200, 60);
        s.box(2, 2, 196, 56, 14).solid(LACQUER, GOLD, 3).word("Lượt " + std::to_string(turn), 100, 29, 30, GOLD);
        number.frame().show(number.still(s, {100, 30}), {}).stop();
    }
    const auto sign = film.part(std::move(number));
    const auto slot = film.slot("round");
    film.frame().show(sign, {}, slot).hold(20);
    return film.frame("", {"playEnd"}).show(sign, {}, slot).stop();
});

}  // namespace
