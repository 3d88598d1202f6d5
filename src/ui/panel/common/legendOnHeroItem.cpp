/*
 * A button that shows a legend item's picture, or a word while the slot is empty. update() and
 * clear() swap the two and keep _data and the tooltip in step. legendIsOpen is for the owner to
 * set; clear() resets it.
 */
#include "ui/panel/common/legendOnHeroItem.h"

#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "manager/tooltipManager.h"
#include "util/legendTooltip.h"

LegendOnHeroItem::LegendOnHeroItem() {
    auto pictures = ButtonPictures::named("hero_legendDefault");
    pictures.over = ResourceManager::getBitmapData("hero_legendOver");
    _button = put(make<Button>(pictures,
                               [this](Button&) {
                                   // Looked up at each click, so the owner may set it after
                                   // construction. Empty slots report as well.
                                   if (clickCallback) clickCallback(*this);
                                   TooltipManager::closeTip();
                               }),
                  {});
    _button->setIcon2("word_equip_legend");
    // Centres an area of 44 by 50: on a button 60 wide the picture starts at (60 - 44) / 2 = 8.
    put(_img, {(_button->width() - 44) / 2, (_button->height() - 50) / 2})->scale(0.55);
    _img->mouseEnabled = _img->mouseChildren = false;
}

void LegendOnHeroItem::update(const LegendRef& legend) {
    _data = legend;
    _button->setIcon2("");
    _img->load(ResourcePath.in("legendIcon/", legend->imgKey, ".png"));
    tooltip(*_button, LegendUtil::getLegendTooltip(*legend), 200);
}

void LegendOnHeroItem::clear() {
    _data = {};
    legendIsOpen = false;
    _img->clear();
    _button->setIcon2("word_equip_legend");
    tooltip(*_button, "");
}
