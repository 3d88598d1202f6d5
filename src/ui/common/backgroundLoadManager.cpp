/*
 * Loads map, tower and resource packages through LoadRun. loadTower() and loadOtherResource()
 * raise their flag before the load begins, so a second call returns at once even while the first
 * is still loading. The other two run on the Life the caller hands in and may be repeated.
 */
#include "ui/common/backgroundLoadManager.h"

#include <algorithm>

#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "globals/userData.h"
#include "ui/common/loadRun.h"
#include "ui/common/moduleLoading.h"

namespace {

AssetFile tower(int kind) {
    return {.file = "tower" + std::to_string(kind),
            .text = "initTowerIng",
            .domain = "",
            .textValue = std::to_string(kind)};
}

}  // namespace

void BackgroundLoadManagerState::loadTower(bool showWindow) {
    if (std::exchange(_hadTower, true)) return;
    const int map = UserData.curMapId;
    std::vector<AssetFile> files{{"map/" + std::to_string(map) + ".jpg", RequestType::ASSETS, "initMapIng"},
                                 {"upMovie"}};
    if (UserData.inTutorial()) files.push_back(tower(1));
    LoadRun::load(
        wholeRun(), files,
        [this, map] {
            loadTowerEnd = true;
            // The player may have changed maps during the load, so the number captured at the
            // start is compared with the present one. An outdated map is not announced, yet
            // startGoesOn() runs either way.
            if (map == UserData.curMapId) mapArrived(map);
            startGoesOn();
        },
        showWindow);
}

void BackgroundLoadManagerState::loadOtherResource() {
    if (std::exchange(_hadInit, true)) return;
    LoadRun::loadResources(wholeRun(), {}, {"pubHire", "robFood"}, {}, false);
}

void BackgroundLoadManagerState::loadTowers(Life& life, std::vector<int> kinds, Call onDone) {
    std::ranges::sort(kinds);
    std::vector<AssetFile> files;
    for (const int kind : kinds) files.push_back(tower(kind));
    // One absent domain is enough: for kinds 1 and 3 with only tower1 present, the window opens.
    const bool missing = std::ranges::any_of(
        kinds, [](int kind) { return !ResourceManager::isDomainExist("tower" + std::to_string(kind)); });
    if (missing) ModuleLoading::openWindown(true);  // also over what loads hidden just now
    LoadRun::load(life, files, std::move(onDone));
}

void BackgroundLoadManagerState::robFood(Life& life, Call onDone) {
    LoadRun::loadResources(life, {}, {"robFood"}, std::move(onDone));
}
