/*
 * Walks a troop in a straight line to its target city and shows how many soldiers it has.
 */
#include "ui/scene/civilizationBattle/civSoldier.h"

CivSoldier::CivSoldier(const CivCityItem& from, CivCityItem& to, int soldiers) : camp(from.camp()), target(&to) {
    mouseEnabled = mouseChildren = false;
    moveTo(from.centre());
    // Without a building or a soldier row the troop has no figure and keeps the default speed.
    if (const auto* const kind = from.building() ? civSoldierData().find(from.building()->soldierCode) : nullptr) {
        if (kind->speed > 0) _speed = kind->speed;
        const auto figure = clip({kind->picture + "_move", "soldierbattle"}, {0, 14});
        figure->scale(0.55);
        // Mirrors the figure when the target lies to the left.
        if (to.x < from.x) figure->scaleX *= -1;
    }
    _count = text({.at = {-30, -48}, .width = 60, .size = 14, .bold = true, .align = "center"});
    soldierNum(soldiers);
}

bool CivSoldier::march(double milliseconds) {
    if (!target || _soldierNum <= 0) return false;
    const double step = _speed * milliseconds / 1000, left = distance({x, y}, target->centre());
    // 50 milliseconds at speed 60 make a step of 3 pixels. Returning here also keeps a distance of
    // 0 out of the division below.
    if (left <= step) return false;
    moveTo({x + (target->x - x) * step / left, y + (target->y - y) * step / left});
    return true;
}

void CivSoldier::soldierNum(int soldiers) {
    _soldierNum = std::max(0, soldiers);
    _count->myHtmlText(CivCamp::colourOf(camp)(std::to_string(_soldierNum)));
}
