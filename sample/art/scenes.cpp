/*
 * Paints landscapes, houses and the title picture onto a Sketch, from back to front, since later
 * strokes cover earlier ones. drawCountry and drawBattlefield lay a meadow, then water or roads,
 * then trees and rocks through scenery. One Whim, made from the name, is handed through all these
 * steps, so one more draw from it shifts every later choice. drawHouse makes its own Whim and
 * leaves the caller's alone.
 */
#include "scenes.h"

#include <algorithm>
#include <cmath>

#include "figures.h"

namespace {

void tree(Sketch& s, double x, double y, double size, Whim& whim) {
    // One tree in five is reddish, the others lie between JADE and MOSS. The tree's foot is at 0
    // and up is negative, so y is where it stands on the ground, which scenery sorts by.
    const Colour leaves = whim.below(5) == 0 ? Colour::of(0xC98C8E) : JADE.mixed(MOSS, whim.between(0, 0.9));
    s.at(x, y, size);
    s.oval(1, 0, 9, 3).fill(INK.faded(0.25)).blob({{-1.6, 0}, {-1, -9}, {1, -9}, {1.8, 0}}).fill(WOOD);
    s.blob({{-9, -9}, {-7, -17}, {0, -22}, {7, -17}, {9, -9}, {0, -6}}).solid(leaves, INK.faded(0.75), 1.1);
    s.blob({{-5, -14}, {-1, -19}, {3, -16}, {-1, -13}}).fill(leaves.lighter(0.25).faded(0.7));
    s.back();
}
void rock(Sketch& s, double x, double y, double size) {
    s.at(x, y, size);
    s.oval(1, 0, 9, 2.6)
        .fill(INK.faded(0.25))
        .blob({{-8, 0}, {-6, -7}, {1, -9}, {7, -5}, {8, 0}})
        .solid(Colour::of(0x9A9588), INK.faded(0.75), 1.1);
    s.back();
}

// A soft, uneven ground in one colour.
void meadow(Sketch& s, Colour colour, Whim& whim) {
    s.box(0, 0, s.width, s.height).fillDown(colour.lighter(0.12), colour.darker(0.12));
    for (int i = 0; i < 60; ++i) {
        const double x = whim.between(0, s.width), y = whim.between(0, s.height), r = whim.between(30, 110);
        s.glow(x, y, r, (whim.below(2) ? colour.lighter(0.25) : colour.darker(0.2)).faded(0.16));
    }
    for (int i = 0; i < 420; ++i) {
        const double x = whim.between(0, s.width), y = whim.between(0, s.height);
        s.line({{x, y}, {x + 1.5, y - 4}})
            .line({{x + 3, y}, {x + 3, y - 3}})
            .draw(colour.darker(0.35).faded(0.35), 0.9);
    }
}

double distanceTo(Point p, const std::vector<std::vector<Point>>& roads) {
    // Measures to the points of the roads, not to the lines between them. Without any point 1e9
    // remains, and every place counts as clear.
    double nearest = 1e9;
    for (const auto& road : roads)
        for (const Point q : road) nearest = std::min(nearest, distance(p, q));
    return nearest;
}

void scenery(Sketch& s, Whim& whim, int count, const std::vector<std::vector<Point>>& roads, double clear) {
    std::vector<Point> places;
    // count is the number of tries, not of trees: a place too near a road is dropped and not drawn
    // again.
    for (int i = 0; i < count; ++i) {
        const Point p{whim.between(10, s.width - 10), whim.between(26, s.height - 4)};
        if (distanceTo(p, roads) > clear) places.push_back(p);
    }
    std::ranges::sort(places, {}, &Point::y);  // what stands in front covers what is behind
    for (const Point p : places) {
        // Four in five are trees.
        if (whim.below(5))
            tree(s, p.x, p.y, whim.between(0.9, 1.5), whim);
        else
            rock(s, p.x, p.y, whim.between(0.7, 1.2));
    }
}

}  // namespace

void drawCountry(Sketch& s, std::string_view name) {
    Whim whim(name);
    meadow(s, MOSS.lighter(0.08), whim);
    std::vector<Point> river;
    const double from = whim.between(0.2, 0.8) * s.width;
    // Runs from one step above the picture to one below it, so both ends of the river stay out of
    // sight. For a height of 930 the points go from y -133 to 1063.
    for (int i = -1; i <= 8; ++i)
        river.push_back({from + 90 * std::sin(i * 0.9 + whim.between(-0.3, 0.3)) + i * 14, i * s.height / 7});
    s.curve(river)
        .draw(EARTH.lighter(0.2), 46, true)
        .draw(SLATE.lighter(0.15), 36, true)
        .draw(SLATE.lighter(0.4).faded(0.5), 8);
    // The number of tries grows with the area: 1830 by 930 gives 327. The 42 is measured from the
    // middle of the river, whose bank reaches 23 to each side.
    scenery(s, whim, int(s.width * s.height / 5200), {river}, 42);
}

