#pragma once
#include "ui/scene/battle/skillSlot.h"

// A skill that costs an item instead of magic. It strikes once the server has taken the item.
class DuplicateSpecialSkill final : public SkillSlot {
public:
    explicit DuplicateSpecialSkill(std::string_view key);

    void update(const SkillVo&, int itemId);
    void clear() override;
    int promptId() const { return _promptId; }  // the item

    void ask();  // to use it; also for its key
    void usedOneTime();

private:
    using SkillSlot::update;
    void press() override { ask(); }
    void showStock();

    int _promptId = 0;
    Ref<GameTextField> _stock;
};
