/*
 * Holds the soldier battle links against the packages, places and requests expected of them, and
 * then clears the state they leave behind.
 */
#include "actions.h"
#include "manager/link/soldiers.h"
#include "net/message/robOre.h"

namespace {

// Empty, so none of the packages in the toOpenPlunderScene row come from this list.
const std::vector<std::string> CLIPS{};

}  // namespace

TEST_F(Links, ofSoldiers) {
    expect({
        LEADS(toPlunderScene, (3), "", "", "21601 3"),
        LEADS(toOpenPlunderScene, (CLIPS, OreMine()),
              "SoldierBattleAssets soldierBattle/oreEffect_1 soldierBattle/oreEffect_2 soldierBattle/oreEffect_3 "
              "pvpScene",
              "s40", ""),
        LEADS(toFormationPanel, (7, 8, {}, ID), "SoldierBattleAssets OreBGEffect", "", "21603 7 8 0 5"),
        LEADS(toOpenFormationPanel, (CLIPS, std::vector<FormationSoldier>(), std::vector<FormationSlot>()), "", "381",
              ""),
        LEADS(toBattleHistory, (), "SoldierBattleAssets", "382", "21609"),
        LEADS(toSoldierBattleScene, (SoldierBattleRecord()), "", "s39", ""),
        LEADS(toCivilizationBattleScene, (), "tower1", "s52", ""),
    });
    // toPlunderScene remembers its type in this static, and a later call with 0 would repeat it,
    // so the 3 used above must not reach other tests.
    LinkManager::Robbing = {};
}
