/*
 * Wraps a brief HeroItem and lays a badge with the place and a sign for the fallen over it. The
 * hero is kept in the inner cell alone, so data() and heroId() follow whatever that cell holds.
 */
#include "ui/panel/common/heroPvpSelectItem.h"

#include "util/colorUtil.h"
#include "util/heroTooltips.h"

HeroPvpSelectItem::HeroPvpSelectItem(std::function<void(HeroPvpSelectItem&)> click) {
    // HeroItem reports clicks on empty cells too, so they are held back here.
    _cell = put(make<HeroItem>([this, click = std::move(click)](HeroItem& cell) {
                    if (click && cell.data()) click(*this);
                }),
                {});
    _badge = picture("pvpHero_orderBg", {70, 4}, {28, 28});
    _order = text({.at = {70, 8}, .width = 28, .size = 14, .bold = true, .align = "center"});
    _fallen = picture("pvpHero_death", {11, 40}, {80, 24});
    // Both lie over the cell and would otherwise take the pointer from it.
    _badge->mouseEnabled = _fallen->mouseEnabled = false;
    clear();
}

void HeroPvpSelectItem::update(const HeroRef& hero) {
    _cell->update(hero);
    _cell->showStar(hero->lvStar(), {68, 75});
    tooltip(*_cell, HeroUtil::getHeroFightTooltip(*hero));
}

void HeroPvpSelectItem::clear() {
    _cell->clear();
    // The cell is brief, so its own clear() leaves the tooltip that update() hung on it.
    tooltip(*_cell, "");
    updateOrder(0);
    death(false);
}

void HeroPvpSelectItem::updateOrder(int place) {
    _badge->visible = place > 0;
    _order->mytext(place > 0 ? std::to_string(place) : "");
}

void HeroPvpSelectItem::death(bool fallen) {
    _fallen->visible = fallen;
    ColorUtil::greyIf(fallen, *_cell);
}
