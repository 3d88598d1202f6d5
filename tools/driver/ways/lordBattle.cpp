/*
 * Builds three ways that all start from toMarsPanel: to stay there, to enter the battle scene, and
 * to fight until the result panel opens.
 */
#include "manager/link/events.h"
#include "ways.h"

namespace {

void enter() { LinkManager::toMarsPanel(); }

// Gives 24 steps: two to get into the battle, a press and a wait for each of ten kills, and two
// for the result.
std::vector<std::string> tenKills() {
    std::vector<std::string> steps{"press \"Khiêu chiến\"", "until scene 47"};
    // Counts down from 9 to 0, so the first press waits for "Còn lại: 9" and the tenth for "Còn
    // lại: 0". Waiting for each count keeps a press from coming before the last kill has been
    // counted.
    for (int left = 9; left >= 0; --left)
        steps.insert(steps.end(),
                     {"press ZhuGongBattleMonster", "until text \"Còn lại: " + std::to_string(left) + "\" 30000"});
    steps.insert(steps.end(), {"until panel 442", "wait 1500"});
    return steps;
}

const std::vector<Way> rows{
    {.name = "toMarsPanel", .go = enter, .panel = 439, .activities = {338}},
    {.name = "lordBattleField", .go = enter, .scene = scenes::ZHUGONG_BATTLE_SCENE, .steps = {"press \"Khiêu chiến\""}},
    {.name = "lordBattleResult", .go = enter, .panel = 442, .steps = tenKills()},
};
const Ways ways{"lordBattle", rows};

}  // namespace
