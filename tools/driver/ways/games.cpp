/*
 * Leads to the small games, their scenes and the windows that close a round. Where a round can be
 * played out, the steps start it and wait for the closing panel; two windows of the royale game
 * are opened directly with invented results instead. A helper gives those two the pictures that
 * the game's own panel would load.
 */
#include "manager/link/games.h"

#include "net/message/battleRoyale.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Shared by the scene row and the harvest row, so both begin the game by the same press.
constexpr const char* START_HARVEST = "press moneyTreePanel_wordStartGame";
// These windows come in a game, which a script plays.
void withRoyaleArt(Call then) { Link{.load = toEatchickenPanel.load}.then(std::move(then)); }

// treasuresCaught and moneyTreeHarvest wait 12000 while the game runs and only then wait for the
// result panel, 240 or 298. The harvest also needs moneyTree=1, as does the scene it passes
// through. For toEatShowGetPanel and toEatResultPanel the link is called within then, so it
// follows the loading step.
const std::vector<Way> rows{
    {.name = "toMonoPolyPanel", .go = [] { toMonoPolyPanel(); }, .panel = 220},
    {.name = "toMonoPolyBetPanel", .go = [] { toMonoPolyPanel(); }, .panel = 221, .steps = {"press monoPoly_btnBet"}},
    {.name = "toCatchTreasureScene", .go = [] { toCatchTreasureScene(); }, .scene = 23},
    {.name = "treasuresCaught",
     .go = [] { toCatchTreasureScene(); },
     .panel = 240,
     .steps = {"press catchTreasure_startGameWord", "wait 12000", "until panel 240"}},
    {.name = "toMoneyTreePanel",
     .go = [] { toMoneyTreePanel(); },
     .panel = 297,
     .excuses = {{"gold for CG_Shop_Buy", "its price stands on a picture"}}},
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
    {.name = "toCornucopiaPanel",
     .go = [] { toCornucopiaPanel(); },
     .panel = 772,
     .excuses = {{"gold for CG_TreasureBowl", "its price stands on a picture"}}},
    {.name = "toEatchickenPanel", .go = [] { toEatchickenPanel(); }, .panel = 514},
    {.name = "toEatRankPanel", .go = [] { toEatchickenPanel(); }, .panel = 518, .steps = {"press \"Xếp Hạng\""}},
    {.name = "toEatchickenScene",
     .go = [] { toEatchickenPanel(); },
     .scene = 53,
     .steps = {"press \"Bắt Đầu\"", "until scene 53"}},
    {.name = "toEatShowGetPanel",
     .go = [] { withRoyaleArt([] {
                    toEatShowGetPanel(1, std::vector<int32_t>{1, 2, 3, 4, 5});
                }); },
     .panel = 516},
    {.name = "toEatResultPanel",
     .go = [] { withRoyaleArt([] {
                    toEatResultPanel(3, -1, 2, std::vector<RoyaleHurt>{{{}, 76, "Tôn Long"}});
                }); },
     .panel = 517},
    {.name = "toCockFightPanel", .go = [] { toCockFightPanel(); }, .panel = 448},
    {.name = "cockFightBout",
     .go = [] { toCockFightPanel(); },
     .panel = 449,
     .steps = {"press \"Vào phòng\"", "until panel 449"}},
};
const Ways ways{"games", rows};

}  // namespace
