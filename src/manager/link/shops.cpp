#include "manager/link/shops.h"

#include "globals/replyModes.h"
#include "manager/link/daily.h"
#include "manager/link/linkWorld.h"

void LinkManager::toMall(int goods) {
    toVip();
    Link{.load = {"MallAssets"}, .panel = 4, .ask = {10417}}(goods);
}
void LinkManager::toVip(bool open) {
    ReplyModes.openVipPanel = open;
    ask(28001);
}
void LinkManager::toNewVipPanel(int dailyGift) {
    Link{.load = {"VipAssets", "vipTen"}, .panel = 86}.go(given(dailyGift), [] { toMainTask(false); });
}
void LinkManager::toSuperVipPanel(int dailyGift) {
    Link{.load = {"VipAssets", "vipTen"}, .panel = 205}.go(given(dailyGift), [] { toMainTask(false); });
}
void LinkManager::toInviteRechargePanel(int type) {
    Link{.load = {"inviteRechargeAssets"}, .panel = 491}.then([type] {
        if (type == 0)
            askSide({56, 1});
        else
            askSide({57, 2});
    });
}
void LinkManager::toActBillionPanel() {
    Link{.load = {"BillionAssets", "billionEffect BillionOpenEffect"}, .panel = 529}.then([] { askSide({63}); });
}
