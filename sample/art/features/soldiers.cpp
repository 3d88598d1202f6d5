/*
 * Draws the foot soldiers' standing, walking and attacking clips, and the ore heaps. The three
 * soldier clips differ in the Pose they hand to one helper, which draws the figure and returns it
 * as a part.
 */
#include "../drawsFilm.h"
#include "../figures.h"

namespace {

// The second and fifth characters choose the soldier, '2' and '1' in the example, so the name
// needs at least five. The feet are both drawing point and origin, which keeps poses aligned.
Film::Part posed(Film& film, std::string_view name, const Pose& pose) {  // of a clip, such as "S220101_attack"
    constexpr double SIZE = 1.6;
    Sketch s(140 * SIZE, 120 * SIZE);
    s.at(65 * SIZE, 95 * SIZE, SIZE);
    draw(s, Warrior::soldier(name[1], name[4]), pose);
    s.back();
    return film.still(s, {65 * SIZE, 95 * SIZE});
}

const DrawsFilm stands("S*01_stand", [](std::string_view name) {
    Film film;
    const auto still = posed(film, name, {});
    for (const double y : {0, -1}) film.frame().show(still, {.y = y}).hold(7);
    return film;
});
const DrawsFilm moves("S*01_move", [](std::string_view name) {
    Film film;
    for (int i = 0; i < 8; ++i) film.frame().show(posed(film, name, {.step = i / 8.0, .walks = true}), {});
    return film;
});
const DrawsFilm attacks("S*01_attack", [](std::string_view name) {
    Film film;
    // Frame 5 has strike 0.625, the first past the turning point at 0.5 where the arm starts down.
    for (int i = 1; i <= 8; ++i) film.frame(i == 5 ? "hit" : "").show(posed(film, name, {.strike = i / 8.0}), {});
    return film;
});

Film heap(std::string_view name) {
    Sketch s(150, 130);
    constexpr Colour ORES[]{SLATE.darker(0.3), WHITE, GOLD};
    s.blob({{6, 120}, {30, 50}, {75, 8}, {120, 46}, {144, 120}}).solid(EARTH.darker(0.3));
    s.box(55, 70, 40, 48, 14).solid(INK).box(50, 66, 50, 8, 2).solid(WOOD_LIGHT);
    // The last character must be '1' or higher: '1' is dark slate, '2' white, '3' gold.
    for (const double x : {24, 42, 108, 126}) s.star(x, 114, 12, 5, 0.8).solid(ORES[(name.back() - '1') % 3]);
    Film film;
    const auto still = film.still(s, {75, 65});
    return film.frame().show(still, {}).stop();
}
const DrawsFilm mine("oreEffect_*", heap);

}  // namespace
