/*
 * Applies to the map on show what the server confirms about towers and heroes. A template holds
 * the five handlers for single placements and is instantiated once for each of four kinds of scene
 * with that scene's own messages. Nobody calls the handlers by name: constructing the constants at
 * the end registers them. Each one first checks that the map it was asked for is still the one
 * shown, then passes the cell on to MapManager, which does the work. Two further handlers, for the
 * home map alone, place or remove everything at once.
 */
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

// Both parts are needed: two maps of one kind of scene share the scene number, and the map data
// alone tells them apart.
bool isShown(int scene, const PlacedOn& asked) { return CurrentMap.scene == scene && asked.map == CurrentMap.mapData; }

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

    static void heroEntered(const HeroIn& reply, const PlacedOn& asked) {
        if (isShown(Place, asked)) MapManager::heroDispatchSuccess(reply.heroId, cellOf(reply));
    }
    static void heroLeft(const HeroOut& reply, const PlacedOn& asked) {
        if (isShown(Place, asked)) MapManager::removeHero(cellOf(reply));
    }
    static void towerBuilt(const Built& reply, const PlacedOn& asked) {
        if (!isShown(Place, asked)) return;
        // The two steps are independent: if the tower already stands there, it is not added twice,
        // but its hero is still put in.
        if (!Placements.towerHadBuild.contains(cellOf(reply)))  // a map asked for later may have come before
            MapManager::addTower(reply.towerId, cellOf(reply), true);
        // A default id means that the tower was built without a hero. This follows addTower, so
        // that the hero comes to a cell with a tower on it.
        if (reply.heroId != Long()) MapManager::heroDispatchSuccess(reply.heroId, cellOf(reply));
    }
    static void towerRemoved(const Removed& reply, const PlacedOn& asked) {
        if (isShown(Place, asked)) MapManager::removeTowerSuccess(cellOf(reply));
    }
    static void towerTransformed(const Transformed& reply, const PlacedOn& asked) {
        if (isShown(Place, asked)) MapManager::towerRebuildSuccess(reply.towerId, cellOf(reply));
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

void allPlaced(const GCInsertManyTowerMessage& reply, const PlacedOn& asked) {
    if (isShown(SceneType.MAIN, asked)) MapManager::addAllHeroToMap(reply);
}
void allRemoved(const GC_RemoveAllTowersMessage&, const PlacedOn& asked) {
    if (isShown(SceneType.MAIN, asked)) MapManager::removeAllTowerToMapSuccess();
}
const OnReply<&allPlaced> onAllPlaced;
const OnReply<&allRemoved> onAllRemoved;

}  // namespace
