#pragma once
#include "ui/scene/battle/skillSlot.h"

// One button of the skill bar. Pressed, it asks the battle to aim its skill; pressed again, it takes that back. It
// follows the magic of the battle by itself.
class SkillItemInPve final : public SkillSlot {
public:
    explicit SkillItemInPve(int index);  // from 0; the tenth has the key 0

    void update(const SkillVo&) override;
    void renew(const SkillVo&) override;
    void clear() override;
    void onClickHandler();  // also for its key
    void checkMagic();      // whether there is enough

    bool selected() const { return _selected; }
    void selected(bool);
    bool canUse() const { return _canUse; }  // its hero's tower stands

private:
    void press() override { onClickHandler(); }
    bool isReady() const override { return SkillSlot::isReady() && _canUse; }

    const int _shortcut;
    Ref<GameTextField> _label;
    bool _selected = false, _canUse = true;
    Life _bound;
};
