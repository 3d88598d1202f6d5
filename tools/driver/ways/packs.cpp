/*
 * Builds the table of ways to the pack, purchase, crowdfunding and discount panels. Nearly all
 * rows are a single call that opens the panel named beside it; purchaseCart and
 * toCrowdfundchangePanel go on with presses from a panel that another row opens.
 */
#include "data/recharge.h"
#include "globals/platformParam.h"
#include "manager/link/shops.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// The two upgrade rows share panel 65 but use entries 14051 and 14052, and the second also needs
// the QQ_YELLOW platform. Both entries are looked up when go runs, not while this table is built,
// and must exist because the result is dereferenced. toCrowdfundShowPanel is likewise opened twice
// on 366, with different literal arguments standing for different results.
const std::vector<Way> rows{
    {.name = "toUpgradeToBuyPanel", .go = [] { toUpgradeToBuyPanel(*upgradeBuyData().find(14051), 0); }, .panel = 65},
    {.name = "upgradeForMembers",
     .go = [] { toUpgradeToBuyPanel(*upgradeBuyData().find(14052), 1); },
     .panel = 65,
     .platform = PlatformParam.QQ_YELLOW},
    {.name = "toTurnSanguoShopPanel", .go = [] { toTurnSanguoShopPanel(); }, .panel = 280},
    {.name = "toPurchase", .go = [] { toPurchase(); }, .panel = 208},
    {.name = "purchaseCart", .go = [] { toPurchase(); }, .panel = 208, .steps = {"press Mua", "press \"Xác nhận\""}},
    {.name = "toCrowdfundPanel", .go = [] { toCrowdfundPanel(); }, .panel = 364},
    {.name = "toCrowdfundchangePanel", .go = [] { toCrowdfundPanel(); }, .panel = 365, .steps = {"press \"Đổi điểm\""}},
    {.name = "toCrowdfundShowPanel", .go = [] { toCrowdfundShowPanel(0, 3, 1, 0, 0, 10); }, .panel = 366},
    {.name = "crowdfundWon", .go = [] { toCrowdfundShowPanel(0, 1, 2, 0, 1, 1); }, .panel = 366},
    {.name = "toNowMoney", .go = [] { toNowMoney(); }, .panel = 161},
    {.name = "toBuyAndGetPanel", .go = [] { toBuyAndGetPanel(); }, .panel = 238},
    {.name = "toBuyAndGetNew1Panel", .go = [] { toBuyAndGetNew1Panel(); }, .panel = 471},
    {.name = "toOffPriceGiftPanel", .go = [] { toOffPriceGiftPanel(); }, .panel = 230},
    {.name = "toDoubleDisPanel", .go = [] { toDoubleDisPanel(); }, .panel = 463},
    {.name = "toOffPriceGift2Panel", .go = [] { toOffPriceGift2Panel(); }, .panel = 506},
    {.name = "toLiuBossPanel", .go = [] { toLiuBossPanel(); }, .panel = 425},
    {.name = "toLiuBoss1Panel", .go = [] { toLiuBoss1Panel(); }, .panel = 533},
};
const Ways ways{"packs", rows};

}  // namespace
