#pragma once
#include "ui/kit/view.h"
#include "ui/scene/pvp/fightKinds.h"

struct FighterNews;

// The figures of a boss, in the place of the enemy's heroes. They follow what the replay tells of him.
class BossInBattleCanvas final : public View {
public:
    BossInBattleCanvas(const HeroVo& boss, FightKind::Sheet, bool withBanners);
    void updateVexil(const std::vector<int>& banners);

private:
    void follow(const FighterNews&);
    void showStrength(double attackBonus, double speedBonus, bool withLosses);

    const HeroVo _data;
    Ref<GameTextField> _attack, _speed;
    Ref<Clip> _mc;
    Life _life;
};
