/*
 * Offers ways to the budokai and the final PvP, their scenes as well as the panels behind them.
 * The confirmation is opened by its bare panel number, without a visit to the scene. Two budokai
 * rows carry excuses because the way home is not in the player's hands there.
 */
#include "manager/link/arenas.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Built from the same constant as the row's scene, so the wait and the expected end cannot drift
// apart. It must stay above rows, which copies it at start-up.
const std::string onStage = "until scene " + std::to_string(SceneType.BUDOKAI_BATTLE_SCENE);
const std::vector<Way> rows{
    {.name = "toBudokaiScene", .go = [] { toBudokaiScene(); }, .scene = SceneType.BUDOKAI_SCENE},
    {.name = "budokaiExchange", .go = [] { toBudokaiScene(); }, .panel = 446, .steps = {"press \"Đổi quà\""}},
    {.name = "budokaiConfirmation",
     .go = [] { Link{.panel = 395}(); },
     .panel = 395,
     .excuses = {{"way home", "the server's word or half a minute ends it"}, {"is empty", "two pictures"}}},
    {.name = "budokaiStage",
     .go = [] { toBudokaiScene(); },
     .scene = SceneType.BUDOKAI_BATTLE_SCENE,
     .steps = {"press Budokai_txt5", onStage},
     .excuses = {{"way home", "only the match's end leads out"}}},
    {.name = "toFinalPvPScene", .go = toFinalPvPScene, .scene = SceneType.FINAL_PVP_SCENE},
    {.name = "ultimateLineUp", .go = toFinalPvPScene, .panel = 374, .steps = {"press \"Chọn tướng\""}},
    {.name = "toFinalPvPRank", .go = [] { toFinalPvPRank(); }, .panel = 375},
    {.name = "toFinalPvPReach", .go = [] { toFinalPvPReach(); }, .panel = 376},
    {.name = "toFinalPvPHistory", .go = [] { toFinalPvPHistory(); }, .panel = 377},
};
const Ways ways{"tournaments", rows};

}  // namespace
