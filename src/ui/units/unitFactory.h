#pragma once
#include "runtime/ref.h"
#include "ui/units/bulletKind.h"

class Bullet;
struct BulletVo;

namespace UnitFactory {
BulletKind bulletKind(int attackType, int towerCode, int heroCode);
BulletKind plainBullet(int attackType, int towerCode);  // of any other hero
BulletKind roleBulletKind(int attType);                 // the lord's
Ref<Bullet> createBullet(const BulletVo&);              // null: there is no such attack
}  // namespace UnitFactory
