/*
 * Draws warriors, their mounts and the towers they man, from plain shapes in layers where later
 * ones cover earlier ones. The main routine lays down shadow, mount or legs, torso, head, arm with
 * weapon, and shield, moving the sketch's coordinates with at() and restoring them with back(), so
 * these calls must stay paired. Figures look to the right, stand on y = 0 and rise into negative
 * y. Busts reuse the head, and towers reuse the whole figure on top of a platform.
 */
#include "figures.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

constexpr Colour MANE = Colour::of(0x2E2320), HIDE = Colour::of(0x8A5F3C), GREY = Colour::of(0x8B8684),
                 STEEL = Colour::of(0xB9C0BF), SHAFT = Colour::of(0x6A4A2C);

// A step of 1 is one full stride, so callers can pass fractions such as i / 8.0, and 0 and 1 give
// the same pose.
double wave(double step) { return std::sin(2 * std::numbers::pi * step); }

// The hip stays at height -14 while the knee moves 3 and the foot 6 units per unit of swing. The
// wide ink line goes first and the narrower coloured one over it, which leaves an outline; both
// need the same points.
void leg(Sketch& s, double hipX, double swing, Colour colour, double lift) {
    s.line({{hipX, -14}, {hipX + swing * 3, -7}, {hipX + swing * 6, -1 - lift}}).draw(INK, 5.4);
    s.line({{hipX, -14}, {hipX + swing * 3, -7}, {hipX + swing * 6, -1 - lift}}).draw(colour, 3.4);
    s.oval(hipX + swing * 6 + 1.5, -1 - lift, 3, 1.7).fill(INK);
}

// Drawn around the hand at (0, 0). The caller has already turned the arm, so strike matters here
// for the bow alone.
void weapon(Sketch& s, Warrior::Weapon kind, Colour trim, double strike) {
    switch (kind) {
        case Warrior::NONE:
            return;
        case Warrior::SPEAR:
        case Warrior::HALBERD:
            s.line({{-12, 3}, {20, -4}}).draw(INK, 3).line({{-12, 3}, {20, -4}}).draw(SHAFT, 1.7);
            // The halberd is the spear with an axe blade added, so changes to the shaft affect
            // both.
            if (kind == Warrior::HALBERD) s.blob({{15, -7}, {23, -12}, {21, -2}, {15, 0}}).solid(STEEL, INK, 1);
            s.shape({{19, -6}, {28, -6}, {20, -1.5}}).solid(STEEL, INK, 1);
            s.line({{18, -4}, {16, 1}}).draw(trim, 2);
            return;
        case Warrior::BLADE:
            s.shape({{1, -2.5}, {17, -8}, {21, -5}, {2, 1}}).solid(STEEL, INK, 1);
            s.line({{1, -4}, {3, 2}}).draw(trim, 2.2);
            return;
        case Warrior::BOW:
            s.line({{1, -12}, {6, -7}, {7, 0}, {5, 7}, {0, 12}})
                .draw(INK, 3.2)
                .line({{1, -12}, {6, -7}, {7, 0}, {5, 7}, {0, 12}})
                .draw(SHAFT, 1.8);
            // The string is drawn back 6 units at strike 0 and straight at strike 1; at 0.5 its
            // middle is at -3.
            s.line({{1, -12}, {-6 * (1 - strike), 0}, {0, 12}}).draw(WHITE, 0.7);
            // The arrow is gone from 0.6 on. In eight even steps it is still there at 0.5 and has
            // left by 0.625.
            if (strike < 0.6) s.line({{-6 * (1 - strike), 0}, {13, -1}}).draw(INK, 1.2);
            return;
        case Warrior::FAN:
            s.blob({{1, 0}, {7, -12}, {15, -9}, {13, 1}}).solid(WHITE, INK, 1);
            for (const double y : {-9.0, -5.0, -1.0}) s.line({{2, 0}, {12, y}}).draw(INK.faded(0.4), 0.6);
            return;
        case Warrior::STAFF:
            s.line({{0, 10}, {3, -20}}).draw(INK, 3).line({{0, 10}, {3, -20}}).draw(SHAFT, 1.7);
            s.circle(3.5, -23, 4).solid(trim, INK, 1).glow(3.5, -23, 8, trim.faded(0.4));
            return;
    }
}

