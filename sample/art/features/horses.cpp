/*
 * Draws horses for a ranch and for races, along with rank badges, a lasso, shining stars and a
 * button. pose draws one horse from its coat, size, stride and nod; grazing uses it standing with
 * a moving head, and racer uses it standing and then running. The films of racer and badge are
 * steered by frame number, so their frame counts matter.
 */
#include <algorithm>
#include <cmath>
#include <numbers>

#include "../drawsFilm.h"
#include "../pieces.h"

namespace {

constexpr Colour CHESTNUT = Colour::of(0x9A6A43), BLACK = INK.lighter(0.25), RED = LACQUER.lighter(0.1);

// As their names say: those who race by their number, those of the ranch as on their cards.
constexpr Colour RACERS[]{EARTH, WHITE, BLACK, GOLD, RED, SLATE.lighter(0.5), PLUM, Colour::of(0xB9C0BF)};
constexpr std::pair<std::string_view, Colour> RANCH[]{{"Horse1701", WHITE}, {"Horse1702", BLACK}, {"Horse1703", SLATE},
                                                      {"Horse1704", RED},   {"Horse5701", RED},   {"Horse5702", WHITE},
                                                      {"Horse5703", PLUM},  {"Horse5704", GOLD},  {"Horse5709", BLACK}};

Film::Part pose(Film& film, Colour coat, double size, double stride, double nod) {
    Sketch s(64 * size, 42 * size);
    s.at(28 * size, 39 * size, size);
    s.oval(2, 0, 20, 2.5).fill(INK.faded(0.25));
    for (const double hip : {-12.0, -7.0, 8.0, 13.0}) {
        // A negative stride means standing, with straight legs. Otherwise 0 to 1 is a full cycle
        // and hip / 20 shifts each leg: -12 and 8 lie 20 apart, a whole cycle, and swing together,
        // as do -7 and 13, with a quarter cycle between the two pairs.
        const double swing = stride < 0 ? 0 : std::sin((stride + hip / 20) * 2 * std::numbers::pi);
        const std::vector<Point> leg{{hip, -12}, {hip + swing * 4, -6}, {hip + swing * 7, -1}};
        s.line(leg).draw(INK, 4).line(leg).draw(coat.darker(0.15), 2.6);
    }
    s.line({{-16, -18}, {-22, -14 + nod}, {-23 - nod, -6}}).draw(INK, 3.5);
    s.blob({{-17, -18}, {-8, -21}, {8, -20}, {16, -19}, {17, -12}, {6, -9}, {-12, -9}}).solid(coat, INK, 0.8);
    // nod is added to y, so a larger one lowers the head.
    s.blob({{11, -18}, {17, -31 + nod}, {23, -33 + nod}, {30, -26 + nod}, {27, -23 + nod}, {22, -24}, {18, -13}})
        .solid(coat, INK, 0.8);
    s.line({{12, -21}, {16, -31 + nod}, {20, -34 + nod}}).draw(INK, 2.5).circle(24, -28 + nod, 0.9).fill(INK);
    s.box(-5, -22, 10, 8, 2).solid(LACQUER.darker(0.2), GOLD, 0.8);
    s.back();
    return film.still(s, {28 * size, 39 * size});
}
// The last digit picks the coat: RunHorse_3 gives index 2, BLACK, and a 9 would wrap round to the
// first. The name must not be empty, since back needs a last character.
Colour coatOf(std::string_view name) { return RACERS[size_t(name.back() - '1') % std::size(RACERS)]; }

Film grazing(std::string_view name) {
    // A horse that is not in RANCH gets the chestnut coat.
    const auto* const known = std::ranges::find(RANCH, name, [](const auto& one) { return one.first; });
    const Colour coat = known == std::end(RANCH) ? CHESTNUT : known->second;
    Film film;
    for (const double nod : {0.0, 1.0, 2.0, 1.0}) film.frame().show(pose(film, coat, 3, -1, nod), {}).hold(6);
    return film;
}
const DrawsFilm ranchHorses[]{
    {"Horse1*", grazing}, {"Horse2*", grazing}, {"Horse3*", grazing}, {"Horse4*", grazing}, {"Horse5*", grazing}};

const DrawsFilm racer("RunHorse_*", [](std::string_view name) {
    // The waiting frames are counted one by one, so "run" starts at 17 and the last jump goes to
    // WAITING + 1. The sixteenth fires standEnd before the wait repeats.
    constexpr int WAITING = 16;
    Film film;
    const auto standing = pose(film, coatOf(name), 1.6, -1, 0);
    for (int i = 1; i <= WAITING; ++i)
        film.frame(i == 1 ? "stand" : "",
                   i == WAITING ? std::vector<std::string>{"standEnd"} : std::vector<std::string>{})
            .show(standing, {});
    film.next(1);
    // A stride of 6/6 would look the same as 0, so the loop ends at 5/6 and shows no leg position
    // twice.
    for (int i = 0; i < 6; ++i) film.frame(i ? "" : "run").show(pose(film, coatOf(name), 1.6, i / 6.0, i % 3), {});
    return film.next(WAITING + 1);
});

const DrawsFilm badge("HorseRankNum", [](std::string_view) {
    Film number, film;
    for (int place = 1; place <= 8; ++place) {
        Sketch s(34, 34);
        s.circle(17, 17, 15)
            .solid(place <= 3 ? LACQUER : SLATE, GOLD, 2)
            .word(std::to_string(place), 17, 16, 18, WHITE);
        number.frame().show(number.still(s, {17, 28}), {}).stop();
    }
    return film.frame().show(film.part(std::move(number)), {}, film.slot("mc")).stop();
});

const DrawsFilm lasso("GetHorse", [](std::string_view) {
    constexpr int THROWN = 14;
    Film film;
    Sketch s(220, 220);
    s.glow(110, 110, 108, GOLD.faded(0.5)).oval(110, 110, 90, 60).draw(INK, 9).oval(110, 110, 90, 60).draw(EARTH, 6);
    const auto loop = film.still(s, {110, 110});
    // Thirteen frames shrink the loop from 1.5 to 0.3 as it turns by 40 each time; frame 14 then
    // shows the ground in its place and fires playItem.
    for (int i = 1; i < THROWN; ++i) film.frame().show(loop, {.scale = 1.6 - i * 0.1, .turn = i * 40.0});
    Sketch ground(530, 350);  // for what was caught
    drawFrame(ground, 0, 0, 530, 350, WOOD.darker(0.35));
    return film.frame("", {"playItem"}).show(film.still(ground, {265, 148}), {}).stop();
});

const DrawsFilm stars("HorseStarEffect", [](std::string_view) {
    Film film;
    Sketch s(200, 140);
    s.glow(100, 70, 68, GOLD.faded(0.5));
    for (const Point at : {Point{20, 50}, {60, 14}, {180, 90}, {130, 10}}) s.star(at.x, at.y, 8, 4, 0.3).fill(WHITE);
    const auto shine = film.still(s, {92, 125});
    // Alpha goes from 1 down to 0.5 at i = 12 and up to about 0.96 at i = 23, one step short of
    // the first frame, so a repeat shows no jump.
    for (int i = 0; i < 24; ++i) film.frame().show(shine, {.alpha = 0.5 + std::abs(i - 12) / 24.0});
    return film;
});

const DrawsFilm toEnd("*commonSwf/toEndBtn*", [](std::string_view) {
    Film film;
    Sketch s(130, 38);
    drawPlate(s, 0, 0, 130, 38, LACQUER);
    s.word("Xem Kết Quả", 65, 16, 15, GOLD.lighter(0.6));
    return film.frame().show(film.still(s, {0, 0}), {}).stop();
});

}  // namespace
