#pragma once
#include "manager/link/link.h"

struct GroupGoods;
struct UpgradeToBuyTempData;

// Shops, packs, membership and what comes with a purchase of gold.
namespace LinkManager {

inline constexpr Link toNowMoney{.load = {"NowMoneyAssets", "FirstChargeNew"}, .panel = 161, .ask = {31200}};
inline constexpr Link toPurchase{.load = {"MallAssets"}, .ask = {32754}, .replyOpens = 208};
inline constexpr LinkWith<GroupGoods, int, int> toPurchaseCount{{.panel = 209}};  // goods, how many at most, kind
inline constexpr Link toBlackMallPanel{.load = {"ShareAssets"}, .ask = {10409}, .replyOpens = 63};
inline constexpr Link toOffPriceGiftPanel{.load = {"OffPriceNewAssets"}, .panel = 230};
inline constexpr Link toOffPriceGiftTempPanel{.load = {"OffPriceNewTempAssets"}, .panel = 299};
inline constexpr Link toOffPriceGift2Panel{.load = {"OffPriceNew2Assets"}, .panel = 506};
inline constexpr Link toFourDiscountPanel{
    .load = {"fourDiscountAssets"}, .panel = 288, .askFirst = true, .ask = {5425}};
inline constexpr Link toBuyAndGetPanel{.load = {"BuyAndGetAssets", "FirstChargeNew"}, .panel = 238, .ask = {31200}};
inline constexpr Link toBuyAndGetNewPanel{.load = {"BuyAndGetAssets", "FirstChargeNew"}, .panel = 322, .ask = {31200}};
inline constexpr Link toBuyAndGetNew1Panel{.load = {"BuyAndGetAssets", "FirstChargeNew"}, .panel = 471, .ask = {7014}};
inline constexpr Link toTurnSanguoShopPanel{.load = {"turnSanguoAssets"}, .panel = 280, .ask = {5060}};
inline constexpr Link toShopBuyPanel{.load = {"ShopBuyAssets"}, .panel = 409, .ask = {19112}};
inline constexpr Link toLiuBossPanel{.load = {"liuBossAssets"}, .panel = 425, .ask = {5354}};
inline constexpr Link toLiuBoss1Panel{.load = {"liuBossAssets"}, .panel = 533, .ask = {5354}};
inline constexpr Link toDoubleDisPanel{.load = {"doubleDisAssets"}, .panel = 463};
inline constexpr Link toGroupBuyNewPanel{.load = {"", "groupBuyNewEffect"}, .panel = 466, .ask = {31800}};
inline constexpr Link toActBuyGiftPanel{.load = {"BuyGiftAssets", "BuyGiftEffect"}, .panel = 492, .ask = {7062}};
inline constexpr Link toDiscountPanel{.load = {"discountAssets", "discountEffect"}, .panel = 515, .ask = {7142}};
inline constexpr Link toPointsShopPanel{.load = {"pointsShopAssets"}, .panel = 530, .ask = {7172}};
inline constexpr Link toAlertMallBuyPanel{.panel = 76};  // what it speaks of, goods, count

inline constexpr Link toMonthCard{.load = {"MonthCardAssets"}, .panel = 121, .ask = {19860}};
inline constexpr Link toMonthNewCard{.load = {"monthNewCardAssets"}, .panel = 426, .ask = {19862}};
inline constexpr Link toBanks{.load = {"BanksAssets"}, .panel = 170, .ask = {{32766, 4001}}};
inline constexpr Link toOldVipPanel{.load = {"MallAssets"}, .panel = 29, .shows = true};
inline constexpr Link toNewVipTipPanel{.load = {"MallAssets"}, .panel = 89, .shows = true};
inline constexpr Link toVipTenGetAwardanel{.load = {"vipTenAssets"}, .panel = 251, .shows = true};
inline constexpr Link toVipGiftPanel{.load = {"VipGiftAssets"}, .panel = 392, .ask = {5573}};
inline constexpr Link toDabiao{.load = {"OpenServiceAssets OpenServicePropAssets"}, .panel = 102, .ask = {11311}};
inline constexpr Link toFirstPanel{.load = {"", "FirstChargeNew"}, .panel = 123, .ask = {{11404, 0}}};
inline constexpr Link toChargeRankPanel{.load = {"ChargeRankAssets"}, .panel = 130, .ask = {19924}};
inline constexpr Link toContinueRechargePanel{
    .load = {"ContinueRechargeAssets BoxAssets", "FirstChargeNew"}, .ask = {5350}, .replyOpens = 332};
inline constexpr Link toGoldComingPanel{.load = {"GoldComingAssets"}, .ask = {6063}, .replyOpens = 283};
inline constexpr Link toReturnGoldPanel{.load = {"returnGoldAssets"}, .panel = 394, .ask = {5577}};
inline constexpr Link toConsumePanel{.load = {"ConsumeAssets"}, .panel = 434, .ask = {5356}};
inline constexpr Link toConsumGiftPanel{.load = {"OpenServicePropAssets"}, .panel = 450, .ask = {5378}};
inline constexpr Link toRebatePanel{.load = {"actRebateAssets"}, .panel = 565, .ask = {3130}};
inline constexpr Link toRechargePanel{.load = {"ActRechargeAssets"}, .panel = 573, .ask = {3180}};

// By the tab that shows.
inline constexpr LinkWith<int> toVoucherShopPanel{{.load = {"VoucherShopAssets"}, .panel = 304, .ask = {16060}}};
inline constexpr LinkWith<int> toCrowdfundPanel{{.load = {"crowdfundAssets", "crowdfundEffect"}, .panel = 364}};

inline constexpr LinkWith<int, int> toCrowdfundchangePanel{
    {.load = {"ArenaAssets"}, .panel = 365}};  // kind of goods, points

inline constexpr LinkWith<int, int, int, int> toBuyProp{
    {.load = {"MallAssets"}, .panel = 27}};  // where from, item, count, discount

inline constexpr LinkWith<int, int, int, int, int, int> toCrowdfundShowPanel{
    {.load = {"crowdfundAssets"}, .panel = 366}};  // kind, successes, id, tries, whether all, total

inline constexpr LinkWith<UpgradeToBuyTempData, int> toUpgradeToBuyPanel{
    {.load = {"ShareAssets"}, .panel = 65}};  // offer, state

void toMall(int goods = 0);  // 0: its first page
void toVip(bool open = false);
void toNewVipPanel(int dailyGift);
void toSuperVipPanel(int dailyGift);
void toInviteRechargePanel(int type = 0);
void toActBillionPanel();

}  // namespace LinkManager
