/*
 * Shows a tournament hero's face with a ring and a line-up mark, and sets up a smaller equipment
 * cell without a name. Filling and emptying both go through update(), which leaves ring and mark
 * as they are.
 */
#include "ui/panel/common/heroTemplateItem.h"

#include "util/heroTooltips.h"

HeroTemplateItem::HeroTemplateItem(std::function<void(HeroTemplateItem&)> select) {
    _face = put(make<PlayerFace>(), {5, 5});
    _ring = picture("FinalPvP_headRing", {-6, -6}, {72, 72});
    _mark = picture("FinalPvP_inBattle", {10, 42}, {40, 18});
    selected(false);
    battle(false);
    mouseChildren = false;
    onClick([this, select = std::move(select)] {
        // Read at the time of the click, so a cell that has been emptied since stops answering.
        if (_hero && select) select(*this);
    });
}

void HeroTemplateItem::update(const HeroRef& hero) {
    _hero = hero;
    handCursor = bool(hero);
    _face->showHero(hero ? hero->imgKey : "");
    tooltip(*this, hero ? HeroUtil::getHeroTooltip(*hero) : "");
}

EquipTemplateItem::EquipTemplateItem() : EquipItem({}, {"common_itemBg_1", "common_itemBg_1"}) {
    setIconScale(0.6);
    nameTextField()->visible = false;
}
