/*
 * Entrances that need more than a fixed link: each sends a request by its number or opens a panel
 * or scene, depending on its arguments or on what SuperManHotelData already holds.
 */
#include "manager/link/travel.h"

#include "globals/replyModes.h"
#include "globals/superManHotelData.h"
#include "manager/link/linkWorld.h"
#include "ui/common/newGuide.h"

void LinkManager::toRobFood(int kind, int target, int operateType) {
    ReplyModes.robOperateType = operateType;
    ask(11206, kind, target);
    // Panel 61 opens just for target 0 with an operateType other than -1; otherwise the request is
    // all that happens.
    if (operateType == -1 || target != 0) return;
    if (auto& guide = NewGuide::getInstance(); guide.fujiGuide) guide.nextGuide();
    Link{.panel = 61}();
}
void LinkManager::toRobWorldScene() { ask(11206, 1, 0); }

void LinkManager::toSuperManHotel() {
    constexpr Packages HOTEL{"superManHotelAssets VipAssets", "superMan"};
    Link{.set = PackageSet::lords, .load = HOTEL, .scene = SceneType.SUPER_MAN_HOTEL_SCENE, .ask = {5302}}.then([] {
        const auto known = SuperManHotelData.rankListData.find(1);
        if (known == SuperManHotelData.rankListData.end()) return askSide({20, 1});
        auto players = known->second.rows;
        // `players` is a copy, so cutting it to five leaves the full ranking in SuperManHotelData.
        if (players.size() > 5) players.resize(5);
        linkWorld().show(SceneType.SUPER_MAN_HOTEL_SCENE, 0, given(players));
    });
}
void LinkManager::toSuperManTaskPanel() {
    constexpr int LAB = 1;
    if (SuperManHotelData.knownTasks.contains(LAB))
        Link{.panel = 229}(LAB);
    else
        ask(5304, LAB);
}
