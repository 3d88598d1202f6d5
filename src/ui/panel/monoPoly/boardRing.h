#pragma once
#include "ui/kit/view.h"

Ref<View> boardHeroFigure();  // empty where the hero is unknown

// The eighteen cells of a mission.
class BoardRing final : public View {
public:
    static Point place(int step);
    void updateCurSteps(int mission);  // beyond the last one: its cells, dimmed
};

// The lord on the board, with the arrow that shows his way and his buffs.
class BoardFigure final : public View {
public:
    enum Buff { DOUBLE_REWARDS = 1, DOUBLE_STEPS };
    explicit BoardFigure(int step);
    void walk(Life&, int toStep, Call arrived);
    void addRoleBuff(Buff);
    bool has(Buff buff) const { return std::ranges::count(_buffArr, buff) > 0; }
    void removeBuffs();

private:
    void point(int from, int step);
    void face(bool left);

    bool _walks;
    std::vector<Buff> _buffArr;
    Ref<Clip> _lord;
    Ref<Image> _arrow;
    Ref<View> _buffs;
};