void hat(Sketch& s, const Warrior& who) {  // on a head of radius 7 around (0, 0)
    switch (who.hat) {
        // Topknot, crown and scholar's cap paint the hair themselves, as the head leaves it out.
        // The other hats cover the skull without any.
        case Warrior::TOPKNOT:
            s.blob({{-7, -1}, {-5, -7}, {1, -9}, {7, -4}, {3, -4}, {-3, -2}})
                .fill(who.hair)
                .circle(-1, -10, 2.6)
                .fill(who.hair);
            s.line({{-4, -9}, {3, -10}}).draw(who.trim, 1.4);
            return;
        case Warrior::SCARF:
            s.blob({{-8, -1}, {-6, -8}, {2, -9}, {8, -3}, {2, -3}}).solid(who.trim, INK, 1.1);
            s.shape({{-7, -4}, {-14, -6}, {-13, -1}}).solid(who.trim, INK, 1.1);
            return;
        case Warrior::HELMET:
        case Warrior::PLUME:
            s.blob({{-8, 1}, {-7, -7}, {1, -10}, {8, -4}, {8, -1}, {0, -2}, {-4, 4}}).solid(STEEL, INK, 1.2);
            s.line({{-7, -2}, {8, -2}}).draw(who.trim, 1.6);
            // Helmet and plume share the steel cap and the band, and differ in what rises from the
            // top: a short spike or a plume swept backwards.
            if (who.hat == Warrior::HELMET)
                s.shape({{0, -10}, {1.5, -15}, {3, -10}}).solid(LACQUER, INK, 0.9);
            else
                s.line({{0, -10}, {-3, -17}, {-11, -20}})
                    .draw(INK, 3.4)
                    .line({{0, -10}, {-3, -17}, {-11, -20}})
                    .draw(LACQUER, 2);
            return;
        case Warrior::STRAW:
            s.shape({{-13, -1}, {0, -12}, {13, -1}}).solid(EARTH, INK, 1.2);
            return;
        case Warrior::CROWN:
            s.blob({{-7, 0}, {-6, -7}, {1, -9}, {7, -4}, {0, -3}}).fill(who.hair);
            s.shape({{-6, -6}, {-7, -13}, {-2, -9}, {1, -15}, {4, -9}, {8, -12}, {6, -5}}).solid(GOLD, INK, 1.1);
            return;
        case Warrior::SCHOLAR:
            s.blob({{-7, 0}, {-6, -7}, {1, -9}, {7, -4}, {0, -3}}).fill(who.hair);
            s.shape({{-6, -6}, {-5, -15}, {5, -16}, {6, -5}}).solid(who.robe.darker(0.3), INK, 1.1);
            return;
    }
}

void beastsHead(Sketch& s) {
    // The horns come before the mane and face, which hide their lower ends.
    for (const double side : {-1.0, 1.0}) s.shape({{side * 3, -7}, {side * 9, -17}, {side * 8, -5}}).solid(PARCHMENT);
    s.star(0, 0, 12, 12, 0.75).solid(GOLD.mixed(LACQUER, 0.3), INK, 1.2).circle(0, 0, 7.4).solid(LACQUER.lighter(0.15));
    for (const double x : {-2.0, 4.0}) s.circle(x, -1.5, 2).solid(WHITE, INK, 0.8).circle(x + 0.5, -1.5, 0.9).fill(INK);
    s.box(-3, 3, 9, 2.6, 1).fill(INK).shape({{-2, 3}, {0, 3}, {-1, 6}}).shape({{3, 3}, {5, 3}, {4, 6}}).fill(WHITE);
}
void head(Sketch& s, const Warrior& who) {
    // A beast gets no beard, hair or hat, whatever the other fields say.
    if (who.isBeast) return beastsHead(s);
    s.circle(0, 0, 7).solid(SKIN, INK, 1.2);
    // Both eyes sit right of the middle, which turns the face to the right.
    s.oval(2, 0.4, 0.9, 1.3).fill(INK).oval(5.4, 0.4, 0.8, 1.3).fill(INK);
    s.line({{0.6, -2.2}, {3, -1.6}}).draw(who.hair, 1.1).line({{4.6, -1.6}, {6.4, -2.2}}).draw(who.hair, 1.1);
    // The beard covers the place of the mouth, so the mouth is drawn for shaven faces alone.
    if (who.beard)
        s.blob({{0, 3}, {6.5, 2.6}, {5.5, 9}, {2.5, 12}, {0.5, 8}}).fill(who.hair);
    else
        s.line({{2.6, 3.6}, {5, 3.4}}).draw(LACQUER.darker(0.2), 0.9);
    // The hat comes last so that its brim and hair lie over the forehead.
    hat(s, who);
}

