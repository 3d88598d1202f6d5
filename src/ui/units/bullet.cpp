#include "ui/units/bullet.h"

#include "globals/globalVarData.h"
#include "ui/units/monster.h"
#include "ui/units/monsterManager.h"
#include "ui/units/unitQueries.h"

Bullet::Bullet(BulletKind kind)
    : isOpenPve(kind.alwaysShown || GlobalVarData.isOpenPveEffect), _kind(std::move(kind)) {}

void Bullet::init(const BulletVo& data) {
    _data = data;
    moveTo(data.startPoint);
}

void Bullet::run() {
    if (!_data || !_data->target) return;
    moveTo({_data->target->x, _data->target->y});
    countHarm();
    clear();
    UnitsManager::removeBullet(*this);
}

void Bullet::countHarm() {
    const BulletVo shot = *_data;
    const auto hit = [&](Monster& monster, double harm) {
        monster.harm(MonsterManager::checkImmuneBuff(monster, harm), shot.heroCode, shot.isBoji);
    };
    if (shot.harmRange <= 0) {
        if (shot.target->state() != Monster::DEAD) hit(*shot.target.get(), shot.harm);
        return;
    }
    for (const auto& [monster, rate] : UnitsManager::getMonstersByRange({x, y}, shot.harmRange, shot.attackType))
        hit(*monster, shot.attack * rate);
}

void Bullet::clear() { _data.reset(); }
void Bullet::clearGroundEffect() {}
