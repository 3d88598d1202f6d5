/*
 * Writes two centred lines on a plate near the right edge: the map's name, and below it the copy's
 * level or, in battle, a fixed word. Both public updates go through show(), which replaces both
 * lines.
 */
#include "ui/scene/duplicate/duplicateWarMapName.h"

#include "com/zolt/global/global.h"
#include "data/dungeon.h"
#include "data/map.h"
#include "util/duplicateUtils.h"

DuplicateWarMapName::DuplicateWarMapName() {
    mouseEnabled = false;
    const double left = Global.GAME_WIDTH() - 150;
    picture("face_tollGate", {left, 0})->mouseEnabled = false;
    _name = text({.at = {left + 3, 3}, .width = 143, .size = 14, .bold = true, .align = "center"});
    _more = text({.at = {left + 34, 24}, .width = 81, .size = 12, .align = "center"});
}

void DuplicateWarMapName::updateMapName(int mapId) {
    const auto* const copy = DuplicateUtils::rowOf(mapId);
    show(mapId, copy ? copy->level : "");
}
void DuplicateWarMapName::updateNameInBattle(int mapId) { show(mapId, "Xuất trận"); }

void DuplicateWarMapName::show(int mapId, std::string_view more) {
    // An id without a row leaves the name empty.
    const auto* const map = mapData().find(mapId);
    _name->text(map ? map->name : "");
    _more->text(more);
}
