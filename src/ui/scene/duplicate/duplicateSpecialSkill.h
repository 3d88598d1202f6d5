#pragma once
#include "ui/scene/battle/skillSlot.h"

// A skill that costs an item instead of magic. It strikes once the server has taken the item.
class DuplicateSpecialSkill final : public SkillSlot {
public:
    using Strike = std::function<void(const SkillVo&)>;
    DuplicateSpecialSkill(std::string_view key, Strike);

    void update(const SkillVo&, int itemId);
    void clear() override;

    void ask();  // to use it; also for its key

private:
    using SkillSlot::update;
    void press() override { ask(); }
    void usedOneTime();
    int stock() const;
    void showStock();

    const Strike _strike;
    int _promptId = 0;  // the item
    Ref<GameTextField> _stock;
};
