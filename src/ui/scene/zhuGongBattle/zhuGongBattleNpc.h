#pragma once
#include "ui/units/bullet.h"
#include "ui/units/lordWay.h"
#include "ui/units/tower.h"
#include "vo/roleVo.h"

// The lord in his own battle: a tower that flies where he is sent and strikes only the monster that he is given. The
// units manager knows neither him nor his bullets.
class ZhuGongBattleNpc final : public Tower {
public:
    static constexpr int RANGE = 200;
    explicit ZhuGongBattleNpc(Container& effectLayer) : _effectLayer(effectLayer) {}

    void update(int attack);
    void target(const Ref<Monster>&);
    void starPointMove(Point goal);  // he sets out when his shot has left, and attacks when he arrives
    void startFindMonster();         // attacks, if he may now
    void run() override;
    void clear() override;

private:
    void newMc() override;
    void checkAndSetData() override;  // draws the skill of the next attack
    void searchMonster() override;
    void resetDirection() override;
    void fireHandler() override;
    void fireEndHandler() override;
    BulletVo makeBulletVo() const override;
    void showFigure(const std::string& pic);
    void step();
    void removeAllBullet();

    struct Skill {
        RoleTowerVo data;
        int threshold;  // the weights up to and with its own
    };
    Container& _effectLayer;
    std::vector<Skill> _skills;  // the normal one first
    int _attack = 0, _attType = 0, _speed = 0;
    LordWay _way;
    bool _runs = false;
    std::vector<Ref<Bullet>> _bullets;
};
