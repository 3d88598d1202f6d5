/*
 * Describes how to reach the windows of draws, wheels, cards and boxes, one row for a window or
 * for one state of it. A row's go calls a link, its steps then press and wait their way further
 * in, and panel or scene is where it should end. An order names a condition the row needs, such as
 * draw=5, and an excuse pairs a text with the reason for it. The Ways object at the end receives
 * the table under the name draws.
 */
#include "base/prize.h"
#include "manager/link/lotteries.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Opens panel 389 without a named link, with fixed prizes and one line of text in place of
// anything a server would tell.
void toBoardGifts() {
    // Builds a temporary Link and calls it in the same expression; the prizes and the text list
    // are the arguments of that call, so their order and types have to be those the panel takes.
    Link{.load = WHEEL, .panel = 389}(std::vector<Prize>{{3, 2, 5}, {3, 4, 3}, {1, 2, 50}},
                                      std::vector<std::string>{"Mỗi 100 vàng đã tiêu được một lượt đi."});
}

// Several rows start from the same link and differ by their steps: toTurnBetPanel calls
// toCostTurnPanel, which alone ends at 424, then presses costTurn_btnWord and waits for 431. The
// dreamEvent row goes to toDreamPanel a second time between its two presses. The order of steps
// matters, as each press needs the button the step before has brought up. Rows such as
// toTreasurePanel and treasureWinners both end at 427, so the panel number alone does not tell
// them apart.
const std::vector<Way> rows{
    {.name = "toMstchingPanel",
     .go = [] { toMstchingPanel(); },
     .panel = 567,
     .steps = {"wait 500", "click middle-105 180", "wait 1500"}},
    {.name = "toLuckyStar", .go = [] { toLuckyStar(); }, .panel = 265},
    {.name = "toPokerScene", .go = [] { toPokerScene(); }, .scene = SceneType.POKER_SCENE},
    {.name = "toTurnTablePanel", .go = [] { toTurnTablePanel(); }, .panel = 388},
    {.name = "toCostTurnPanel",
     .go = [] { toCostTurnPanel(); },
     .panel = 424,
     .excuses = {{"nhận được", "the news are told at the opening"}}},
    {.name = "toTurnBetPanel",
     .go = [] { toCostTurnPanel(); },
     .panel = 431,
     .order = "draw=5",
     .steps = {"press costTurn_btnWord", "until panel 431", "press costTurn_btn2", "wait 3000"},
     .excuses = {{"closed while it opens", "the second draw is not ordered"}}},
    {.name = "boardGifts", .go = toBoardGifts, .panel = 389},
    {.name = "toTurnSanguoPanel", .go = [] { toTurnSanguoPanel(); }, .panel = 279},
    {.name = "toCliffordShopPanel", .go = [] { toCliffordShopPanel(); }, .panel = 312},
    {.name = "toCliffordResultPanel",
     .go = [] { toCliffordShopPanel(); },
     .panel = 313,
     .steps = {"press clifford_btnTxt2", "press word_sure"},
     .excuses = {{"gold for CG_BLESSING", "the same again, at the same price"},
                 {"opened again", "ten others have been drawn"}}},
    {.name = "toDreamPanel",
     .go = [] { toDreamPanel(); },
     .panel = 249,
     .excuses = {{"gold for CG_DREAM_CLICK", "its price stands on a picture"}}},
    {.name = "dreamEvent",
     .go = [] { toDreamPanel(); },
     .panel = 430,
     .order = "draw=7,5",
     .steps = {"press dream_cilck1", "go toDreamPanel", "press dream_cilck2", "until panel 430", "wait 3000"},
     .excuses = {{"closed while it opens", "the second draw is not ordered"}}},
    {.name = "toDrawCardPanel",
     .go = [] { toDrawCardPanel(); },
     .panel = 543,
     .excuses = {{"press \"drawcard_txt2\" twice", "the price of the next card, when all are turned"},
                 {"opened again \"230\"", "the same"}}},
    {.name = "grandCards", .go = [] { toDrawCardPanel(); }, .panel = 544, .steps = {"press drawcard_txt1"}},
    {.name = "cardsWon",
     .go = [] { toDrawCardPanel(); },
     .panel = 545,
     .steps = {"press drawcard_txt2", "press text_submit", "wait 4500", "press drawcard_txt3"},
     .excuses = {{"closed while it opens", "all cards are turned by then"}}},
    {.name = "toMysticalStorePanel", .go = [] { toMysticalStorePanel(); }, .panel = 574},
    {.name = "firstMysticalBox",
     .go = [] { toMysticalStorePanel(); },
     .panel = 575,
     .steps = {"press MysticalStore_txt1"}},
    {.name = "specialMysticalBox",
     .go = [] { toMysticalStorePanel(); },
     .panel = 576,
     .steps = {"press MysticalStore_box_5"},
     .excuses = {{"closed while it opens", "its keys are spent"}}},
    {.name = "toTreasurePanel", .go = [] { toTreasurePanel(); }, .panel = 427},
    {.name = "treasureWinners",
     .go = [] { toTreasurePanel(); },
     .panel = 427,
     .order = "treasureOver=4",
     .steps = {"press treasure_word2_default"}},
    {.name = "toTreasureGetPanel",
     .go = [] { toTreasureGetPanel(); },
     .panel = 428,
     .order = "treasureOver=3",
     .excuses = {{"opened again \"\"", "what was taken stays on show"}}},
    {.name = "toLuckyBoxPanel", .go = [] { toLuckyBoxPanel(); }, .panel = 291, .order = "give=3,5005,3"},
    {.name = "searchReward", .go = [] { Link{.panel = 234}(3, 3, 9); }, .panel = 234},
};
const Ways ways{"draws", rows};

}  // namespace