void torso(Sketch& s, const Warrior& who) {
    // Bulk widens the robe and belt but leaves heights alone, so the head and arm still meet the
    // body at any build.
    const double b = who.bulk;
    s.blob({{-6 * b, -29}, {5 * b, -29}, {7 * b, -20}, {8 * b, -10}, {0, -8}, {-8 * b, -10}, {-7 * b, -20}})
        .solid(who.robe);
    s.line({{-2, -28}, {3, -22}, {1, -9}}).draw(who.trim, 1.6);
    s.line({{-7 * b, -18}, {7.5 * b, -18}}).draw(who.trim.darker(0.25), 2.6);
}

void horse(Sketch& s, double step) {
    for (const double at : {-12.0, -7.0, 8.0, 13.0}) {
        // Legs 20 units apart differ by a whole stride and move together: -12 with 8, and -7 with
        // 13. The two pairs are a quarter stride apart.
        const double swing = wave(step + at / 20);
        s.line({{at, -12}, {at + swing * 4, -6}, {at + swing * 7, 0}})
            .draw(INK, 4.6)
            .line({{at, -12}, {at + swing * 4, -6}, {at + swing * 7, 0}})
            .draw(HIDE.darker(0.15), 2.8);
    }
    // The legs and tail go before the body, which covers where they join.
    s.line({{-16, -18}, {-22, -14}, {-23, -6}}).draw(MANE, 4);
    s.blob({{-17, -18}, {-8, -21}, {8, -20}, {16, -19}, {17, -12}, {6, -9}, {-12, -9}}).solid(HIDE);
    s.blob({{11, -18}, {17, -31}, {23, -33}, {30, -26}, {27, -23}, {22, -24}, {18, -13}}).solid(HIDE);
    s.line({{12, -21}, {16, -31}, {20, -34}}).draw(MANE, 3);
    s.circle(24, -28, 1).fill(INK);
}

void elephant(Sketch& s, double step) {
    for (const double at : {-15.0, -6.0, 8.0, 16.0}) {
        // Dividing by 25 gives the four legs different phases, so no two move exactly together.
        const double swing = wave(step + at / 25);
        s.line({{at, -14}, {at + swing * 3, -2}})
            .draw(INK, 10)
            .line({{at, -14}, {at + swing * 3, -2}})
            .draw(GREY.darker(0.15), 7.6);
    }
    s.blob({{-24, -26}, {-12, -38}, {8, -38}, {20, -30}, {20, -14}, {0, -10}, {-22, -12}}).solid(GREY);
    // The trunk precedes the head, so the head's circle covers its root.
    s.line({{31, -24}, {37, -14}, {36, -4}, {40, -2}})
        .draw(INK, 7.4)
        .line({{31, -24}, {37, -14}, {36, -4}, {40, -2}})
        .draw(GREY, 5);
    s.circle(26, -30, 11).solid(GREY);
    s.blob({{16, -37}, {25, -34}, {23, -22}, {14, -21}}).solid(GREY.darker(0.1));
    s.blob({{30, -20}, {40, -18}, {43, -23}, {38, -14}, {30, -16}}).solid(WHITE, INK, 1);
    s.circle(31, -32, 1.2).fill(INK);
    // The cloth's upper edge at -39 lies just above the rider's lower edge, which the seat of 29
    // puts at -37.
    s.blob({{-12, -39}, {8, -39}, {10, -26}, {-14, -26}}).solid(LACQUER).line({{-13, -27}, {10, -27}}).draw(GOLD, 2);
}

