/*
 * Offers ways to the VIP panels, each by one link call. toOldVipPanel and vipForMembers open the
 * same panel 29, but the second sets the platform to QQ_BLUE, where memberships are sold outside
 * the game and a press may do nothing.
 */
#include "globals/platformParam.h"
#include "manager/link/shops.h"
#include "ways.h"

namespace {

using namespace LinkManager;

const std::vector<Way> rows{
    {.name = "toVip", .go = [] { toVip(true); }, .panel = 86},
    {.name = "toSuperVipPanel", .go = [] { toSuperVipPanel(0); }, .panel = 205},
    {.name = "toOldVipPanel", .go = [] { toOldVipPanel(); }, .panel = 29},
    {.name = "vipForMembers",
     .go = [] { toOldVipPanel(); },
     .panel = 29,
     .platform = PlatformParam.QQ_BLUE,
     .excuses = {{"does nothing", "memberships are sold by the hosting page"}}},
    {.name = "toNewVipTipPanel", .go = [] { toNewVipTipPanel(); }, .panel = 89},
    {.name = "toVipTenGetAwardanel", .go = [] { toVipTenGetAwardanel(); }, .panel = 251},
    {.name = "toVipGiftPanel", .go = [] { toVipGiftPanel(); }, .panel = 392},
};
const Ways ways{"vip", rows};

}  // namespace
