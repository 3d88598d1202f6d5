/*
 * Maps the links for returning players to the panels they should open, some of them tied to an
 * activity or to an order. The rows need no steps, since each go leads straight to its window.
 */
#include "manager/link/events.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// In the last three rows the number in the backGift order is the row's own panel number, as in
// backGift=264 for panel 264, so the two must change together. The first three rows share activity
// 316, while panel 258 goes with 272.
const std::vector<Way> rows{
    {.name = "toBackUserNewPanel", .go = [] { toBackUserNewPanel(); }, .panel = 383, .activities = {316}},
    {.name = "toBackUserTaskPanel", .go = [] { toBackUserTaskPanel(); }, .panel = 385, .activities = {316}},
    {.name = "toBackUserShopPanel", .go = [] { toBackUserShopPanel(); }, .panel = 384, .activities = {316}},
    {.name = "toBackUserPanel", .go = [] { toBackUserPanel(); }, .panel = 258, .activities = {272}},
    {.name = "toRebackPanel", .go = [] { toRebackPanel(); }, .panel = 318},
    {.name = "toBackActivityPanel",
     .go = [] { toBackActivityPanel(); },
     .panel = 264,
     .order = "backGift=264",
     .excuses = {{"is empty", "one picture"}}},
    {.name = "toBackActivityTempPanel",
     .go = [] { toBackActivityTempPanel(); },
     .panel = 282,
     .order = "backGift=282",
     .excuses = {{"is empty", "one picture"}}},
    {.name = "toBackActTenYearPanel",
     .go = [] { toBackActTenYearPanel(); },
     .panel = 303,
     .order = "backGift=303",
     .excuses = {{"is empty", "one picture"}}},
};
const Ways ways{"comeback", rows};

}  // namespace
