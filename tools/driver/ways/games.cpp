#include "manager/link/games.h"

#include "ways.h"

namespace {

using namespace LinkManager;

constexpr const char* START_HARVEST = "press moneyTreePanel_wordStartGame";
constexpr const char* START_ROYALE = "press \"Bắt Đầu\"";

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
    {.name = "toEatchickenPanel", .go = [] { toEatchickenPanel(); }, .panel = 514},
    {.name = "toEatRankPanel", .go = [] { toEatchickenPanel(); }, .panel = 518, .steps = {"press \"Xếp Hạng\""}},
    {.name = "toEatchickenScene", .go = [] { toEatchickenPanel(); }, .scene = 53, .steps = {START_ROYALE, "until scene 53"}},
    {.name = "toEatShowGetPanel",
     .go = [] { toEatchickenPanel(); },
     .panel = 516,
     .steps = {START_ROYALE, "until scene 53", "press eatChicken_bagIcon"}},
    {.name = "toEatResultPanel",
     .go = [] { toEatchickenPanel(); },
     .panel = 517,
     .steps = {START_ROYALE, "until panel 517 200000"}},
    {.name = "toCockFightPanel", .go = [] { toCockFightPanel(); }, .panel = 448},
    {.name = "cockFightBout",
     .go = [] { toCockFightPanel(); },
     .panel = 449,
     .steps = {"press \"Vào phòng\"", "until panel 449"}},
};
const Ways ways{"games", rows};

}  // namespace
