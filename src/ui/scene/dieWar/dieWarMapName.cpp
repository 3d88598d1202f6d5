/*
 * Writes the texts of the sign beside a copy area; world and battle scene share one sign, and each
 * sets the parts that it needs.
 */
#include "ui/scene/dieWar/dieWarMapName.h"

#include "com/zolt/global/global.h"
#include "data/map.h"

DieWarMapName::DieWarMapName() {
    const double left = Global.GAME_WIDTH() - 274;
    stretched("panel_noticeBg", {15, 15, 16, 16}, {left, 0, 122, 32})->mouseEnabled = false;
    _boxes = text({.at = {left, 6}, .width = 122, .color = 0xffd800, .size = 13, .align = "center"});
}

void DieWarMapName::updateMapName(int mapId) {
    constexpr int COPY_AREAS = 10000;  // added to their numbers
    const auto* const map = mapData().find(mapId);
    // Number 10003 is shown as "3. " and the name; for a map without data the number stands alone.
    _name->mytext(std::to_string(mapId - COPY_AREAS) + (map ? ". " + map->name : ""));
}
void DieWarMapName::updateBoxMonsterNum(int count) { _boxes->text("Quái rương: " + std::to_string(count)); }
void DieWarMapName::updateWave(int place, int total) {
    _more->text("Đợt " + std::to_string(place) + "/" + std::to_string(total));
}
void DieWarMapName::waveVisible(bool on) { _more->visible = on; }