void drawBattlefield(Sketch& s, std::string_view name, const std::vector<std::vector<Point>>& roads, Point base) {
    Whim whim(name);
    constexpr Colour grounds[] = {MOSS.lighter(0.12), Colour::of(0xA79A62), Colour::of(0x8D9A77), Colour::of(0xB39C74)};
    meadow(s, grounds[whim.below(std::size(grounds))], whim);
    const std::pair<Colour, double> layers[] = {
        {INK.faded(0.35), 46}, {EARTH.darker(0.25), 43}, {EARTH, 37}, {EARTH.lighter(0.18).faded(0.6), 20}};
    // Each layer goes over all roads before the next one starts. Road by road, the dark rim of one
    // would cut across another where they meet.
    for (const auto& [colour, thickness] : layers)
        for (const auto& road : roads) s.line(road).draw(colour, thickness);
    for (const auto& road : roads)
        for (size_t i = 0; i + 1 < road.size(); i += 1) {
            // Specks lie up to 13 off each way, at most 18.4 from the road's point and so within
            // the half width of 18.5 of the EARTH layer.
            const double side = whim.between(-13, 13);
            s.oval(road[i].x + side, road[i].y + whim.between(-13, 13), whim.between(1, 3), 1.2)
                .fill(EARTH.darker(0.4).faded(0.5));
        }
    auto taken = roads;
    // The base counts as a road with a single point, so trees keep 96 away from it too.
    taken.push_back({base});
    // Towers stand beside the roads, so the trees keep to the edges.
    scenery(s, whim, 130, taken, 96);
    drawHouse(s, "gate", base.x, base.y + 26, 1.15);
}

void drawHouse(Sketch& s, std::string_view name, double x, double y, double size) {
    // The name alone goes into the Whim that picks roof and floors, so neither place nor size has
    // a say in how a house looks.
    Whim whim(name);
    constexpr Colour roofs[] = {LACQUER, JADE, SLATE, PLUM.darker(0.1), GOLD.darker(0.25)};
    const Colour roof = roofs[whim.below(std::size(roofs))];
    const int floors = 1 + int(whim.below(3));
    s.at(x, y, size);
    s.oval(2, 0, 48, 9).fill(INK.faded(0.25));
    s.shape({{-42, 0}, {-38, -9}, {38, -9}, {42, 0}}).solid(Colour::of(0xA69F90));
    // up is the height reached so far, negative upwards, and half is half the width of the floor.
    // With three floors up goes -9, -42, -68, -94, while half shrinks from 32 to 23.7 and 17.5.
    double up = -9, half = 32;
    for (int floor = 0; floor < floors; ++floor, half *= 0.74) {
        const double wall = floor ? 15 : 22;
        s.box(-half, up - wall, 2 * half, wall).solid(PARCHMENT);
        // Gives five posts, for the first floor at -28, -14, 0, 14 and 28. The limit lies 1 beyond
        // the last post, so rounding can't lose it.
        for (double at = -half + 4; at <= half - 3; at += (2 * half - 8) / 4)
            s.line({{at, up}, {at, up - wall}}).draw(LACQUER.darker(0.15), 2.6);
        // Drawn after the posts, because the door covers the middle one.
        if (!floor) s.box(-6, up - 15, 12, 15, 2).solid(WOOD).circle(3, up - 7, 1).fill(GOLD);
        up -= wall;
        const double eave = half + 11;
        s.blob({{-eave - 5, up - 3},
                {-eave, up + 3},
                {0, up + 1},
                {eave, up + 3},
                {eave + 5, up - 3},
                {half * 0.62, up - 10},
                {half * 0.5, up - 15},
                {-half * 0.5, up - 15},
                {-half * 0.62, up - 10}})
            .solid(roof);
        for (double at = -half; at <= half; at += 7)
            s.line({{at, up + 1}, {at * 0.55, up - 13}}).draw(roof.darker(0.4).faded(0.5), 0.9);
        s.line({{-half * 0.5, up - 15}, {half * 0.5, up - 15}}).draw(GOLD, 2.4);
        // The roof is 15 high but up rises by 11 only, so the next floor's wall overlaps the ridge
        // and leaves no gap.
        up -= 11;
    }
    s.back();
}

void drawTitle(Sketch& s) {
    // Positions follow the size of the picture, but the sun, the palace and the figures keep their
    // own sizes.
    const double w = s.width, h = s.height;
    s.box(0, 0, w, h).fillDown(PARCHMENT, LACQUER.mixed(GOLD, 0.6).lighter(0.25));
    s.glow(w * 0.72, h * 0.3, 260, WHITE.faded(0.8)).circle(w * 0.72, h * 0.3, 62).fill(LACQUER.lighter(0.2));
    Whim whim("mountains");
    for (int range = 0; range < 4; ++range) {
        std::vector<Point> ridge{{-40, h + 20}};
        // Later ranges lie lower and are flatter: the first starts at 0.42 of the height with
        // peaks up to 95, the last at 0.78 with peaks up to 53. The outline begins and ends below
        // the picture, so only the ridge shows.
        for (double x = -40; x <= w + 60; x += 70)
            ridge.push_back({x, h * (0.42 + range * 0.12) - whim.between(0, 95 - range * 14)});
        ridge.push_back({w + 60, h + 20});
        const Colour stone = SLATE.mixed(PARCHMENT, 0.62 - range * 0.16);
        s.blob(ridge).fillDown(stone, stone.mixed(PARCHMENT, 0.5));
    }
    drawHouse(s, "palace", w * 0.2, h * 0.86, 2.4);
    // The buttons stand in the middle, between the palace and the army.
    for (const int i : {0, 2, 4, 6, 1, 5, 3}) {
        const bool general = i == 3;
        s.at(w * (0.67 + 0.052 * i), h * (0.88 + 0.04 * (i % 2)), 1.8 + 0.3 * (i % 3));
        draw(s,
             {.robe = i % 2 ? LACQUER : SLATE,
              .hat = general ? Warrior::PLUME : Warrior::HELMET,
              .weapon = general ? Warrior::HALBERD : Warrior::SPEAR,
              .mount = general ? Warrior::HORSE : Warrior::ON_FOOT},
             {.step = i / 7.0, .walks = true});
        s.back();
    }
    // Comes last so that it darkens the feet of the army as well as the ground.
    s.box(0, h * 0.93, w, h * 0.07).fillDown(INK.faded(0), INK.faded(0.7));
}
