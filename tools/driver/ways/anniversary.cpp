/*
 * Registers the anniversary scene and windows, with those for gifts, watering and exchange, under
 * the feature "anniversary". Several rows make the same call and differ in the order given to the
 * sample services or in the steps that press on to a further window. The panel or scene number
 * says where a row has to end.
 */
#include "manager/link/events.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Shared by toSendShowPanel, which stops at window 496, and giftScore, which presses on from there
// to 527. Both order the same items beforehand.
void toSendGift() { toSendShowPanel("Tôn Long", 42, "13000002"); }

// toWateringPanel and wateringBox both end at 559, and only the order "watering=over" sets them
// apart. sixWarSweep starts from the window of toSixActivityPanel, 372, and presses on to 378, as
// exchangePicker does from 272 to 275. Four ways share 436, so that number alone can't show which
// of their links was taken.
const std::vector<Way> rows{
    {.name = "toTurnPlateNew", .go = [] { toTurnPlateNew(); }, .panel = 223},
    {.name = "toActEggsPanel", .go = [] { toActEggsPanel(); }, .panel = 443, .activities = {340}},
    {.name = "toWateringPanel", .go = [] { toWateringPanel(); }, .panel = 559},
    {.name = "wateringBox",
     .go = [] { toWateringPanel(); },
     .panel = 559,
     .order = "watering=over",
     .excuses = {{"Chưa đến lúc", "the can always asks, and now it is too late"}}},
    {.name = "guildBlessings", .go = [] { Link{.load = {"WishPoolAssets"}, .panel = 550}(); }, .panel = 550},
    {.name = "toSendShowPanel", .go = toSendGift, .panel = 496, .activities = {364}, .order = "give=3,5125,2"},
    {.name = "giftScore",
     .go = toSendGift,
     .panel = 527,
     .order = "give=3,5125,2",
     .steps = {"wait 300", "press sendGifts_giftBtn", "press SendGiftOpenItem", "press word_sure1",
               "until button sendGifts_txt3"}},
    {.name = "giftsReceived", .go = [] { toSendGiftsPanel(); }, .panel = 528, .steps = {"press \"Quà Của Tôi\""}},
    {.name = "toAnniversaryScene",
     .go =
         [] {
             // Braces make this a list of two numbers, 312 and 313. Round brackets would make 312
             // copies of 313.
             toAnniversaryScene(std::vector{312, 313});
         },
     .scene = scenes::ANNIVERSARY_SCENE},
    {.name = "toSixActivityPanel", .go = [] { toSixActivityPanel(); }, .panel = 372, .order = "sixWar=3,2,1"},
    {.name = "sixWarSweep",
     .go = [] { toSixActivityPanel(); },
     .panel = 378,
     .order = "sixWar=3",
     .steps = {"press \"Đào Viên*\"", "press sixYear_saodan"}},
    {.name = "toAnniversaryPanel", .go = [] { toAnniversaryPanel(); }, .panel = 295},
    {.name = "toSixYearShopPanel",
     .go = [] { toSixYearShopPanel(); },
     .panel = 547,
     .order = "pay=5000",
     .excuses = {{"stays disabled [press \"sixYearShop_shopBtn2_lock", "the locked tier stays selected"}}},
    {.name = "toActAnminPanel", .go = toActAnminPanel, .panel = 436},
    {.name = "toActPubnPanel", .go = toActPubnPanel, .panel = 436},
    {.name = "toActWuxingPanel", .go = toActWuxingPanel, .panel = 436},
    {.name = "toActHorsePanel", .go = toActHorsePanel, .panel = 436, .order = "raceEnds=0&spent=450"},
    {.name = "toQingmingPanel", .go = toQingmingPanel, .panel = 272, .activities = {280}},
    {.name = "exchangePicker",
     .go = toQingmingPanel,
     .panel = 275,
     .steps = {"press qmChange_duihuan2_default", "press ChangeItem 1"}},
    {.name = "toRollCallPanel", .go = [] { toRollCallPanel(); }, .panel = 334, .activities = {299}},
};
const Ways ways{"anniversary", rows};

}  // namespace
