#include "manager/link/events.h"

#include "manager/link/linkWorld.h"

namespace {

void toRankingEvent(int kind) {
    Link{.load = {"actAnminAssets"}, .panel = 436, .showFirst = true, .ask = {5360}}(kind);
}

}  // namespace

void LinkManager::toAprilGiftPanel() { Link{.load = {"AprilGiftAssets"}, .panel = 148, .ask = {11236}}(0); }
void LinkManager::toTimeLimitGiftPanel() {
    Link{.load = {"TimeLimitAssets AprilGiftAssets"}, .panel = 148, .ask = {11240}}(1);
}
void LinkManager::toQingmingPanel() { Link{.load = {"qmChangeAssets"}, .panel = 272}(1, 0); }  // its first tab

void LinkManager::toActAnminPanel() { toRankingEvent(1); }
void LinkManager::toActPubnPanel() { toRankingEvent(2); }
void LinkManager::toActWuxingPanel() { toRankingEvent(3); }
void LinkManager::toActHorsePanel() { toRankingEvent(4); }

void LinkManager::toGambleAllRankPanel(int activity) {
    Link{.load = {"sixYearScoreAssets"}, .panel = 460}.go(given(activity), [activity] { askSide({65, activity, 1}); });
}
void LinkManager::toGambleGloryPanel() {
    Link{.load = {"gloryGiftAssets"}, .panel = 462}.then([] { askSide({55}); });
}
void LinkManager::toSendYseterDayPanel() {
    Link{.load = {"sendGiftsAssets"}, .panel = 495}.then([] {
        askSide({60, 3});
        askSide({61, 4});
    });
}
