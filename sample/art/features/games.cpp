#include "../drawsFilm.h"

namespace {

Film::Part diceFace(Film& film, int face) {
    Sketch s(52, 52);
    s.box(2, 2, 48, 48, 9).solid(WHITE, INK, 2);
    if (face % 2) s.circle(26, 26, 5).fill(LACQUER);
    const Point pairs[]{{12, 12}, {12, -12}, {12, 0}};
    for (int i = 0; i < face / 2; ++i)
        for (const double side : {-1, 1}) s.circle(26 + side * pairs[i].x, 26 + side * pairs[i].y, 4).fill(INK);
    return film.still(s, {26, 26});
}
const DrawsFilm dice("DiceEffect", [](std::string_view) {
    Film film;
    std::vector<Film::Part> faces;
    for (int face = 1; face <= 6; ++face) faces.push_back(diceFace(film, face));
    for (size_t face = 0; face < 6; ++face) {
        for (size_t i = 0; i < 12; ++i)
            film.frame(i ? "" : "step" + std::to_string(face + 1))
                .show(faces[i * 5 % 6], {.y = 3.0 * double(i) - 36, .turn = 30.0 * double(i)});
        film.frame("", {"playEnd"}).show(faces[face], {}).stop();
    }
    return film;
});

Film bearer(std::initializer_list<std::string_view> labels) {  // on his feet, with a basket over his head
    Film film;
    Sketch s(90, 130);
    s.box(28, 66, 34, 62, 8).solid(LACQUER).circle(45, 52, 16).solid(SKIN);
    s.shape({{2, 4}, {88, 4}, {72, 34}, {18, 34}}).solid(GOLD, INK, 2);
    const auto body = film.still(s, {45, 128});
    for (const auto label : labels) {
        const int first = film.frames() + 1;
        film.frame(label).show(body, {}).hold(3);
        film.frame().show(body, {.y = -4}).hold(3).next(first);
    }
    return film;
}
const DrawsFilm catcher("GetHero", [](std::string_view) { return bearer({"stand", "left", "right"}); });
const DrawsFilm giver("GiveHero", [](std::string_view) { return bearer({"stand", "give"}); });

Film moneyTree(Point origin) {
    Film film;
    Sketch s(260, 250);
    s.box(114, 120, 32, 128, 6).solid(LACQUER.darker(0.4));
    for (const Point at : {Point{70, 100}, {190, 100}, {130, 70}}) s.circle(at.x, at.y, 64).solid(GOLD.darker(0.3));
    for (int i = 0; i < 12; ++i) s.circle(36 + i * 17, 62 + i * 37 % 70, 8).solid(GOLD.lighter(0.4));
    film.frame().show(film.still(s, origin), {}).stop();
    return film;
}
const DrawsFilm smallTree("MoneyTreePanelMC", [](std::string_view) { return moneyTree({130, 105}); });
const DrawsFilm tree("MoneyTreeSceneMC", [](std::string_view) { return moneyTree({130, 70}); });

}  // namespace
