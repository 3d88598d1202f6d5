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
            for (int i = 0; i < 10; ++i) lamp.frame().show(still, {}).stop();
        }
        film.show(film.part(std::move(lamp)), {0, 95.0 - line * 38}, film.slot("line" + std::to_string(line)));
    }
    return film.stop();
});

Film::Part fellow(Film& film, Colour coat, Colour face, double size, bool hasTail) {
    Sketch s(70 * size, 90 * size);
    s.at(35 * size, 88 * size, size);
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
    return film.next(2);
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
