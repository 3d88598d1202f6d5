#pragma once
#include "ui/panel/common/equipStrongItem.h"

// What the lord wears: six slots in two rows, 266 x 198.
class EquipContiner final : public View {
public:
    explicit EquipContiner(std::function<void(const EquipRef&)> click);  // of a filled slot
    void updateZhuGongEquip();

private:
    std::vector<Ref<EquipStrongItem>> _slots;
};
