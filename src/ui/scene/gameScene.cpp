#include "base/clock.h"
#include "com/zolt/manager/soundManager.h"
#include "data/building.h"
#include "net/reply.h"
#include "ui/common/backgroundLoadManager.h"
#include "ui/common/npcManager.h"
#include "ui/kit/scene.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/uiManager.h"
#include "ui/units/lordAndTown.h"

namespace {

// The player's own battlefield. It lies beneath every scene; here nothing lies over it.
class GameScene final : public Scene {
public:
    void enter() override {
        SoundManager::clear();
        battlefield().setMapSpaceVisible(true);
        SoundManager::playMusic(randomNumber() < 0.5 ? "dorvakelin/Main" : "dorvakelin/City");
    }
    void exit() override {}
    void clear() override {
        NpcManager::clear();
        UnitsManager::lordRests();
    }
};
const SceneEntry<GameScene> scene{SceneType.MAIN};

// Towers show only once their packages are in; the first level is needed for every new one.
void showHome(const GCInitMapMessage& reply) {
    std::vector<int> levels{1};
    for (const auto& tower : reply.towersHadBuild)
        if (const auto* building = buildingData().find(tower.towerId)) levels.push_back(building->level);
    BackgroundLoadManager.loadTowers(wholeRun(), levels, [map = MapBean(reply)] {
        MapManager::updateMyHomeMap(map);
        UIManager::hideMask();
        BackgroundLoadManager.loadTower();
        BackgroundLoadManager.loadOtherResource();
    });
}
const OnReply<&showHome> onHome;

}  // namespace
