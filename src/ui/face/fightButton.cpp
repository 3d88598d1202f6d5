/*
 * Draws the button that starts the next battle, with the count of army orders on it and a tooltip
 * about the coming wave. A press runs fight, which checks map, towers and heroes in turn and sends
 * the request only when they pass. The count is written on construction and again when the
 * holdings change.
 */
#include "ui/face/fightButton.h"

#include "base/lang.h"
#include "com/zolt/global/global.h"
#include "data/wave.h"
#include "globals/userData.h"
#include "manager/tooltipManager.h"
#include "net/message/warStart.h"
#include "net/serviceManager.h"
#include "ui/common/newGuide.h"
#include "ui/face/clipIcon.h"
#include "ui/map/mapManager.h"
#include "ui/panel/alertNotice.h"
#include "ui/scene/battle/battleStart.h"
#include "ui/scene/sceneType.h"
#include "ui/units/units.h"
#include "util/purse.h"
#include "util/stringUtil.h"

namespace {

constexpr double FROM_RIGHT = 100, TOP = 441, SIDE = 88;  // the tutorial's arrow points there

void fight() {
    if (CurrentMap.scene != SceneType.MAIN) return;  // the server has not laid his map out yet
    if (Units.towerDic.empty()) return AlertNotice::show(getString("noTower"));
    // With maxWaveId at 1 or below a battle may start without heroes; from 2 on at least one has
    // to be in use on the map.
    if (UserData.maxWaveId > 1 && UserData.curMapHeroInUse.empty()) return AlertNotice::show(getString("noHero"));
    auto& guide = NewGuide::getInstance();
    if (UserData.inTutorial()) guide.setAlertPanelVisible(false);
    askForBattle(CGWarStartMessage{.mapId = UserData.curMapId, .waveId = UserData.curWaveId},
                 {.refused = guide.awaitReply()});
}

void showNextWave(DisplayObject& button) {
    const auto* const wave = waveData().find(UserData.curWaveId);
    if (!wave) return;
    TooltipManager::showTipHtml(button,
                                substitute("<b>{0}</b><br>{1}<br>Quân lệnh: {2}/{3}",
                                           {wave->name, wave->des, UserData.armyOrder, UserData.armyOrderLimit}),
                                180);
}

}  // namespace

FightButton::FightButton() {
    mouseEnabled = false;
    const Point place{Global.GAME_WIDTH() - FROM_RIGHT, TOP};
    picture("face_fightBtnEdge", place)->mouseEnabled = false;
    const auto fightBtn = put(clipIcon({"FightBtn", "fightBtnMovie"}, fight), place);
    // MOVE rebuilds the tip from the current numbers while the pointer stays on the button. The
    // handler holds a plain pointer, since a Ref to the button inside its own handler would keep
    // it alive for good.
    for (const auto pointer : {mouse::OVER, mouse::MOVE})
        fightBtn->on(pointer, [button = fightBtn.get()] { showNextWave(*button); });
    fightBtn->on(mouse::OUT, TooltipManager::closeTip);
    // The height is 441 + 88 - 26 = 503; x is only a start, as updateArmyOrder sets it from the
    // length of the number.
    _armyOrder = text({.at = {0, TOP + SIDE - 26}, .size = 18, .bold = true});
    _armyOrder->mouseEnabled = true;
    tooltip(*_armyOrder, getString("currentToken"));
    updateArmyOrder();
    onHoldingsChange(_life, [this] { updateArmyOrder(); });
}

void FightButton::updateArmyOrder() {
    const std::string left = std::to_string(UserData.armyOrder);
    _armyOrder->mytext(left);
    // Each digit moves the left edge 5 further left, which keeps the number about centred: "7"
    // starts 62 from the right edge, "12" 67 and "120" 72.
    _armyOrder->x = Global.GAME_WIDTH() - 57 - 5.0 * double(left.size());
}
