/*
 * Shows the map of a special copy between battles and handles the reply that leads there. ask()
 * sends the request; enterCopy() stores the map id and the attempts in DuplicateData, lays out the
 * map and calls update(), which reads both back for the name plate and the face layer.
 */
#include "ui/scene/duplicate/duplicateWorldScene.h"

#include "com/zolt/global/global.h"
#include "data/dungeon.h"
#include "globals/duplicateData.h"
#include "globals/userData.h"
#include "manager/link/campaign.h"
#include "manager/link/linkWorld.h"
#include "manager/link/openings.h"
#include "net/message/specialCopy.h"
#include "net/serviceManager.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shell.h"
#include "ui/map/mapManager.h"
#include "ui/map/placementRequests.h"
#include "ui/scene/battle/battleStart.h"
#include "ui/scene/battle/fieldFace.h"
#include "ui/scene/wishes.h"
#include "ui/uiManager.h"
#include "util/duplicateUtils.h"

namespace {
void fight() {
    if (readyForBattle()) askForBattle(CG_SpecialCopyStartMessage{.mapId = DuplicateData.mapId});
}
}  // namespace

DuplicateWorldScene::DuplicateWorldScene() : _faceLayer(make<FieldFace>(fight)) {
    mouseEnabled = false;
    addChild(_faceLayer);
    button({.at = {Global.GAME_WIDTH() - 140.0, 534},
            .word = "duplicateScene_chooseDuplicate",
            .background = "duplicateScene_chooseDuplicateBtn"},
           [] {
               // Set before the send, because the request takes its kind from here.
               DuplicateData.curType = 1;
               send(CG_SpecialCopy_OpenPanelMessage{.kind = DuplicateData.curType});
           });
}

void DuplicateWorldScene::enter() {
    arrive(UIManager::backButton());
    addChild(&shell<FieldMapName>());
    update();
}

void DuplicateWorldScene::update() {
    const auto* const copy = DuplicateUtils::rowOf(DuplicateData.mapId);
    shell<FieldMapName>().show(DuplicateData.mapId, copy ? copy->level : "");
    _faceLayer->updateDieOrder(DuplicateData.orderNum);
}

void DuplicateWorldScene::ask(int mapId) {
    UserData.mapWarHardLevel = 0;  // of the war that was before
    linkWorld().insistOnLast(CG_SpecialCopy_MapMessage{.mapId = mapId});
}

namespace {

const SceneEntry<DuplicateWorldScene> entry{SceneType.DUPLICATE_WORLD_SCENE};

void enterCopy(const GC_SpecialCopy_MapMessage& map) {
    if (replyIsOvertaken()) return;  // he has chosen another since
    // Another copy is another place, though the scene is the same.
    if (std::exchange(DuplicateData.mapId, map.mapId) != map.mapId) endWishes();
    // Must be stored before layOut runs: update() passes this number to the face layer.
    DuplicateData.orderNum = map.waveId;
    // The message is captured by copy, since the layout may run after this handler has returned
    // and its reference has ended.
    const auto layOut = [map] {
        MapManager::updateDuplicateWarMap(map);
        scene<DuplicateWorldScene>().update();  // it may have been shown all the time
    };
    // Here the map is laid out at once, without the link to the scene.
    if (Occasion.isAnew) return layOut();  // after a lost answer: his windows stay open
    // Captures layOut by value, and with it the copy of the message.
    LinkManager::toDuplicateWorldScene.then([=] {
        askAgainWithScene(PlacementRequests::askForMap);  // its attempts come anew each day
        layOut();
    });
}
const GoOnReply<&enterCopy> onMap;

}  // namespace
