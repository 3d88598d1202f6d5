/*
 * Shows how far the player has come in a copy area and leads to the world map or to the choice of
 * a wave. The choice uses the map and saved wave of the last update(), so that must come first.
 */
#include "ui/scene/dieWar/dieFaceLayer.h"

#include "base/lang.h"
#include "com/zolt/global/global.h"
#include "data/map.h"
#include "manager/link/campaign.h"
#include "ui/scene/sceneManager.h"
#include "util/waveUtil.h"

DieFaceLayer::DieFaceLayer() : FieldFace([this] { chooseWave(); }) {
    _reached = line(398, 0xffffff);
    const auto toWorld = put(make<Button>(ButtonPictures::named("button_toWorld", "_default"),
                                          [](Button&) { SceneManager::enter(SceneType.WORLD_MAP); }),
                             {Global.GAME_WIDTH() - 135.0, 534});
    tooltip(*toWorld, getString("intoWorldMapTip"), 150);
}

void DieFaceLayer::update(int mapId, int savedWave, int totalWaves) {
    _mapId = mapId;
    _savedWave = savedWave;
    _reached->text("Đã đến đợt " + std::to_string(WaveUtil::placeOnMap(mapId, savedWave)) + "/" +
                   std::to_string(totalWaves));
}

void DieFaceLayer::chooseWave() {
    const auto* const map = mapData().find(_mapId);
    // front() below needs at least one wave.
    if (!map || map->waveIds.empty()) return;
    // With nothing saved, the choice opens at the first wave of the map.
    LinkManager::toChooseWave(_mapId, _savedWave ? _savedWave : map->waveIds.front());
}
