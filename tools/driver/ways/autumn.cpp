/*
 * Registers the windows of festivals from Valentine's Day to Double Eleven under the feature
 * "autumn". A row may name activities that must be listed and an order for the services, and opens
 * its window through a link. Two rows press on from there into a second window, where something is
 * chosen.
 */
#include "manager/link/festivals.h"
#include "ui/kit/buyShopRow.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// The excuse of qiXiRewards becomes: press "actQiXi_btn5", reopened. The closing quote is part of
// it, so a button with a longer name is not covered, nor is a press outside the reopened round.
// toAutumnBossPanel and toAutumnExchangePanel need the same activity, 327, and the two
// thanksgiving windows share 265. toThanksGivingBuyPanel gets "001" as text, which keeps its
// zeros.
const std::vector<Way> rows{
    {.name = "toValentineDayPanel",
     .go = [] { toValentineDayPanel(); },
     .panel = 351,
     .activities = {306},
     .order = "pay=600"},
    {.name = "toQiXiPanel", .go = [] { toQiXiPanel(); }, .panel = 561},
    {.name = "qiXiRewards",
     .go = [] { toQiXiPanel(); },
     .panel = 562,
     .steps = {"press actQiXi_txt1", "press text_submit"},
     .excuses = {choosesAnew("actQiXi_btn5")}},
    {.name = "toMoonCakePanel",
     .go = [] { toMoonCakePanel(); },
     .panel = 566,
     .excuses = {{"Hãy chọn lời chúc", "a cake needs its blessing"}}},
    {.name = "toWineTalkPanel", .go = [] { toWineTalkPanel(); }, .panel = 587},
    {.name = "toMakeCakePanel", .go = [] { toMakeCakePanel(); }, .panel = 502, .activities = {366}},
    {.name = "toAutumnBossPanel", .go = [] { toAutumnBossPanel(); }, .panel = 404, .activities = {327}},
    {.name = "toAutumnExchangePanel",
     .go = [] { toAutumnExchangePanel(); },
     .panel = 405,
     .activities = {327},
     .order = "give=3,11470,9"},
    {.name = "toThanksGivingPanel",
     .go = [] { toThanksGivingPanel(); },
     .panel = 231,
     .activities = {265},
     .excuses = {{"[press \"GoodsIcon\", at once", "the picture is a purchase itself, and names its price"}}},
    {.name = "toThanksGivingBuyPanel",
     .go = [] { toThanksGivingBuyPanel(2, std::string("001")); },
     .panel = 232,
     .activities = {265}},
    {.name = "toDoubleElevenPanel", .go = [] { toDoubleElevenPanel(); }, .panel = 570},
    {.name = "doubleElevenChoice",
     .go =
         [] {
             // The purchase is asked for before the window opens. It gets no callback, so unlike
             // the climb in activityHall the window is not tied to how the purchase ends.
             buyShopRow(11181);
             toDoubleElevenPanel();
         },
     .panel = 571,
     .steps = {"press ButtonAdd"},
     .excuses = {{"Hãy chọn quà!", "nothing is chosen at first"}}},
    {.name = "toDouble11AllPanel", .go = [] { toDouble11AllPanel(); }, .panel = 511, .activities = {373}},
    {.name = "toDouble11Panel", .go = [] { toDouble11Panel(); }, .panel = 508, .activities = {369}},
    {.name = "toDouble11SeckillPanel", .go = [] { toDouble11SeckillPanel(); }, .panel = 509},
};
const Ways ways{"autumn", rows};

}  // namespace
