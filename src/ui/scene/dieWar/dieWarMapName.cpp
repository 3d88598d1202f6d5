#include "ui/scene/dieWar/dieWarMapName.h"

#include "com/zolt/global/global.h"
#include "data/map.h"

DieWarMapName::DieWarMapName() {
    _boxes =
        text({.at = {Global.GAME_WIDTH() - 260.0, 5}, .width = 104, .color = 0xffd800, .size = 13, .align = "right"});
}

void DieWarMapName::updateMapName(int mapId) {
    constexpr int COPY_AREAS = 10000;  // added to their numbers
    const auto* const map = mapData().find(mapId);
    _name->text(std::to_string(mapId - COPY_AREAS) + (map ? ". " + map->name : ""));
}
void DieWarMapName::updateBoxMonsterNum(int count) { _boxes->text("Quái rương: " + std::to_string(count)); }
void DieWarMapName::updateWave(int place, int total) {
    _more->text("Đợt " + std::to_string(place) + "/" + std::to_string(total));
}
void DieWarMapName::waveVisible(bool on) { _more->visible = on; }
