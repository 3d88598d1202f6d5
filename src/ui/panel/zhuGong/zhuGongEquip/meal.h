#pragma once
#include "net/message/lordEquip.h"
#include "ui/kit/workTable.h"

// The materials that fill the experience of one step: the least worth first, and none that it can do without.
class Meal {
public:
    using Worth = std::function<int(const Prize&)>;  // of one; 0: it does not serve
    Meal() = default;
    Meal(int64_t need, std::vector<Prize> held, const Worth&);

    void showOn(WorkTable&) const;  // its buttons are on if the step is filled
    std::vector<LordMaterialUse> used() const;

private:
    int64_t _need = 0, _exp = 0;
    std::vector<WorkMaterial> _materials;
};
