/*
 * Offers ways to the tavern, the free hero call and the event chain. The tavern rows share toPub:
 * crazyPub stays on panel 8 after its press, and crazyCards adds a second press that leads to 406.
 */
#include "manager/link/lotteries.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Shared by both free call rows. It must stay above rows, which reads it while being built at
// start-up.
const Excuse NO_PRICE{"\"Chiêu Mộ\" stays disabled", "nobody is sold until the server has named his price"};

const std::vector<Way> rows{
    {.name = "toPub", .go = toPub, .panel = 8},
    {.name = "goldenPub",
     .go = toPub,
     .panel = 8,
     .steps = {"press pub_refreshBtn_4_default", "wait 2500"},
     .excuses = {{"nothing to press: pub_refreshBtn_4_default", "the pointer rests on it, so it shows its other word"},
                 {"opened again", "the way calls other heroes each time"}}},
    {.name = "crazyPub", .go = toPub, .panel = 8, .steps = {"press pub_crazyBtn"}},
    {.name = "crazyCards", .go = toPub, .panel = 406, .steps = {"press pub_crazyBtn", "press pub_buyBtn"}},
    {.name = "toFreeCallHero", .go = [] { toFreeCallHero(); }, .panel = 125, .excuses = {NO_PRICE}},
    {.name = "extraHero",
     .go = [] { toFreeCallHero(); },
     .panel = 125,
     .steps = {"press freeCallHero_hero_3"},
     .excuses = {NO_PRICE}},
    {.name = "toEventLinkPanel", .go = [] { toEventLinkPanel(); }, .panel = 551},
    {.name = "eventChain", .go = [] { toEventLinkPanel(); }, .panel = 552, .steps = {"press EventLink_txt3"}},
};
const Ways ways{"tavern", rows};

}  // namespace
