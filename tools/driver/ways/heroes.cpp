/*
 * Covers the hero list, training, promotion, skins, pets and the upgrade windows. Links that work
 * on one hero get it from the player's pool by code. Some windows have no named link here and are
 * opened by their own class, by a temporary Link or by a message to the server.
 */
#include "manager/link/heroes.h"

#include "globals/userData.h"
#include "manager/link/fights.h"
#include "net/message/heroGrowth.h"
#include "net/serviceManager.h"
#include "ui/kit/openOnReply.h"
#include "ui/panel/heroList/alertTxt.h"
#include "ui/panel/heroList/heroSelectPanel.h"
#include "util/heroUtil.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Finds the player's hero with this code. toHeroSkinPanel reads the id through the result, so
// 142011 has to be in the pool. The rows call it inside their lambdas, so the pool is searched
// when the way is taken.
HeroRef own(int code) { return HeroUtil::getCodeHeroFormPool(code); }

// The rows for 7001, 7002 and 7003 use the same hero, and their give orders differ only in the
// middle number, 7011, 7012 and 7013. petOfferings and petStars stay at panel 276 and only change
// its menu.
const std::vector<Way> rows{
    {.name = "getHeroList", .go = [] { getHeroList(); }, .panel = 1},
    {.name = "toTrain", .go = [] { toTrain(); }, .panel = 7},
    {.name = "toHeroPostUpPanel", .go = [] { toHeroPostUpPanel(own(101001)); }, .panel = 22},
    {.name = "toHeroTraitUpPanel", .go = [] { toHeroTraitUpPanel(own(132011)); }, .panel = 68},
    {.name = "HeroSelectPanel",
     .go = [] { HeroSelectPanel::update(UserData.hero, {}, "Chọn một tướng"); },
     .panel = 66},
    {.name = "AlertTxt", .go = [] { AlertTxt::show(wholeRun(), "Dùng tướng này làm nguyên liệu?"); }, .panel = 67},
    {.name = "toHeroRiseStarPanel", .go = [] { toHeroRiseStarPanel(); }, .panel = 217},
    {.name = "toHeroOpenGridPanel",
     .go =
         [] {
             // Has to come before the message, so that window 465 is already awaited when the
             // reply arrives.
             awaitWindow(465);
             send(CG_Hero_OpenGridOpenPanelMessage{});
         },
     .panel = 465},
    {.name = "heroLineUp", .go = [] { toHeroPvpSelectPanel(); }, .panel = 487},
    {.name = "toHeroSkinPanel", .go = [] { toHeroSkinPanel(own(142011)->id); }, .panel = 695},
    {.name = "toPet", .go = [] { toPet(); }, .panel = 276},
    {.name = "petOfferings", .go = [] { toPet(); }, .panel = 276, .steps = {"press pet_menu10"}},
    {.name = "petStars", .go = [] { toPet(); }, .panel = 276, .steps = {"press pet_menu20"}},
    {.name = "enterHeroUpgradeScene", .go = [] { enterHeroUpgradeScene(); }, .scene = scenes::HEROUPGRADE_SCENE},
    {.name = "toHeroUpgradePanel",
     .go = [] { toHeroUpgradePanel(own(142011)); },
     .panel = 7001,
     .order = "give=3,7011,9"},
    {.name = "heavenlyBook", .go = [] { Link{.panel = 7002}(own(142011)); }, .panel = 7002, .order = "give=3,7012,9"},
    {.name = "heroMagic", .go = [] { Link{.panel = 7003}(own(142011)); }, .panel = 7003, .order = "give=3,7013,9"},
    {.name = "upgradeMaterials", .go = [] { Link{.panel = 7004}(); }, .panel = 7004},
};
const Ways ways{"heroes", rows};

}  // namespace
