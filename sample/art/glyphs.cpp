/*
 * Draws a small icon for a thing of which just the name is known. glyph looks for known words in
 * the lowered name, and the first entry of THINGS that fits gives the draw function; a name
 * without a known word gets one of ANYTHING. What varies within one shape comes from a Taste, made
 * of a Whim seeded by the name and a colour from the caller or from colourIn. The draw functions
 * work around (0, 0), with y growing downwards and about 12 units to each side, while glyph sets
 * place and size around them. Later shapes cover earlier ones, so the order of calls within a
 * function is part of the picture.
 */
#include "glyphs.h"

#include <algorithm>
#include <cctype>
#include <string>

#include "figures.h"

namespace {

// What tells two things of one shape apart.
struct Taste {
    // Seeded with the name as glyph gets it, capitals included. It settles what the name itself
    // leaves open, such as the colour of a gem or the face of a head.
    Whim whim;
    // Empty when neither the caller nor the name settles a colour.
    std::optional<Colour> own;

    // A glyph can be recoloured just where it asks here. Those that name their colours outright,
    // such as coin, fire or lantern, look the same whatever `own` holds.
    Colour colour(Colour usual) const { return own.value_or(usual); }
};
using Draw = void (*)(Sketch&, Taste&);

// Shared by blades, arrowheads, armour and the bell, so a change here shows in all of them.
constexpr Colour STEEL = Colour::of(0xBFC8C8);

void coin(Sketch& s, Taste&) {
    // The dark disc sits 2 units down and to the right and reaches to 10, while the face reaches
    // to 8.5, so a rim shows on that side and the coin looks thick.
    s.circle(2, 2, 8).solid(GOLD.darker(0.3)).circle(0, 0, 8.5).solid(GOLD).circle(0, 0, 6).draw(GOLD.darker(0.4), 0.9);
    s.box(-2, -2, 4, 4).fill(GOLD.darker(0.55));
}
void ingot(Sketch& s, Taste&) {
    s.blob({{-10, -3}, {-4, 0}, {4, 0}, {10, -3}, {7, 6}, {-7, 6}})
        .solid(GOLD)
        .oval(0, -2, 5, 4)
        .solid(GOLD.lighter(0.35), INK, 1);
}
// Has the same outline as ingot, in another metal; the points are written out twice, so a change
// of shape has to be made in both.
void silver(Sketch& s, Taste&) {
    const Colour metal = Colour::of(0xB8BDBB);
    s.blob({{-10, -3}, {-4, 0}, {4, 0}, {10, -3}, {7, 6}, {-7, 6}})
        .solid(metal)
        .oval(0, -2, 5, 4)
        .solid(metal.lighter(0.4), INK, 1);
}
void swordOf(Sketch& s, Colour blade) {
    // The sword is drawn upright with its tip at (0, -12), and the whole of it is turned by 45
    // degrees. This keeps the points easy to read and lets the blade run across the icon's
    // diagonal.
    s.at(0, 0, 1, 45);
    s.shape({{-1.8, 4}, {-1.8, -9}, {0, -12}, {1.8, -9}, {1.8, 4}}).solid(blade, INK, 1.1);
    // The guard spans y from 3.4 to 5.6 and so hides the lower end of the blade at 4; the grip
    // begins at 5.4, under which no gap is left, and the knob at 11 closes its end.
    s.box(-5, 3.4, 10, 2.2, 1)
        .solid(GOLD, INK, 1)
        .box(-1.3, 5.4, 2.6, 5, 1)
        .solid(LACQUER, INK, 1)
        .circle(0, 11, 1.6)
        .solid(GOLD, INK, 0.9);
    s.back();
}
void sword(Sketch& s, Taste&) { swordOf(s, STEEL); }
// Lightened even when no colour is given, so that it still differs from the plain sword, which is
// STEEL as it stands.
void famousSword(Sketch& s, Taste& t) { swordOf(s, t.colour(STEEL).lighter(0.25)); }
void shield(Sketch& s, Taste& t) {
    s.blob({{-8, -8}, {0, -10}, {8, -8}, {7, 3}, {0, 11}, {-7, 3}})
        .solid(t.colour(SLATE))
        .star(0, -0.5, 5, 5)
        .solid(GOLD, INK, 0.8);
}
void chest(Sketch& s, Taste& t) {
    // The body begins at -1, a little above the lid's lower edge at 0, so that nothing shows
    // through between the two. The lid takes the thing's colour and the wood stays.
    s.box(-10, -1, 20, 10, 1.5)
        .solid(WOOD_LIGHT)
        .blob({{-10, 0}, {-9, -7}, {0, -9}, {9, -7}, {10, 0}})
        .solid(t.colour(LACQUER));
    // The gold band runs along y = 0, right over the seam of lid and body, and the clasp goes on
    // top of it.
    s.line({{-10, 0}, {10, 0}}).draw(GOLD, 2.2).box(-2.4, -3, 4.8, 6, 1).solid(GOLD, INK, 1);
}
void monkey(Sketch& s, Taste&) {
    // Both ears are gathered into one path before they are painted, and the head comes after them,
    // so its disc of radius 9 covers their inner halves.
    s.circle(-9, -1, 3.4).circle(9, -1, 3.4).solid(SKIN).circle(0, -1, 9).solid(WOOD_LIGHT);
    s.circle(-3, -2.5, 3.8).circle(3, -2.5, 3.8).oval(0, 2.5, 6, 4.4).fill(SKIN);
    s.circle(-3, -2.5, 1).circle(3, -2.5, 1).fill(INK).curve({{-3, 3}, {0, 4.6}, {3, 3}}).draw(INK, 0.8);
}
void cake(Sketch& s, Taste& t) {
    // A given colour is mixed with gold so that it still looks baked. Without one, the crust lies
    // somewhere between gold and an even mix of gold and LACQUER.
    const Colour crust = t.own ? t.own->mixed(GOLD, 0.4) : GOLD.mixed(LACQUER, t.whim.between(0, 0.5));
    s.star(0, 0, 11, 14, 0.88).solid(crust, INK, 1).circle(0, 0, 7.4).draw(crust.darker(0.4), 0.8);
    // With a given colour the pattern has a fixed 6 points, so such cakes differ by colour alone.
    // Otherwise below(5) yields 0 to 4, which makes 4 to 8 points.
    s.star(0, 0, 5.4, t.own ? 6 : 4 + int(t.whim.below(5)), 0.55).solid(crust.lighter(0.4), crust.darker(0.4), 0.7);
}
void chariot(Sketch& s, Taste&) {
    s.line({{4, 1}, {12, -1}}).line({{-7, -3}, {-7, -12}}).draw(GOLD, 1);
    s.shape({{-7, -12}, {0, -10}, {-7, -7.5}}).box(-10, -4, 16, 8, 1).solid(LACQUER, INK, 0.8);
    s.circle(-2, 5, 6).solid(WOOD_LIGHT, INK, 0.8).star(-2, 5, 5.4, 8, 0.2).fill(GOLD);
}
void basket(Sketch& s, Taste&) {  // twice as wide as high
    s.shape({{-23, -8}, {23, -8}, {17, 11}, {-17, 11}}).solid(EARTH, INK, 0.8);
    // Seven staves, from -15 to 15 in steps of 5. Their upper ends are spread by 1.25 to follow
    // the sloping sides: the last one runs from x = 18.75 at the top to 15 at the bottom. The rim
    // is drawn afterwards and covers the upper ends.
    for (double x = -15; x <= 15; x += 5) s.line({{x * 1.25, -8}, {x, 11}}).draw(WOOD_LIGHT, 0.7);
    s.box(-24, -11, 48, 4, 2).solid(WOOD_LIGHT, INK, 0.8);
}
void key(Sketch& s, Taste& t) {
    const Colour c = t.colour(GOLD);
    s.box(-1.5, -1, 3, 12).solid(c, INK, 1.1).box(1, 4, 5, 2.4).solid(c, INK, 1).box(1, 8, 4, 2.4);
    // This first solid paints the last box of the line above, the key's second tooth, so the two
    // lines belong together and nothing may be put between them.
    s.solid(c, INK, 1).circle(0, -5, 5.6).solid(c, INK, 1.2).circle(0, -5, 2.2).fill(INK);
}
void scroll(Sketch& s, Taste& t) {
    const Colour rods = t.colour(LACQUER);
    s.box(-7, -8, 14, 16)
        .solid(PARCHMENT)
        .box(-9, -10, 18, 4, 2)
        .solid(rods, INK, 1.1)
        .box(-9, 6, 18, 4, 2)
        .solid(rods, INK, 1.1);
    // The list holds doubles throughout, as a mix of 0 and 3.0 would leave the loop without one
    // type.
    for (const double y : {-3.0, 0.0, 3.0}) s.line({{-4, y}, {4, y}}).draw(INK.faded(0.55), 1);
}
void book(Sketch& s, Taste& t) {
    s.box(-8, -9, 16, 18, 1.5)
        .solid(t.colour(JADE))
        .box(-4, -6, 8, 11)
        .solid(PARCHMENT, INK, 0.9)
        .line({{-6, -9}, {-6, 9}})
        .draw(GOLD, 1.3);
}
void star(Sketch& s, Taste&) { s.star(0, 0, 11, 5).solid(GOLD.lighter(0.1)); }
void gem(Sketch& s, Taste& t) {
    constexpr Colour colours[]{JADE, PLUM, LACQUER, SLATE, GOLD};
    // The 5 has to match the length of `colours`. The pick is made even when a colour is given,
    // because the argument is worked out before `colour` looks at `own`. The result is lightened
    // in either case.
    const Colour c = t.colour(colours[t.whim.below(5)]).lighter(0.2);
    s.shape({{-9, -3}, {-5, -9}, {5, -9}, {9, -3}, {0, 10}}).solid(c);
    // One line across the widest part and one closed zigzag make the facets; both are faded white,
    // so they suit any colour below.
    s.line({{-9, -3}, {9, -3}}).line({{-4, -3}, {0, 9}, {4, -3}, {0, -9}, {-4, -3}}).draw(WHITE.faded(0.65), 0.9);
}
void flag(Sketch& s, Taste& t) {
    // The pole is stroked twice, first 3 wide in ink and then 1.6 wide in wood, which leaves an
    // edge of 0.7 on each side. Other thin things here get their outline in the same way.
    s.line({{-6, 11}, {-6, -11}}).draw(INK, 3).line({{-6, 11}, {-6, -11}}).draw(WOOD_LIGHT, 1.6);
    s.blob({{-5, -10}, {3, -8}, {10, -10}, {8, -4}, {10, 2}, {2, 1}, {-5, 2}})
        .solid(t.colour(LACQUER))
        .circle(2, -4, 2.4)
        .fill(GOLD);
}
// The whim picks a number from 0 to 999 and that number, as text, is the warrior's name. So there
// are at most 1000 different busts, and the same icon name leads to the same one. A given colour
// has no effect here.
void head(Sketch& s, Taste& t) { drawBust(s, Warrior::ofName(std::to_string(t.whim.below(1000))), 0, 0, 20); }
constexpr Colour CHESTNUT = Colour::of(0x9A6A43);
// The common shape of horse, pony and steed: the first has a fixed hide, the second takes the
// thing's colour, and the third adds to the second.
void horseOf(Sketch& s, Colour hide) {
    s.blob({{-8, 11}, {-6, -2}, {0, -9}, {3, -12}, {4, -8}, {10, -1}, {8, 3}, {3, 1}, {3, 11}}).solid(hide);
    // The mane follows the back of the neck, so its points go with those of the outline above.
    s.line({{-8, 8}, {-6, -2}, {0, -10}}).draw(INK, 3).circle(3.4, -4.5, 1).fill(INK);
}
void horse(Sketch& s, Taste&) { horseOf(s, CHESTNUT); }
void skull(Sketch& s, Taste&) {
    s.blob({{-9, -3}, {-6, -10}, {6, -10}, {9, -3}, {5, 3}, {5, 8}, {-5, 8}, {-5, 3}}).solid(PARCHMENT);
    s.circle(-3.6, -3, 2.5)
        .fill(INK)
        .circle(3.6, -3, 2.5)
        .fill(INK)
        .line({{-2, 5}, {-2, 8}})
        .line({{2, 5}, {2, 8}})
        .draw(INK, 1.1);
}
void clock(Sketch& s, Taste& t) {
    s.circle(0, 0, 10)
        .solid(t.colour(GOLD.darker(0.15)))
        .circle(0, 0, 7.4)
        .solid(PARCHMENT, INK, 1)
        .line({{0, -5}, {0, 0}, {4, 2}})
        .draw(LACQUER, 1.8);
}
void wheel(Sketch& s, Taste&) {
    s.circle(0, 0, 10.5).solid(GOLD);
    // Eight wedges at steps of 45 degrees go once round. Each is about 44.8 degrees wide, as 3.3 /
    // 8 is the tangent of 22.4, so neighbours all but touch. The number has to stay even, or two
    // wedges of one colour would meet where the circle closes.
    for (int i = 0; i < 8; ++i) {
        s.at(0, 0, 1, i * 45.0);
        s.shape({{0, 0}, {-3.3, -8}, {3.3, -8}}).fill(i % 2 ? LACQUER : PARCHMENT);
        s.back();
    }
    // The hub comes last, to cover the point where the tips of the wedges meet.
    s.circle(0, 0, 2.5).solid(GOLD, INK, 1);
}
void tree(Sketch& s, Taste&) {
    s.blob({{-2, 11}, {-1.5, 1}, {1.5, 1}, {3, 11}})
        .solid(WOOD_LIGHT)
        .blob({{-10, 0}, {-8, -8}, {0, -12}, {8, -8}, {10, 0}, {0, 3}})
        .solid(JADE);
    // One entry has to be spelled out as Point; bare braces alone would give the loop no type to
    // deduce.
    for (const Point p : {Point{-6, -4}, {0, -8}, {6, -4}, {0, -0.5}}) s.circle(p.x, p.y, 1.7).solid(GOLD, INK, 0.7);
}
void lantern(Sketch& s, Taste&) {
    s.line({{0, -12}, {0, -8}})
        .draw(INK, 1.5)
        .blob({{-5, -8}, {5, -8}, {9, 0}, {5, 7}, {-5, 7}, {-9, 0}})
        .solid(LACQUER.lighter(0.08));
    // The two caps span y from -9.4 to -6.8 and from 6 to 8.6, so they cover the flat ends of the
    // body at -8 and 7. The tassel starts where the lower cap ends.
    s.box(-5, -9.4, 10, 2.6, 1)
        .solid(GOLD, INK, 0.9)
        .box(-5, 6, 10, 2.6, 1)
        .solid(GOLD, INK, 0.9)
        .line({{0, 8.6}, {0, 13}})
        .draw(GOLD, 2);
}
void egg(Sketch& s, Taste&) {
    s.blob({{-7, 3}, {-5, -6}, {0, -11}, {5, -6}, {7, 3}, {0, 10}})
        .solid(GOLD.lighter(0.2))
        .line({{-6, 0}, {-2, 3}, {2, 0}, {6, 3}})
        .draw(LACQUER, 1.6);
}
// The card behind takes the thing's colour and the one in front stays PARCHMENT with its star, so
// the front reads the same in every variant.
void card(Sketch& s, Taste& t) {
    s.at(-2, 0, 1, -14);
    s.box(-6, -9, 12, 18, 2).solid(t.colour(SLATE));
    // The first tilt has to be undone before the second is set, as the front card's place and turn
    // are meant from the icon's middle and not from the card behind.
    s.back();
    s.at(2, 0, 1, 8);
    s.box(-6, -9, 12, 18, 2).solid(PARCHMENT).star(0, 0, 4.4, 5).solid(LACQUER, INK, 0.8);
    s.back();
}
void dice(Sketch& s, Taste&) {
    s.box(-8, -8, 16, 16, 3).solid(WHITE);
    for (const Point p : {Point{-4, -4}, {4, 4}, {0, 0}, {4, -4}, {-4, 4}}) s.circle(p.x, p.y, 1.7).fill(LACQUER);
}
void cup(Sketch& s, Taste& t) {
    s.blob({{-8, -8}, {8, -8}, {5, 2}, {0, 4}, {-5, 2}})
        .solid(t.colour(JADE).lighter(0.15))
        .box(-1.4, 3, 2.8, 5)
        .solid(GOLD, INK, 0.9)
        .box(-5, 7.5, 10, 2.6, 1)
        .solid(GOLD, INK, 0.9);
}
void drum(Sketch& s, Taste&) {
    // The skin is an oval 9 units to each side at y = -6, which are the upper corners of the body,
    // so its front half lies over the body and its back half above it.
    s.blob({{-9, -6}, {9, -6}, {10, 0}, {9, 7}, {-9, 7}, {-10, 0}}).solid(LACQUER).oval(0, -6, 9, 3.2).solid(PARCHMENT);
    for (const double x : {-6.0, 0.0, 6.0}) s.circle(x, 4, 1).fill(GOLD);
}
void heart(Sketch& s, Taste&) {
    s.blob({{0, -4}, {5, -9}, {10, -5}, {7, 2}, {0, 10}, {-7, 2}, {-10, -5}, {-5, -9}}).solid(LACQUER.lighter(0.1));
}
void bag(Sketch& s, Taste& t) {
    s.blob({{-4, -6}, {4, -6}, {9, 3}, {6, 10}, {-6, 10}, {-9, 3}})
        .solid(t.colour(EARTH).darker(0.1))
        .blob({{-5, -11}, {0, -9}, {5, -11}, {3, -6}, {-3, -6}})
        .solid(t.colour(EARTH), INK, 1.1);
    // The string lies on y = -6, where the neck and the body of the bag meet, and hides the seam.
    // The body is a shade darker than the neck, so the two can be told apart in any colour.
    s.line({{-5, -6}, {5, -6}}).draw(LACQUER, 2.4);
}
void letter(Sketch& s, Taste&) {
    s.box(-10, -7, 20, 14, 1.5)
        .solid(PARCHMENT)
        .line({{-9, -6}, {0, 2}, {9, -6}})
        .draw(INK, 1.3)
        .circle(0, 2.5, 3)
        .solid(LACQUER, INK, 0.9);
}
void house(Sketch& s, Taste&) {
    s.box(-7, -1, 14, 10)
        .solid(PARCHMENT)
        .box(-2, 3, 4, 6)
        .fill(WOOD)
        .blob({{-12, 0}, {-6, -5}, {0, -11}, {6, -5}, {12, 0}, {0, -2}})
        .solid(LACQUER);
}
void flower(Sketch& s, Taste& t) {
    for (int i = 0; i < 5; ++i) {
        // Five petals at steps of 72 degrees fill the circle. Each is placed 6 units out and
        // turned around the middle, so the placement has to be undone before the next one, or the
        // turns would add up.
        s.at(0, 0, 1, i * 72.0);
        s.oval(0, -6, 3.6, 5).solid(t.colour(Colour::of(0xD98F94)), INK, 1);
        s.back();
    }
    s.circle(0, 0, 2.8).solid(GOLD, INK, 0.9);
}
void mapleLeaf(Sketch& s, Taste&) {
    // The stem goes first so that the leaf covers its upper end; the vein is then drawn on top of
    // the leaf.
    s.line({{0, 3}, {1, 11}}).draw(INK, 2);
    s.star(0, -2, 10, 5).solid(LACQUER.lighter(0.15), INK, 1.2).line({{0, 3}, {0, -8}}).draw(GOLD, 1);
}
void earOfRice(Sketch& s, Taste&) {
    s.line({{-3, 11}, {-1, 0}, {3, -9}}).draw(INK, 2);
    // The grains are set by hand to both sides of the stalk, which was drawn before them so that
    // they hide parts of it.
    for (const Point p : {Point{4, -10}, {-2, -6}, {6, -4}, {-4, -1}, {4, 1}, {-5, 4}, {2, 6}})
        s.oval(p.x, p.y, 2.4, 3.4).solid(GOLD.lighter(0.1), INK, 0.9);
}
void persimmon(Sketch& s, Taste&) {
    s.oval(0, 2, 10, 8.5).solid(ORANGE, INK, 1.2);
    s.star(0, -5, 6, 4).solid(JADE, INK, 0.9);
}
void snowflake(Sketch& s, Taste& t) {
    // Three turns are enough for six arms, as each bar runs through the middle from -10 to 10 and
    // carries a barb at both ends.
    for (const int turn : {0, 60, 120}) {
        s.at(0, 0, 1, turn);
        s.line({{0, -10}, {0, 10}}).line({{-3, -8}, {0, -5}, {3, -8}}).line({{-3, 8}, {0, 5}, {3, 8}});
        // White needs an edge to be seen on a light ground: 4 units of ink under 2 of colour leave
        // 1 on each side. The draw that is passed `true` is followed by another for the same path,
        // so the lines needn't be listed twice.
        s.draw(INK, 4, true).draw(t.colour(WHITE), 2);
        s.back();
    }
}
void lightning(Sketch& s, Taste& t) {
    s.shape({{3, -11}, {-7, 1}, {-1, 1}, {-3, 11}, {7, -2}, {1, -2}}).solid(t.colour(GOLD.lighter(0.3)));
}
void gust(Sketch& s, Taste& t) {
    // These two curves aren't painted yet; they join the third one below, and a single pair of
    // strokes goes over all three.
    s.curve({{-10, -4}, {2, -4}, {6, -7}, {2, -9}}).curve({{-10, 0}, {6, 0}, {10, -3}, {7, -6}});
    s.curve({{-10, 4}, {2, 4}, {6, 7}, {2, 9}}).draw(INK, 4, true).draw(t.colour(WHITE), 2);
}
void bowShot(Sketch& s, Taste& t) {
    // Bow, string, shaft and head are laid over each other in this order, so the arrow lies in
    // front. Its tip at 13 is the farthest point of the icon to the right.
    s.curve({{2, -10}, {9, 0}, {2, 10}}).draw(INK, 4.4, true).draw(t.colour(WOOD_LIGHT), 2.6);
    s.line({{2, -10}, {-3, 0}, {2, 10}}).draw(WHITE, 1);
    s.line({{-5, 0}, {10, 0}}).draw(INK, 3.4, true).draw(STEEL, 1.6);
    s.shape({{13, 0}, {8, -3}, {8, 3}}).solid(STEEL, INK, 1);
}
// Also used by torch, which shrinks it, so a change here alters the torch as well.
void fire(Sketch& s, Taste&) {
    s.blob({{0, -12}, {5, -4}, {8, 2}, {4, 10}, {-4, 10}, {-8, 2}, {-4, -3}})
        .solid(LACQUER.lighter(0.15))
        .blob({{0, -3}, {4, 4}, {2, 9}, {-2, 9}, {-4, 4}})
        .fill(GOLD.lighter(0.3));
}
void arrows(Sketch& s, Taste&) {
    s.shape({{0, -11}, {8, -2}, {3, -2}, {3, 10}, {-3, 10}, {-3, -2}, {-8, -2}}).solid(JADE.lighter(0.1));
}
void speech(Sketch& s, Taste&) {
    s.blob({{-10, -3}, {-6, -9}, {6, -9}, {10, -3}, {6, 3}, {0, 4}, {-6, 10}, {-5, 3}}).solid(WHITE);
    for (const double x : {-4.0, 0.0, 4.0}) s.circle(x, -3, 1.2).fill(INK);
}
void note(Sketch& s, Taste&) {
    s.line({{-4, 6}, {-4, -8}, {6, -10}, {6, 4}})
        .draw(INK, 3.2)
        .line({{-4, 6}, {-4, -8}, {6, -10}, {6, 4}})
        .draw(GOLD, 1.8);
    s.oval(-6.4, 6.4, 3.4, 2.6).solid(GOLD, INK, 1).oval(3.6, 4.4, 3.4, 2.6).solid(GOLD, INK, 1);
}
// What the closed and the open lock have in common. The shackle is passed in as points and painted
// first, so that the body, which begins at y = -1, hides any end that reaches down to 0.
void padlock(Sketch& s, const std::vector<Point>& shackle) {
    s.line(shackle).draw(INK, 4).line(shackle).draw(SLATE.lighter(0.3), 2);
    s.box(-8, -1, 16, 11, 2).solid(GOLD).circle(0, 3.5, 1.8).fill(INK);
}
void lock(Sketch& s, Taste&) { padlock(s, {{-5, 0}, {-5, -6}, {0, -10}, {5, -6}, {5, 0}}); }
// The left end still goes into the body at (3, 0), but the right one stops at (11, -2), above the
// body and beyond its side at 8, and so hangs free.
void openLock(Sketch& s, Taste&) { padlock(s, {{3, 0}, {3, -6}, {7, -10}, {11, -6}, {11, -2}}); }
void rice(Sketch& s, Taste&) {
    s.blob({{-9, 1}, {9, 1}, {5, 9}, {-5, 9}})
        .solid(SLATE)
        .blob({{-8, 1}, {-4, -6}, {0, -8}, {5, -6}, {8, 1}})
        .solid(WHITE);
}
void snack(Sketch& s, Taste& t) {
    const Colour colour = t.colour(WOOD_LIGHT);
    // Two balls above three. Each is painted on its own so that it keeps its full outline:
    // neighbours are 5.4 apart and 6.8 wide, and in one path they would share it. The bowl comes
    // last, in front of the lower row.
    for (const auto& [x, y] : {std::pair{-2.7, -6.0}, {2.7, -6.0}, {-5.4, -1.5}, {5.4, -1.5}, {0.0, -1.5}})
        s.circle(x, y, 3.4).solid(colour, INK, 1);
    s.blob({{-10, 1}, {10, 1}, {6, 9}, {-6, 9}}).solid(PARCHMENT);
}
void helmet(Sketch& s, Taste&) {
    // The plume, then the neck guard, then the dome: the dome rises to -8 and hides the foot of
    // the plume at -7. The band at the end covers the edge between dome and guard.
    s.blob({{0, -7}, {1, -12}, {7, -11}, {4, -7}}).solid(LACQUER.lighter(0.1), INK, 1);
    s.shape({{-9, 1}, {-10, 10}, {-5, 9}, {-4, 2}, {4, 2}, {5, 9}, {10, 10}, {9, 1}}).solid(STEEL.darker(0.3));
    s.blob({{-9, 2}, {-7, -5}, {0, -8}, {7, -5}, {9, 2}, {0, 2}}).solid(STEEL);
    s.box(-9.5, 0, 19, 3, 1).solid(GOLD, INK, 1);
}
void cuirass(Sketch& s, Taste&) {
    s.shape({{-4, -10}, {0, -7}, {4, -10}, {8, -8}, {6, 2}, {8, 10}, {-8, 10}, {-6, 2}, {-8, -8}}).solid(STEEL);
    // The shoulder pieces are painted after the breastplate so that they lie over its upper
    // corners.
    s.oval(-8, -6, 3.4, 3.8).solid(LACQUER, INK, 1).oval(8, -6, 3.4, 3.8).solid(LACQUER, INK, 1);
    s.box(-6.5, 2, 13, 3).solid(LACQUER, INK, 1).circle(0, -2.5, 2.6).solid(GOLD, INK, 0.9);
}
void bracer(Sketch& s, Taste&) {
    // One tilt of 25 degrees for the whole piece; the points inside are those of an upright
    // bracer.
    s.at(0, 0, 1, 25);
    s.shape({{-7, -9}, {7, -9}, {4.5, 9}, {-4.5, 9}}).solid(STEEL);
    s.box(-7.5, -10, 15, 3.4, 1).solid(GOLD, INK, 1).box(-5.5, 7, 11, 3.4, 1).solid(GOLD, INK, 1);
    s.circle(0, 0, 2.4).solid(LACQUER, INK, 0.9);
    s.back();
}
void boot(Sketch& s, Taste&) {
    s.shape({{-7, -8}, {2, -8}, {2, 2}, {10, 5}, {10, 9}, {-7, 9}}).solid(EARTH.darker(0.2));
    s.box(-8, -10, 11, 4, 1).solid(GOLD, INK, 1).box(-7.5, 8, 18, 2.6, 1).solid(PARCHMENT, INK, 1);
}
void ring(Sketch& s, Taste& t) {
    s.circle(0, 3, 6.5).draw(INK, 5, true).draw(GOLD, 2.8);
    // At 0.55 of its size the gem reaches from about -11 to -0.5, and so covers the top of the
    // hoop at -3.5. It gets the same taste, so the thing's colour goes to the stone and the hoop
    // stays gold.
    s.at(0, -6, 0.55);
    gem(s, t);
    s.back();
}
void necklace(Sketch& s, Taste& t) {
    s.oval(0, -4, 8, 8).draw(INK, 3.4, true).draw(GOLD, 1.6);
    // The chain reaches down to y = 4 and the shrunken gem starts at about 1, so the stone hides
    // the lowest part of the chain and seems to hang from it.
    s.at(0, 6, 0.55);
    gem(s, t);
    s.back();
}
void pill(Sketch& s, Taste& t) {
    constexpr Colour colours[]{LACQUER, JADE, GOLD, PLUM};
    // The 4 has to match the length of `colours`, since below(4) is used as the index and gives 0
    // to 3.
    const Colour c = t.colour(colours[t.whim.below(4)]).lighter(0.15);
    // The glow must come before the dish and the ball, or it would lie over them as a haze.
    s.glow(0, -1, 12, c).oval(0, 7, 9, 3).solid(PARCHMENT, INK, 1).circle(0, -1, 7).solid(c);
    s.oval(-2.5, -4, 2, 1.4).fill(WHITE.faded(0.7));
}
void lasso(Sketch& s, Taste&) {
    // The whole rope is painted in ink first and then again, narrower, in its own colour. Done
    // piece by piece, the ink of the loop would cut across the loose end where they meet.
    for (const auto& [colour, width] : {std::pair{INK, 4.6}, std::pair{WOOD_LIGHT.lighter(0.35), 2.6}})
        s.line({{-6, 3}, {-9, 9}, {2, 11}}).draw(colour, width).oval(1, -2, 9, 6.5).draw(colour, width);
}
void commandTablet(Sketch& s, Taste& t) {
    // The tassel goes below the tablet, from 8 to 13, and its upper end meets the tablet's lower
    // edge.
    s.line({{0, 8}, {0, 13}}).draw(INK, 4, true).draw(LACQUER, 2.2);
    s.shape({{0, -12}, {6.5, -7}, {6.5, 8}, {-6.5, 8}, {-6.5, -7}}).solid(t.colour(GOLD.darker(0.12)), INK, 1.2);
    s.box(-3, -4, 6, 9, 1).solid(LACQUER, INK, 0.9).circle(0, -7.5, 1.3).fill(INK);
}
void bars(Sketch& s, Taste& t) {  // of iron, unless told otherwise
    // The two lower bars come first and the third rests on them: they span y from 2 to 10, it
    // spans -6 to 2. With the half width growing from 4 to 6, the lower two touch at x = 0.
    for (const Point at : {Point{-6, 6}, Point{6, 6}, Point{0, -2}})
        s.shape({{at.x - 4, at.y - 4}, {at.x + 4, at.y - 4}, {at.x + 6, at.y + 4}, {at.x - 6, at.y + 4}})
            .solid(t.colour(SLATE.darker(0.15)), INK, 1);
}
void cauldron(Sketch& s, Taste&) {
    // The legs and the flame are painted before the bowl and its rim, so the bowl hides the tops
    // of the legs and the rim, from -5 to -2, hides the foot of the flame.
    s.line({{-5, 5}, {-7, 11}}).line({{5, 5}, {7, 11}}).draw(INK, 3.6, true).draw(GOLD.darker(0.3), 1.8);
    s.blob({{0, -12}, {4, -6}, {0, -3}, {-4, -6}}).solid(LACQUER.lighter(0.2), INK, 0.8);
    s.blob({{-8, -3}, {8, -3}, {9, 3}, {4, 8}, {-4, 8}, {-9, 3}}).solid(GOLD.darker(0.25), INK, 1);
    s.box(-10, -5, 20, 3, 1).solid(GOLD, INK, 0.9).circle(0, 2.5, 2).solid(JADE, INK, 0.8);
}

void logs(Sketch& s, Taste&) {
    for (const Point at : {Point{-3, 5}, Point{3, 5}, Point{0, -2}}) {
        // The log is moved to its place by `at`, so the slant of 8 degrees turns it around its own
        // middle and the pile keeps its shape.
        s.at(at.x, at.y, 1, -8);
        s.box(-8, -3.4, 15, 6.8, 3).solid(WOOD_LIGHT, INK, 1).oval(7, 0, 2.6, 3.4).solid(EARTH, INK, 0.9);
        s.back();
    }
}
void ticket(Sketch& s, Taste& t) {
    s.at(0, 0, 1, -14);
    s.box(-11, -6, 22, 12, 1.5).solid(t.colour(PARCHMENT)).star(-3.5, 0, 4, 5).solid(GOLD, INK, 0.8);
    // Three dashes, each 1.8 long with gaps of 1.2, mark the line where the stub is torn off. They
    // are drawn inside the tilt, so they slant with the ticket.
    for (const double y : {-4.0, -1.0, 2.0}) s.line({{5, y}, {5, y + 1.8}}).draw(INK, 1);
    s.back();
}
void boat(Sketch& s, Taste&) {
    s.line({{0, 4}, {0, -11}}).draw(INK, 1.8).shape({{1, -11}, {9, 1}, {1, 1}}).solid(PARCHMENT, INK, 1);
    s.shape({{-1, -8}, {-7, 1}, {-1, 1}}).solid(LACQUER, INK, 1);
    // The hull is painted last; its upper edge at 3 hides the foot of the mast at 4.
    s.blob({{-11, 3}, {11, 3}, {7, 9}, {-7, 9}}).solid(WOOD_LIGHT);
}
void redPacket(Sketch& s, Taste& t) {
    // The paper is red in any case. A given colour goes to the flap and the seal instead, which
    // are gold without one.
    s.box(-7, -11, 14, 22, 1.5).solid(LACQUER.lighter(0.1));
    s.shape({{-7, -11}, {7, -11}, {0, -4}})
        .solid(t.colour(GOLD), INK, 1)
        .circle(0, 3, 3.6)
        .solid(t.colour(GOLD), INK, 1);
}
void bun(Sketch& s, Taste&) {
    s.blob({{-10, 7}, {-9, -2}, {0, -9}, {9, -2}, {10, 7}, {0, 9}}).solid(WHITE);
    // The creases fan out from the top: for x = 5 the curve passes (3.5, -4) and ends at (5, 0),
    // while for x = 0 it is a straight line down.
    for (const double x : {-5.0, 0.0, 5.0}) s.curve({{0, -7}, {x * 0.7, -4}, {x, 0}}).draw(INK.faded(0.6), 1);
}
void snowball(Sketch& s, Taste&) {
    s.circle(0, 0, 9.5).solid(WHITE).oval(2, 5, 5, 2.4).fill(SLATE.faded(0.35)).circle(-3, -3, 1).circle(3, -1, 1);
    // Paints the two small dents that were added to the path at the end of the line above.
    s.fill(SLATE.faded(0.4));
}
void coat(Sketch& s, Taste& t) {
    // The outline stands alone because of its length; the solid that follows paints it.
    s.shape({{-4, -10}, {4, -10}, {12, 2}, {8, 5}, {6, 2}, {6, 10}, {-6, 10}, {-6, 2}, {-8, 5}, {-12, 2}});
    s.solid(t.colour(SLATE))
        .line({{0, -9}, {0, 10}})
        .draw(PARCHMENT, 2)
        .box(-5, -11, 10, 3, 1)
        .solid(PARCHMENT, INK, 1);
}
void woollyCap(Sketch& s, Taste& t) {
    s.blob({{-9, 4}, {-7, -5}, {0, -8}, {7, -5}, {9, 4}}).solid(t.colour(JADE)).circle(0, -9, 3).solid(WHITE, INK, 1);
    // The brim covers the lower edge of the cap, so it has to follow it.
    s.box(-10, 3, 20, 5, 2).solid(PARCHMENT, INK, 1);
}
void muffler(Sketch& s, Taste& t) {
    const Colour wool = t.colour(LACQUER);
    // The hanging end goes first and is darker, so that the part round the neck lies in front of
    // it and the two don't run together.
    s.box(2, -1, 5, 12, 1).solid(wool.darker(0.2)).line({{2.5, 8}, {6.5, 8}}).draw(PARCHMENT, 1.4);
    s.blob({{-10, -5}, {0, -2}, {10, -5}, {9, 1}, {0, 4}, {-9, 1}}).solid(wool);
}
void mitten(Sketch& s, Taste& t) {
    // Hand and thumb are two shapes in one path, painted by a single solid in the same wool; the
    // cuff is added over the wrist.
    s.blob({{-6, 5}, {-7, -5}, {-2, -11}, {4, -8}, {5, 5}}).blob({{4, 2}, {10, -5}, {11, 0}, {5, 6}});
    s.solid(t.colour(LACQUER)).box(-7, 5, 13, 5, 1.5).solid(WHITE, INK, 1);
}
void cane(Sketch& s, Taste& t) {
    const std::vector<Point> crook{{-3, 11}, {-3, -5}, {1, -10}, {6, -6}, {6, -2}};
    s.curve(crook).draw(INK, 6, true).draw(WHITE, 4);
    // The stripes are short slanting strokes at points picked by hand along the crook. They don't
    // follow from `crook`, so whoever bends it has to move them too.
    for (const Point at : {Point{-3, 7}, {-3, 2}, {-3, -3}, {1, -9}, {6, -4}})
        s.line({{at.x - 1.6, at.y + 1}, {at.x + 1.6, at.y - 1}}).draw(t.colour(LACQUER), 1.8);
}
void bell(Sketch& s, Taste&) {
    // The clapper reaches from 5.6 to 10.4 and goes first; the bell then covers it down to 7, and
    // just the lower part peeps out.
    s.circle(0, 8, 2.4).solid(GOLD, INK, 1);
    s.blob({{0, -10}, {5, -6}, {6, 2}, {9, 7}, {-9, 7}, {-6, 2}, {-5, -6}}).solid(STEEL);
    s.line({{-6.5, 3}, {6.5, 3}}).draw(INK.faded(0.6), 1);
}
void candle(Sketch& s, Taste&) {
    s.box(-3.5, -4, 7, 13, 1).solid(LACQUER.lighter(0.1)).oval(0, 9, 8, 2.4).solid(GOLD, INK, 1);
    s.blob({{0, -12}, {2.4, -7}, {0, -4.5}, {-2.4, -7}}).solid(GOLD.lighter(0.4), INK, 0.9);
}
void wreath(Sketch& s, Taste&) {
    // With a radius of 7.5 and ink 6.4 wide, the ring covers from 4.3 to 10.7 units out and leaves
    // the middle open.
    s.circle(0, 0, 7.5).draw(INK, 6.4, true).draw(JADE, 4.4);
    for (const Point at : {Point{-7, -2}, {6, -5}, {5, 5}}) s.circle(at.x, at.y, 1.6).solid(LACQUER, INK, 0.7);
    s.shape({{0, 7}, {-5, 4}, {-5, 10}}).shape({{0, 7}, {5, 4}, {5, 10}}).solid(LACQUER.lighter(0.1), INK, 0.9);
}
void dust(Sketch& s, Taste& t) {
    // The grains in the air are lighter still than the heap, so both shades follow from one colour
    // and keep their distance when it changes.
    const Colour grain = t.colour(SLATE).lighter(0.25);
    s.blob({{-11, 8}, {-4, 0}, {0, -4}, {5, 1}, {11, 8}}).solid(grain);
    for (const Point at : {Point{-5, -5}, {4, -7}, {8, -2}}) s.star(at.x, at.y, 2.6, 4, 0.4).fill(grain.lighter(0.4));
}
void willow(Sketch& s, Taste&) {
    const std::vector<Point> twig{{-8, -10}, {3, -7}, {5, 2}, {3, 11}};
    s.curve(twig).draw(INK, 2.8, true).draw(WOOD_LIGHT, 1.4);
    // The leaves are placed by hand around the twig and painted after it, so they cover it where
    // they overlap.
    for (const Point at : {Point{-3, -5}, {1, -11}, {0, -2}, {9, -4}, {1, 4}, {9, 3}, {0, 9}, {7, 9}})
        s.oval(at.x, at.y, 1.9, 3.6).solid(JADE.lighter(0.15), INK, 0.8);
}
void root(Sketch& s, Taste&) {
    // All four root hairs are one path, stroked together below, so the ink of one doesn't cross
    // the colour of another. The body of the root is painted afterwards and hides their inner
    // ends.
    s.line({{-1, 0}, {-7, 10}}).line({{1, 0}, {6, 11}}).line({{-3, -3}, {-9, 1}}).line({{3, -3}, {9, 0}});
    s.draw(INK, 4.4, true).draw(EARTH, 2.6).oval(0, -2, 4.6, 6).solid(EARTH);
    s.oval(-3, -10, 2, 3).oval(3, -10, 2, 3).solid(JADE, INK, 0.9);
}
void inkStick(Sketch& s, Taste&) {
    s.at(0, 0, 1, 30);
    s.box(-4, -11, 8, 22, 1).solid(INK.lighter(0.15)).box(-2, -8, 4, 10, 1).draw(GOLD, 1.2);
    s.back();
}
void torch(Sketch& s, Taste& t) {
    s.shape({{-3, 0}, {3, 0}, {1.5, 12}, {-1.5, 12}}).solid(WOOD_LIGHT);
    // Shrunk to 0.65 and moved up by 5, the flame reaches from -12.8 to 1.5. Its foot therefore
    // overlaps the handle, which starts at 0.
    s.at(0, -5, 0.65);
    fire(s, t);
    s.back();
}
void firework(Sketch& s, Taste&) {
    s.line({{0, 0}, {0, 12}}).draw(INK, 2.4, true).draw(WOOD_LIGHT, 1.2);
    // Two stars of nine points share one middle, a bright one on a larger red one, and cover the
    // top of the stick, which was drawn up to (0, 0).
    s.star(0, -3, 10, 9, 0.55).solid(LACQUER.lighter(0.15), INK, 0.9).star(0, -3, 5.5, 9, 0.5).fill(GOLD.lighter(0.3));
}
void wisp(Sketch& s, Taste& t) {
    const Colour glow = t.colour(SLATE).lighter(0.3);
    // The halo lies behind the body and takes the same colour, so a recoloured wisp also shines in
    // its new colour.
    s.glow(0, 1, 13, glow).blob({{4, -12}, {3, -5}, {8, 2}, {4, 9}, {-4, 9}, {-8, 2}, {-4, -5}}).solid(glow);
    s.circle(-2.5, 2, 1.3).circle(2.5, 2, 1.3).fill(INK);
}
void stall(Sketch& s, Taste&) {
    s.box(-9, 2, 18, 8, 1).solid(WOOD_LIGHT).line({{-8, 2}, {-8, -5}}).line({{8, 2}, {8, -5}}).draw(INK, 2);
    for (int i = 0; i < 4; ++i) {
        // The stripes start at -11, -5.5, 0 and 5.5. At the lower edge each is 5.5 wide, so they
        // join without gaps and end at 11; at the top they are 4 wide. The awning ends at y = -3
        // and hides the tops of the posts at -5.
        const double x = -11 + i * 5.5;
        s.shape({{x + 1, -10}, {x + 5, -10}, {x + 5.5, -3}, {x, -3}}).solid(i % 2 ? PARCHMENT : LACQUER, INK, 0.9);
    }
    s.circle(-4, 0, 2.4).solid(ORANGE, INK, 0.8).circle(1, 0, 2.4).solid(JADE, INK, 0.8);
    s.circle(5.5, 0, 2.4).solid(GOLD, INK, 0.8);
}
void calendar(Sketch& s, Taste&) {
    s.box(-9, -8, 18, 18, 1.5).solid(PARCHMENT).box(-9, -9, 18, 5, 1.5).solid(LACQUER, INK, 1);
    for (const double y : {-1.0, 3.0, 7.0})
        for (const double x : {-5.0, 0.0, 5.0}) s.circle(x, y, 1).fill(INK.faded(0.6));
    // The tick goes on last, across the dots that stand for days.
    s.line({{-2, 3}, {0, 5.5}, {5, -1}}).draw(LACQUER, 2);
}
void spear(Sketch& s, Taste& t) {
    s.at(0, 0, 1, 45);
    s.line({{0, 13}, {0, -6}}).draw(INK, 3, true).draw(WOOD_LIGHT, 1.6);
    // The head goes over the shaft, which ends at -6 inside it, between the tip at -14 and the
    // socket at -4.
    s.shape({{0, -14}, {2.6, -8}, {0, -4}, {-2.6, -8}}).solid(t.colour(STEEL).lighter(0.25), INK, 1);
    s.line({{0, -4}, {3, 0}}).line({{0, -4}, {-3, 0}}).draw(LACQUER, 1.8);
    s.back();
}
void halberd(Sketch& s, Taste& t) {
    spear(s, t);
    // spear has undone its own turn by now, so the same 45 degrees are set again for the side
    // blade. If the turn in spear changes, this one has to change with it, or the blade leaves the
    // shaft.
    s.at(0, 0, 1, 45);
    s.blob({{1, -9}, {7, -12}, {8, -5}, {6, 1}, {1, -4}}).solid(t.colour(STEEL).lighter(0.25), INK, 1);
    s.back();
}
void fang(Sketch& s, Taste&) {
    // The gold mount spans -11 to -7 and covers the flat upper end of the tooth at -9.
    s.blob({{-7, -9}, {6, -9}, {6, 0}, {-4, 11}, {-2, 0}}).solid(WHITE).box(-8, -11, 15, 4, 1.5).solid(GOLD, INK, 1);
}
void pony(Sketch& s, Taste& t) { horseOf(s, t.colour(CHESTNUT)); }
void steed(Sketch& s, Taste& t) {  // one that has a name wears a bridle
    pony(s, t);
    // The bridle is drawn over the finished pony, so its points go with the head in horseOf.
    s.line({{5, -8}, {7, 1}}).line({{-1, -4}, {6, -4}}).draw(GOLD, 1.8);
}

struct Thing {
    // Looked up anywhere in the name, not just at its start, and compared with the name in lower
    // case, so it has to be in lower case itself: an entry with a capital would never be found.
    std::string_view word;
    Draw draw;
};
// The first word found in the name counts, so the particular ones stand before the general ones.
constexpr Thing THINGS[] = {{"monkeyyearpanel", monkey},
                            {"platform_thr", star},
                            {"platform_", gem},
                            {"bluediamond", gem},
                            {"bluevip_blue_", gem},
                            {"qqyellowicon", gem},
                            {"websiteicon", gem},
                            {"spell_ice", snowflake},
                            {"spell_lightning", lightning},
                            {"spell_wind", gust},
                            {"spell_bow", bowShot},
                            {"arrowicon", bowShot},
                            {"shellicon", fire},
                            {"magicicon", lightning},
                            {"assisticon", sword},
                            {"hero_chip1", bowShot},
                            {"hero_chip2", fire},
                            {"hero_chip3", lightning},
                            {"hero_chip4", sword},
                            {"hero_chip", wisp},
                            {"pub_soul_1", bowShot},
                            {"pub_soul_2", fire},
                            {"pub_soul_3", lightning},
                            {"pub_soul_4", sword},
                            {"pub_soul", wisp},
                            {"artifact_item1", flag},
                            {"artifact_item2", wreath},
                            {"artifact_item3", bowShot},
                            {"collection/soul", wisp},
                            {"store_key", key},
                            {"newarenabox", chest},
                            {"guildwarrank_box", chest},
                            {"arenaactive_box", chest},
                            {"mswarscene_prize", chest},
                            {"mswarscene_stagebox", chest},
                            {"prop/wood", logs},
                            {"prop/iron", bars},
                            {"prop/bars", bars},
                            {"prop/ticket", ticket},
                            {"boat", boat},
                            {"marketstall", stall},
                            {"specialequip/10930", bars},
                            {"specialequip/10940", snowflake},
                            {"specialequip/10910", fang},
                            {"specialequip/5002", pill},
                            {"herosoul", wisp},
                            {"giftbox/bag", bag},
                            {"giftbox/card", card},
                            {"giftbox/47", card},
                            {"calendar", calendar},
                            {"prop/redpacket", redPacket},
                            {"prop/bun", bun},
                            {"prop/snowball", snowball},
                            {"prop/coat", coat},
                            {"prop/woollycap", woollyCap},
                            {"prop/muffler", muffler},
                            {"prop/mitten", mitten},
                            {"/cane", cane},
                            {"collection/bell", bell},
                            {"collection/candle", candle},
                            {"wreath", wreath},
                            {"prop/dust", dust},
                            {"prop/willow", willow},
                            {"prop/root", root},
                            {"prop/inkstick", inkStick},
                            {"prop/torch", torch},
                            {"prop/firework", firework},
                            {"/snack", snack},
                            {"/cake", cake},
                            {"pony", pony},
                            {"steed", steed},
                            {"mapleleaf", mapleLeaf},
                            {"autumnexchange_13", mapleLeaf},
                            {"earofrice", earOfRice},
                            {"autumnexchange_14", earOfRice},
                            {"persimmon", persimmon},
                            {"autumnexchange_15", persimmon},
                            {"dropbag", bag},
                            {"expeditionmain_city", house},
                            {"expeditioninfo_token", scroll},
                            {"rightdoor", house},
                            {"duplicatescene_prizemoney", silver},
                            {"duplicatescene_prizegongxun", shield},
                            {"duplicatescene_prize", chest},
                            {"winetalk_xian", snack},
                            {"mooncake_gold", coin},
                            {"mooncake", cake},
                            {"chariot_car", chariot},
                            {"_basket", basket},
                            {"_backbtn", house},
                            {"backbefor", house},
                            {"battle_148", boat},
                            {"_event1", lantern},
                            {"_event2", chest},
                            {"_event3", sword},
                            {"_event4", bag},
                            {"lock_open", openLock},
                            {"mw_unlock", openLock},
                            {"_lock", lock},
                            {"battle_1", silver},
                            {"smallyuanbao", coin},
                            {"banks_1", gem},
                            {"banks_2", gem},
                            {"banks_3", pill},
                            {"yuanbao", silver},
                            {"prop/badge3", shield},
                            {"prop/badge", commandTablet},
                            {"badge", shield},
                            {"book", book},
                            {"skill", fire},
                            {"award", chest},
                            {"reward", chest},
                            {"soldier", helmet},
                            {"helmet", helmet},
                            {"cuirass", cuirass},
                            {"bracer", bracer},
                            {"boots", boot},
                            {"signet", ring},
                            {"necklace", necklace},
                            {"pill", pill},
                            {"pearl", pill},
                            {"cdk", chest},
                            {"scrollrope", lasso},
                            {"scroll", scroll},
                            {"tax_order", scroll},
                            {"polysoul_merge", cauldron},
                            {"legendicon/1", spear},
                            {"legendicon/2", halberd},
                            {"legendicon", famousSword},
                            {"peerless/2", spear},
                            {"peerless", famousSword},
                            {"pet_figure", horse},
                            {"silver", silver},
                            {"jinbi", coin},
                            {"gold", coin},
                            {"money", coin},
                            {"coin", coin},
                            {"tax", coin},
                            {"bank", ingot},
                            {"recharge", ingot},
                            {"charge", ingot},
                            {"vip", star},
                            {"star", star},
                            {"exp", star},
                            {"horse", horse},
                            {"mount", horse},
                            {"bossgift", chest},
                            {"boss", skull},
                            {"monsterblood", heart},
                            {"monsterequip", shield},
                            {"monsterharm", sword},
                            {"monster", skull},
                            {"die", skull},
                            {"kill", skull},
                            {"egg", egg},
                            {"card", card},
                            {"poker", card},
                            {"dice", dice},
                            {"monopoly", dice},
                            {"wheel", wheel},
                            {"turn", wheel},
                            {"plate", wheel},
                            {"wine", cup},
                            {"pub", cup},
                            {"cup", cup},
                            {"drum", drum},
                            {"fight", sword},
                            {"battle", sword},
                            {"arena", sword},
                            {"attack", sword},
                            {"sword", sword},
                            {"weapon", sword},
                            {"pvp", sword},
                            {"war", flag},
                            {"union", flag},
                            {"guild", flag},
                            {"vexil", flag},
                            {"flag", flag},
                            {"league", flag},
                            {"defen", shield},
                            {"equip", shield},
                            {"armor", shield},
                            {"gift", chest},
                            {"box", chest},
                            {"prize", chest},
                            {"treasure", chest},
                            {"bag", bag},
                            {"mall", bag},
                            {"shop", bag},
                            {"store", bag},
                            {"buy", bag},
                            {"mail", letter},
                            {"letter", letter},
                            {"invite", letter},
                            {"notice", scroll},
                            {"task", scroll},
                            {"rule", scroll},
                            {"daily", scroll},
                            {"list", scroll},
                            {"record", scroll},
                            {"fire", fire},
                            {"blood", heart},
                            {"love", heart},
                            {"heart", heart},
                            {"valentine", heart},
                            {"stone", gem},
                            {"gem", gem},
                            {"jewel", gem},
                            {"jade", gem},
                            {"time", clock},
                            {"clock", clock},
                            {"cd", clock},
                            {"day", clock},
                            {"tree", tree},
                            {"apple", tree},
                            {"garden", tree},
                            {"farm", rice},
                            {"food", rice},
                            {"grain", rice},
                            {"granary", rice},
                            {"party", lantern},
                            {"lantern", lantern},
                            {"festival", lantern},
                            {"year", lantern},
                            {"autumn", lantern},
                            {"spring", flower},
                            {"flower", flower},
                            {"summer", flower},
                            {"hero", head},
                            {"role", head},
                            {"lord", head},
                            {"general", head},
                            {"friend", head},
                            {"user", head},
                            {"town", house},
                            {"home", house},
                            {"house", house},
                            {"city", house},
                            {"build", house},
                            {"up", arrows},
                            {"strong", arrows},
                            {"chat", speech},
                            {"talk", speech},
                            {"music", note},
                            {"sound", note},
                            {"lock", lock},
                            {"key", key},
                            {"rank", star},
                            {"sign", scroll}};

// For names without a known word. Entries can be added, as the length is taken from the array, but
// a new length can give names that land here another picture than before.
constexpr Draw ANYTHING[] = {lantern, scroll, chest, gem, flag, star, drum, flower, cup, coin, book, shield};

// The colour that a name speaks of. Numbered things differ in colour too, and so does "prop/badgeGuild" from a badge.
std::optional<Colour> colourIn(std::string_view name) {
    // These are compared with the name as it was written, so a capital is needed: "Red" is found
    // in "bagRed" but not in "featured". The first word in this list that fits decides, wherever
    // it stands in the name, so "DarkRed" is red.
    constexpr std::pair<std::string_view, Colour> words[] = {{"Red", LACQUER},
                                                             {"Green", JADE},
                                                             {"Yellow", GOLD.lighter(0.1)},
                                                             {"White", WHITE.darker(0.1)},
                                                             {"Blue", SLATE.lighter(0.1)},
                                                             {"Purple", PLUM},
                                                             {"Orange", ORANGE},
                                                             {"Dark", INK.lighter(0.25)}};
    for (const auto& [word, colour] : words)
        if (name.find(word) != name.npos) return colour;
    // Where the digits at the end of the name begin. A name without any gives its full length. One
    // made up of digits gives 0, since npos + 1 wraps round to 0.
    const size_t digits = name.find_last_not_of("0123456789") + 1;
    while (name.size() > digits + 1 && name.ends_with('0')) name.remove_suffix(1);  // 10930 and 10940 are different too
    // Just the last digit that is left counts. 10930 shrinks to 1093 and gives 3 + 7 = 10, 10940
    // gives 11, so they are neighbours in HUES, while 12 and 22 share a colour. One digit is kept
    // in any case, so a lone 0 gives 7. The remainder keeps the index within HUES.
    if (digits < name.size()) return HUES[size_t(name.back() - '0' + 7) % std::size(HUES)];
    // What follows the first slash. Without a slash, npos + 1 is 0 and the key is the whole name,
    // which the length test below then rules out.
    const std::string_view key = name.substr(name.find('/') + 1);
    // A capital after the slash marks a variant: "prop/badgeGuild" gets a hue of its own, while
    // "prop/badge" keeps the usual colour of its shape.
    const bool isParticular =
        key.size() < name.size() && std::ranges::any_of(key, [](unsigned char c) { return std::isupper(c); });
    // Seeded by the key and not by the whole name, so the same key gets the same hue in any
    // folder.
    if (isParticular) return HUES[Whim(key).below(std::size(HUES))];
    // Nothing in the name speaks of a colour, so the draw function's usual one is used.
    return {};
}

}  // namespace

