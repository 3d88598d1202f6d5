#pragma once
#include <string>

// How a shot reaches its target, and which clips do the harm there.
struct Shot {
    enum Flight {
        STRIKE,    // none: it hits where the target stood
        STRAIGHT,  // to where the target stood
        AIMED,     // straight at its body
        CURVED,
        TRAIL  // strikes one after the other, along the way
    };
    enum Ground { NOTHING, INSTEAD, BESIDE };
    Flight flight = STRIKE;
    Ground ground = NOTHING;  // a clip on the ground, instead of the hit's own or beside it
    bool mirrored = false;    // the clip of the hit, where it comes from the left
    bool fades = false;       // before it hits
    bool flips = false;       // its picture looks to the left, and must not stand on its head
    double shrinks = 1;       // to this part of its size on the way
    double speed = 550;       // pixels in a second
};

// Which shot it is that leaves a tower.
struct BulletKind {
    std::string_view name;     // "BulletArrow"
    Shot shot{};               // what tells it from others
    std::string pictures{};    // of the hero or skin whose own clips it has; "": those of the tower
    bool alwaysShown = false;  // also while the player has battle effects switched off

    std::string domain() const { return "towerHero" + pictures; }  // where these clips are
};
