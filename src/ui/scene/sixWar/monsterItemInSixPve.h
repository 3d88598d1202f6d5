#pragma once
#include "data/sixYearWar.h"
#include "ui/kit/view.h"

// One monster of the bar. Pressed, it raises MyEvent::MONSTER_SELECT with itself; pressed again, it takes that back.
// It is grey while the magic does not pay for it.
class MonsterItemInSixPve final : public View {
public:
    MonsterItemInSixPve(const SixMonsterTemplateData&, int index);  // from 0
    const SixMonsterTemplateData& data;

    void press();  // also for its key
    void cdRun();  // it has been dropped
    void selected(bool selected) { _mark->visible = selected; }

private:
    void checkMagic();

    Ref<Shape> _mark, _veil;
    Life _life;
};
