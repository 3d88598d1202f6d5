/*
 * Places and moves the lord and the townspeople, who are shared through Units. The lord has two
 * bodies: a figure that is kept and put on or taken off the unit layer, and a tower made for a
 * battle and given up after it. Once he is selected, sendLord hands the clicked place to the body
 * that the scene allows and ends the selection. Townspeople come in by addNpc, act in runWalkers
 * and are cleared when they are removed.
 */
#include "ui/units/lordAndTown.h"

#include "base/debugLog.h"
#include "base/lang.h"
#include "com/zolt/global/global.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "ui/common/autoTip.h"
#include "ui/common/npcManager.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/panel/zhuGong/zhuGongNPC.h"
#include "ui/scene/sceneType.h"
#include "ui/units/depthOrder.h"
#include "ui/units/npc.h"
#include "ui/units/towerMaster.h"
#include "ui/units/unitsManager.h"

namespace {

constexpr std::array FIGURE_GOES{SceneType.MAIN, SceneType.DIE_WORLD, SceneType.DUPLICATE_WORLD_SCENE,
                                 SceneType.HIDE_PASS_SCENE};
constexpr std::array TOWER_GOES{SceneType.BATTLE, SceneType.DIE_BATTLE, SceneType.DUPLICATE_BATTLE_SCENE,
                                SceneType.HIDE_PASS_BATTLE_SCENE};
constexpr std::string_view RING = "lord";

void showFigure(bool on) {
    const auto& lord = Units.zhuGongNpc;
    if (!lord) return;
    if (on)
        battlefield().unitLayer->addChild(lord);
    else
        lord->removeFromParent();
}

// Units.towerMaster is emptied first, so nobody finds the tower there while it is taken apart; the
// local reference keeps it alive until clear has run.
void takeTower() {
    const Ref<TowerMaster> lord = std::exchange(Units.towerMaster, {});
    if (!lord) return;
    Units.towers.remove(*lord);
    lord->removeFromParent();
    lord->clear();
}

}  // namespace

void UnitsManager::runWalkers() {
    Units.npcs.visit([](Npc& npc) { npc.run(); });
    if (Units.zhuGongNpc) Units.zhuGongNpc->move();
}

bool UnitsManager::sendLord(Point at) {
    constexpr double HIGHEST = 70;
    const auto& figure = Units.zhuGongNpc;
    if (!RoleData.isSelected) return false;
    if (Units.towerMaster && scenes::shows(TOWER_GOES)) {
        Units.towerMaster->goTo(at);
        AutoTip::addMc({"moves", "roleTower"}, {.at = at, .parent = &battlefield()});
    } else if (figure && figure->parent() && scenes::shows(FIGURE_GOES)) {
        // A click above the height of 70 is pulled down to it: one at y 20 sends him to y 70.
        figure->starPointMove({at.x, std::max(at.y, HIGHEST)}, true);
    } else {
        // He stays selected here, so a later click can still send him.
        return false;
    }
    selectLord(false);
    return true;
}

void UnitsManager::selectLord(bool on) {
    RoleData.isSelected = on;
    const auto ring = [on](auto& lord) {
        if (on)
            lord.effect(RING, Effect::glow(0xFEEF00));
        else
            lord.removeEffect(RING);
    };
    if (Units.zhuGongNpc) ring(*Units.zhuGongNpc);
    if (Units.towerMaster) ring(*Units.towerMaster);
}

void UnitsManager::addZhuGongNPC() {
    constexpr std::array SHOWN{SceneType.MAIN, SceneType.DIE_WORLD, SceneType.HIDE_PASS_SCENE};
    if (!RoleData.xingXiangComplete || !CurrentMap.grid.isGridCom() || UserData.pveWarStartSign) return;
    debugLog(getString("tip_mapManager"));
    if (!GlobalVarData.zhuGongOpen || UserData.maxWaveId < ConstantType.zhuGongShowWave) return;
    auto& lord = Units.zhuGongNpc;
    // The figure is made and centred at the first call that gets this far; later calls keep its
    // place and only run initUI again.
    if (!lord) {
        lord = make<ZhuGongNPC>();
        lord->moveTo({Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0});
    }
    lord->initUI();
    if (scenes::shows(SHOWN)) showFigure(true);
}

void UnitsManager::initZhuGongPosition() {
    if (Units.zhuGongNpc) Units.zhuGongNpc->initZhuGongPosition();
}

void UnitsManager::lordRests() {
    selectLord(false);
    if (Units.zhuGongNpc && Units.zhuGongNpc->parent()) Units.zhuGongNpc->initZhugong();
}

void UnitsManager::addRoleTower() {
    // The figure goes even when no tower takes its place below.
    showFigure(false);
    if (!GlobalVarData.zhuGongIconOpen || Units.towerMaster) return;
    Units.towerMaster = make<TowerMaster>();
    Units.towerMaster->update();
    addToTowers(Units.towerMaster);
    setRoleTowerAbove();
}
void UnitsManager::setRoleTowerAbove() {
    if (Units.towerMaster) battlefield().unitLayer->addChild(Units.towerMaster);
}
void UnitsManager::removeRoleTower() {
    takeTower();
    showFigure(true);
}
void UnitsManager::removeRole() {
    takeTower();
    showFigure(false);
}

void UnitsManager::addNpc(const Ref<Npc>& npc) {
    battlefield().unitLayer->addChild(npc);
    Units.npcs.add(npc);
    markUnitOrder();
}

void UnitsManager::removeNpc(Npc& npc, bool withGift) {
    const Ref<Npc> held = &npc;
    // A townsman who has already left is not in the list, so he is not cleared or reported a
    // second time.
    if (!Units.npcs.remove(npc)) return;
    npc.removeFromParent();
    npc.clear();
    NpcManager::left(npc, withGift);
}

void UnitsManager::removeAllNpc() {
    // The list is emptied before anyone is cleared, and the copy keeps them alive meanwhile.
    // NpcManager is not told, unlike in removeNpc.
    const auto npcs = Units.npcs;
    Units.npcs.clear();
    for (const auto& npc : npcs) {
        npc->removeFromParent();
        npc->clear();
    }
}

void UnitsManager::npcDropNum(int npcId) {
    // A copy is walked, so a fade that changes the list cannot upset the loop. The first match
    // alone fades.
    for (const auto& npc : std::vector(Units.npcs.begin(), Units.npcs.end()))
        if (npc->id == npcId) return npc->gotoFadeOut();
}
