/*
 * Draws the pieces of several small games: dice, people, money trees, banners, a chest, fighting
 * cocks and a bowl. The dice, the people and the cock keep several labelled runs in one film, and
 * each run closes with a stop or a jump to its own start so that it does not spill into the next.
 */
#include "../drawsFilm.h"

namespace {

Film::Part diceFace(Film& film, int face) {
    Sketch s(52, 52);
    s.box(2, 2, 48, 48, 9).solid(WHITE, INK, 2);
    if (face % 2) s.circle(26, 26, 5).fill(LACQUER);
    // Offsets from the middle, each drawn twice with opposite signs: two pairs of corners, then
    // left and right. An odd face adds the middle dot, so 5 is that dot with two pairs and 6 is
    // all three pairs.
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
        // A throw is twelve tumbling frames and a stopped one with the result. As 5 and 6 have no
        // common factor, i * 5 % 6 passes through all the faces: 1, 6, 5, 4, 3, 2 and the same
        // again.
        for (size_t i = 0; i < 12; ++i)
            film.frame(i ? "" : "step" + std::to_string(face + 1))
                .show(faces[i * 5 % 6], {.y = 3.0 * double(i) - 36, .turn = 30.0 * double(i)});
        film.frame("", {"playEnd"}).show(faces[face], {}).stop();
    }
    return film;
});

Film figure(Colour coat, bool hasBasket, std::initializer_list<std::string_view> labels) {  // the basket over his head
    Film film;
    Sketch s(90, 130);
    s.box(28, 66, 34, 62, 8).solid(coat).circle(45, 52, 16).solid(SKIN);
    if (hasBasket) s.shape({{2, 4}, {88, 4}, {72, 34}, {18, 34}}).solid(GOLD, INK, 2);
    if (!hasBasket) s.box(26, 28, 38, 12, 4).solid(INK).circle(14, 76, 8).circle(76, 76, 8).solid(GOLD);
    const auto body = film.still(s, {45, 128});
    for (const auto label : labels) {
        // The start is counted before the label's frame is added, since next takes a number within
        // the whole film. Each label then loops over its own two poses.
        const int first = film.frames() + 1;
        film.frame(label).show(body, {}).hold(3);
        film.frame().show(body, {.y = -4}).hold(3).next(first);
    }
    return film;
}
const DrawsFilm catcher("GetHero", [](std::string_view) { return figure(LACQUER, true, {"stand", "left", "right"}); });
const DrawsFilm giver("GiveHero", [](std::string_view) { return figure(JADE, false, {"stand", "give"}); });

Film moneyTree(Point origin) {
    Film film;
    Sketch s(260, 250);
    s.box(114, 120, 32, 128, 6).solid(LACQUER.darker(0.4));
    for (const Point at : {Point{70, 100}, {190, 100}, {130, 70}}) s.circle(at.x, at.y, 64).solid(GOLD.darker(0.3));
    // i * 37 % 70 is worked out before 62 is added and scatters the coins without a random source:
    // their heights begin 62, 99, 66, 103.
    for (int i = 0; i < 12; ++i) s.circle(36 + i * 17, 62 + i * 37 % 70, 8).solid(GOLD.lighter(0.4));
    film.frame().show(film.still(s, origin), {}).stop();
    return film;
}
const DrawsFilm smallTree("MoneyTreePanelMC", [](std::string_view) { return moneyTree({130, 105}); });
const DrawsFilm tree("MoneyTreeSceneMC", [](std::string_view) { return moneyTree({130, 70}); });

Film banner(std::string_view words, Colour colour) {
    Film film;
    Sketch s(260, 44);
    s.box(2, 2, 256, 40, 10).solid(colour).word(words, 130, 22, 20, WHITE);
    const auto plate = film.still(s, {});
    for (int i = 1; i <= 4; ++i) film.frame().show(plate, {.alpha = i / 4.0});
    // The last frame shows nothing, so the plate vanishes as playEnd is fired.
    film.hold(16).frame("", {"playEnd"}).stop();
    return film;
}
const DrawsFilm ownMove("MymoveMc", [](std::string_view) { return banner("Đến lượt chúa công!", LACQUER); });
const DrawsFilm othersMove("OtherMc", [](std::string_view) { return banner("Lượt của đối thủ", SLATE); });

