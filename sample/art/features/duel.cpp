/*
 * Draws what a duel shows: fighters, flashes for blows and healing, the ground, lane and camps,
 * the opening band and smaller effects. fighter builds the longest film, whose numbered jumps
 * depend on the order and count of its frames; hero and boss both feed it a Warrior from onFoot.
 * Flashes, the pet and the speed lines run once and stop on their last frame, fading by the frame
 * number.
 */
#include <cmath>

#include "../drawsFilm.h"
#include "../figures.h"
#include "../glyphs.h"
#include "../pieces.h"
#include "../scenes.h"

namespace {

Film fighter(const Warrior& who) {
    constexpr double SIZE = 2;
    Film film;
    // Draws one pose, adds a frame with it and returns the still, so that a later frame can show
    // the same drawing again. The point given to at is also the still's origin, which keeps all
    // poses standing on one spot.
    const auto frame = [&](const char* label, const Pose& pose) {
        Sketch s(140 * SIZE, 120 * SIZE);
        s.at(65 * SIZE, 95 * SIZE, SIZE);
        draw(s, who, pose);
        s.back();
        const auto still = film.still(s, {65 * SIZE, 95 * SIZE});
        film.frame(label).show(still, {});
        return still;
    };
    frame("stand", {});
    film.stop();
    for (int i = 0; i < 6; ++i) frame(i ? "" : "move", {.step = i / 6.0, .walks = true});
    // Standing takes frame 1 alone, so the walk begins at 2 and repeats from there; a second
    // standing frame would shift this number.
    film.next(2);
    std::vector<Film::Part> blow;
    for (int i = 1; i <= 7; ++i) blow.push_back(frame(i == 1 ? "attackNormal" : "", {.strike = i / 7.0}));
    film.next(1);
    // The special attack reuses the seven drawings of the normal one, a little larger and along an
    // arc: the lift is 0 at i = 0, about 26 at i = 3 and nearly 0 again at i = 6, where the angle
    // is 3.12.
    for (size_t i = 0; i < blow.size(); ++i)
        film.frame(i ? "" : "attackSpecial").show(blow[i], {.y = -26 * std::sin(double(i) * 0.52), .scale = 1.1});
    return film.next(1);
}
Warrior onFoot(std::string_view key) {  // as his portrait shows him
    Warrior who = Warrior::ofName(key);
    who.mount = Warrior::ON_FOOT;
    return who;
}
// Both prefixes, PvpHero and PvpBoss, are seven letters long, so substr(7) leaves the warrior's
// key.
const DrawsFilm hero("PvpHero*", [](std::string_view name) { return fighter(onFoot(name.substr(7))); });
const DrawsFilm boss("PvpBoss*", [](std::string_view name) { return fighter(onFoot(name.substr(7))); });

Film flash(Colour colour, double radius, int points) {
    Film film;
    Sketch s(2 * radius, 2 * radius);
    s.glow(radius, radius, radius, colour.lighter(0.3).faded(0.9));
    s.star(radius, radius, radius * 0.9, points, 0.3).fill(colour.lighter(0.7));
    const auto star = film.still(s, {radius, radius});
    // The star grows from 0.5 to 1.1. Alpha starts at 1.14, so it is still 0.98 on the second
    // frame before it falls to 0.18.
    for (int i = 1; i <= 7; ++i)
        film.frame().show(star, {.scale = 0.4 + i * 0.1, .turn = i * 6.0, .alpha = 1.3 - i * 0.16});
    return film.stop();
}
const DrawsFilm hit("PvpHit", [](std::string_view) { return flash(LACQUER.mixed(GOLD, 0.5), 30, 6); });
const DrawsFilm skillHit("PvpSkillHit", [](std::string_view) { return flash(GOLD, 64, 10); });
const DrawsFilm heal("PvpHeal", [](std::string_view) { return flash(JADE, 48, 4); });

const DrawsFilm ground("PvpGround", [](std::string_view name) {
    Film film;
    Sketch s(980, 230);
    Whim whim(name);
    s.oval(490, 118, 486, 108).fill(WOOD.faded(0.55));
    s.oval(490, 112, 484, 106).solid(EARTH, WOOD_LIGHT, 3);
    s.oval(490, 112, 190, 58).draw(LACQUER.faded(0.6), 4).oval(490, 112, 176, 52).draw(WOOD_LIGHT.faded(0.5), 1.5);
    for (int i = 0; i < 50; ++i)
        s.oval(whim.between(130, 850), whim.between(48, 176), whim.between(3, 9), 2).fill(WOOD_LIGHT.faded(0.25));
    return film.frame().show(film.still(s, {490, 115}), {}).stop();
});
const DrawsFilm lane("PvpLane", [](std::string_view) {
    Film film;
    Sketch s(860, 70);
    s.box(3, 3, 854, 62, 30).solid(EARTH, WOOD_LIGHT, 3);
    return film.frame().show(film.still(s, {430, 38}), {}).stop();
});
const DrawsFilm camp("PvpCamp", [](std::string_view name) {
    Film film;
    Sketch s(150, 130);
    drawHouse(s, name, 75, 115, 1.1);
    return film.frame().show(film.still(s, {75, 115}), {}).stop();
});

const DrawsFilm opening("PvpBeginFight", [](std::string_view) {
    Film film;
    Sketch band(980, 120), word(300, 150);
    band.box(0, 0, 980, 120).fillDown(LACQUER.darker(0.2).faded(0.85), LACQUER.darker(0.6).faded(0.85));
    band.box(0, 0, 980, 3).fill(GOLD).box(0, 117, 980, 3).fill(GOLD);
    word.glow(150, 75, 74, GOLD.faded(0.7)).word("VS", 150, 70, 96, GOLD.lighter(0.6), INK);
    const auto ground = film.still(band, {0, 0}), sign = film.still(word, {150, 75});
    const uint32_t above = film.slot("");
    for (int i = 1; i <= 44; ++i) {
        // Band and sign fade in over seven frames while the sign shrinks from about 2.7 to 1. They
        // stay full until i = 39 and then fade to 1/6 at i = 44, the frame that also carries
        // playEnd.
        const double in = std::min(1.0, i / 7.0), alpha = std::min(in, (45 - i) / 6.0);
        film.frame("", i == 44 ? std::vector<std::string>{"playEnd"} : std::vector<std::string>{});
        film.show(ground, {.y = 240, .alpha = alpha})
            .show(sign, {.x = 490, .y = 300, .scale = 3 - 2 * in, .alpha = alpha}, above);
    }
    return film.stop();
});

const DrawsFilm skip("PvpToEndBtn", [](std::string_view) {
    Film film;
    // The frames have no labels, so the three looks are told apart only by their order: plain,
    // lighter, darker.
    for (const Colour colour : {LACQUER, LACQUER.lighter(0.2), LACQUER.darker(0.3)}) {
        Sketch s(130, 38);
        drawPlate(s, 0, 0, 130, 38, colour);
        s.word("Bỏ Qua", 65, 16, 16, GOLD.lighter(0.6), INK);
        film.frame().show(film.still(s, {0, 0}), {}).stop();
    }
    return film;
});

const DrawsFilm bannerSet("VexilAppendMc", [](std::string_view) {
    Film number, film;
    // Frame n shows the number n, so a level is set by sending the part in numMc to the frame of
    // that number.
    for (int level = 1; level <= 12; ++level) {
        Sketch s(50, 50);
        s.word(std::to_string(level), 25, 24, 22, WHITE, INK);
        number.frame().show(number.still(s, {0, 0}), {}).stop();
    }
    Sketch s(50, 50);
    s.star(25, 25, 24, 8, 0.75).solid(GOLD);
    film.frame().show(film.still(s, {0, 0}), {});
    return film.show(film.part(std::move(number)), {}, film.slot("numMc"));
});

const DrawsFilm pet("PetSkill*", [](std::string_view name) {
    Film film;
    Sketch s(160, 160);
    s.glow(80, 80, 78, (Whim(name).below(2) ? JADE : PLUM).lighter(0.4));
    glyph(s, "horse", 80, 80, 3.4);
    const auto beast = film.still(s, {80, 80});
    // The beast moves from -28 to 30, with full alpha from i = 5 to 26 and 0.2 on the first and
    // last frame.
    for (int i = 1; i <= 30; ++i)
        film.frame().show(beast, {.x = i * 2.0 - 30, .alpha = std::min({1.0, i / 5.0, (31 - i) / 5.0})});
    return film.stop();
});

// A cloud of dust with fists and stars in it, for fights that are shown without their fighters.
const DrawsFilm smoke("PvpFightingSmoke", [](std::string_view name) {
    Film film;
    Whim whim(name);
    for (int i = 0; i < 4; ++i) {
        Sketch s(120, 90);
        // Eight puffs 0.8 radians apart come to 6.4, just over a full turn, so the ring closes.
        // Adding i turns it by one radian from picture to picture.
        for (int puff = 0; puff < 8; ++puff)
            s.circle(60 + 30 * std::cos(puff * 0.8 + i), 48 + 17 * std::sin(puff * 0.8 + i), whim.between(15, 22))
                .solid(PARCHMENT.darker(0.1), WOOD_LIGHT, 1);
        s.oval(60, 48, 34, 21).fill(PARCHMENT.darker(0.05));
        s.star(whim.between(20, 100), whim.between(14, 40), 10, 5).solid(GOLD);
        glyph(s, "weapon", whim.between(40, 80), whim.between(36, 58), 1.2);
        film.frame().show(film.still(s, {60, 80}), {}).hold(2);
    }
    return film;
});

const DrawsFilm speedLines("PvpSpeedLine", [](std::string_view name) {
    Film film;
    Whim whim(name);
    Sketch s(660, 300);
    for (int i = 0; i < 36; ++i) {
        const double angle = i * 0.1745, from = whim.between(120, 220);
        // The 36 lines are 10 degrees apart, which is 0.1745 radians. Each starts 120 to 220 from
        // the middle, flattened by 0.45, and ends on the oval that fills the sketch, so the middle
        // stays free.
        s.line({{330 + from * std::cos(angle), 150 + from * 0.45 * std::sin(angle)},
                {330 + 330 * std::cos(angle), 150 + 150 * std::sin(angle)}})
            .draw(WHITE.faded(0.7), 1.5);
    }
    const auto lines = film.still(s, {330, 150});
    for (int i = 1; i <= 10; ++i) film.frame().show(lines, {.scale = 0.9 + i * 0.03, .alpha = 1.1 - i * 0.1});
    return film.stop();
});

}  // namespace
