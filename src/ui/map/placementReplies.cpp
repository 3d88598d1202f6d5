#include "net/message/placement.h"
#include "net/reply.h"
#include "ui/map/allHeroes.h"
#include "ui/map/placement.h"
#include "ui/panel/tower/towerMenu.h"

namespace {

GridPoint cellOf(const auto& reply) { return {reply.xIndex, reply.yIndex}; }

template <class Reply>
void heroEntered(const Reply& reply) {
    MapManager::heroDispatchSuccess(reply.heroId, cellOf(reply));
}
template <class Reply>
void heroLeft(const Reply& reply) {
    MapManager::removeHero(cellOf(reply));
}
template <class Reply>
void towerBuilt(const Reply& reply) {
    MapManager::addTower(reply.towerId, cellOf(reply), true);
    if (reply.heroId != Long()) MapManager::heroDispatchSuccess(reply.heroId, cellOf(reply));
}
template <class Reply>
void towerRemoved(const Reply& reply) {
    MapManager::removeTowerSuccess(cellOf(reply));
}
template <class Reply>
void towerTransformed(const Reply& reply) {
    MapManager::towerRebuildSuccess(reply.towerId, cellOf(reply));
}
void allPlaced(const GCInsertManyTowerMessage& reply) { MapManager::addAllHeroToMap(reply); }
void allRemoved(const GC_RemoveAllTowersMessage&) { MapManager::removeAllTowerToMapSuccess(); }

template <auto... Function>
struct OnReplies {
    OnReplies() { (OnReply<Function>(), ...); }
};
const OnReplies<&heroEntered<GCInserHeroMessage>, &heroEntered<GC_DieWarInserHeroMessage>,
                &heroEntered<GC_HiddenMap_InserHeroMessage>, &heroEntered<GC_SpecialCopy_InserHeroMessage>>
    onHeroEntered;
const OnReplies<&heroLeft<GCRemoveHeroMessage>, &heroLeft<GC_DieWarRemoveHeroMessage>,
                &heroLeft<GC_HiddenMap_RemoveHeroMessage>, &heroLeft<GC_SpecialCopy_RemoveHeroMessage>>
    onHeroLeft;
const OnReplies<&towerBuilt<GCInsertTowerMessage>, &towerBuilt<GC_DieWarInsertTowerMessage>,
                &towerBuilt<GC_HiddenMap_InsertTowerMessage>, &towerBuilt<GC_SpecialCopy_InsertTowerMessage>>
    onTowerBuilt;
const OnReplies<&towerRemoved<GCRemoveTowerMessage>, &towerRemoved<GC_DieWarRemoveTowerMessage>,
                &towerRemoved<GC_HiddenMap_RemoveTowerMessage>, &towerRemoved<GC_SpecialCopy_RemoveTowerMessage>>
    onTowerRemoved;
const OnReplies<&towerTransformed<GCTransformTowerMessage>, &towerTransformed<GC_DieWarTransformTowerMessage>,
                &towerTransformed<GC_HiddenMap_TransformTowerMessage>,
                &towerTransformed<GC_SpecialCopy_TransformTowerMessage>>
    onTowerTransformed;
const OnReplies<&allPlaced, &allRemoved> onAll;

}  // namespace
