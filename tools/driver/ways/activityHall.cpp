/*
 * Registers sign-in, ladder, recommendation, Christmas and sharing windows under the feature
 * "activityHall". A row opens its window by a link, or buys its way there through climbLadder, and
 * may lead on by script steps. The Ways object at the end copies the rows into the shared list, so
 * they have to be built above it.
 */
#include "globals/platformParam.h"
#include "manager/link/daily.h"
#include "ui/kit/buyShopRow.h"
#include "util/stringUtil.h"
#include "ways.h"

namespace {

using namespace LinkManager;

constexpr int YELLOW = PlatformParam.QQ_YELLOW, BLUE = PlatformParam.QQ_BLUE;

// One step after the other, then the window, which shows where they have led to. The second time they are sold out.
void climbLadder(const Link& window) {
    // Both outcomes call next, so a step that is sold out does not stop the climb.
    const auto buyThen = [](int step, const Call& next) {
        buyShopRow(step, 1, wholeRun(), {.done = next, .refused = next});
    };
    // Row 16602 is asked for only after the answer to 16601. By then climbLadder may have
    // returned, so buyThen is captured by copy. The window is held by reference and must outlive
    // both answers.
    buyThen(16601, [buyThen, &window] { buyThen(16602, [&window] { window(); }); });
}
void shareLevel() { Link{.load = {"ShareAssets"}, .panel = 34}(1, std::vector<Value>{30}); }

// The panel is where the steps end, not where go lands: runRules opens the window of
// toRunSignPanel, 315, and presses on to 317. runStepGift changes the service in between and opens
// that window anew before it awaits 316. The Christmas window and shareLevel stand here once for
// YELLOW and once for BLUE, under different names, as waysNamed would return both rows for a
// shared one. The rows that climb the ladder wait at the end, because their window comes only
// after two answers.
const std::vector<Way> rows{
    {.name = "toSigninNewPanel", .go = [] { toSigninNewPanel(); }, .panel = 560},
    {.name = "toRunSignPanel", .go = [] { toRunSignPanel(); }, .panel = 315},
    {.name = "runRules", .go = [] { toRunSignPanel(); }, .panel = 317, .steps = {"press dailySign_yBtn"}},
    {.name = "runStepGift",
     .go = [] { toRunSignPanel(); },
     .panel = 316,
     .steps = {"service runStep=4", "go toRunSignPanel", "until panel 316"}},
    {.name = "toActLadderPanel", .go = [] { toActLadderPanel(); }, .panel = 490},
    {.name = "ladderDiscount", .go = [] { climbLadder(toActLadderPanel); }, .panel = 490, .steps = {"wait 4000"}},
    {.name = "toActBackGiftPanel", .go = [] { climbLadder(toActBackGiftPanel); }, .panel = 451, .steps = {"wait 4000"}},
    {.name = "toRefiningExpPanel", .go = [] { toRefiningExpPanel(); }, .panel = 396, .order = "draw=1"},
    {.name = "toActExchangePanel", .go = [] { toActExchangePanel(); }, .panel = 554},
    {.name = "toLevelUpRecommend", .go = [] { toLevelUpRecommend(); }, .panel = 114},
    {.name = "toVIPLvRecommendPanel", .go = [] { toVIPLvRecommendPanel(); }, .panel = 262},
    {.name = "toChristmasActivityPanel",
     .go = [] { toChristmasActivityPanel(); },
     .panel = 62,
     .platform = YELLOW,
     .order = "yellow=3",
     .excuses = {callsPage("qqYellowChr_addMoneyBtn")}},
    {.name = "blueChristmas",
     .go = [] { toChristmasActivityPanel(); },
     .panel = 62,
     .platform = BLUE,
     .order = "blue=6",
     .excuses = {callsPage("qqBlueChr_renewBigBtn")}},
    {.name = "shareWithReward",
     .go = shareLevel,
     .panel = 34,
     .platform = YELLOW,
     .excuses = {callsPage("share_chargesBtn")}},
    {.name = "blueShare", .go = shareLevel, .panel = 34, .platform = BLUE, .excuses = {callsPage("share_chargesBtn")}},
    {.name = "toTenYearsPanel", .go = [] { toTenYearsPanel(); }, .panel = 293},
};
const Ways ways{"activityHall", rows};

}  // namespace
