/*
 * Covers the gambling table, the lottery, the slot machine and the ball game. The table's link
 * serves several rows: presses lead from it to the crazy time, the result or the pack to buy.
 * Orders set what luck or standing a row needs, such as lotteryWon=42.
 */
#include "manager/link/lotteries.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Defined before rows, which copies it into both rows for panel 30 while the table is built.
const Excuse NO_SINGLE{"\"gamble_btnWord_1\" stays disabled", "a crazy time has no single turns"};

// toSoltMachine presses nothing: it opens the lottery and waits 15000, with the same lotteryWon=42
// as toMyLotteryPanel. Presses on gamble_btn2Bg come first in crazyGamble and
// toCrazyAnminBuyPanel, since gamble_buyBtn belongs to the crazy time.
const std::vector<Way> rows{
    {.name = "toGamble",
     .go = [] { toGamble(); },
     .panel = 30,
     .excuses = {NO_SINGLE, {"/NewsRoll", "the news come page by page"}}},
    {.name = "crazyGamble",
     .go = [] { toGamble(); },
     .panel = 30,
     .steps = {"press gamble_btn2Bg"},
     .excuses = {NO_SINGLE, {"Hãy mua một gói", "no pack has been bought"}}},
    {.name = "toGambleResult",
     .go = [] { toGamble(); },
     .panel = 31,
     .order = "vip=2",
     .steps = {"press gamble_btnWord_2"},
     .excuses = {{"for CG_TurnMessage", "the same again, at the same price"}}},
    {.name = "toCrazyAnminBuyPanel",
     .go = [] { toGamble(); },
     .panel = 402,
     .steps = {"press gamble_btn2Bg", "press gamble_buyBtn"}},
    {.name = "toGambleStorePanel", .go = [] { toGambleStorePanel(); }, .panel = 173},
    {.name = "toLotteryPanel", .go = [] { toLotteryPanel(); }, .panel = 127},
    {.name = "toMyLotteryPanel", .go = [] { toMyLotteryPanel(); }, .panel = 134, .order = "lotteryWon=42"},
    {.name = "toSoltMachine",
     .go = [] { toLotteryPanel(); },
     .panel = SLOT_MACHINE,
     .order = "lotteryWon=42",
     .steps = {"wait 15000"},
     .excuses = {{"did not open again", "it plays once in a run"}}},
    {.name = "toBallGame", .go = [] { toBallGame(); }, .panel = 193},
    {.name = "championBets", .go = [] { toBallGame(); }, .panel = 193, .steps = {"press footBallMain_menuWord_20"}},
};
const Ways ways{"gambling", rows};

}  // namespace
