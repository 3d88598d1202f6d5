/*
 * Builds the table of ways to the panels tied to a hosting platform: member gifts, gift codes,
 * greetings and platform events. Besides go and panel, many rows set the platform and its pf, and
 * an order string that describes the player or the hour the panel is to be shown for. Most rows
 * call a link function; some send a message instead, and a few leave go empty and reach the panel
 * by an "icon" step. Rows on the same panel cover different kinds of player or platform.
 */
#include "globals/platformParam.h"
#include "manager/link/platform.h"
#include "net/message/platformEvents.h"
#include "net/message/vipGift.h"
#include "net/serviceManager.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Short names for the platform numbers, which keep the rows narrow. Being constexpr, they are
// fixed at compile time and can be used in rows whatever the order of initialisation.
constexpr int YELLOW = PlatformParam.QQ_YELLOW, BLUE = PlatformParam.QQ_BLUE, WEBSITE = PlatformParam.WEBSITE;
// A pf is given together with a platform: each row here that names HALL also names BLUE.
constexpr auto HALL = PlatformParam.PF_QQGAME;

// Order strings are key=value pairs joined by "&". Only toQQWeiBoPanel takes this one;
// toOldTimeLimitGiftPanel writes its own, with minutes=40, so a change here does not reach it.
const std::string AT_EIGHT = "hours=13&minutes=10";  // the sample's evening gifts have their times
// The text starts in the middle of a quoted button name, which is why it has a closing quote but
// no opening one. It is shared by the code rows on panels 46 and 92.
const Excuse NO_CODE{"qqCdk_label\" does nothing", "no code has been typed"};

// toQQBlueVipPanel and blueStranger differ only in the order and the excuse: with
// "blue=4&yearMember=1&superBlue=1" the button that calls the page is the one for renewing,
// without an order it is the one for opening. The rows with an empty go depend wholly on their
// steps: "icon 1003" or "icon 246" is what opens the panel. Those that send a message choose the
// greeting by the order, so oldUserGift and returningUserGift both end on 57. toNewCDKPanel
// likewise serves two rows, told apart by its text argument.
const std::vector<Way> rows{
    {.name = "toQQBlueVipPanel",
     .go = [] { toQQBlueVipPanel(); },
     .panel = 41,
     .platform = BLUE,
     .pf = HALL,
     .order = "blue=4&yearMember=1&superBlue=1",
     .excuses = {callsPage("qqBlueVip_renewYearBtn")}},
    {.name = "blueStranger",
     .go = [] { toQQBlueVipPanel(); },
     .panel = 41,
     .platform = BLUE,
     .pf = HALL,
     .excuses = {callsPage("qqBlueVip_openBtn")}},
    {.name = "toQQMember",
     .go = [] {},
     .panel = 93,
     .platform = WEBSITE,
     .order = "qq=3&yearMember=1",
     .steps = {"icon 1003", "until panel 93"},
     .excuses = {callsPage("qqMember_qqMemberOpenBtn")}},
    {.name = "toTGPQQMember",
     .go = [] {},
     .panel = 306,
     .platform = PlatformParam.TGP,
     .order = "qq=8",
     .steps = {"icon 1003"}},
    {.name = "toThr366",
     .go = [] { toThr366(); },
     .panel = 54,
     .platform = BLUE,
     .pf = PlatformParam.PF_THREE366,
     .order = "thr366=12"},
    {.name = "toOldTimeLimitGiftPanel",
     .go = [] { toOldTimeLimitGiftPanel(); },
     .panel = 81,
     .platform = BLUE,
     .order = "hours=13&minutes=40"},
    {.name = "toCdkPanel", .go = [] { toCdkPanel(); }, .panel = 46, .platform = BLUE, .pf = HALL, .excuses = {NO_CODE}},
    {.name = "giftBagCodes",
     .go = [] { toCdkPanel(true); },
     .panel = 46,
     .excuses = {NO_CODE, {"does nothing", "it is the only activity, and chosen"}}},
    {.name = "toNewCDKPanel", .go = [] { toNewCDKPanel("newCDK"); }, .panel = 92, .excuses = {NO_CODE}},
    {.name = "tenYearsCode", .go = [] { toNewCDKPanel("tenYears"); }, .panel = 92, .excuses = {NO_CODE}},
    {.name = "toQQGameLeader", .go = [] { toQQGameLeader(); }, .panel = 267},
    {.name = "mobileCode",
     .go = [] { toPelmPanel(); },
     .panel = 401,
     .order = "pay=600",
     .steps = {"press PelmCDKey_enable"}},
    {.name = "oldUserGift", .go = [] { send(Empty<11216>{}); }, .panel = 57, .order = "greeting=oldUser"},
    {.name = "returningUserGift", .go = [] { send(CG_HuiliuMessage{}); }, .panel = 57, .order = "greeting=returning"},
    {.name = "toQQVipNewActivePanel",
     .go = [] { toQQVipNewActivePanel(); },
     .panel = 78,
     .platform = YELLOW,
     .order = "yellow=3"},
    {.name = "blueOpenings", .go = [] { toQQVipNewActivePanel(); }, .panel = 78, .platform = BLUE},
    {.name = "pinkOpenings",
     .go = [] {},
     .panel = 78,
     .platform = WEBSITE,
     .activities = {246},
     .order = "qq=1",
     .steps = {"icon 246"}},
    {.name = "qqVipGiftPanel", .go = [] { qqVipGiftPanel(); }, .panel = 53, .platform = YELLOW, .order = "yellow=2"},
    {.name = "blueTreasureBox", .go = [] { qqVipGiftPanel(); }, .panel = 53, .platform = BLUE},
    {.name = "toQQLoveActivePanel", .go = [] { toQQLoveActivePanel(); }, .panel = 224, .order = "pay=600"},
    {.name = "toQQWeiBoPanel", .go = [] { toQQWeiBoPanel(); }, .panel = 85, .order = AT_EIGHT},
    {.name = "toWeiXinPrize", .go = [] { toWeiXinPrize(); }, .panel = 118},
    {.name = "toBlueWelfarePanel", .go = [] { toBlueWelfarePanel(); }, .panel = 310, .platform = BLUE},
    {.name = "toQQYellowReminderPanel",
     .go = [] { send(CG_Vip_DueRemindMessage{}); },
     .panel = 116,
     .platform = YELLOW,
     .order = "greeting=runsOut",
     .excuses = {callsPage("qqMemeberReminder_renewVipBtn")}},
    {.name = "toQQWebShopPanel", .go = [] { toQQWebShopPanel(); }, .panel = 166},
    {.name = "toQQSummerActivePanel",
     .go = [] { toQQSummerActivePanel(); },
     .panel = 103,
     .platform = BLUE,
     .pf = HALL},
    {.name = "toQQBondPanel", .go = [] { send(Empty<11250>{}); }, .panel = 83},
};
// Takes the table under the name "platforms"; the member privileges have a table of their own,
// "privileges".
const Ways ways{"platforms", rows};

}  // namespace
