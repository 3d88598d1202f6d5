/*
 * Adds the wearer's head to an item cell, laid over what the base class has built.
 * updateStrongItem fills the cell, then looks up the hero by the id in the equipment.
 */
#include "ui/panel/common/equipStrongItem.h"

#include "com/zolt/resource/resourcePath.h"
#include "util/equipTooltips.h"
#include "util/heroUtil.h"

EquipStrongItem::EquipStrongItem(Handler click, const CellKeys& keys)
    : EquipItem(std::move(click), keys), _wearer(make<SWFLoader>()) {
    _wearer->mouseEnabled = _wearer->mouseChildren = false;
    put(_wearer, {4, 4});
    setHeroIconScale(0.3);
}

void EquipStrongItem::updateStrongItem(const EquipRef& equip) {
    update(equip);
    const auto hero = HeroUtil::getHeroByHeroID(equip->heroId);
    // Read at this moment, so isZhuGong has to be set before the update. Clearing removes the head
    // left by the cell's former item.
    if (hero && !isZhuGong)
        _wearer->load(ResourcePath.getHeroUrl(hero->imgKey));
    else
        _wearer->clear();
}
void EquipStrongItem::clear() {
    EquipItem::clear();
    _wearer->clear();
}
std::string EquipStrongItem::tip(const BagItemVo& item) const {
    const auto* equip = dynamic_cast<const EquipVo*>(&item);
    // Other items and the lord's equipment get the base class's tip.
    return equip && !equip->isLord ? EquipUtil::getEquipStrongTip(*equip) : EquipItem::tip(item);
}
void EquipStrongItem::setHeroIconScale(double factor) { _wearer->scale(factor); }
