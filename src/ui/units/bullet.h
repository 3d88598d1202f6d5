#pragma once
#include <optional>

#include "ui/units/iUnit.h"
#include "ui/units/unitFactory.h"
#include "vo/towerVo.h"

// One shot on its way, from the tower to the harm that it does.
class Bullet : public IUnit {
public:
    explicit Bullet(BulletKind);
    void init(const BulletVo&);
    void run() override;
    void clear() override;
    void clearGroundEffect();  // and all else that it left behind

    const bool isOpenPve;  // it is to be seen; one that is not still hits

private:
    void countHarm();

    const BulletKind _kind;
    std::optional<BulletVo> _data;
};