void glyph(Sketch& s, std::string_view name, double x, double y, double size, std::optional<Colour> own) {
    constexpr std::string_view SMALL = "smallProp_";  // a thing's small picture shows what its large one does
    // "smallProp_badge3" is drawn as "prop/badge3". Going through glyph again, rather than just
    // changing the word to look for, gives both sizes the same seed and colour too. The new name
    // can't start with the prefix, so this happens once.
    if (name.starts_with(SMALL)) return glyph(s, "prop/" + std::string(name.substr(SMALL.size())), x, y, size, own);
    // The lowered copy serves the search for words alone. The seed and colourIn need the name with
    // its capitals.
    std::string small(name);
    // The parameter is an unsigned char because tolower isn't defined for negative values, which a
    // plain char can hold.
    std::ranges::transform(small, small.begin(), [](unsigned char c) { return char(std::tolower(c)); });
    // The caller's colour goes before anything the name says; colourIn isn't even asked then.
    Taste taste{Whim(name), own ? own : colourIn(name)};
    // Takes the first entry that fits, so the order of THINGS decides. "clock" also contains
    // "lock" and "reward" contains "war"; they come out as a clock and a chest because those
    // entries stand earlier.
    const auto known =
        std::ranges::find_if(THINGS, [&](const Thing& thing) { return small.find(thing.word) != small.npos; });
    // The whim is asked here just when no word fits, and the same taste then goes on to the draw
    // function.
    const Draw draw = known != std::end(THINGS) ? known->draw : ANYTHING[taste.whim.below(std::size(ANYTHING))];
    // Everything the draw function does happens inside this placement, with `size` as the factor:
    // a radius of 10 becomes 20 at size 2. Draw functions that call `at` themselves have to pair
    // it with `back`, or the `back` below would undo their placement instead of this one.
    s.at(x, y, size);
    draw(s, taste);
    s.back();
}
