/*
 * Shows a copy area between runs and sends the requests that start a wave. The server's answer
 * about an area fills DieWarData first, and then the scene is entered or, if it is open already,
 * refreshed. update() only copies DieWarData to the sign and the face layer, so whoever changes
 * that data calls it afterwards.
 */
#include "ui/scene/dieWar/dieWarWorldScene.h"

#include "base/lang.h"
#include "data/map.h"
#include "globals/dieWarData.h"
#include "manager/link/openings.h"
#include "net/message/dieWar.h"
#include "net/serviceManager.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shell.h"
#include "ui/map/mapManager.h"
#include "ui/map/placementRequests.h"
#include "ui/panel/alertNotice.h"
#include "ui/scene/battle/battleStart.h"
#include "ui/scene/dieWar/dieFaceLayer.h"
#include "ui/scene/dieWar/dieWarMapName.h"
#include "ui/uiManager.h"

DieWarWorldScene::DieWarWorldScene() : _faceLayer(make<DieFaceLayer>()) { addChild(_faceLayer); }

void DieWarWorldScene::enter() {
    arrive(UIManager::backButton());
    addChild(&shell<DieWarMapName>());
    // The battle scene shares this sign and has switched the wave on.
    shell<DieWarMapName>().waveVisible(false);
    update();
    askAgainWithScene(PlacementRequests::askForMap);  // its orders come anew each day
}

void DieWarWorldScene::update() {
    shell<DieWarMapName>().updateMapName(DieWarData.curMapId);
    shell<DieWarMapName>().updateBoxMonsterNum(DieWarData.bossNum);
    _faceLayer->update(DieWarData.curMapId, DieWarData.curSaveWaveId, DieWarData.curTotalWave);
    _faceLayer->updateDieOrder(DieWarData.orderNum);
}

void DieWarWorldScene::toWarStart(int mapId, int waveId, bool follows, FollowUp::Refused refused) {
    if (!readyForBattle()) return refused(0);
    // Orders are checked only for the first wave, so a run that used the last one can still go on
    // to its next wave.
    if (!follows && DieWarData.orderNum <= 0) return AlertNotice::show(getString("dieWar_noOrderProp"));
    const CG_DieWarStartMessage start{.mapId = mapId, .waveId = waveId, .isFightSave = follows};
    // A following wave is asked for within the run and hands a refusal back to the caller, who can
    // then leave the battle. The first one goes through askForBattle().
    if (follows)
        send(start, wholeRun(), {.refused = std::move(refused)});
    else
        askForBattle(start);
}

namespace {

const SceneEntry<DieWarWorldScene> entry{SceneType.DIE_WORLD};

void enterArea(const GC_InDieWarMapMessage& area) {
    if (replyIsOvertaken()) return;  // the server has him in the one that he chose last
    const auto* const map = mapData().find(area.mapId);
    DieWarData.curMapId = area.mapId;
    DieWarData.curSaveWaveId = area.waveId;
    // An unknown map counts as having no waves.
    DieWarData.curTotalWave = map ? static_cast<int>(map->waveIds.size()) : 0;
    DieWarData.bossNum = area.bossNum;
    DieWarData.orderNum = area.orderNum;
    if (auto* const world = whileShown<DieWarWorldScene>())  // asked for again, after a lost answer
        world->update();
    else
        enterScene<DieWarWorldScene>();
    // Comes after both branches, so the map is filled whether the scene was just entered or only
    // refreshed.
    MapManager::updateDieWarMap(area);
}
const GoOnReply<&enterArea> onArea;

}  // namespace
