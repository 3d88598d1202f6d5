#pragma once
#include "manager/link/link.h"

struct GroupGoods;
struct UpgradeToBuyTempData;

// Shops, packs, membership and what comes with a purchase of gold.
namespace LinkManager {

extern const Link toNowMoney, toPurchase;
extern const LinkWith<GroupGoods, int, int> toPurchaseCount;  // goods, how many at most, kind
extern const Link toBlackMallPanel, toOffPriceGiftPanel, toOffPriceGiftTempPanel, toOffPriceGift2Panel,
    toFourDiscountPanel, toBuyAndGetPanel, toBuyAndGetNewPanel, toBuyAndGetNew1Panel, toTurnSanguoShopPanel,
    toShopBuyPanel, toLiuBossPanel, toLiuBoss1Panel, toDoubleDisPanel, toGroupBuyNewPanel, toActBuyGiftPanel,
    toDiscountPanel, toPointsShopPanel;
extern const Link toAlertMallBuyPanel;  // what it speaks of, goods, count

extern const Link toMonthCard, toMonthNewCard, toBanks, toOldVipPanel, toNewVipTipPanel, toVipTenGetAwardanel,
    toVipGiftPanel, toDabiao, toFirstPanel, toChargeRankPanel, toContinueRechargePanel, toGoldComingPanel,
    toReturnGoldPanel, toConsumePanel, toConsumGiftPanel, toRebatePanel, toRechargePanel;

// By the tab that shows.
extern const LinkWith<int> toVoucherShopPanel;
extern const LinkWith<int> toCrowdfundPanel;

extern const LinkWith<int, int> toCrowdfundchangePanel;  // kind of goods, points

extern const LinkWith<int, int, int, int> toBuyProp;  // where from, item, count, discount

extern const LinkWith<int, int, int, int, int, int>
    toCrowdfundShowPanel;  // kind, successes, id, tries, whether all, total

extern const LinkWith<UpgradeToBuyTempData, int> toUpgradeToBuyPanel;  // offer, state

void toMall(int goods = 0);  // 0: its first page
void toVip(bool open = false);
void toNewVipPanel(int dailyGift);
void toSuperVipPanel(int dailyGift);
void toInviteRechargePanel(int type = 0);
void toActBillionPanel();

}  // namespace LinkManager
