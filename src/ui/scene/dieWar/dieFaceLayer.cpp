#include "ui/scene/dieWar/dieFaceLayer.h"

#include "base/lang.h"
#include "com/zolt/global/global.h"
#include "data/map.h"
#include "manager/link/campaign.h"
#include "ui/face/clipIcon.h"
#include "ui/scene/sceneManager.h"
#include "util/waveUtil.h"

DieFaceLayer::DieFaceLayer() {
    mouseEnabled = false;
    const double right = Global.GAME_WIDTH();
    const Point fight{right - 100, 441};
    picture("face_fightBtnEdge", fight)->mouseEnabled = false;
    put(clipIcon({"FightBtn", "fightBtnMovie"}, [this] { chooseWave(); }), fight);
    const auto line = [&](double y, uint32_t colour) {
        return text(
            {.at = {right - 220, y}, .width = 210, .color = colour, .size = 14, .bold = true, .align = "right"});
    };
    _reached = line(398, 0xffffff);
    _orders = line(418, 0xffd800);

    const auto toWorld = put(make<Button>(ButtonPictures::named("button_toWorld", "_default"),
                                          [](Button&) { SceneManager::enter(SceneType.WORLD_MAP); }),
                             {right - 135, 534});
    tooltip(*toWorld, getString("intoWorldMapTip"), 150);
}

void DieFaceLayer::update(int mapId, int savedWave, int totalWaves) {
    _mapId = mapId;
    _savedWave = savedWave;
    _reached->text("Đã đến đợt " + std::to_string(WaveUtil::placeOnMap(mapId, savedWave)) + "/" +
                   std::to_string(totalWaves));
}
void DieFaceLayer::updateDieOrder(int left) { _orders->text("Lượt khiêu chiến: " + std::to_string(left)); }

void DieFaceLayer::chooseWave() {
    const auto* const map = mapData().find(_mapId);
    if (!map || map->waveIds.empty()) return;
    LinkManager::toChooseWave(_mapId, _savedWave ? _savedWave : map->waveIds.front());
}
