/*
 * Builds the ways that start from toPlunderScene(2), each adding presses to the one before: "Cướp"
 * leads to the formation (381), and "Xuất chiến" after it to the battle scene. The battle and the
 * history also set "oreLog=1" as their order.
 */
#include "manager/link/soldiers.h"
#include "ways.h"

namespace {

void enter() { LinkManager::toPlunderScene(2); }

const std::vector<Way> rows{
    {.name = "toPlunderScene", .go = enter, .scene = scenes::PLUNDER_SCENE},
    {.name = "oreFormation", .go = enter, .panel = 381, .steps = {"press \"Cướp\""}},
    {.name = "soldierBattle",
     .go = enter,
     .scene = scenes::SOLDIERBATTLE_SCENE,
     .order = "oreLog=1",
     .steps = {"press \"Cướp\"", "press \"Xuất chiến\""}},
    {.name = "toBattleHistory", .go = enter, .panel = 382, .order = "oreLog=1", .steps = {"press \"Chiến báo\""}},
};
const Ways ways{"oreRobbing", rows};

}  // namespace
