/*
 * Opens the robbing of mines and the battles of soldiers, either by asking the server, whose
 * answer goes on from there, or by loading packages and then following a link. `Robbing` carries
 * the last plunder type and the line-up callback from one step to the next.
 */
#include "manager/link/soldiers.h"

#include "manager/link/linkWorld.h"
#include "net/message/robOre.h"
#include "ui/common/loadRun.h"
#include "ui/scene/sceneManager.h"

namespace LinkManager {

const Link toBattleHistory{.load = {"SoldierBattleAssets"}, .panel = 382, .ask = {CG_RobOre_Log_ListMessage{}}};

}  // namespace LinkManager

void LinkManager::toPlunderScene(int plunderType, FollowUp::Refused refused) {
    // Zero keeps the remembered type: after a call with 2, a call with 0 asks for 2 again.
    if (plunderType) Robbing.lastPlunderType = plunderType;
    linkWorld().send(CG_RobOre_InfoMessage{Robbing.lastPlunderType}, {.refused = std::move(refused)});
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
        ask(CG_RobOre_Embattle_InfoMessage{battleType, oreType, battleLog});
        // A later first step replaces this callback; toOpenFormationPanel() hands the stored one
        // to panel 381.
        Robbing.lineUpChosen = call;
    });
}
