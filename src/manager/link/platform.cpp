#include "manager/link/platform.h"

#include "manager/link/linkWorld.h"
#include "util/jsUtil.h"

void LinkManager::toCdkPanel(bool isQQGiftBag) {
    Link{.load = {"QQCkdAssets"}, .replyOpens = 46}.then([=] {
        if (showIn(46, given(isQQGiftBag))) ask(11230);
    });
}
void LinkManager::toQQBlueYearActivePanel(int activity) {
    Link{.load = {"CommonsAssets"}}.then([=] { showIn(74, given(activity)); });  // opens itself with its picture
}
void LinkManager::toTenpayPanel() {
    Link{.load = {"AprilGiftAssets TenpayGiftAssets"}, .panel = 91, .ask = {{11260, 1014, 1}}}(std::string("tenpay"));
}
void LinkManager::toQQRedPanel() {
    Link{.load = {"AprilGiftAssets QQRedGiftAssets TenpayGiftAssets"}, .panel = 91, .ask = {{11260, 1016, 1}}}(
        std::string("qqRed"));
}

void LinkManager::toVirtual() { JSUtil::buyItem(); }
void LinkManager::toCouponActivity() { JSUtil::getCouponActivity(); }
void LinkManager::toHallActivities() { JSUtil::getHallActivities(); }
