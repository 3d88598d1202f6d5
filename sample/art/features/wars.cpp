/*
 * Draws the art of the wars: cities, soldiers, a chariot, announcement banners, a reward box, mist
 * and embers. Scenery and troops become single stopped frames whose origin lies near the ground
 * they stand on. Banners are put together in order: plate, words in numbered slots, then a shared
 * ending that holds and reports "playEnd". Mist and embers are loops of 48 frames.
 */
#include <cmath>

#include "../drawsFilm.h"
#include "../figures.h"
#include "../glyphs.h"
#include "../pieces.h"

namespace {

Film standing(const Sketch& s, Point feet) {
    Film film;
    return film.frame().show(film.still(s, feet), {}).stop();
}

Film city(std::string_view name) {
    Sketch s(130, 100);
    // A name ending in '1' gives one floor and in '2' two, then it alternates. The upper floor is
    // narrower and higher: half 21 and foot 44, against 30 and 70.
    for (int floor = 0; floor <= (name.back() - '1') % 2; ++floor) {
        const double half = 30 - floor * 9, foot = 70 - floor * 26;
        s.box(65 - half, foot - 20, 2 * half, 20, 1).solid(PARCHMENT, INK, 1.2);
        s.shape({{53 - half, foot - 18}, {69 - half, foot - 32}, {61 + half, foot - 32}, {77 + half, foot - 18}})
            .solid(LACQUER, INK, 1.2);
    }
    s.box(12, 70, 106, 26, 2).solid(SLATE.lighter(0.25), INK, 1.2);
    for (int i = 0; i < 7; ++i) s.box(12 + i * 16, 64, 10, 8, 1).solid(SLATE.lighter(0.25), INK, 1);
    s.box(55, 76, 20, 20, 6).solid(LACQUER.darker(0.3), INK, 1);
    return standing(s, {65, 96});
}
const DrawsFilm cityWarCity("UnionWarCity*", city);
const DrawsFilm mapWarCity("GuildWarCity*", city);

void soldier(Sketch& s, std::string_view name, double x, double y, double size) {
    Warrior who = Warrior::ofName(name);
    // Whatever mount the name brings is dropped, because these sketches have room for a man on
    // foot.
    who.mount = Warrior::ON_FOOT;
    s.at(x, y, size);
    draw(s, who, {});
    s.back();
}
const DrawsFilm single("GuildWarSoldier", [](std::string_view name) {
    Sketch s(110, 100);
    soldier(s, name, 55, 92, 1.1);
    return standing(s, {55, 92});
});
const DrawsFilm troop("UnionWarTroop", [](std::string_view name) {
    Sketch s(260, 200);
    // Three rows of four, each row 44 lower and 8 further right than the one before. Drawing from
    // back to front lets nearer men cover those behind; the last stands at 202, 188.
    for (int i = 0; i < 12; ++i) soldier(s, name, 60 + i % 4 * 42 + i / 4 * 8, 100 + i / 4 * 44, 1.1);
    return standing(s, {130, 194});
});
const DrawsFilm chariot("UnionWarCar", [](std::string_view) {
    Sketch s(200, 140);
    s.box(60, 70, 136, 18, 8).solid(SLATE, INK, 1.5);
    s.box(20, 56, 130, 56, 4).solid(WOOD_LIGHT, INK, 1.5);
    s.shape({{8, 58}, {50, 14}, {120, 14}, {162, 58}}).solid(LACQUER, INK, 1.5);
    for (const double x : {50, 122}) s.circle(x, 114, 22).solid(WOOD, INK, 2).circle(x, 114, 6).solid(GOLD);
    return standing(s, {90, 136});
});

void addWords(Film& film, std::string_view words, uint32_t slot, double y) {
    film.show(film.text({std::string(words), 360, 36, 22, 0xFFE9A0, 1, "center"}), {-180, y}, slot);
}
Film banner(std::string_view slotName) {
    Film film;
    Sketch s(440, 100);
    drawPlate(s, 0, 0, 440, 100, LACQUER);
    // The slot number is not returned, and callers put their words in slot 1. This must therefore
    // stay the first slot the film reserves.
    film.slot(slotName);
    film.frame().show(film.still(s, {220, 50}), {});
    return film;
}
// The plate and words stay for the hold before the frame with "playEnd" comes, so listeners hear
// of the end after the words could be read.
Film ending(Film& film) { return film.hold(30).frame("", {"playEnd"}).stop(); }

const DrawsFilm phase("UnionWar*Scene", [](std::string_view name) {
    Film film = banner("words");
    addWords(film, name == "UnionWarCarScene" ? "Chiến Xa Xuất Trận" : "Toàn Quân Xung Phong", 1, -26);
    return ending(film);
});
const DrawsFilm winner("UnionWarWinSideShow", [](std::string_view) {
    // A film within the film, with one frame for each of the three phases. It sits in the slot
    // "turnShow", where its frame can be chosen apart from the banner.
    Film phases;
    for (const auto* const words : {"thắng trận tiên phong", "thắng trận chiến xa", "thắng trận quyết chiến"})
        addWords(phases.frame(), words, 0, 0);
    Film film = banner("unionName");
    addWords(film, "", 1, -44);
    film.show(film.part(phases), {0, -12}, film.slot("turnShow"));
    return ending(film);
});

const DrawsFilm reward("GuildWar_Reward", [](std::string_view) {
    Film film;
    Sketch s(70, 70);
    glyph(s, "box", 35, 35, 2.4);
    const auto box = film.still(s, {35, 35});
    film.frame("received").show(box, {.alpha = 0.6}).stop();
    for (int i = 0; i < 12; ++i) film.frame(i ? "" : "canReceive").show(box, {.scale = 1 + 0.08 * std::sin(i * 0.52)});
    // Frame 2 is the first "canReceive" frame, since "received" takes one frame; the pulse repeats
    // without passing through it.
    return film.next(2);
});

Film drifting(Colour colour, double width) {
    Film film;
    Sketch s(width, width / 2);
    // The puffs sit at a quarter, half and three quarters of the width with a radius of a quarter,
    // so they overlap and just fit the sketch. A width of 140 puts them at 35, 70 and 105.
    for (int puff = 1; puff <= 3; ++puff) s.glow(width * puff / 4, width / 4, width / 4, colour);
    const auto cloud = film.still(s, {width / 2, width / 4});
    // 48 steps of 0.131 close the wave, so the drift of 8 units to either side repeats smoothly.
    for (int i = 0; i < 48; ++i) film.frame().show(cloud, {.x = 8 * std::sin(i * 0.131)});
    return film;
}
Film mist(std::string_view) { return drifting(WHITE.faded(0.4), 140); }
const DrawsFilm decorations[]{{"Item1", mist}, {"Item2", mist}, {"Item4", mist}, {"Item5", mist}, {"Item6", mist},
                              {"Item7", mist}, {"Item8", mist}, {"Item9", mist}, {"Item10", mist}};
const DrawsFilm dust("UnionWarBgEffect", [](std::string_view) { return drifting(PARCHMENT.faded(0.5), 520); });

Film embers(std::string_view name) {  // over the whole screen
    Film film;
    Whim whim(name);
    Sketch s(16, 16);
    s.glow(8, 8, 8, GOLD.mixed(LACQUER, 0.4));
    const auto spark = film.still(s, {8, 8});
    std::vector<std::pair<uint32_t, Point>> sparks;
    // Every spark keeps its own slot and starting point for the whole film, so frames move the
    // same six sparks.
    for (int i = 0; i < 6; ++i) sparks.push_back({film.slot(""), {whim.between(40, 940), whim.between(200, 560)}});
    for (int frame = 0; frame < 48; ++frame) {
        film.frame();
        for (const auto& [slot, at] : sparks) {
            // The slot number shifts the ages by 8 frames, which spreads six consecutive slots
            // evenly over the 48. A spark climbs 2 units per frame and is nearly transparent at
            // age 47, 94 units up, so its jump back to the start hardly shows.
            const double age = (frame + slot * 8) % 48;
            film.show(spark, {.x = at.x, .y = at.y - age * 2, .alpha = 1 - age / 48}, slot);
        }
    }
    return film;
}
const DrawsFilm warFires("*/map/zhanhuo.pkg", embers);
const DrawsFilm arenaFires("*/arena/arenaFire.pkg", embers);

}  // namespace
