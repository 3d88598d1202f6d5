#include "ui/units/lordAndTown.h"

#include "com/zolt/global/global.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "ui/map/battlefield.h"
#include "ui/panel/zhuGong/zhuGongNPC.h"
#include "ui/scene/sceneType.h"
#include "ui/units/units.h"

void UnitsManager::runWalkers() {
    if (Units.zhuGongNpc) Units.zhuGongNpc->move();
}

bool UnitsManager::sendLord(Point at) {
    constexpr double HIGHEST = 70;
    const auto& lord = Units.zhuGongNpc;
    if (!RoleData.isSelected || !lord || !lord->parent()) return false;
    lord->selected(false);
    lord->starPointMove({at.x, std::max(at.y, HIGHEST)}, true);
    return true;
}

void UnitsManager::addZhuGongNPC() {
    constexpr std::array SHOWN{SceneType.MAIN, SceneType.DIE_WORLD, SceneType.HIDE_PASS_SCENE};
    if (!GlobalVarData.zhuGongOpen || UserData.maxWaveId < ConstantType.zhuGongShowWave) return;
    auto& lord = Units.zhuGongNpc;
    if (!lord) {
        lord = make<ZhuGongNPC>();
        lord->moveTo({Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0});
    }
    lord->initUI();
    if (scenes::shows(SHOWN)) battlefield().unitLayer->addChild(lord);
}

void UnitsManager::initZhuGongPosition() {
    if (Units.zhuGongNpc) Units.zhuGongNpc->initZhuGongPosition();
}
