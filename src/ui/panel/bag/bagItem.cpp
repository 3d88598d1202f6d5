/*
 * Draws one bag cell: updateItem wipes it and then fills it by state, with the lock for a locked
 * cell or the thing and its count, and a click hands the cell itself to the callback.
 */
#include "ui/panel/bag/bagItem.h"

#include "ui/component/timerLabel.h"
#include "util/constUtil.h"
#include "util/itemTooltips.h"

BagItem::BagItem(std::function<void(BagItem&)> click) {
    setIconScale(0.7);
    const double width = _bg->picture() ? _bg->width() : 86;
    _time = text({.at = {0, 4}, .width = width, .color = 0xff6040, .size = 11, .align = "center"});
    _lock = picture("bag_lock", {width / 2 - 16, 30});
    _lock->mouseEnabled = false;
    // An empty std::function throws when called, hence the test.
    onClick([this, click = std::move(click)] {
        if (click) click(*this);
    });
}

void BagItem::updateItem(BagCell state, const BagThing& thing, int seconds) {
    // Clearing first leaves nothing of the former thing behind. It also empties _thing, so the
    // argument must not be this cell's own thing().
    clear();
    stateType = state;
    _thing = thing;
    _lock->visible = state == BagCell::locked;
    if (_lock->visible) tooltip(*this, "Mua thêm một ô cho túi");
    if (state == BagCell::item || state == BagCell::temporary) {
        if (thing.equip)
            update(thing.equip);
        else
            show(std::make_shared<BagThing>(thing), coloured(thing.rank(), thing.name));
        numTxt()->text(thing.num > 1 ? StringUtil::getFormatNum(thing.num) : "");
        if (state == BagCell::temporary) _time->text(countdownText(seconds));
    }
    handCursor = state != BagCell::empty;
}

void BagItem::clear() {
    PrizeItem::clear();
    stateType = BagCell::empty;
    _thing = {};
    _time->text("");
    _lock->visible = false;
}

std::string BagItem::tip(const BagItemVo& item) const { return BagItemUtil::getBagItemToolTip(item); }
