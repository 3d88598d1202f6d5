#pragma once
#include "ui/units/monster.h"

// A monster that stands still and waits for the lord.
class ZhuGongBattleMonster final : public Monster {
public:
    explicit ZhuGongBattleMonster(std::function<void(ZhuGongBattleMonster&)> clicked) : _clicked(std::move(clicked)) {}
    bool init(int monsterCode, const Prize& carried);  // false: it has no row or no figure

private:
    void click() override { _clicked(*this); }
    const std::function<void(ZhuGongBattleMonster&)> _clicked;
};
