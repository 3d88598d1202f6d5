/*
 * Draws a country with seven labelled buildings on it, and boss warriors on foot that seem to
 * breathe. hall paints one ground and sets a film from building into a slot for each entry of
 * SITES, all in a single frame.
 */
#include "../drawsFilm.h"
#include "../figures.h"
#include "../glyphs.h"
#include "../pieces.h"
#include "../scenes.h"

namespace {

Film building(std::string_view name, std::string_view label) {
    // The house stands on FLOOR, which is also the origin, so foot in SITES is where its base
    // goes. The label's plate lies below that and ends at 210 of the 214.
    constexpr double WIDTH = 220, HEIGHT = 214, FLOOR = 178;
    Sketch s(WIDTH, HEIGHT);
    drawHouse(s, name, WIDTH / 2, FLOOR, 1.7);
    drawFrame(s, 40, FLOOR + 6, WIDTH - 80, 26, LACQUER);
    s.word(label, WIDTH / 2, FLOOR + 19, 14, GOLD.lighter(0.6), INK, WIDTH - 96);
    Film film;
    film.frame().show(film.still(s, {WIDTH / 2, FLOOR}), {});
    return film;
}

const DrawsFilm hall("pc/unionMc.pkg", [](std::string_view) {
    struct Site {
        std::string_view name, label;
        Point foot;
    };
    // name both picks the house to draw and names its slot, so changing it affects both.
    constexpr Site SITES[]{{"unionTechnology", "Khoa Kỹ", {260, 290}},  {"unionMain", "Đại Điện", {600, 260}},
                           {"unionBoss", "Trùm Quân Đoàn", {940, 290}}, {"unionPay", "Lì Xì", {230, 570}},
                           {"unionCar", "Chiến Xa", {470, 550}},        {"unionWar", "Thành Chiến", {710, 550}},
                           {"guildWar", "Quân Đoàn Chiến", {940, 550}}};
    Sketch ground(1200, 720);
    drawCountry(ground, "guild");
    // The road runs 20 past either side of the ground so that its ends are not seen. The darker
    // stroke is 5 wider and leaves an edge of 2.5 on both sides.
    ground.curve({{-20, 370}, {400, 335}, {800, 335}, {1220, 370}}).draw(EARTH.darker(0.2), 36, true).draw(EARTH, 31);
    Film film;
    film.frame().show(film.still(ground, {0, 0}), {});
    for (const auto& site : SITES)
        film.show(film.part(building(site.name, site.label)), {.x = site.foot.x, .y = site.foot.y},
                  film.slot(site.name));
    return film;
});

const DrawsFilm boss("SuperBoss*", [](std::string_view name) {
    constexpr double SIZE = 3.2;
    Warrior who = Warrior::ofName(name.substr(std::string_view("SuperBoss").size()));
    who.mount = Warrior::ON_FOOT;
    Sketch s(100 * SIZE, 80 * SIZE);
    s.at(50 * SIZE, 72 * SIZE, SIZE);
    draw(s, who, {});
    s.back();
    Film film;
    const auto figure = film.still(s, {50 * SIZE, 72 * SIZE});
    // std::exchange hands out "stand" once and leaves an empty label for the other three breaths.
    for (const char* label = "stand"; const double breath : {1.0, 1.01, 1.02, 1.01})
        film.frame(std::exchange(label, "")).show(figure, {.scale = breath}).hold(4);
    return film;
});

}  // namespace
