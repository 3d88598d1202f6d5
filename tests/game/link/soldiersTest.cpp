#include "actions.h"
#include "manager/link/soldiers.h"

namespace {

const std::vector<std::string> CLIPS{};

}  // namespace

TEST_F(Links, ofSoldiers) {
    expect({
        ACTION(toPlunderScene, (3), "", "", "21601 3"),
        ACTION(toOpenPlunderScene, (CLIPS, 7, LIST),
               "SoldierBattleAssets soldierBattle/oreEffect_1 soldierBattle/oreEffect_2 soldierBattle/oreEffect_3 "
               "pvpScene",
               "s40", ""),
        ACTION(toFormationPanel, (7, 8, {}, ID), "SoldierBattleAssets OreBGEffect", "", "21603 7 8 0 5"),
        ACTION(toOpenFormationPanel, (CLIPS, LIST, LIST), "", "381", ""),
        ACTION(toBattleHistory, (), "SoldierBattleAssets", "382", "21609"),
        ACTION(toSoldierBattleScene, (LIST), "", "s39", ""),
        ACTION(toCivilizationBattleScene, (), "tower1", "s52", ""),
    });
    LinkManager::Robbing = {};
}
