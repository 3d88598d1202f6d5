#pragma once
#include "ui/units/lordWay.h"
#include "ui/units/tower.h"
#include "vo/roleVo.h"

// The lord in a battle: a tower that goes where the player sends it. Before each shot it draws one of the skills that
// the player has chosen for it.
class TowerMaster final : public Tower {
public:
    void update();     // takes on the lord's skills and form
    void goTo(Point);  // on the battlefield; it sets out when its shot is over
    void run() override;

protected:
    void click() override;
    void pointed(bool over) override;
    void newMc() override;
    void checkAndSetData() override;
    BulletVo makeBulletVo() const override;
    void playShot() override;
    bool hitsSurely() const override;
    std::string tip() const override { return {}; }
    double getRangeByMapHardLevel(double range) const override;

private:
    struct Skill {
        RoleTowerVo data;
        int weight;      // among all of them
        int bulletKind;  // 1000 for the normal one
    };
    void drawSkill();
    void move();

    std::vector<Skill> _skills;
    const Skill* _drawn = nullptr;
    LordWay _way;
    bool _isMoving = false;
    bool _hasFought = false;  // an order given before the first fight waits for it
};
