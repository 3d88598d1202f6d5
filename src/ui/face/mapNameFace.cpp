/*
 * Names the current map on a plate and, beneath, its wave or its difficulty. The constructor only
 * lays out the two texts; MAP_CHANGED then brings a MapTitle to show, which fills both of them and
 * their tooltips.
 */
#include "ui/face/mapNameFace.h"

#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/global.h"
#include "ui/map/mapManager.h"
#include "util/stringUtil.h"

namespace {

std::string difficultyName(int difficulty) {
    constexpr std::string_view names[]{"dungeon_normal", "dungeon_strong", "dungeon_nightMare", "dungeon_hell"};
    // Difficulties count from 1, so 2 reads entry 1, dungeon_strong. Numbers outside 1 to 4 give
    // an empty name rather than a read past the array.
    return difficulty >= 1 && difficulty <= 4 ? getString(names[difficulty - 1]) : "";
}

}  // namespace

MapNameFace::MapNameFace() {
    mouseEnabled = false;
    const double left = Global.GAME_WIDTH() - 150;
    picture("face_tollGate", {left, 0})->mouseEnabled = false;
    _mapName = text({.at = {left + 3, 3}, .width = 143, .height = 21, .size = 14, .bold = true, .align = "center"});
    _curStep = text({.at = {left + 34, 24}, .width = 81, .size = 14, .align = "center"});
    for (const auto& field : {_mapName, _curStep}) field->mouseEnabled = true;
    // The cast gives a reference into the event and copies nothing, so show must not keep it after
    // it returns.
    EventManager::addEventListener(GameEvent::MAP_CHANGED, _life,
                                   [this](const Event& event) { show(std::any_cast<const MapTitle&>(event.data)); });
}

void MapNameFace::show(const MapTitle& map) {
    _mapName->myHtmlText(map.name + " ");
    tooltip(*_mapName, substitute(getString("mapFace_curChapter"), {map.des, map.name}));
    // Difficulty 0 means a map counted by waves: with wave 12 the step is "12". With difficulty 3
    // the step is the name under dungeon_nightMare, and the wave is left out.
    const std::string step = map.difficulty ? difficultyName(map.difficulty) : std::to_string(map.wave);
    _curStep->myHtmlText(substitute(getString(map.difficulty ? "mapFace_dungeonDif" : "mapFace_waveNum"), {step}));
    tooltip(*_curStep, getString(map.difficulty ? "mapFace_dungeonTip" : "mapFace_waveTip") + step);
}
