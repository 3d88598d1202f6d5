#pragma once
#include "ui/scene/battle/bloodMc.h"
#include "ui/scene/battle/skillItemInPve.h"

// What the player needs to know in a wave battle: how much the base can still take, the magic, and the skills that it
// pays for.
class PveLayer final : public View {
public:
    static constexpr int SKILLS = 10;
    PveLayer();

    void init(int bloodLimit);
    void initHpXY(Point base);  // on the battlefield; the food store stands there until clear()
    void updateHp(int blood, int loss);
    void updateMagic(int magic, int limit, bool fromDrop = false);
    const Ref<Container> magicMc = make<Container>();  // where magic flies to

    void update(const std::vector<SkillVo>&);  // a button that keeps its skill goes on cooling down
    void follow(const std::vector<SkillVo>&);  // all that stay keep their places as well
    void updateSkillState();                   // the magic has changed by itself
    void updateSkillSelected(const SkillItemInPve&);
    void selectedIndex(int);   // presses a button, if there is one
    Point firstSkill() const;  // the middle of its button
    void clear();

private:
    int _bloodLimit = 0;
    Ref<GameTextField> _blood, _magic;
    const Ref<Shape> _magicBar = make<Shape>();
    const Ref<BloodMc> _store = make<BloodMc>();
    std::vector<Ref<SkillItemInPve>> _skills;
    Life _shining;
};
