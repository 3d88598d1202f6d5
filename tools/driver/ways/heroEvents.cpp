/*
 * Covers the events in which heroes are won, guessed, bought or trained. Rows call their links
 * with fixed values where one is needed, such as hero 101001 for the visit. A second row on the
 * same link shows a later state or a window further in, reached by pressing.
 */
#include "manager/link/heroes.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// heroWon presses the wine for ten twice, and its excuse allows for an error once the wine is
// gone. It ends at 333 like toHeroVisitPanel, so only the steps make it a case of its own.
// heroLines starts from panel 437 and presses on to 438, and receivedEggGifts goes from 473 to 474
// in the same manner.
const std::vector<Way> rows{
    {.name = "toHeroVisitPanel", .go = [] { toHeroVisitPanel(101001); }, .panel = 333},
    {.name = "heroWon",
     .go = [] { toHeroVisitPanel(101001); },
     .panel = 333,
     .steps = {"press visitMap_wordWineTen", "press visitMap_wordWineTen"},
     .excuses = {{"error tip for a reply", "the wine is used up"}}},
    {.name = "toHeroGuessPanel", .go = [] { toHeroGuessPanel(); }, .panel = 572},
    {.name = "heroGuessing", .go = [] { toHeroGuessPanel(); }, .panel = 572, .steps = {"press HeroGuess_txt2"}},
    {.name = "toHeroGetPanel",
     .go = [] { toHeroGetPanel(4); },
     .panel = 331,
     .excuses = {{"stays disabled", "the reel has settled"}}},
    {.name = "soulStore", .go = [] { toHeroExchangePanel(); }, .panel = 132},
    {.name = "toHeroDiscountPanel", .go = [] { toHeroDiscountPanel(); }, .panel = 488},
    {.name = "toHeroFameHall", .go = [] { toHeroFameHall(); }, .panel = 162},
    {.name = "toHeroActivePanel", .go = [] { toHeroActivePanel(); }, .panel = 437},
    {.name = "heroLines", .go = [] { toHeroActivePanel(); }, .panel = 438, .steps = {"press \"Chọn Tướng\" 2"}},
    {.name = "toCollectHeroPanel", .go = [] { toCollectHeroPanel(); }, .panel = 289},
    {.name = "toHeroGiftPanel", .go = [] { toHeroGiftPanel(); }, .panel = 281},
    {.name = "toHeroYellowPanel",
     .go = [] { toHeroYellowPanel(); },
     .panel = 268,
     .excuses = {{"heroYellow_buyYellowBtn", "calls the hosting page"}}},
    {.name = "toActHeroTrainPanel", .go = [] { toActHeroTrainPanel(); }, .panel = 473},
    {.name = "receivedEggGifts", .go = [] { toActHeroTrainPanel(); }, .panel = 474, .steps = {"press \"Quà đã nhận\""}},
};
const Ways ways{"heroEvents", rows};

}  // namespace
