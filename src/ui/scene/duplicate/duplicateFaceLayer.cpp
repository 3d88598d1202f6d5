/*
 * Lays the fight button and the line of attempts left over the map; a click sends the start
 * request only if readyForBattle() agrees.
 */
#include "ui/scene/duplicate/duplicateFaceLayer.h"

#include "com/zolt/global/global.h"
#include "globals/duplicateData.h"
#include "net/message/specialCopy.h"
#include "net/serviceManager.h"
#include "ui/face/clipIcon.h"
#include "ui/scene/battle/fieldScene.h"

DuplicateFaceLayer::DuplicateFaceLayer() {
    mouseEnabled = false;
    const double right = Global.GAME_WIDTH();
    const Point fight{right - 100, 441};
    picture("face_fightBtnEdge", fight)->mouseEnabled = false;
    put(clipIcon({"FightBtn", "fightBtnMovie"},
                 [] {
                     // The map id is read at the click and not when the layer is built, so the
                     // request names the copy that is current then.
                     if (readyForBattle()) send(CG_SpecialCopyStartMessage{.mapId = DuplicateData.mapId});
                 }),
        fight);
    _orders =
        text({.at = {right - 220, 418}, .width = 210, .color = 0xffd800, .size = 14, .bold = true, .align = "right"});
}

void DuplicateFaceLayer::updateDieOrder(int left) { _orders->text("Lượt khiêu chiến: " + std::to_string(left)); }
