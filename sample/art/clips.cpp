/*
 * Draws the film for a clip's name, made of still pictures and frames. drawClip() looks for a
 * drawing registered with DrawsFilm, then for the first pattern that fits in EXCEPTIONS and RULES,
 * and calls the function beside it; what fits nowhere becomes sparkle(). Such a function paints
 * its parts on a Sketch, turns them into stills of one Film, and adds frames with labels, events,
 * stops and jumps. Frames count from 1, and a jump applies to the frame added last. Labels, events
 * and slot names are what the program goes by, so they must keep their spelling.
 */
#include "clips.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <span>

#include "drawsFilm.h"
#include "figures.h"
#include "globals/constObject.h"
#include "glyphs.h"
#include "pieces.h"
#include "scenes.h"

namespace {

using Events = std::vector<std::string>;

// Both views point into the text of look.model and look is a reference, so a Symbol is valid no
// longer than the ClipLook handed to drawClip().
struct Symbol {
    std::string_view name, key;  // the key is what the pattern's "*" stood for
    const ClipLook& look;
};

// The sheet and the anchor grow with size, so the figure's origin stays at its own anchor: {65,
// 95} on 140 by 120 at size 1, {84.5, 123.5} on 182 by 156 at 1.3. Shown at {}, a small and a
// large figure stand on the same point.
Film::Part posed(Film& film, const Warrior& who, const Pose& pose, double size = 1) {
    Sketch s(140 * size, 120 * size);
    s.at(65 * size, 95 * size, size);
    draw(s, who, pose);
    s.back();
    return film.still(s, {65 * size, 95 * size});
}

// ------------------------------------------------------------------------------------------------------ the battle

Film monster(const Symbol& symbol) {
    const Warrior who = Warrior::ofName(symbol.key);
    // In the sample's tables the higher numbers are the stronger monsters.
    const int rank = symbol.key.empty() ? 1 : (symbol.key.back() - '0' + 10) % 10;
    // Just the last character counts. Monster10 has rank 0 and is drawn at 1.3, Monster8 and
    // Monster9 at 1.2, Monster3 at 0.95; without a key the rank is 1.
    const double size = rank == 0 ? 1.3 : rank >= 8 ? 1.2 : 0.95;
    // 44 on foot, 57 on a horse and 73 on an elephant, times the size; bloodY below lies 12 above
    // that, at -53.8 for a walker of size 0.95.
    const double tall = (44 + 13 * (who.mount == Warrior::HORSE) + 29 * (who.mount == Warrior::ELEPHANT)) * size;

    Film film;
    std::vector<Film::Part> walk;
    // The steps end at 7/8, since the next one would equal the first and the loop would stand
    // still for a frame.
    for (int i = 0; i < 8; ++i) walk.push_back(posed(film, who, {.step = i / 8.0, .walks = true}, size));
    film.frame("", {"loadEnd"}).show(walk[0], {});
    for (const auto part : walk) film.frame().show(part, {});
    // Frame 9 goes back to 2 and not to 1, so loadEnd is sent once, however long the monster
    // walks.
    film.next(2);
    // Frames 10 to 15. The body stays opaque for three frames while it falls, then fades through
    // 0.8 and 0.6 to 0.4, where the clip stops; it does not vanish by itself.
    for (int i = 1; i <= 6; ++i)
        film.frame(i == 1 ? "dead" : "", i == 6 ? Events{"dieEnd"} : Events{})
            .show(posed(film, who, {.fallen = i / 6.0}, size), {.alpha = i < 4 ? 1 : 1.6 - i * 0.2});
    film.stop();
    // Frames 16 to 23, after which the monster walks on from frame 2. skillTrigger comes in the
    // fifth, at 5/8 of the strike.
    for (int i = 1; i <= 8; ++i) {
        const Events events = i == 5 ? Events{"skillTrigger"} : i == 8 ? Events{"skillEnd"} : Events{};
        film.frame(i == 1 ? "skill" : "", events).show(posed(film, who, {.strike = i / 8.0}, size), {});
    }
    film.next(2);
    return film.number("bloodW", 34 * size).number("bloodY", -tall - 12);
}

Film tower(const Symbol& symbol) {
    Film film;
    const auto at = [&](bool manned, double strike) {
        Sketch s(110, 110);
        s.at(55, 75);
        drawTower(s, symbol.key, manned, strike);
        s.back();
        return film.still(s, {55, 75});
    };
    film.frame("noHero").show(at(false, 0), {}).stop();
    const auto rest = at(true, 0);
    film.frame("begin").show(rest, {}).stop();
    // Frames 3 to 8, with fire in the fourth of them, at 4/6 of the strike. Frame 9 reports
    // fireEnd and leads to frame 2, which stops until the next shot.
    for (int i = 1; i <= 6; ++i) film.frame("", i == 4 ? Events{"fire"} : Events{}).show(at(true, i / 6.0), {});
    film.frame("", {"fireEnd"}).show(rest, {}).next(2);
    return film.number("offsetX", 12).number("offsetY", -22);
}

Film lord(const Symbol& symbol) {
    Warrior who = Warrior::ofName(symbol.key);
    who.hat = Warrior::CROWN;
    who.trim = GOLD;
    Film film;
    const auto one = [&](const char* label, Pose pose, Events events = {}) {
        film.frame(label, std::move(events)).show(posed(film, who, pose, 1.25), {});
    };
    one("stand", {});
    film.stop();
    for (const char* label : {"move", "walk"}) {  // in a battle, and about the map
        // Read before the loop adds frames: 2 for move and 10 for walk. Each way of walking then
        // repeats in itself instead of running into the next label.
        const int first = film.frames() + 1;
        for (int i = 0; i < 8; ++i) one(i ? "" : label, {.step = i / 8.0, .walks = true});
        film.next(first);
    }
    for (const char* label : {"attackNormal", "attackSpecial"}) {
        // Seven frames an attack, with fire in the fifth. The last one sends fireEnd and returns
        // to frame 1, where the lord stands still.
        for (int i = 1; i <= 7; ++i)
            one(i == 1 ? label : "", {.strike = i / 7.0},
                i == 5   ? Events{"fire"}
                : i == 7 ? Events{"fireEnd"}
                         : Events{});
        film.next(1);
    }
    return film.number("offsetX", 18).number("offsetY", -30);
}

Film townsman(const Symbol& symbol) {
    // The whole name goes in here, not the key, so that Person3 and GardenPeople3 can be told
    // apart.
    Warrior who = Warrior::ofName(symbol.name);
    who.weapon = Warrior::NONE;
    Film film;
    const auto stand = posed(film, who, {});
    for (int i = 0; i < 8; ++i)
        film.frame(i ? "" : "walk").show(posed(film, who, {.step = i / 8.0, .walks = true}), {});
    // Only the walk repeats. Every label after it ends in a stop, so the townsman waits there
    // until the program sends him on.
    film.next(1);
    film.frame("stand").show(stand, {}).stop();
    film.frame("stop").show(stand, {}).hold(30).frame("", {"sayEnd"}).show(stand, {}).stop();
    film.frame("preSay").show(stand, {}).hold(3).frame("", {"say"}).show(stand, {}).stop();
    film.frame("say").show(stand, {}).hold(3).frame("", {"sayEnd"}).show(stand, {}).stop();
    for (int i = 0; i < 8; ++i)
        film.frame(i ? "" : "fadeOut", i == 7 ? Events{"playEnd"} : Events{}).show(stand, {.alpha = 1 - i / 8.0});
    return film.stop();
}

Film wayOn(const Symbol&) {  // at the right edge of the screen: there is more
    Film film;
    Sketch s(50, 60);
    s.shape({{8, 8}, {44, 30}, {8, 52}, {18, 30}}).solid(GOLD.lighter(0.2), INK, 2);
    const auto arrow = film.still(s, {50, 30});
    // The anchor is the right edge of the sheet, so the tip swings between 20 and 11 to the left
    // of the clip's origin. The two turning points come once each, which lets the six positions
    // repeat without a jolt.
    for (const double x : {-14.0, -11.0, -8.0, -5.0, -8.0, -11.0}) film.frame().show(arrow, {.x = x}).hold(2);
    return film;
}

Film helpHere(const Symbol&) {  // over a tower in chains
    Film film;
    Sketch s(60, 50);
    s.shape({{8, 8}, {30, 44}, {52, 8}, {30, 18}}).solid(GOLD.lighter(0.2), INK, 2);
    const auto arrow = film.still(s, {30, 44});
    for (const double y : {0.0, 3.0, 6.0, 9.0, 6.0, 3.0}) film.frame().show(arrow, {.y = y}).hold(2);
    return film;
}

Film speechBubble(const Symbol&) {
    Film film;
    Sketch s(170, 76);
    s.blob({{6, 10}, {85, 3}, {164, 10}, {164, 52}, {100, 58}, {86, 74}, {80, 58}, {6, 52}})
        .solid(PARCHMENT.lighter(0.3));
    // The anchor is the tip of the tail, so the bubble grows out of that point and not from its
    // own middle.
    const auto bubble = film.still(s, {85, 74});
    film.frame().show(bubble, {.scale = 0.6}).frame("", {"say"}).show(bubble, {}).hold(60);
    film.frame("", {"sayEnd"}).show(bubble, {.alpha = 0.6}).frame("", {"playEnd"}).show(bubble, {.alpha = 0.2});
    return film.stop();
}

Film shot(const Symbol& symbol) {  // it looks to the left
    Film film;
    Sketch s(40, 20);
    // Bullet2 is a ball, Bullet3 a glowing spark, and the rest, also without a key, an arrow. Just
    // the first character is looked at, so Bullet21 is a ball too.
    const char kind = symbol.key.empty() ? '1' : symbol.key[0];
    if (kind == '2')
        s.circle(20, 10, 6).solid(INK.lighter(0.25));
    else if (kind == '3')
        s.glow(20, 10, 10, PLUM.lighter(0.5)).circle(20, 10, 4).fill(WHITE);
    else
        s.line({{6, 10}, {34, 10}})
            .draw(INK, 3.4, true)
            .draw(EARTH, 1.6)
            .shape({{10, 6}, {2, 10}, {10, 14}})
            .solid(WHITE.darker(0.2), INK, 0.9)
            .shape({{36, 6}, {28, 10}, {36, 14}})
            .fill(LACQUER);
    const auto flying = film.still(s, {20, 10});
    film.frame("fly").show(flying, {}).stop();
    for (int i = 0; i < 4; ++i)
        film.frame(i ? "" : "fade", i == 3 ? Events{"playEnd"} : Events{}).show(flying, {.alpha = 1 - i / 4.0});
    return film.stop();
}

// A burst of light that grows and fades; `events` go with its frames.
Film burst(std::string_view name, Colour colour, double radius, int length, const std::map<int, Events>& events,
           double y = 0) {
    Film film;
    Sketch light(2 * radius, 2 * radius), spikes(2 * radius, 2 * radius);
    light.glow(radius, radius, radius, colour.lighter(0.35).faded(0.95));
    spikes.star(radius, radius, radius * 0.92, 7 + int(Whim(name).below(6)), 0.42)
        .fill(colour.lighter(0.4).faded(0.9), true)
        .draw(colour.darker(0.25), 2);
    spikes.circle(radius, radius, radius * 0.3).fill(WHITE);
    const auto glow = film.still(light, {radius, radius}), star = film.still(spikes, {radius, radius});
    // The star needs a slot of its own, or it would take the place of the glow in the frame.
    const uint32_t above = film.slot("");
    for (int i = 1; i <= length; ++i) {
        const double part = i / double(length);
        // The keys of events are frame numbers from 1 to length; an event on a later number would
        // never be sent.
        const auto own = events.find(i);
        film.frame("", own == events.end() ? Events{} : own->second);
        // Halfway, the glow has scale 0.7 and alpha 0.75, the star a scale of about 0.8 and alpha
        // 0.85: the root makes the star shoot out early. Both reach alpha 0 in the last frame, so
        // nothing is left standing when the film stops.
        film.show(glow, {.y = y, .scale = 0.4 + 0.6 * part, .alpha = 1 - part * part})
            .show(star,
                  {.y = y,
                   .scale = 0.3 + 0.7 * std::sqrt(part),
                   .turn = 50 * part,
                   .alpha = std::min(1.0, 1.7 * (1 - part))},
                  above);
    }
    return film.stop();
}

Film hit(const Symbol& s) {
    constexpr double BODY = -16;  // over the feet of who is hit
    return burst(s.name, LACQUER.mixed(GOLD, 0.6), 26, 8,
                 {{3, {"realFire"}}, {5, {"arriveGround", "addGroundEffect"}}, {8, {"playEnd"}}}, BODY);
}
Film groundHit(const Symbol& s) {  // that of a tower goes with a hit, which has done the harm already
    // Up to four characters after GroundEffect mean a tower, five or more a hero. For a hero the
    // second frame sends realFire; for a tower it has no event.
    const bool ofHero = s.key.size() > 4;
    return burst(s.name, EARTH.mixed(LACQUER, 0.4), 34, 10,
                 {{2, ofHero ? Events{"realFire"} : Events{}}, {10, {"playEnd"}}});
}
// A ring that widens over the ground, with flames (or leaves, or ice) that are thrown up from it.
Film skill(const Symbol& symbol) {
    const bool isEverywhere = std::ranges::count(ConstObject.pveSkillFullKeys, symbol.key) > 0;
    const double RADIUS = isEverywhere ? 420 : 110;
    const int SHARDS = isEverywhere ? 90 : 12;
    constexpr int LENGTH = 24;
    constexpr Colour colours[] = {LACQUER.mixed(GOLD, 0.35), SLATE.lighter(0.2), JADE, PLUM, GOLD};
    const std::map<int, Events> events{{1, {"init"}},  {4, {"arriveGround"}}, {8, {"fire", "groundFire"}},
                                       {13, {"fire"}}, {18, {"fire"}},        {LENGTH, {"playEnd"}}};
    // One Whim gives the colour first and then each shard's distance and start, so a draw put in
    // between changes all that follow.
    Whim whim(symbol.key);
    const Colour colour = colours[whim.below(5)];
    Film film;
    // The ring lies on the ground as seen from above at a slant: about half as high as it is wide,
    // in the middle of a 220 by 132 sheet for a radius of 110.
    Sketch ground(2 * RADIUS, RADIUS * 1.2), flame(40, 60);
    ground.oval(RADIUS, RADIUS * 0.6, RADIUS - 6, RADIUS * 0.5).fill(colour.faded(0.3), true);
    ground.draw(colour.darker(0.3).faded(0.8), 9, true).draw(colour.lighter(0.5), 4);
    flame.blob({{20, 2}, {30, 26}, {34, 42}, {20, 57}, {6, 42}, {12, 26}}).solid(colour, colour.darker(0.4), 2);
    flame.blob({{20, 24}, {26, 42}, {20, 52}, {14, 42}}).fill(colour.lighter(0.65));
    const auto ring = film.still(ground, {RADIUS, RADIUS * 0.6}), shard = film.still(flame, {20, 57});

    struct Thrown {
        double x, y, start;
        uint32_t slot;
    };
    std::vector<Thrown> all;
    for (int i = 0; i < SHARDS; ++i) {
        const double angle = 2 * std::numbers::pi * i / SHARDS, far = RADIUS * whim.between(0.2, 0.85);
        // The latest start is 11 and a flight takes 11 frames, so all shards are gone by frame 22,
        // before playEnd in frame 24.
        all.push_back({far * std::cos(angle), far * std::sin(angle) * 0.5, whim.between(0, 11), film.slot("")});
    }
    std::ranges::sort(all, {}, &Thrown::y);
    for (int i = 1; i <= LENGTH; ++i) {
        const auto own = events.find(i);
        film.frame("", own == events.end() ? Events{} : own->second);
        const double part = i / double(LENGTH);
        // The ring reaches full size in frame 11, begins to fade after frame 16 and is gone in
        // frame 24.
        film.show(ring, {.scale = std::min(1.0, 0.3 + 1.6 * part), .alpha = std::min(1.0, 3 * (1 - part))});
        for (const Thrown& one : all) {
            const double life = (i - one.start) / 11;  // from 0, when it comes out of the ground, to 1
            // A shard outside its life is not placed in the frame at all. With a start of 4.5 it
            // shows from frame 5, at life 0.05, to frame 15, at 0.95; halfway it is 1.3 times its
            // size and 13 above the ground.
            if (life <= 0 || life >= 1) continue;
            film.show(shard,
                      {.x = one.x,
                       .y = one.y - 26 * life,
                       .scale = 1.3 * std::sin(life * std::numbers::pi),
                       .alpha = 1 - life * life},
                      one.slot);
        }
    }
    return film.stop();
}
Film build(const Symbol& s) { return burst(s.name, EARTH, 40, 12, {{12, {"playEnd"}}}); }
Film splash(const Symbol& s) { return burst(s.name, LACQUER, 18, 10, {{10, {"playEnd"}}}); }
Film flash(const Symbol& s) { return burst(s.name, WHITE.mixed(LACQUER, 0.3), 28, 8, {{8, {"fireEnd", "playEnd"}}}); }

Film chains(const Symbol& symbol) {  // what holds a tower, until it breaks
    Film film;
    Sketch s(80, 80);
    const Colour c = Warrior::ofName(symbol.name).robe;
    for (const double turn : {-40.0, 40.0}) {
        // Two chains cross, turned 40 degrees either way; back() undoes the turn before the next
        // one is set.
        s.at(40, 40, 1, turn);
        for (double x = -30; x <= 30; x += 10) s.oval(x, 0, 6.4, 4).draw(INK, 4.6, true).draw(c.lighter(0.3), 2.4);
        s.back();
    }
    const auto chain = film.still(s, {40, 40});
    // The chain closes in from 1.48 to 1 while it appears, and then holds in the stop until break
    // is played, which bursts it open to 1.75 and fades it to nothing.
    for (int i = 1; i <= 5; ++i)
        film.frame(i == 1 ? "addBuff" : "").show(chain, {.scale = 1.6 - 0.12 * i, .alpha = i / 5.0});
    film.stop();
    for (int i = 1; i <= 5; ++i)
        film.frame(i == 1 ? "break" : "", i == 5 ? Events{"breakEnd", "playEnd"} : Events{})
            .show(chain, {.scale = 1 + 0.15 * i, .alpha = 1 - i / 5.0});
    return film.stop();
}

Film aura(const Symbol& symbol) {  // turns around what it belongs to, for as long as it lasts
    Film film;
    Sketch s(70, 44);
    const Colour c = Warrior::ofName(symbol.name).robe.lighter(0.35);
    s.oval(35, 22, 30, 13).draw(c.faded(0.4), 8, true).draw(c, 3, true).draw(WHITE.faded(0.7), 1);
    const auto ring = film.still(s, {35, 22});
    // Twelve steps of 30 degrees make one full turn, so frame 12 leads back into frame 1 without a
    // jump. There is no stop, hence the ring goes on pulsing.
    for (int i = 0; i < 12; ++i)
        film.frame().show(ring, {.scale = 1 + 0.08 * std::sin(i * std::numbers::pi / 6),
                                 .alpha = 0.75 + 0.25 * std::cos(i * std::numbers::pi / 6)});
    return film;
}

Film chosen(const Symbol&) {  // lies on the picture of a skill while it is aimed
    constexpr int SIDE = 66;
    Film film;
    Sketch s(SIDE, SIDE);
    s.box(3, 3, SIDE - 6, SIDE - 6, 6).draw(GOLD.lighter(0.3).faded(0.5), 6, true).draw(WHITE.faded(0.9), 2, true);
    const auto frame = film.still(s, {0, 0});
    for (int i = 0; i < 12; ++i) film.frame().show(frame, {.alpha = 0.7 + 0.3 * std::cos(i * std::numbers::pi / 6)});
    return film;
}

Film pointing(const Symbol&) {  // how to use a skill: press it, go to a monster, press there
    Film film;
    Sketch s(56, 66);
    s.shape({{28, 63}, {52, 36}, {38, 36}, {38, 4}, {18, 4}, {18, 36}, {4, 36}}).solid(GOLD.lighter(0.3), INK, 2.4);
    const auto arrow = film.still(s, {28, 63});
    Sketch twice(130, 34);
    twice.word("Nhấn đúp", 65, 17, 22, GOLD.lighter(0.6), INK, 124);
    const auto words = film.still(twice, {65, 17});
    const uint32_t beside = film.slot("");
    const auto press = [&](std::string_view label) {  // until the player does it
        // Taken before frames are added, 1 for clickSkill and 17 for clickMonster, so each label
        // repeats its own 16 frames, two bobs of the arrow, until the program moves on.
        const int first = film.frames() + 1;
        for (int i = 0; i < 16; ++i) {
            film.frame(i ? "" : label).show(arrow, {.y = -6 - 6 * std::cos(i * std::numbers::pi / 4)});
            if (label == "clickMonster") film.show(words, {.x = 90, .y = -40}, beside);  // one press only aims
        }
        film.next(first);
    };
    press("clickSkill");
    press("clickMonster");
    film.frame("move").show(arrow, {.y = -6}).stop();
    return film;
}

// Two wings that close over the scene and open again. The clip stands at the right edge of the 980 wide screen.
Film door(const Symbol&) {
    // -490 is the middle of the screen seen from its right edge. Shut, the wings reach from -1210
    // to 230, past both edges; fully open, the left one ends at -1210 and the right one begins at
    // 230, both out of sight.
    constexpr double MIDDLE = -490, WING = 720;
    Film film;
    const auto wing = [&](bool left) {
        Sketch s(WING, 600);
        s.box(0, 0, WING, 600).fillDown(LACQUER, LACQUER.darker(0.35));
        for (double x = 60; x < WING; x += 86)
            for (double y = 50; y < 600; y += 90) s.circle(x, y, 13).solid(GOLD);
        s.box(left ? WING - 30 : 0, 0, 30, 600).solid(GOLD.darker(0.25), INK, 2);
        return film.still(s, {left ? WING : 0.0, 0});
    };
    const auto left = wing(true), right = wing(false);
    const uint32_t other = film.slot("");
    const auto at = [&](const char* label, double open, Events events) {
        film.frame(label, std::move(events))
            .show(left, {.x = MIDDLE - WING * open})
            .show(right, {.x = MIDDLE + WING * open}, other);
    };
    // Ten frames from open to shut. closeEnd2 goes out early, with 2/9 still open, and closeEnd
    // when the wings touch.
    for (int i = 0; i <= 9; ++i)
        at(i ? "" : "close", 1 - i / 9.0, i == 7 ? Events{"closeEnd2"} : i == 9 ? Events{"closeEnd"} : Events{});
    film.stop();
    for (const char* label : {"open", "open2"}) {
        for (int i = 0; i <= 8; ++i) at(i ? "" : label, i / 8.0, i == 8 ? Events{"openEnd", "playEnd"} : Events{});
        film.stop();
    }
    return film;
}

Film foodStore(const Symbol&) {
    Film bag("");
    Sketch one(60, 50);
    glyph(one, "food", 30, 26, 2.1);
    const auto sack = bag.still(one, {30, 40});
    // The bag rests in frame 1 until it is told to play. Frames 2 to 7 shake it, then it sends
    // playEnd and lies still again.
    bag.frame().show(sack, {}).stop();
    for (int i = 1; i <= 6; ++i)
        bag.frame("", i == 6 ? Events{"playEnd"} : Events{})
            .show(sack, {.y = i % 2 ? -5.0 : 0, .turn = i % 2 ? 8.0 : -8.0});
    bag.next(1);
    Film film("house");
    Sketch s(150, 130);                             // the house itself is part of the map's picture
    s.box(47, 88, 26, 18, 4).fill(INK.faded(0.8));  // how much is left stands there
    film.frame().show(film.still(s, {75, 110}), {});
    // The bag goes in as a film of its own, in the slot foodBag, so it can shake while the house
    // stands still.
    return film.show(film.part(std::move(bag)), {.x = 34, .y = 6}, film.slot("foodBag"));
}

// ------------------------------------------------------------------------------------------------- words and signs

// It flies in, stands for a while and leaves.
Film flown(const Sketch& s, Point middle, int stay, Events end) {
    Film film;
    const auto plate = film.still(s, middle);
    // Comes in shrinking from 1.5 to 1, and leaves 24 higher with alpha 0. The events are sent in
    // that last frame, so whoever waits for them waits through stay as well.
    for (int i = 1; i <= 6; ++i) film.frame().show(plate, {.scale = 1.6 - 0.1 * i, .alpha = i / 6.0});
    film.hold(stay);
    for (int i = 1; i <= 6; ++i)
        film.frame("", i == 6 ? end : Events{}).show(plate, {.y = -4.0 * i, .alpha = 1 - i / 6.0});
    return film.stop();
}
Film banner(std::string_view words, Colour colour, double width, int stay, Events end, Point beside = {}) {
    Sketch s(width + 40, 100);
    drawPlate(s, 0, 10, width + 40, 70, colour);
    s.word(words, width / 2 + 20, 38, 34, GOLD.lighter(0.6), INK, width - 60);
    // Taking beside from the anchor moves the plate by beside: with {0, -110} it stands 110
    // higher, with {60, 60} to the right and beneath.
    return flown(s, Point{width / 2 + 20, 45} - beside, stay, end);
}
Film prizeTaken(const Symbol&) {  // over one cell, beside others
    Sketch s(84, 32);
    drawPlate(s, 0, 2, 84, 28, JADE);
    s.word("Thành Công", 42, 13, 14, GOLD.lighter(0.6), INK, 60);
    return flown(s, {42, 16}, 18, {"playEnd", "closeFun"});
}
Film success(const Symbol& s) {
    const Point beside = s.name == "QuickTrainSuccess" ? Point{60, 60} : Point{};  // beneath that of a new level
    return banner(s.look.words.ends_with("Thành Công") ? s.look.words : s.look.words + " Thành Công", JADE, 340, 18,
                  {"playEnd", "closeFun"}, beside);
}
Film risen(const Symbol&) { return banner("Thăng Cấp", JADE, 340, 18, {"playEnd", "closeFun"}); }
// It stays until somebody takes it off. Windows count on where it comes to rest: the small one of a wave stands to the
// right of its place and beneath it, the one of a duel rises high above.
Film outcome(const Symbol& symbol, std::string_view words, Colour colour) {
    const bool isDuel = symbol.name.starts_with("Pvp"),
               isWave = symbol.name == "WinMovie" || symbol.name == "FailMovie";
    // WinMovie becomes 200 by 56, FailMovie 150 by 48 and any other 380 by 84.8. isWave compares
    // the whole name, so PvpWinMovie is not one of the small ones.
    const double width = !isWave ? 380 : symbol.name == "WinMovie" ? 200 : 150, height = 24 + width * 0.16;
    const Point rest = isWave ? Point{width / 2, height / 2} : Point{0, isDuel ? -230.0 : 0};
    Film film;
    Sketch s(width, height);
    drawPlate(s, 0, 4, width, height - 14, colour);
    s.word(words, width / 2, height * 0.38, 8 + width * 0.07, GOLD.lighter(0.6), INK, width * 0.7);
    const auto plate = film.still(s, {width / 2, height * 0.48});
    for (int i = 1; i <= 6; ++i)
        film.frame().show(plate, {.x = rest.x, .y = rest.y * i / 6, .scale = 1.6 - 0.1 * i, .alpha = i / 6.0});
    // The last frame repeats the resting place and sends the events, so unlike in flown() the
    // plate is still there when the clip stops.
    return film.hold(36).frame("", {"playEnd", "closeFun"}).show(plate, {.x = rest.x, .y = rest.y}).stop();
}
Film victory(const Symbol& s) { return outcome(s, "Đại Thắng", LACQUER); }
Film defeat(const Symbol& s) { return outcome(s, "Thất Bại", SLATE); }

Film resultStars(
    const Symbol&) {  // three of them: the first frame is an earned one, which flares up, the second is not
    constexpr double SIZE = 46;
    const auto drawn = [](Film& film, Colour colour) {
        Sketch s(SIZE, SIZE);
        s.star(SIZE / 2, SIZE / 2, SIZE / 2 - 2, 5).solid(colour, INK, 1.6);
        return film.still(s, {SIZE / 2, SIZE / 2});
    };
    Film row;
    row.frame();
    // The slots star1 to star3 lie at -52, 0 and 52. A star has two frames, the earned one with
    // its flare in inMc and the dull one, and waits in the first until it is sent on.
    for (const int place : {1, 2, 3}) {
        Film flare;
        const auto lit = drawn(flare, GOLD.lighter(0.25));
        flare.frame().show(lit, {}).stop();
        for (int i = 1; i <= 8; ++i) flare.frame().show(lit, {.scale = 2 - i / 8.0, .alpha = i / 8.0});
        flare.next(1);
        Film star("inMc");
        star.frame().show(star.part(std::move(flare)), {}).stop();
        star.frame().show(drawn(star, WOOD_LIGHT.darker(0.2)), {}, star.slot("")).stop();
        row.show(row.part(std::move(star)), {.x = 52.0 * (place - 2)}, row.slot("star" + std::to_string(place)));
    }
    Film film("mc");
    film.frame();
    return film.show(film.part(std::move(row.stop())), {}).stop();
}
Film runNews(const Symbol& s) {  // of a run through a copy area
    const bool isLost = s.name == "DieWarFail";
    const char* words = isLost ? "Thất Thủ" : s.name == "DieWarSuccess" ? "Vượt Đợt" : "Toàn Thắng";
    constexpr Point ABOVE_PRIZES{0, -110};
    // A name that ends with Appear gets the boss text, whatever words holds; without this
    // BossWillAppear would read Toàn Thắng.
    return banner(s.name.ends_with("Appear") ? "Trùm Xuất Hiện" : words, isLost ? PLUM : JADE, 360, 24, {"playEnd"},
                  ABOVE_PRIZES);
}
Film magicFull(const Symbol&) {
    Film film;
    Sketch s(120, 26);
    s.box(2, 2, 116, 22, 10).solid(SLATE.lighter(0.6), SLATE, 2);
    const auto light = film.still(s, {60, 13});
    for (int i = 1; i <= 12; ++i)
        film.frame("", i == 8    ? Events{"fullMagic"}
                       : i == 12 ? Events{"playEnd"}
                                 : Events{})
            .show(light, {.scale = i / 10.0, .alpha = 1 - i / 14.0});
    return film.stop();
}
Film newMap(const Symbol&) { return banner("Bản Đồ Mới", JADE, 420, 36, {"playEnd"}); }
Film newChapter(const Symbol& s) {  // for the whole screen
    // The length of the banner inside: 6 frames to come, 36 to stay, 6 to go. The outer film
    // counts by itself, as the inner one sends no events, so both have to change together.
    constexpr int LENGTH = 48;
    Film film;
    film.frame().show(film.part(banner("Chương " + std::string(s.key), LACQUER, 420, 36, {})), {.x = 490, .y = 300});
    return film.hold(LENGTH).frame("", {"playEnd"}).stop();
}
Film notice(const Symbol& s) {
    return banner(s.look.words, PLUM, 320, 18, {"showHeroStart", "showHeroEnd", "playEnd", "closeFun"});
}

Film cry(const Symbol& symbol) {  // a short word over the fight
    constexpr const char* words[] = {"Giết!", "Trúng!", "Xông lên!", "Bắn!", "Diệt!", "A a!"};
    const char* const said = symbol.name == "Danger" ? "Nguy Hiểm!" : words[Whim(symbol.name).below(6)];
    Film film;
    Sketch s(120, 44);
    s.word(said, 60, 22, 24, GOLD.lighter(0.5), LACQUER.darker(0.3), 110);
    const auto word = film.still(s, {60, 22});
    // The word has its full scale, 1.05, from the third frame, and starts to fade after the ninth;
    // 1/6 of it is left when playEnd comes.
    for (int i = 1; i <= 14; ++i)
        film.frame("", i == 14 ? Events{"playEnd"} : Events{})
            .show(word,
                  {.y = -1.5 * i, .scale = i < 4 ? 0.6 + 0.15 * i : 1.05, .alpha = i < 9 ? 1 : 1 - (i - 9) / 6.0});
    return film.stop();
}

Film harmTotal(const Symbol&) {  // what a skill has done, in numbers
    Film film;
    const auto text =
        film.text({.width = 160, .height = 34, .size = 26, .color = 0xFFD24A, .bold = 1, .align = "center"});
    // No words are given above: the number has to be set from outside, through this slot's name.
    const uint32_t number = film.slot("num");
    for (int i = 1; i <= 30; ++i)
        film.frame("", i == 30 ? Events{"playEnd"} : Events{})
            .show(text, {.x = -80, .y = -20 - 1.2 * i, .alpha = i < 20 ? 1 : 1 - (i - 20) / 11.0}, number);
    return film.stop();
}

Film badge(const Symbol& symbol) {  // a red point with a number
    Film film;
    Sketch s(26, 26);
    s.circle(13, 13, 11).solid(LACQUER.lighter(0.1), WHITE, 1.8);
    const auto point = film.still(s, {13, 13});
    const char* const said = symbol.name == "TanHaoMc" ? "!" : "";  // a tower without a hero
    const auto text = film.text({.text = said, .width = 26, .height = 18, .size = 12, .bold = 1, .align = "center"});
    const uint32_t above = film.slot("numTxt");
    const Point at = symbol.name == "NewMsgEffect" ? Point{48, 10}  // laid on an icon: at its upper right corner
                     : symbol.name == "RedPointMc" ? Point{16, 0}
                                                   : Point{};
    // The point pulses between 0.94 and 1.06 while the number keeps its size and place; -13 is
    // half the width of the text.
    for (int i = 0; i < 12; ++i)
        film.frame()
            .show(point, {.x = at.x, .y = at.y, .scale = 1 + 0.06 * std::sin(i * std::numbers::pi / 6)})
            .show(text, {.x = at.x - 13, .y = at.y - 10}, above);
    return film;
}

Film shining(const Symbol& symbol) {  // an icon or a button that asks for a click
    const Look& look = symbol.look.face;
    Film film;
    Sketch light(90, 90);
    light.glow(45, 45, 42, GOLD.lighter(0.5).faded(0.8));
    // The face is anchored at its corner and the glow at its middle, which is why the glow alone
    // is moved by half the look's size.
    const auto glow = film.still(light, {45, 45}), face = film.still(drawPiece(symbol.name, look), {0, 0});
    const uint32_t above = film.slot("");
    for (int i = 0; i < 16; ++i)
        film.frame()
            .show(glow, {.x = look.width / 2.0,
                         .y = look.height / 2.0 - 3,
                         .scale = 0.85,
                         .alpha = 0.5 + 0.5 * std::sin(i * std::numbers::pi / 8)})
            .show(face, {}, above);
    return film;
}

Film beckoning(const Symbol&) {  // lies on what can be taken, for as long as it can
    Film film;
    Sketch s(84, 84);
    s.glow(42, 42, 40, GOLD.lighter(0.5).faded(0.6)).circle(42, 42, 36).draw(GOLD.lighter(0.4), 3);
    const auto light = film.still(s, {42, 42});
    for (int i = 0; i < 16; ++i)
        film.frame().show(light, {.scale = 1 + 0.06 * std::sin(i * std::numbers::pi / 8),
                                  .alpha = 0.75 + 0.25 * std::cos(i * std::numbers::pi / 8)});
    return film;
}

Film turningArrow(const Symbol& symbol) {  // the program mirrors it, so its middle stays in place
    const Look& look = symbol.look.face;
    Film film;
    const auto arrow = film.still(drawPiece(symbol.name, look), {look.width / 2.0, look.height / 2.0});
    for (int i = 0; i < 12; ++i) film.frame().show(arrow, {.x = 2 * std::sin(i * std::numbers::pi / 6)});
    return film;
}

Film sparkle(const Symbol& symbol) {  // whatever else: a soft light that comes and goes, and says so when it ends
    // Whatever the user of this name may wait for, frame 10 sends both names of a shot and frame
    // 20 three names of an end.
    Film film =
        burst(symbol.name, GOLD, 48, 20, {{10, {"fire", "realFire"}}, {20, {"fireEnd", "playEnd", "closeFun"}}});
    return film.next(1);
}

// ----------------------------------------------------------------------------------------- skins and loading pieces

// Widgets of the chat window: named parts, one for each state of a button.
Film buttonSkin(double w, double h, std::string_view sign = {}) {
    Film film("bg0");
    const auto one = [&](Colour c) {
        Sketch s(w, h);
        drawFrame(s, 0, 0, w, h, c);
        if (!sign.empty()) glyph(s, sign, w / 2, h / 2, h / 30);
        return film.still(s, {0, 0});
    };
    film.frame().show(one(WOOD), {});
    // The four backs lie over one another in one frame, in slots bg0 to bg3 that tell them apart,
    // and the text comes on top.
    film.show(one(WOOD_LIGHT), {}, film.slot("bg1"))
        .show(one(WOOD.darker(0.4)), {}, film.slot("bg2"))
        .show(one(LACQUER), {}, film.slot("bg3"));
    return film.show(film.text({.text = "", .width = float(w), .height = 18, .size = 10, .align = "center"}), {},
                     film.slot("txt"));
}
Film scrollSkin() {
    Film film("bg");
    Sketch s(14, 60);
    s.box(4, 0, 6, 60, 3).fill(INK.faded(0.6));
    film.frame().show(film.still(s, {0, 0}), {});
    for (const char* name : {"upbt", "downbt", "bt0"})
        film.show(film.part(buttonSkin(14, name[0] == 'b' ? 30 : 14)), {}, film.slot(name));
    return film;
}
Film barSkin() {
    Film film;
    Sketch s(300, 24);
    drawFrame(s, 0, 0, 300, 24, WOOD.darker(0.3));
    film.frame().show(film.still(s, {0, 0}), {});
    for (const char* name : {"upbt", "downbt"})
        film.show(film.part(buttonSkin(20, 20, name)), {.x = 278, .y = 2}, film.slot(name));
    return film;
}
Film skin(const Symbol& symbol) {
    // Matched letter for letter: a name with Scroll in it would pass this line and end up with the
    // plain 55 by 22 button.
    if (symbol.name.find("Scorll") != symbol.name.npos) return scrollSkin();
    if (symbol.name == "res.ui_chat_bg") return barSkin();
    if (symbol.name == "res.buttonSkin") return buttonSkin(14, 16);
    if (symbol.name == "res.chat_face_button") return buttonSkin(24, 20, "role");
    if (symbol.name == "res.chat_enter_button") return buttonSkin(24, 20, "chat");
    return buttonSkin(55, 22);
}

Film runner(const Symbol&) {
    Film film;
    const Warrior who{.robe = LACQUER, .hat = Warrior::PLUME, .weapon = Warrior::SPEAR, .mount = Warrior::HORSE};
    for (int i = 0; i < 8; ++i) film.frame().show(posed(film, who, {.step = i / 8.0, .walks = true}, 0.8), {.y = 2});
    return film;
}
Film barTip(const Symbol&) {
    Film film;
    Sketch s(30, 30);
    s.glow(15, 15, 14, GOLD.lighter(0.7));
    const auto light = film.still(s, {15, 10});
    for (int i = 0; i < 8; ++i) film.frame().show(light, {.scale = 0.9 + 0.15 * (i % 4)});
    return film;
}

struct Rule {
    std::string_view pattern;
    Film (*draw)(const Symbol&);
};
// The first rule that fits wins, so the narrow pattern must stand before the wide one:
// BulletEffect* before Bullet*, BossWillAppear before *Appear, DieWar* before *Success*, which
// DieWarSuccess fits too.
constexpr Rule RULES[] = {{"Monster*", monster},
                          {"Tower*", tower},
                          {"BulletEffect*", hit},
                          {"Bullet*", shot},
                          {"GroundEffect*", groundHit},
                          {"Skill*", skill},
                          {"BuildTower*", build},
                          {"RemoveTower", build},
                          {"Master_*", lord},
                          {"ZgMC", lord},
                          {"SuperHero*", lord},
                          {"Person*", townsman},
                          {"GardenPeople*", townsman},
                          {"GardenArrow", wayOn},
                          {"DialogBg", speechBubble},
                          {"GameDoor", door},
                          {"newGuideSkillMC", pointing},
                          {"Food", foodStore},
                          {"BuffState*", aura},
                          {"SuperEffect*", aura},
                          {"StarEffect", aura},
                          {"SkillRing", aura},
                          {"Word_*", cry},
                          {"RedPointMc", badge},
                          {"HadTaskCompleteNum", badge},
                          {"DieWar*", runNews},
                          {"BossWillAppear", runNews},
                          {"AddFullMagicShine", magicFull},
                          {"PrizeFrameSuccess", prizeTaken},
                          {"*Success*", success},
                          {"WinMovie", victory},
                          {"*WinMovie", victory},
                          {"*FailMovie", defeat},
                          {"LostMovie", defeat},
                          {"EnterNewMap", newMap},
                          {"Chapter*", newChapter},
                          {"HideMapMovie", shining},
                          {"ShowHeroMc", notice},
                          {"*Appear", notice},
                          {"*LevelUp", risen},
                          {"FightStarMovie", resultStars},
                          {"Danger", cry},
                          {"*Icon", shining},
                          {"FaceZhuGong", shining},
                          {"TaskShine", shining},
                          {"EffectMc", beckoning},
                          {"ItemEffect*", beckoning},
                          {"Light", beckoning},
                          {"DoubleElevenLight", beckoning},
                          {"signBtnAct", beckoning},
                          {"LivenessEffect*", beckoning},
                          {"WishPoolEffect*", beckoning},
                          {"GuildWar_Reward", beckoning},
                          {"ActivityArrow", turningArrow},
                          {"*Btn", shining},
                          {"*BtnMc", shining},
                          {"BagGetAll", shining},
                          {"TanHaoMc", badge},
                          {"NewMsgEffect", badge},
                          {"HeroInTowerSign", badge},
                          {"res.*", skin},
                          {"HeroRunMc", runner},
                          {"LoadingBarMc", barTip}};

// Some names begin like others but are something else.
constexpr Rule EXCEPTIONS[] = {
    {"MonsterBlood*", splash},      {"MonsterBuff_4_guide", helpHere}, {"MonsterBuff_4", chains},
    {"MonsterBuff_5", chains},      {"MonsterBuff_6", flash},          {"MonsterBuff_*", aura},
    {"SkillSelectedState", chosen}, {"SkillHarmTotal", harmTotal},     {"SkillRing", aura}};

}  // namespace

// model need not be the symbol itself: drawClip() goes by model, while words and face are looked
// up by the symbol, the face as face_ plus its name.
ClipLook::ClipLook(std::string_view symbol, const Looks& looks)
    : model(looks.modelOf(symbol)), words(looks.wordsOf(symbol)), face(looks.of("face_" + std::string(symbol))) {}

Film drawClip(const ClipLook& look) {
    const std::string_view name = look.model;
    if (const auto* const own = DrawsFilm::find(name)) return own->draw(name);
    // Exceptions go first, or Monster* would take MonsterBlood1 and monster() would draw a splash
    // of blood as a warrior. As spans, the two arrays of different length fit one loop.
    for (const auto& rules : {std::span<const Rule>(EXCEPTIONS), std::span<const Rule>(RULES)})
        for (const auto& rule : rules) {
            if (!fits(name, rule.pattern)) continue;
            // find() gives npos for a pattern without a star, and min turns that into the end of
            // the name, hence an empty key. Monster12 against Monster* gives 12; a leading star,
            // as in *Icon, makes the whole name the key.
            const size_t star = std::min(rule.pattern.find('*'), name.size());
            return rule.draw({name, name.substr(star), look});
        }
    return sparkle({name, "", look});
}
