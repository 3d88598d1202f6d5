/*
 * Builds the table of ways to the privilege panels of platform members: memberships, gift heroes,
 * extra strength, yearly events and code gifts. A row bound to a platform names it, sometimes with
 * a pf and with an order such as "yellow=3" for the member's level, while rows without a platform
 * leave that member at its default. Buttons that lead out to the hosting page are excused through
 * callsPage. Two yellow panels are not opened directly but reached by a press inside
 * toQQYellowVipPanel.
 */
#include "globals/platformParam.h"
#include "manager/link/platform.h"
#include "net/message/giftCodes.h"
#include "net/serviceManager.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// The rows set these beside their panel so that one call can serve two platforms:
// toQQYellowActivePanel opens panel 38 for YELLOW and, as blueMembersActivity, for BLUE.
constexpr int YELLOW = PlatformParam.QQ_YELLOW, BLUE = PlatformParam.QQ_BLUE, WEBSITE = PlatformParam.WEBSITE;
// Shared by the two hero panels that are opened directly. toQQYellowHeroPanel has to press a tab
// first and so writes out the same wait itself; change 11000 in both places.
const std::vector<std::string> HEAR_ADVISER{"wait 11000"};

// Leaves the quote open on purpose of the format: "qqBlueFire_open" gives the text press
// "qqBlueFire_open with no closing quote. The parameter is a std::string because a literal and a C
// string cannot be added.
Excuse callsPage(const std::string& button) { return {"press \"" + button, "it calls the hosting page"}; }

// The yellow hero panel (42) and the yellow strength panel (44) come from buttons 1 and 2 of the
// same window, whereas their blue counterparts (43 and 45) have calls of their own. toTenpayPanel
// and toQQRedPanel both end on 91, so the panel number alone does not tell which was opened.
// blueCodes sends its request directly instead of going through LinkManager. Where a row has both
// pf and platform, the pf narrows the platform further, as PF_THREE366 does for BLUE.
const std::vector<Way> rows{
    {.name = "toQQYellowVipPanel",
     .go = [] { toQQYellowVipPanel(); },
     .panel = 33,
     .platform = YELLOW,
     .order = "yellow=3",
     .excuses = {callsPage("qqYellowVip_addMoneyBtn")}},
    {.name = "toQQYellowActivePanel",
     .go = [] { toQQYellowActivePanel(); },
     .panel = 38,
     .platform = YELLOW,
     .excuses = {callsPage("qqVipActive_openBtn")}},
    {.name = "blueMembersActivity",
     .go = [] { toQQYellowActivePanel(); },
     .panel = 38,
     .platform = BLUE,
     .excuses = {callsPage("qqVipActive_openBtn")}},
    {.name = "toQQYellowHeroPanel",
     .go = [] { toQQYellowVipPanel(); },
     .panel = 42,
     .platform = YELLOW,
     .steps = {"press qqYellowVip_btnLabel_1", "wait 11000"},
     .excuses = {callsPage("qqYellowVip_openVipBtn")}},
    {.name = "toQQBlueHeroPanel",
     .go = [] { toQQBlueHeroPanel(); },
     .panel = 43,
     .platform = BLUE,
     .pf = PlatformParam.PF_QQGAME,
     .steps = HEAR_ADVISER,
     .excuses = {callsPage("qqBlueVip_bigOpenBtn")}},
    {.name = "toQQMemberGetHero",
     .go = [] { toQQMemberGetHero(); },
     .panel = 94,
     .platform = WEBSITE,
     .steps = HEAR_ADVISER,
     .excuses = {callsPage("qqMember_qqMemberOpenBtn")}},
    {.name = "toQQYellowAddHpPanel",
     .go = [] { toQQYellowVipPanel(); },
     .panel = 44,
     .platform = YELLOW,
     .order = "yellow=3",
     .steps = {"press qqYellowVip_btnLabel_2"}},
    {.name = "toQQBlueAddHpPanel", .go = [] { toQQBlueAddHpPanel(); }, .panel = 45, .platform = BLUE},
    {.name = "toQQMemberAddHP", .go = [] { toQQMemberAddHP(); }, .panel = 95, .platform = WEBSITE},
    {.name = "toThr366VipGetHeroPanel",
     .go = [] { toThr366VipGetHeroPanel(); },
     .panel = 58,
     .platform = BLUE,
     .pf = PlatformParam.PF_THREE366,
     .order = "blue=2"},
    {.name = "toQQBlueYearFirePanel",
     .go = [] { toQQBlueYearFirePanel(); },
     .panel = 77,
     .platform = BLUE,
     .order = "blue=4",
     .excuses = {callsPage("qqBlueFire_open")}},
    {.name = "toQQBlueYearActivePanel",
     .go = [] { toQQBlueYearActivePanel(); },
     .panel = 74,
     .platform = BLUE,
     .pf = PlatformParam.PF_QQGAME,
     .order = "blue=2",
     .excuses = {callsPage("qqBlueVip_renewBtn")}},
    {.name = "toYellowCdkeyPanel",
     .go = [] { toYellowCdkeyPanel(); },
     .panel = 75,
     .platform = YELLOW,
     .excuses = {{"okBtn\" does nothing", "no code has been typed"}}},
    {.name = "blueCodes", .go = [] { send(CG_GetBlueCdkStrsMessage{}); }, .panel = 311, .platform = BLUE},
    {.name = "toPelmPanel", .go = [] { toPelmPanel(); }, .panel = 400, .order = "pay=600"},
    {.name = "toH5PrizePanel",
     .go = [] { toH5PrizePanel(); },
     .panel = 329,
     .platform = YELLOW,
     .pf = PlatformParam.PF_QZONE},
    {.name = "toInstallGiftPanel", .go = [] { toInstallGiftPanel(); }, .panel = 124},
    {.name = "toTenpayPanel", .go = toTenpayPanel, .panel = 91},
    {.name = "toQQRedPanel", .go = toQQRedPanel, .panel = 91},
    {.name = "toQQWeiYunPanel", .go = [] { toQQWeiYunPanel(); }, .panel = 126},
    {.name = "toQQSummerUserBackPanel", .go = [] { toQQSummerUserBackPanel(2804); }, .panel = 105},
    {.name = "toGameScorePanel",
     .go = [] { toGameScorePanel(); },
     .panel = 79,
     .platform = BLUE,
     .pf = PlatformParam.PF_QQGAME},
};
// Only the vector is passed on; callsPage and the constants above have done their work once rows
// is initialised.
const Ways ways{"privileges", rows};

}  // namespace
