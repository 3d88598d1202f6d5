#pragma once
#include "data/row.h"
#include "ui/panel/common/equipItem.h"

// The cell of rewards, costs and materials: an item and how many of it.
class PrizeItem : public EquipItem {
public:
    explicit PrizeItem(Handler click = {}, const CellKeys& = {});

    void update(const BagItemVo&);
    void update(const Prize&);
    void update(const EquipRef&);
    void clear() override;

    using EquipItem::setIconScale;
    static std::string levelText(int level, int stars);  // "Lv8 ★2"
    const Ref<GameTextField>& numTxt() const { return _numTxt; }
    void addState(std::string_view symbol);  // a picture over the cell, such as "taken"; "" takes it off

protected:
    void raise(double by) override;
    std::string levelOf(const EquipVo& equip) const override { return levelText(equip.level, equip.starLevel); }

private:
    Ref<GameTextField> _numTxt;
    Ref<Image> _state;
};
