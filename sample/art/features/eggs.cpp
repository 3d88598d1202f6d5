/*
 * Draws an egg with its hammer and an apple tree with its people, plus a star banner and a
 * swinging charm. blank, apple and farmer each put a still into the film they are given and return
 * its part for that film to show. The tree is nested: apples are films inside the crown, the crown
 * is a part of the swaying trunk, and the trunk and two men share one frame.
 */
#include "../drawsFilm.h"
#include "../pieces.h"

namespace {

constexpr Colour RED_APPLE = Colour::of(0xD23A2A), GREEN_APPLE = Colour::of(0x9CC83C);

// Used for areas that are to have a size in the film but not be seen. The box itself is white, so
// the caller must show it at alpha 0.
Film::Part blank(Film& film, double width, double height, Point origin) {
    Sketch s(width, height);
    s.box(0, 0, width, height).fill(WHITE);
    return film.still(s, origin);
}

const DrawsFilm hammerZone("EggArea", [](std::string_view) {
    Film film;
    film.frame().show(blank(film, 576, 320, {}), {.alpha = 0});
    return film.stop();
});

const DrawsFilm hammer("Hammer", [](std::string_view) {
    Film film;
    Sketch s(70, 70);
    s.line({{20, 20}, {62, 62}}).draw(INK, 8, true).draw(WOOD_LIGHT, 5);
    // The head is turned by 45 degrees to sit across the slanting handle. The same point is the
    // still's origin, so the hammer swings about its head.
    s.at(20, 20, 1, -45);
    s.box(-19, -10, 38, 20, 4).solid(SLATE.lighter(0.3));
    s.back();
    const auto head = film.still(s, {20, 20}), area = blank(film, 12, 12, {6, 6});
    const auto slot = film.slot("area");
    for (const double turn : {15.0, -20.0})
        film.frame().show(head, {.turn = turn}).show(area, {.alpha = 0}, slot).stop();
    return film;
});

const DrawsFilm egg("EggMc", [](std::string_view) {
    Film film;
    Sketch whole(84, 96), shell(84, 96);
    whole.oval(42, 84, 36, 9).solid(EARTH).oval(42, 48, 29, 38).solid(GOLD.lighter(0.2));
    whole.oval(32, 32, 6, 10).fill(WHITE.faded(0.6));
    shell.oval(42, 84, 36, 9).solid(EARTH);
    shell.shape({{13, 56}, {23, 66}, {32, 58}, {42, 68}, {52, 58}, {61, 66}, {71, 56}, {64, 78}, {42, 87}, {20, 78}})
        .solid(GOLD.lighter(0.2));
    const auto intact = film.still(whole, {42, 48}), broken = film.still(shell, {42, 48});
    // 58 by 76 is twice the egg's radii of 29 and 38, with the origin in the middle, so the area
    // fits closely around the whole egg.
    const auto area = blank(film, 58, 76, {29, 38});
    const auto slot = film.slot("area");
    film.frame("default").show(intact, {}).show(area, {.alpha = 0}, slot).stop();
    film.frame("over").show(intact, {.scale = 1.08}).show(area, {.alpha = 0}, slot).stop();
    // Only the turn of -10 gets the label; using that value twice would give two frames the same
    // one. From here the film runs on to the broken shell, without the area.
    for (const double turn : {-10.0, 10.0, -6.0})
        film.frame(turn == -10 ? "bit" : "").show(intact, {.turn = turn}).hold(1);
    return film.frame().show(broken, {}).stop();
});

Film::Part apple(Film& film, Colour skin, double size = 1) {
    Sketch s(40 * size, 44 * size);
    s.at(20 * size, 26 * size, size);
    s.line({{0, -12}, {3, -22}}).draw(WOOD, 2.5).oval(9, -19, 6, 3).solid(JADE).oval(0, 0, 16, 15).solid(skin);
    s.oval(-6, -5, 3, 5).fill(WHITE.faded(0.5));
    s.back();
    return film.still(s, {20 * size, 26 * size});
}

Film falling(std::string_view name) {
    Film film;
    film.frame().show(apple(film, name == "AppleR" ? RED_APPLE : GREEN_APPLE), {});
    return film.stop();
}
const DrawsFilm fallingRed("AppleR", falling), fallingGreen("AppleG", falling);

Film::Part farmer(Film& film, Colour coat) {
    Sketch s(80, 130);
    s.shape({{26, 58}, {54, 58}, {66, 126}, {14, 126}}).solid(coat).circle(40, 42, 20).solid(SKIN);
    s.shape({{4, 34}, {40, 6}, {76, 34}}).solid(EARTH).circle(33, 44, 2).fill(INK).circle(47, 44, 2).fill(INK);
    s.curve({{34, 52}, {40, 55}, {46, 52}}).draw(INK, 1.3);
    return film.still(s, {40, 126});
}

const DrawsFilm gardener("RoleMc", [](std::string_view) {
    Film film;
    const auto figure = farmer(film, PLUM), red = apple(film, RED_APPLE, 1.4), green = apple(film, GREEN_APPLE, 1.4);
    const auto left = film.slot("appleR"), right = film.slot("appleG");
    // The return type must be written out: without it the lambda would return a copy of the film,
    // and the stop or hold that follows would be lost on that copy.
    const auto pose = [&](std::string_view label, double y) -> Film& {
        return film.frame(label).show(figure, {.y = y}).show(red, {-50, -70}, left).show(green, {50, -70}, right);
    };
    pose("up", 0).stop();
    pose("down", 0).stop();
    for (const double y : {-6.0, -12.0, -7.0}) pose(y == -6 ? "happy" : "", y).hold(2);
    return pose("", 0).stop();
});

// It sways, says "fire" and comes to rest on its first frame.
Film swaying(Film film, Film::Part part, double angle) {
    // The part must come from the film passed in, and that film must have no frames yet, because
    // next(1) counts on this resting frame being the first.
    film.frame().show(part, {}).stop();
    for (const double side : {-1.0, 1.0, -1.0, 1.0}) film.frame().show(part, {.turn = side * angle}).hold(2);
    return film.frame("", {"fire"}).show(part, {}).next(1);
}

Film crown() {
    Film film;
    Sketch s(360, 370);
    s.shape({{160, 200}, {200, 200}, {212, 366}, {148, 366}}).solid(WOOD_LIGHT);
    s.blob({{8, 170}, {50, 60}, {180, 4}, {310, 60}, {352, 170}, {280, 240}, {80, 240}}).solid(JADE);
    film.frame().show(film.still(s, {180, 366}), {});
    int place = 0;
    // All seven apples go into the one frame already begun, as apple_0 to apple_6. In each, frame
    // 1 is empty, frame 2 red and frame 3 green, so a place starts bare.
    for (const Point at :
         {Point{-115, -205}, {-70, -285}, {-40, -185}, {0, -245}, {50, -300}, {60, -180}, {115, -230}}) {
        Film one;
        one.frame().stop();
        for (const Colour skin : {RED_APPLE, GREEN_APPLE}) one.frame().show(apple(one, skin), {}).stop();
        film.show(film.part(std::move(one)), {at.x, at.y}, film.slot("apple_" + std::to_string(place++)));
    }
    return film.stop();
}

const DrawsFilm tree("TreeMc", [](std::string_view) {
    Film film("tree_mc"), trunk("treeMc");
    // The crown has to become a part of trunk before trunk is moved into swaying.
    const auto leaves = trunk.part(crown());
    film.frame().show(film.part(swaying(std::move(trunk), leaves, 2)), {});
    for (const int man : {1, 2}) {
        Film picker;
        const auto figure = farmer(picker, man == 1 ? SLATE : LACQUER);
        film.show(film.part(swaying(std::move(picker), figure, 14)), {man == 1 ? -80.0 : 80.0, 20, 0.8},
                  film.slot("man" + std::to_string(man) + "_mc"));
    }
    return film.stop();
});

const DrawsFilm banner("CritMc", [](std::string_view) {
    Film film;
    // Doubling from 2 to 256 gives eight frames, and frame n shows 2 to the power n: frame 5 says
    // x32.
    for (int multiple = 2; multiple <= 256; multiple *= 2) {
        Sketch s(220, 220);
        s.star(110, 110, 104, 12, 0.72)
            .solid(LACQUER, GOLD, 3)
            .word("x" + std::to_string(multiple), 110, 108, 48, GOLD);
        film.frame().show(film.still(s, {110, 110}), {}).stop();
    }
    return film;
});

const DrawsFilm charm("PaiziMc", [](std::string_view) {
    Film film;
    Sketch s(30, 56);
    s.box(3, 3, 24, 50, 4).solid(LACQUER, GOLD, 2).star(15, 28, 8, 5).fill(GOLD);
    const auto tag = film.still(s, {15, 28});
    film.frame().stop();
    for (const double turn : {-12.0, 0.0, 12.0, 0.0}) film.frame().show(tag, {.turn = turn}).hold(2);
    // The first frame is empty and stopped, so the charm stays hidden until the film is sent on.
    // The swing then repeats from frame 2 and does not pass the empty one.
    return film.next(2);
});

}  // namespace
