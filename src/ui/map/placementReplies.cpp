#include "globals/duplicateData.h"
#include "net/message/placement.h"
#include "net/reply.h"
#include "ui/map/allHeroes.h"
#include "ui/map/mapManager.h"
#include "ui/map/placement.h"
#include "ui/scene/sceneType.h"

namespace {

template <class Reply>
GridPoint cellOf(const Reply& reply) {
    return {reply.xIndex, reply.yIndex};
}

// What the server confirms about the map of one scene. Another may have been laid out meanwhile: then it changes
// nothing, and is seen when that map comes again.
template <int Place, class HeroIn, class HeroOut, class Built, class Removed, class Transformed>
struct RepliesFor {
    RepliesFor() {
        OnReply<&heroEntered>();
        OnReply<&heroLeft>();
        OnReply<&towerBuilt>();
        OnReply<&towerRemoved>();
        OnReply<&towerTransformed>();
    }

    template <class Reply>
    static bool isShown(const Reply& reply) {
        if constexpr (requires { reply.mapId; })
            if (reply.mapId != DuplicateData.mapId) return false;
        return CurrentMap.scene == Place;
    }

    static void heroEntered(const HeroIn& reply) {
        if (isShown(reply)) MapManager::heroDispatchSuccess(reply.heroId, cellOf(reply));
    }
    static void heroLeft(const HeroOut& reply) {
        if (isShown(reply)) MapManager::removeHero(cellOf(reply));
    }
    static void towerBuilt(const Built& reply) {
        if (!isShown(reply)) return;
        if (!Placements.towerHadBuild.contains(cellOf(reply)))  // a map asked for later may have come before
            MapManager::addTower(reply.towerId, cellOf(reply), true);
        if (reply.heroId != Long()) MapManager::heroDispatchSuccess(reply.heroId, cellOf(reply));
    }
    static void towerRemoved(const Removed& reply) {
        if (isShown(reply)) MapManager::removeTowerSuccess(cellOf(reply));
    }
    static void towerTransformed(const Transformed& reply) {
        if (isShown(reply)) MapManager::towerRebuildSuccess(reply.towerId, cellOf(reply));
    }
};
const RepliesFor<SceneTypeState::MAIN, GCInserHeroMessage, GCRemoveHeroMessage, GCInsertTowerMessage,
                 GCRemoveTowerMessage, GCTransformTowerMessage>
    home;
const RepliesFor<SceneTypeState::DIE_WORLD, GC_DieWarInserHeroMessage, GC_DieWarRemoveHeroMessage,
                 GC_DieWarInsertTowerMessage, GC_DieWarRemoveTowerMessage, GC_DieWarTransformTowerMessage>
    copyArea;
const RepliesFor<SceneTypeState::HIDE_PASS_SCENE, GC_HiddenMap_InserHeroMessage, GC_HiddenMap_RemoveHeroMessage,
                 GC_HiddenMap_InsertTowerMessage, GC_HiddenMap_RemoveTowerMessage, GC_HiddenMap_TransformTowerMessage>
    hiddenPass;
const RepliesFor<SceneTypeState::DUPLICATE_WORLD_SCENE, GC_SpecialCopy_InserHeroMessage,
                 GC_SpecialCopy_RemoveHeroMessage, GC_SpecialCopy_InsertTowerMessage, GC_SpecialCopy_RemoveTowerMessage,
                 GC_SpecialCopy_TransformTowerMessage>
    specialCopy;

void allPlaced(const GCInsertManyTowerMessage& reply) {
    if (CurrentMap.scene == SceneType.MAIN) MapManager::addAllHeroToMap(reply);
}
void allRemoved(const GC_RemoveAllTowersMessage&) {
    if (CurrentMap.scene == SceneType.MAIN) MapManager::removeAllTowerToMapSuccess();
}
const OnReply<&allPlaced> onAllPlaced;
const OnReply<&allRemoved> onAllRemoved;

}  // namespace
