/*
 * Marks layers whose units have moved and sorts them by y. A mark sets a flag and asks for a
 * render; sortLayers then sorts what is marked, so many moves before one render cost one sort.
 */
#include "ui/units/depthOrder.h"

#include "com/zolt/global/global.h"
#include "com/zolt/global/stageContainer.h"
#include "ui/map/battlefield.h"
#include "ui/scene/sceneType.h"
#include "ui/units/monster.h"

namespace {

void askForRender() {
    if (Global.stage) Global.stage->stage.invalidate();
}

// Heights of 10 and 20 that become 15 and 25 leave the ids in the same order, so nothing is
// sorted.
bool monstersChangedPlaces() {  // as long as they walk in step, the picture stays right
    std::vector<std::pair<double, uint32_t>> heights;
    for (const auto& monster : Units.monsters) heights.emplace_back(monster->y, monster->dataVo()->id);
    std::ranges::stable_sort(heights, {}, &std::pair<double, uint32_t>::first);
    std::vector<uint32_t> order;
    for (const auto& [y, id] : heights) order.push_back(id);
    return std::exchange(Units.lastOrder, order) != order;
}

}  // namespace

void UnitsManager::markUnitOrder() {
    Units.unitsMoved = true;
    askForRender();
}

void UnitsManager::doPreSortHeroSoul() {
    Units.effectsMoved = true;
    askForRender();
}

void UnitsManager::sortLayers() {
    const bool inBattle = scenes::shows(scenes::SORTED_IN_BATTLE), onMap = scenes::shows(scenes::SORTED_ON_MAP);
    // In a battle the flag stays set while the order is unchanged, so the next render compares
    // again.
    if (Units.unitsMoved && (onMap || (inBattle && monstersChangedPlaces()))) {
        sortLayerChildren(*battlefield().unitLayer);
        Units.unitsMoved = false;
    }
    if (onMap && std::exchange(Units.effectsMoved, false)) sortLayerChildren(*battlefield().effectLayer);
}

void UnitsManager::sortLayerChildren(Container& layer) {
    layer.sortChildren([](const DisplayObject& a, const DisplayObject& b) { return a.y < b.y; });
}
