#include "manager/link/soldiers.h"

#include "manager/link/linkWorld.h"
#include "ui/common/loadRun.h"
#include "ui/scene/sceneManager.h"

void LinkManager::toPlunderScene(int plunderType) {
    if (plunderType) Robbing.lastPlunderType = plunderType;
    ask(21601, Robbing.lastPlunderType);
}

void LinkManager::toCivilizationBattleScene() {
    const LoadRun::Names clips{"soldierBattle/S250101", "soldierBattle/S230101", "soldierBattle/S150101"};
    LoadRun::loadSoldierbattleAssets(sceneLife(), {"CivBattleAssets"}, clips, [] {
        Link{.load = {"", "tower1"}, .scene = SceneType.CIVILIZATION_SCENE}();
    });
}

void LinkManager::loadSoldiers(const std::vector<std::string>& clips, Call loaded) {
    LoadRun::loadSoldierbattleAssets(sceneLife(), {"SoldierBattleAssets", "commanderAssets"}, clips, std::move(loaded));
}

void LinkManager::toFormationPanel(int battleType, int oreType, LineUpChosen call, Long battleLog) {
    Link{.load = {"SoldierBattleAssets", "OreBGEffect"}}.then([=] {
        ask(21603, battleType, oreType, battleLog);
        Robbing.lineUpChosen = call;
    });
}
