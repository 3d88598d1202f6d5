#pragma once
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"

// A prize on a wheel: its picture and its count. Its name is told under the pointer.
class LuckPrizeItem final : public PrizeItem {
public:
    static constexpr double SIZE = 60;
    LuckPrizeItem() {
        bgVisible(false);
        nameTextField()->visible = false;
        scale(SIZE / 78);
    }
    void update(const Prize& prize) {  // one that no table knows leaves it empty
        const auto item = EquipUtil::getBagItemVo(prize);
        if (item.name.empty())
            clear();
        else
            PrizeItem::update(item);
    }
};
