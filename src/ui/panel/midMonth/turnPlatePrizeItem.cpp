/*
 * Builds one slot from a prize picture and two gold overlays: a brighter one that flashes and
 * fades as the lamp passes, and a fainter one that stays on a winning slot until clear().
 */
#include "ui/panel/midMonth/turnPlatePrizeItem.h"

#include "com/zolt/utils/tween.h"
#include "runtime/graphics.h"
#include "ui/kit/cells.h"
#include "util/bagItem.h"

namespace {
constexpr double SIZE = 76, FLASH_SECONDS = 0.4;
constexpr uint32_t GOLD = 0xffd24a;
}  // namespace

TurnPlatePrizeItem::TurnPlatePrizeItem() {
    _item = put(make<PrizeItem>(), {4, 0});
    _item->scale(0.79);
    _lamp = light(0.5);
    _won = light(0.25);
    clear();
}

Ref<Shape> TurnPlatePrizeItem::light(double alpha) {
    const auto made = put(make<Shape>(), {});
    made->graphics().line(4, GOLD);
    made->graphics().beginFill(GOLD, alpha);
    made->graphics().roundRect({2, 2, SIZE - 4, SIZE - 4}, 8);
    made->graphics().endFill();
    // Lets the mouse through to the prize beneath.
    made->mouseEnabled = false;
    return made;
}

void TurnPlatePrizeItem::update(const Prize& prize) {
    const auto item = EquipUtil::getBagItemVo(prize);
    fillCell(*_item, item.name.empty() ? nullptr : &item);
}

void TurnPlatePrizeItem::clear() {
    _flash.end();
    _lamp->visible = _won->visible = false;
}

// Ending the earlier flash first lets a quick second pass start again from full brightness.
void TurnPlatePrizeItem::startShinning() {
    _flash.end();
    _lamp->visible = true;
    _lamp->alpha = 1;
    tween(_flash, *_lamp, FLASH_SECONDS, {.alpha = 0});
}

void TurnPlatePrizeItem::showSelectedEffect() { _won->visible = true; }
