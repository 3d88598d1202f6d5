#pragma once
#include "ui/panel/common/prizeItem.h"

// One thing in the bag, whatever its kind, with what its menu wants to know. One without a code lies on a page that has
// not been fetched.
struct BagThing : PropVo {
    EquipRef equip;  // of equipment
    int position = 0, godType = 0;
    bool openAll = false;     // of a gift box: several at once
    bool isFragment = false;  // of a gift box or a skill book: has to be combined
};

enum class BagCell { item, empty, temporary, locked };

class BagItem final : public PrizeItem {
public:
    explicit BagItem(std::function<void(BagItem&)> click = {});
    void updateItem(BagCell, const BagThing& = {}, int seconds = 0);  // how long it stays in the temporary bag
    void clear() override;

    BagCell stateType = BagCell::empty;
    const BagThing& thing() const { return _thing; }

private:
    std::string tip(const BagItemVo&) const override;
    BagThing _thing;
    Ref<GameTextField> _time;
    Ref<Image> _lock;
};
