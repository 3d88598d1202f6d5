#pragma once
#include "ui/kit/shell.h"
#include "ui/kit/view.h"

// Shows in a player's first battle how to use a skill: choose it, then press a monster. At most once in a run.
class SkillGuide final : public View {
public:
    static SkillGuide& getInstance() { return shell<SkillGuide>(); }

    Point skill;  // where to press, and where a monster stands, on the screen; the battle knows
    std::function<Point()> monster;
    void useSkillGuide();    // monsters are there, or the chosen skill was put back
    void seekMonster();      // a skill is chosen
    void closeSkillGuide();  // a skill was used, or the battle is over
    bool inSkillGuide() const { return parent(); }

private:
    void leadToMonster(double seconds);
    bool _alreadySkillGuide = false;
    Ref<Clip> _hand;
    Life _shown;
};
