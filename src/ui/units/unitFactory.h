#pragma once
#include <string>

#include "runtime/ref.h"

class Bullet;
struct BulletVo;

// Which shot it is that leaves a tower.
struct BulletKind {
    std::string_view name;     // "BulletArrow"
    std::string pictures{};    // of the hero or skin whose own clips it has; "": those of the tower
    bool alwaysShown = false;  // also while the player has battle effects switched off
};

namespace UnitFactory {
BulletKind bulletKind(int attackType, int towerCode, int heroCode);
BulletKind roleBulletKind(int attType);     // the lord's
Ref<Bullet> createBullet(const BulletVo&);  // null: there is no such attack
}  // namespace UnitFactory
