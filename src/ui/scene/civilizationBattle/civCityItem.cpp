/*
 * Keeps one city of the march: its side, its garrison and the timers by which it raises soldiers
 * and reloads. Time comes in through run(), and arriving troops through receive(), which may
 * change the side. The ground and the number are redrawn in the colour of the side.
 */
#include "ui/scene/civilizationBattle/civCityItem.h"

#include "runtime/graphics.h"

Pigment CivCamp::colourOf(int camp) {
    return Pigment{camp == NEUTRAL ? 0xddddddu : camp == PLAYER ? 0x66b3ffu : camp % 2 ? 0x77ee66u : 0xff7766u};
}

CivCityItem::CivCityItem(int id, int code, int camp) : id(id), code(code), _building(civBattleData().find(code)) {
    handCursor = true;
    mouseChildren = false;
    _ground = put(make<Shape>(), {});
    _mark = put(make<Shape>(), {});
    _mark->graphics().line(3, Ink::gold);
    _mark->graphics().ellipse({-50, -8, 100, 48});
    inset({-22, -70, 44, 26});
    _garrison = text({.at = {-40, -68}, .width = 80, .size = 16, .bold = true, .align = "center"});
    if (_building) {
        clip({"CivCity" + _building->picture, "tower1"}, {0, 24})->scale(0.7);
        text({.at = {-60, 36}, .width = 120, .align = "center"})->mytext(_building->name);
        tooltip(*this, _building->display, 180);
    }
    isSelect(false);
    // The side comes before the number, because totalNum() colours its text by _camp.
    this->camp(camp);
    totalNum(_building ? _building->initSoldierNum : 0);
}

void CivCityItem::run(double milliseconds) {
    _reloading -= milliseconds;
    // Besides cities that raise nobody, this keeps out a cycle of 0, with which the loop below
    // would never end.
    if (!_building || _building->soldierCycle <= 0 || _camp == CivCamp::NEUTRAL) return;
    // What is left over counts for the next frame: with a cycle of 1000, 900 + 250 raises one
    // soldier and keeps 150. In a full city the time is used up without effect, so none is saved
    // for later.
    for (_raising += milliseconds; _raising >= _building->soldierCycle; _raising -= _building->soldierCycle)
        if (_totalNum < _building->holdMax) totalNum(_totalNum + 1);
}

void CivCityItem::receive(int camp, int soldiers) {
    if (camp == _camp) return totalNum(_totalNum + soldiers);
    // Only a larger troop takes the city: 14 against 10 leaves 4 of the new side, while 10 against
    // 10 leaves 0 and the old side.
    if (_totalNum < soldiers) this->camp(camp);
    totalNum(std::abs(_totalNum - soldiers));
}

void CivCityItem::camp(int camp) {
    _camp = camp;
    _ground->graphics().clear();
    _ground->graphics().beginFill(CivCamp::colourOf(camp), 0.75);
    _ground->graphics().ellipse({-46, -4, 92, 40});
}

void CivCityItem::totalNum(int soldiers) {
    _totalNum = soldiers;
    _garrison->myHtmlText(CivCamp::colourOf(_camp)(std::to_string(soldiers)));
}

std::vector<CivCityItem*> getSelectCityByRec(Point from, Point to, const std::vector<Ref<CivCityItem>>& cities) {
    // The corners may come in any order, so a frame can be drawn in any direction.
    const Box area{std::min(from.x, to.x), std::min(from.y, to.y), std::abs(to.x - from.x), std::abs(to.y - from.y)};
    std::vector<CivCityItem*> found;
    for (const auto& city : cities)
        if (city->camp() == CivCamp::PLAYER && area.contains(city->centre())) found.push_back(city.get());
    return found;
}
