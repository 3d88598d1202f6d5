#include "manager/link/games.h"

#include "ways.h"

namespace {

using namespace LinkManager;

constexpr const char* START_HARVEST = "press moneyTreePanel_wordStartGame";

const std::vector<Way> rows{
    {.name = "toMonoPolyPanel", .go = [] { toMonoPolyPanel(); }, .panel = 220},
    {.name = "toMonoPolyBetPanel", .go = [] { toMonoPolyPanel(); }, .panel = 221, .steps = {"press monoPoly_btnBet"}},
    {.name = "toCatchTreasureScene", .go = [] { toCatchTreasureScene(); }, .scene = 23},
    {.name = "treasuresCaught",
     .go = [] { toCatchTreasureScene(); },
     .panel = 240,
     .steps = {"press catchTreasure_startGameWord", "wait 12000", "until panel 240"}},
    {.name = "toMoneyTreePanel", .go = [] { toMoneyTreePanel(); }, .panel = 297},
    {.name = "toMoneyTreeScene",
     .go = [] { toMoneyTreePanel(); },
     .scene = 29,
     .order = "moneyTree=1",
     .steps = {START_HARVEST}},
    {.name = "moneyTreeHarvest",
     .go = [] { toMoneyTreePanel(); },
     .panel = 298,
     .order = "moneyTree=1",
     .steps = {START_HARVEST, "wait 12000", "until panel 298"}},
    {.name = "toCornucopiaPanel", .go = [] { toCornucopiaPanel(); }, .panel = 772},
};
const Ways ways{"games", rows};

}  // namespace
