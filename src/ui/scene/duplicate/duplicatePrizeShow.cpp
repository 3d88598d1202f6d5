/*
 * Keeps a running sum for each prize kind and shows it beside that kind's icon. Sums and counters
 * are indexed as PRIZE_KINDS is, so one position leads to all of them.
 */
#include "ui/scene/duplicate/duplicatePrizeShow.h"

#include "data/row.h"
#include "runtime/graphics.h"
#include "util/stringUtil.h"

DuplicatePrizeShow::DuplicatePrizeShow() {
    constexpr double ICON = 26;
    mouseEnabled = mouseChildren = false;
    const auto ground = make<Shape>();
    ground->graphics().beginFill(0, 0.45);
    ground->graphics().roundRect({15, -9, 380, 34}, 8);
    addChild(ground);
    for (size_t i = 0; i < PRIZE_KINDS.size(); ++i) {
        // The table gives places on the scene; less PLACE they are local, so x 300 becomes 15.
        const Point at{PRIZE_KINDS[i].place.x - PLACE.x, PRIZE_KINDS[i].place.y - PLACE.y};
        picture(PRIZE_KINDS[i].icon, at);
        _counters[i] = text({.at = {at.x + ICON, 0}, .bold = true});
    }
    clear();
}

void DuplicatePrizeShow::updatePrize(const Prize& prize) {
    const auto* const kind = prizeKind(prize);
    if (!kind) return;
    const auto place = static_cast<size_t>(kind - PRIZE_KINDS.data());
    _won[place] += prize.itemNum;
    _counters[place]->text(StringUtil::getFormatNum(_won[place]));
}

void DuplicatePrizeShow::clear() {
    _won = {};
    for (const auto& counter : _counters) counter->text("0");
}
