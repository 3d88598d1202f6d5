#include "ui/panel/bag/bagItem.h"

#include "ui/component/timerLabel.h"
#include "util/constUtil.h"

BagItem::BagItem(std::function<void(BagItem&)> click) {
    setIconScale(0.7);
    const double width = _bg->picture() ? _bg->width() : 86;
    _count = text({.at = {0, 58}, .width = width - 6, .size = 11, .bold = true, .align = "right"});
    _time = text({.at = {0, 4}, .width = width, .color = 0xff6040, .size = 11, .align = "center"});
    _lock = picture("bag_lock", {width / 2 - 16, 30});
    _lock->mouseEnabled = false;
    onClick([this, click = std::move(click)] {
        if (click) click(*this);
    });
}

void BagItem::updateItem(BagCell state, const BagThing& thing, int seconds) {
    clear();
    stateType = state;
    _thing = thing;
    _lock->visible = state == BagCell::locked;
    handCursor = state != BagCell::empty;
    if (state == BagCell::empty || state == BagCell::locked) return;
    if (thing.equip)
        update(thing.equip);
    else
        show(std::make_shared<BagThing>(thing), coloured(thing.trait, thing.name));
    handCursor = true;
    _count->text(thing.num > 1 ? std::to_string(thing.num) : "");
    if (state == BagCell::temporary) _time->text(countdownText(seconds));
}

void BagItem::raise(double by) {
    EquipItem::raise(by);
    _count->y -= by;
}

void BagItem::clear() {
    EquipItem::clear();
    stateType = BagCell::locked;
    _thing = {};
    _count->text("");
    _time->text("");
    _lock->visible = false;
}