void drawPlatform(Sketch& s, int kind, int level, int branch) {  // around (0, 0), the middle of its cell
    const Colour stone = Colour::of(0xA59C8C), roof = branch == 2 ? SLATE : LACQUER;
    s.oval(0, 17, 25, 7).fill(INK.faded(0.3));
    s.blob({{-20, 16}, {-17, 2}, {17, 2}, {20, 16}, {0, 19}}).solid(stone);
    for (const double x : {-11.0, 0.0, 11.0}) s.line({{x, 4}, {x * 1.12, 15}}).draw(stone.darker(0.4).faded(0.6), 1);
    // One gold stud for each level above the first: level 3 has two, at x = -12 and x = -6.
    for (int i = 1; i < level; ++i) s.circle(-12.0 + 6 * (i - 1), 13, 2).solid(GOLD, INK, 0.8);
    // From level 3 the wooden floor takes the colour of the branch, slate for branch 2 and lacquer
    // for the others.
    s.box(-19, -2, 38, 6, 2).solid(level > 2 ? roof : WOOD_LIGHT);
    if (kind == 2) {  // a cannon over the wall
        s.line({{-6, -5}, {14, -12}})
            .draw(INK, 11, true)
            .draw(Colour::of(0x5D5A58), 8)
            .circle(-6, -4, 6)
            .solid(WOOD_LIGHT);
    }
    if (kind == 3) s.glow(0, -6, 20, PLUM.lighter(0.5).faded(0.5));
    // From level 4 two poles stand at the sides, with pennants pointing away from the middle.
    if (level > 3)
        for (const double x : {-17.0, 17.0})
            s.line({{x, -2}, {x, -26}})
                .draw(INK, 3, true)
                .draw(GOLD, 1.6)
                .shape({{x, -26}, {x + (x > 0 ? 9 : -9), -22}, {x, -18}})
                .solid(roof, INK, 0.9);
}

}  // namespace

