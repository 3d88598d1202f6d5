/*
 * Covers the windows of gifts, eggs, trees, quizzes and wishes. Most rows call a link and expect
 * its panel; a few feed a window with made-up prizes or gifts from the two helpers here. Those
 * helpers are called inside the go functions, so their lists are made anew when a way is taken and
 * not while the program's global objects are being built.
 */
#include "base/prize.h"
#include "manager/link/events.h"
#include "util/bagItem.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Gives twelve prizes from {3, 1, 1} to {3, 12, 12}; as the last number follows the code, no two
// entries are alike and a mixed-up one can be told.
std::vector<Prize> twelvePrizes() {
    std::vector<Prize> prizes;
    for (int code = 1; code <= 12; ++code) prizes.push_back({3, code, code});
    return prizes;
}
// Looks up the codes 5120 to 5124, five in all, since the loop stops before 5125. The codes have
// to be known to EquipUtil.
std::vector<PropVo> fiveGifts() {
    std::vector<PropVo> gifts;
    for (int code = 5120; code < 5125; ++code) gifts.push_back(EquipUtil::getPropVo(code));
    return gifts;
}

// giftPicker builds its own Link, naming the sendGiftsAssets to load, because it passes the gifts
// itself. The rows toAnswerPanel and quizQuestion both end at panel 290; the press on
// answer_startTxt is what separates them.
const std::vector<Way> rows{
    {.name = "toSendGiftsPanel",
     .go = [] { toSendGiftsPanel(); },
     .panel = 494,
     .order = "love=150",
     .excuses = {{"\"Tìm\" does nothing", "no id is typed"}}},
    {.name = "toSendYseterDayPanel", .go = [] { toSendYseterDayPanel(); }, .panel = 495},
    {.name = "giftPicker", .go = [] { Link{.load = {"sendGiftsAssets"}, .panel = 497}(fiveGifts()); }, .panel = 497},
    {.name = "toSendWarmPanel",
     .go = [] { toSendWarmPanel(); },
     .panel = 482,
     .excuses = {{"Chưa có quà để nhận", "the server decides which gift is due"}}},
    {.name = "toFivePartyPanel", .go = [] { toFivePartyPanel(); }, .panel = 483, .activities = {357}},
    {.name = "toWishTreePanel", .go = [] { toWishTreePanel(); }, .panel = 379},
    {.name = "toEggPanel",
     .go = [] { toEggPanel(); },
     .panel = 239,
     .excuses = {{"\"Làm Mới\", reopened", "the prizes are listed in any order"}, {"stays without", "the same"}}},
    {.name = "toActEggsRewardPanel",
     .go = [] { toActEggsRewardPanel(twelvePrizes()); },
     .panel = 445,
     .activities = {340}},
    {.name = "toAppleTreePanel", .go = [] { toAppleTreePanel(); }, .panel = 216, .activities = {261}},
    {.name = "toAnswerPanel", .go = [] { toAnswerPanel(); }, .panel = 290},
    {.name = "quizQuestion",
     .go = [] { toAnswerPanel(); },
     .panel = 290,
     .steps = {"press answer_startTxt"},
     .excuses = {{"stays without", "the lost answer brings the questions"}}},
    {.name = "toSearchTaskPanel", .go = [] { toSearchTaskPanel(); }, .panel = 233, .order = "searchSteps=7"},
    {.name = "toQianXianPanel",
     .go = [] { toQianXianPanel(); },
     .panel = 512,
     .order = "pay=1200",
     .excuses = {{"Người chơi không tồn tại", "no id is typed"}}},
    {.name = "toWishPoolPanel",
     .go = [] { toWishPoolPanel(); },
     .panel = 542,
     .activities = {387},
     .excuses = {{"item 11001", "one wish leads to the guild, which has its first materials by then"}}},
};
const Ways ways{"eggs", rows};

}  // namespace
