#pragma once
#include "ui/panel/common/equipItem.h"

// A piece of equipment with the head of whoever wears it, as the strengthening and forging screens show it.
class EquipStrongItem final : public EquipItem {
public:
    explicit EquipStrongItem(Handler click = {}, const CellKeys& = {});
    void updateStrongItem(const EquipRef&);
    void clear() override;
    using EquipItem::setIconScale;
    void setHeroIconScale(double);
    bool isZhuGong = false;  // the lord wears it

private:
    std::string tip(const BagItemVo&) const override;
    const Ref<SWFLoader> _wearer;
};
