#pragma once
#include <optional>

#include "ui/kit/shell.h"
#include "ui/kit/view.h"

// Shows in a player's first battle how to use a skill: choose it, then press a monster. At most once in a run.
class SkillGuide final : public View {
public:
    static SkillGuide& getInstance() { return shell<SkillGuide>(); }

    std::function<std::optional<Point>()> monster;  // where one stands on the screen; the battle knows
    void useSkillGuide();                           // monsters are there, or the chosen skill was put back
    void seekMonster();                             // a skill is chosen
    void closeSkillGuide();                         // a skill was used, or the battle is over
    bool inSkillGuide() const { return parent(); }

private:
    void leadToMonster(double seconds);
    bool _alreadySkillGuide = false;
    Ref<Clip> _hand;
    Life _shown;
};