void draw(Sketch& s, const Warrior& who, const Pose& pose) {
    // The absolute value lifts the body twice in a stride, once for each leg.
    const double bob = pose.walks ? std::abs(wave(pose.step)) : 0;
    // The shadow is drawn before the figure is tilted, so it stays flat on the ground. It widens
    // from 15 to 23 under a mount and loses half its strength for a fallen man.
    s.oval(0, 0, 15 + 8 * (who.mount != Warrior::ON_FOOT), 3.4).fill(INK.faded(0.28 * (1 - pose.fallen * 0.5)));
    // At fallen = 1 the whole figure has turned by 82 about its feet, mount included. Values
    // between show it on its way down.
    s.at(0, 0, 1, -82 * pose.fallen);
    // The seat moves the upper body alone. A horse raises it by 13 and an elephant by 29, and the
    // bob comes on top, so feet keep to the ground.
    double seat = -bob;
    if (who.mount == Warrior::HORSE) {
        horse(s, pose.walks ? pose.step : 0);
        seat -= 13;
    } else if (who.mount == Warrior::ELEPHANT) {
        elephant(s, pose.walks ? pose.step : 0);
        seat -= 29;
    }
    if (who.mount == Warrior::ON_FOOT) {
        // A standing man keeps a small fixed swing, which sets his feet a little apart.
        const double swing = pose.walks ? wave(pose.step) : 0.25;
        // The legs swing against each other, and the one going forward is lifted, by 2 at most.
        // The far leg is drawn first and darker.
        leg(s, -2.5, -swing, who.robe.darker(0.45), std::max(0.0, -swing) * 2);
        leg(s, 2.5, swing, who.robe.darker(0.35), std::max(0.0, swing) * 2);
    }
    s.at(0, seat);
    torso(s, who);
    s.at(1.5, -35);
    head(s, who);
    s.back();
    // The arm goes up and back before the blow and swings down with it.
    const double turn = pose.strike <= 0    ? -8
                        : pose.strike < 0.5 ? -8 - 90 * pose.strike
                                            : -53 + 130 * (pose.strike - 0.5);
    // The turn is -8 at rest, reaches -53 at strike 0.5 from either side, and ends at 12, so the
    // arm never jumps. A bow keeps the arm level, since its string shows the shot.
    s.at(4, -24, 1, who.weapon == Warrior::BOW ? 0 : turn);
    s.line({{-2, 0}, {4, 3}, {9, 1}}).draw(INK, 5.6).line({{-2, 0}, {4, 3}, {9, 1}}).draw(who.robe.lighter(0.1), 3.6);
    // The weapon's origin moves to the hand inside the turned arm, so it swings along.
    s.at(9, 1);
    weapon(s, who.weapon, who.trim, pose.strike);
    s.back();
    // The fist comes after the weapon so that it closes over the grip.
    s.circle(9, 1, 2.2).solid(SKIN, INK, 0.9);
    s.back();
    // The arm's coordinates are already restored here, so the shield stays with the body and does
    // not swing.
    if (who.shield) {
        s.blob({{5, -28}, {14, -27}, {14, -14}, {9, -8}, {4, -14}})
            .solid(LACQUER)
            .circle(9.5, -19, 2.6)
            .solid(GOLD, INK, 1);
    }
    // These two close the seat and the fall, and leave the sketch as the caller had it.
    s.back();
    s.back();
}

void drawBust(Sketch& s, const Warrior& who, double x, double y, double size) {
    // The shapes are designed for a size of 40, so a size of 220 scales them by 5.5. The point x,
    // y is near the neck, not at the feet.
    s.at(x, y, size / 40);
    s.blob({{-19, 22}, {-17, 8}, {-8, 3}, {8, 3}, {17, 8}, {19, 22}}).solid(who.robe);
    s.shape({{-6, 3}, {1, 14}, {7, 3}}).solid(PARCHMENT, INK, 1).line({{-7, 3}, {1, 14}, {0, 22}}).draw(who.trim, 2);
    s.blob({{-17, 9}, {-20, 15}, {-9, 17}, {-8, 8}}).solid(who.trim.darker(0.15), INK, 1);
    s.blob({{17, 9}, {20, 15}, {10, 17}, {9, 8}}).solid(who.trim.darker(0.15), INK, 1);
    // The head is half as large again as the shoulders' scale, and comes last to cover the collar.
    s.at(0, -6, 1.5);
    head(s, who);
    s.back();
    s.back();
}

void drawTower(Sketch& s, std::string_view key, bool manned, double strike) {
    // Missing digits fall back to kind 1, branch 0 and level 1, so an empty key still draws a
    // plain tower. Present characters are taken as digits without a check.
    const auto digit = [&](size_t at, int otherwise) { return at < key.size() ? key[at] - '0' : otherwise; };
    const int kind = digit(0, 1), branch = digit(1, 0), level = digit(2, 1);
    drawPlatform(s, kind, level, branch);
    if (!manned) return;
    constexpr Warrior::Weapon weapons[] = {Warrior::BOW, Warrior::BLADE, Warrior::STAFF, Warrior::HALBERD};
    // Key "324" gives kind 3, branch 2 and level 4: a slate robe, a plume and a staff. The clamp
    // keeps the weapon lookup in range for other kinds, so 0 gets the bow and 5 the halberd.
    const Warrior who{.robe = branch == 2 ? SLATE : LACQUER,
                      .hat = level > 3 ? Warrior::PLUME : Warrior::HELMET,
                      .weapon = weapons[std::clamp(kind - 1, 0, 3)],
                      .beard = kind == 4};
    s.at(-2, 0, 0.8);
    draw(s, who, {.strike = strike});
    s.back();
}
