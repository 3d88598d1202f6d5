/*
 * Shows the clock and its price while a wait lasts. The constructor ends with a wait of 0, so it
 * starts hidden.
 */
#include "ui/kit/clearWait.h"

#include "base/lang.h"
#include "ui/kit/ink.h"
#include "util/buttonUtil.h"

ClearWait::ClearWait(std::string_view tip, Call clear) : _tip(tip) {
    mouseEnabled = false;
    _clock = button({.background = ButtonUtil::CDbtn}, std::move(clear));
    _price = text({.at = {_clock->width() + 2, 4}, .color = Ink::gold, .size = 11});
    wait(0);
}

void ClearWait::wait(int seconds, int CDTemplateData::*price) {
    const auto* const row = priceOfWait(seconds);
    // Without a cost row the price is 0: price and tooltip become empty, but the clock still
    // shows.
    const int gold = row ? row->*price : 0;
    visible = seconds > 0;
    _price->mytext(gold ? substitute("{0} {1}", {gold, getString("gold")}) : "");
    tooltip(*_clock, gold ? substitute(getString(_tip), {gold}) : "", 140);
}
