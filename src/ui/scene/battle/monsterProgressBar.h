#pragma once
#include "data/wave.h"
#include "ui/kit/view.h"

// Who comes next: each group of monsters moves along the bar and leaves it as it enters the field.
class MonsterProgressBar final : public View {
public:
    MonsterProgressBar();
    void monsterList(const std::vector<MonsterProgressVO>&);
    void battleStart();
    void battleEnd();

private:
    void move();
    struct Group {
        int delay = 0;
        Ref<Container> sign;
    };
    std::vector<Group> _groups;
    int _frames = 0;
    Life _running;
};
