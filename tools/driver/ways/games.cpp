#include "manager/link/games.h"

#include "ways.h"

namespace {

using namespace LinkManager;

const std::vector<Way> rows{
    {.name = "toMonoPolyPanel", .go = [] { toMonoPolyPanel(); }, .panel = 220},
    {.name = "toMonoPolyBetPanel", .go = [] { toMonoPolyPanel(); }, .panel = 221, .steps = {"press monoPoly_btnBet"}},
    {.name = "toCatchTreasureScene", .go = [] { toCatchTreasureScene(); }, .scene = 23},
    {.name = "treasuresCaught", .go = [] { toCatchTreasureScene(); }, .panel = 240,
     .steps = {"press catchTreasure_startGameWord", "wait 12000", "until panel 240"}},
    {.name = "toMoneyTreePanel", .go = [] { toMoneyTreePanel(); }, .panel = 297},
    {.name = "toMoneyTreeScene", .go = [] { toMoneyTreeScene(1, true); }, .scene = 29},
    {.name = "moneyTreeHarvest", .go = [] { toMoneyTreeScene(1, true); }, .panel = 298, .steps = {"wait 12000", "until panel 298"}},
    {.name = "toCornucopiaPanel", .go = [] { toCornucopiaPanel(); }, .panel = 772},
};
const Ways ways{"games", rows};

}  // namespace
