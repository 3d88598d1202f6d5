/*
 * Builds the table of ways through the parade war, all of which start from the same enter call.
 * Rows that need a running game give NEW_RUN as their order and put the steps of inRun in front of
 * their own; rows that also need a tower on the map use withTower, which itself goes through
 * inRun. The finished list thus runs from entering the run, through placing the tower, to the
 * row's own presses.
 */
#include "manager/link/fights.h"
#include "ways.h"

namespace {

// Used both as the order of the rows and inside the "service" step of inRun, so one constant keeps
// the two the same.
constexpr const char* NEW_RUN = "paradeRun=1010001";
const Call enter = [] { LinkManager::toParadeWarStartScene(); };

// Puts its three steps in front of those given and ends them with the wait for scene 69, so the
// caller's first press happens inside the run. The constant is wrapped in std::string because two
// plain C strings cannot be joined with +.
std::vector<std::string> inRun(std::vector<std::string> more) {
    more.insert(more.begin(), {"service " + std::string(NEW_RUN), "press paradeWar_backWord", "until scene 69"});
    return more;
}
std::vector<std::string> withTower(std::vector<std::string> more) {  // beside the road, in the middle of the map
    // Inserted before inRun is called, so these four steps end up behind its three. For paradeMap,
    // whose own list is one press, that makes eight steps. Waiting until the hint "ô xanh" is gone
    // keeps later steps from starting while the tower is still being placed.
    more.insert(more.begin(), {"press BenchCell", "click middle-12 208", "until no text \"ô xanh\"", "wait 500"});
    return inRun(std::move(more));
}

// toHeroEquipPanel clicks the very point where withTower put the tower, so both coordinates must
// change together. The two fight rows press the same button, but one looks at scene 70 after 16000
// and the other waits for panel 664 with a limit of 120000.
const std::vector<Way> rows{
    {.name = "toParadeWarStartScene", .go = enter, .scene = scenes::PARADE_WARSTART_SCENE, .order = "paradeScore=150"},
    {.name = "paradeUnlocks", .go = enter, .panel = 659, .steps = {"press paradeWar_propBtn"}},
    {.name = "paradeMap",
     .go = enter,
     .scene = scenes::PARADE_WARMAIN_SCENE,
     .order = NEW_RUN,
     .steps = withTower({"press BenchCell"})},
    {.name = "toParadeHechengPanel",
     .go = enter,
     .panel = 658,
     .order = NEW_RUN,
     .steps = inRun({"press \"Hợp thành\""})},
    {.name = "toParadeMonsterPanel",
     .go = enter,
     .panel = 660,
     .order = NEW_RUN,
     .steps = inRun({"press \"Quân địch\""})},
    {.name = "toParadeEquipPanel", .go = enter, .panel = 661, .order = NEW_RUN, .steps = inRun({"press \"Trang bị\""})},
    {.name = "toParadeGetCardPanel",
     .go = enter,
     .panel = 662,
     .order = NEW_RUN,
     .steps = inRun({"press \"Rút thẻ\""})},
    {.name = "toParadeSkillPanel", .go = enter, .panel = 677, .order = NEW_RUN, .steps = inRun({"press \"Kỹ năng\""})},
    {.name = "toHeroEquipPanel",
     .go = enter,
     .panel = 663,
     .order = NEW_RUN,
     .steps = withTower({"click middle-12 208"})},
    {.name = "paradeBattle",
     .go = enter,
     .scene = scenes::PARADE_WARBATTLE_SCENE,
     .order = NEW_RUN,
     .steps = withTower({"press paradeMain_fightWord", "until scene 70", "wait 16000"})},
    {.name = "toParadeFightPrizePanel",
     .go = enter,
     .panel = 664,
     .order = NEW_RUN,
     .steps = withTower({"press paradeMain_fightWord", "until panel 664 120000"}),
     .excuses = {{"stays without", "it says that the result is not known"}}},
};
const Ways ways{"paradeWar", rows};

}  // namespace
