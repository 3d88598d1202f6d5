#pragma once
#include "sketch.h"

// People and beasts, put together from a few choices. They look to the right and stand on (0, 0), some 44 units high.
struct Warrior {
    enum Hat { TOPKNOT, SCARF, HELMET, PLUME, STRAW, CROWN, SCHOLAR };
    enum Weapon { NONE, SPEAR, BOW, BLADE, FAN, STAFF, HALBERD };
    enum Mount { ON_FOOT, HORSE, ELEPHANT };
    Colour robe = SLATE, trim = GOLD;
    Hat hat = HELMET;
    Weapon weapon = SPEAR;
    Mount mount = ON_FOOT;
    bool shield = false, beard = false;
    double bulk = 1;
    Colour hair = Colour::of(0x2E2320);
    bool isBeast = false;  // with a mane and horns

    static Warrior ofName(std::string_view name);  // the same one for the same name
    static Warrior soldier(char arm, char grade);  // both are digits, from 1 on
};

struct Pose {
    double step = 0;  // through a full stride: 0 to 1
    bool walks = false;
    double strike = 0;  // from the weapon drawn back to the blow: 0 to 1
    double fallen = 0;  // 0 stands, 1 lies
};

void draw(Sketch&, const Warrior&, const Pose&);
void drawBust(Sketch&, const Warrior&, double x, double y, double size);  // a portrait from the chest up

// The key of a tower says its kind, branch and level, as "112". (0, 0) is the middle of its cell.
void drawTower(Sketch&, std::string_view key, bool manned, double strike = 0);