const DrawsFilm chest("box", [](std::string_view) {
    Film opening;
    for (int i = 0; i < 4; ++i) {
        Sketch s(110, 110);
        // The glow grows from 14 to 56 while the lid rises by 8 a picture. It is drawn first, so
        // it lies behind the box.
        s.glow(55, 55, 14.0 * (i + 1), GOLD.lighter(0.5)).box(15, 56, 80, 44, 5).solid(LACQUER);
        s.box(12, 38 - 8.0 * i, 86, 20, 8).solid(LACQUER.darker(0.2)).circle(55, 68, 6).solid(GOLD);
        opening.frame().show(opening.still(s, {55, 60}), {});
    }
    Film film("mc");
    film.frame().show(film.part(std::move(opening)), {}).stop();
    return film;
});

const DrawsFilm cock("CockFight_Cock", [](std::string_view) {
    Film film;
    Sketch s(90, 90);
    s.blob({{4, 18}, {24, 26}, {32, 52}, {12, 50}}).solid(JADE).line({{40, 68}, {38, 88}}).draw(GOLD, 3);
    s.line({{52, 68}, {55, 88}}).draw(GOLD, 3).oval(45, 54, 25, 18).solid(EARTH).circle(66, 14, 7).solid(LACQUER);
    s.shape({{74, 23}, {88, 29}, {74, 34}}).solid(GOLD).circle(65, 28, 12).solid(EARTH).circle(69, 26, 2).fill(INK);
    const auto bird = film.still(s, {45, 88});
    for (const auto& [label, hop] : {std::pair("stand", -2.0), {"win", -18.0}}) {
        const int first = film.frames() + 1;
        film.frame(label).show(bird, {}).hold(4);
        film.frame().show(bird, {.y = hop}).hold(4).next(first);
    }
    // The bird turns about its feet, so the shifts bring the fallen body back into place: turned
    // by 180 it would hang below the ground, hence the lift of 76.
    film.frame("fail1").show(bird, {.x = 40, .y = -24, .turn = -90}).stop();
    film.frame("fail2").show(bird, {.y = -76, .turn = 180}).stop();
    film.frame("fail3").show(bird, {.x = -36, .y = -26, .turn = 80}).stop();
    return film;
});
const DrawsFilm brawl("CockFight_Battle", [](std::string_view) {
    Film film;
    Sketch s(150, 150);
    s.star(75, 75, 72, 9, 0.6).solid(GOLD).circle(55, 68, 32).solid(PARCHMENT).circle(92, 62, 30).solid(PARCHMENT);
    s.circle(78, 92, 33).solid(WHITE);
    const auto dust = film.still(s, {75, 75});
    // Eight steps of 45 degrees make a full circle, so the last picture leads on to the first.
    for (int i = 0; i < 8; ++i) film.frame().show(dust, {.y = -40, .scale = 0.9 + i % 2 * 0.1, .turn = 45.0 * i});
    return film;
});

const DrawsFilm bowl("BowlMc", [](std::string_view) {
    Film film;
    Sketch s(170, 140);
    s.glow(85, 60, 60, GOLD.lighter(0.4)).box(58, 120, 54, 16, 4).solid(LACQUER.darker(0.3));
    // The coins form an arch with the odd ones 9 lower: y is 56 at i = 0 and 56 - 25 + 9 = 40 at i
    // = 5. The bowl is drawn later and covers what reaches below its rim.
    for (int i = 0; i < 11; ++i)
        s.circle(30 + i * 11, 56 - std::min(i, 10 - i) * 5 + i % 2 * 9, 12).solid(GOLD.lighter(0.2));
    s.shape({{12, 64}, {158, 64}, {146, 100}, {118, 122}, {52, 122}, {24, 100}}).solid(LACQUER);
    s.box(6, 58, 158, 12, 6).solid(GOLD).circle(85, 95, 14).solid(GOLD).box(80, 90, 10, 10).fill(LACQUER);
    film.frame().show(film.still(s, {85, 70}), {}).stop();
    return film;
});

}  // namespace
