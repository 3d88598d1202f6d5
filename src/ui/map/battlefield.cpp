/*
 * Holds the picture of the current map and stacks on it the build cells, the overlay and the
 * layers for units and effects. A scene change puts it beneath the scene or takes it off, and may
 * hide or show the cells. Once the map picture has loaded, it is centred and the bounds for
 * dragging are worked out from its size. Clicks on the ground send the lord there. The free cells
 * live both in a dictionary and in a container, which have to change together.
 */
#include "ui/map/battlefield.h"

#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "globals/constObject.h"
#include "globals/globalVarData.h"
#include "globals/guideLimits.h"
#include "globals/userData.h"
#include "ui/common/globalRun.h"
#include "ui/kit/view.h"
#include "ui/map/mapSpace.h"
#include "ui/scene/sceneType.h"
#include "ui/uiManager.h"
#include "ui/units/lordAndTown.h"

namespace {

constexpr int CELLS_OPEN_UNTIL = 20;  // the best wave up to which build cells open one by one

std::string cellName(GridPoint cell) { return std::to_string(cell.x) + "," + std::to_string(cell.y); }

}  // namespace

Battlefield& battlefield() { return *Global.battlefield; }

// No half cell is added: cell {2, 3} lies at twice the grid width and three times the grid height.
// MapSpace centres its picture on this point.
Point cellPoint(GridPoint cell) { return {cell.x * ConstObject.gridWidth(), double(cell.y * ConstObject.gridHeight)}; }

Battlefield::Battlefield() : _backdrop(make<Image>()), _map(make<SWFLoader>()), _overlay(make<SWFLoader>()) {
    // The overlay lies above the build cells, so it has to let the mouse through to them.
    _overlay->mouseEnabled = _overlay->mouseChildren = false;
    for (const auto& layer : {unitGround, unitLayer, effectLayer}) layer->mouseEnabled = false;
    // The order of adding is the order of drawing, from the bottom up.
    for (const Ref<DisplayObject>& layer : std::initializer_list<Ref<DisplayObject>>{
             _backdrop, _map, _cells, _overlay, unitGround, unitLayer, effectLayer})
        addChild(layer);
    for (const auto& picture : {_map, _overlay}) picture->scaleX = Global.SCALE_WIDTH();
    _map->errorCallback = [this] { _map->clear(); };  // no plate for a ground
    _map->onClick([this] { clickGround(_map->mousePoint()); });
    // The size of the picture is known only once it has loaded, so centring waits for that.
    _map->on(event::COMPLETE, [this] { fit(); });
    on(mouse::DOWN, [this] { drag(); });
    // Leaving the map ends a drag just as letting go does.
    for (const auto type : {mouse::UP, mouse::OUT})
        on(type, [] {
            if (Global.stage && !GlobalVarData.pveSkillSelected) Global.stage->stage.stopDrag();
        });
    EventManager::addEventListener(GameEvent::SCENE_CHANGED, _life, [this] {
        const bool isSeen =
            scenes::shows(scenes::WALKERS_MOVE) || scenes::shows(scenes::UNITS_FIGHT) || scenes::shows(scenes::PARADE);
        if (!isSeen) removeFromParent();
        // Index 0 puts it beneath whatever the scene layer holds already.
        if (isSeen && !parent()) Global.game->sceneLayer->addChildAt(this, 0);
        if (scenes::shows(scenes::CELLS_HIDDEN)) setMapSpaceVisible(false);
        if (scenes::shows(scenes::CELLS_SHOWN)) setMapSpaceVisible(true);
    });
}
Battlefield::~Battlefield() = default;

void Battlefield::updateMapImg(std::string_view mapKey, std::string_view overlayKey) {
    _backdrop->show("map_mapBg");
    _backdrop->resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
    _map->load(ResourcePath.getMapUrl(mapKey));
    if (!overlayKey.empty()) _overlay->load(ResourcePath.getMapEffect(overlayKey));
}

void Battlefield::fit() {
    // A map 200 wider and 50 lower than the screen starts at {-100, 25}. It can then be dragged
    // between -200 and 0 sideways and between 0 and 50 downwards. If neither side is larger, it
    // stays at the origin and the empty box turns dragging off.
    const double wider = _map->width() - Global.GAME_WIDTH(), higher = _map->height() - Global.GAME_HEIGHT;
    const bool large = wider > 0 || higher > 0;
    moveTo(large ? Point{-wider / 2, -higher / 2} : Point{});
    _dragBounds = large ? Box{std::min(-wider, 0.0), std::min(-higher, 0.0), std::abs(wider), std::abs(higher)} : Box{};
}

void Battlefield::drag() {
    if (_dragBounds == Box{} || GlobalVarData.pveSkillSelected || !Global.stage) return;
    UIManager::hideTowerAttackRange();
    Global.stage->stage.startDrag(*this, _dragBounds);
}

void Battlefield::clickGround(Point local) {
    constexpr double LEFT = 60, TOP = 60, RIGHT = 40, BOTTOM = 40;
    // The picture is stretched sideways only, so only x has to be scaled to become a place on the
    // battlefield. Clicks too near the edge are ignored.
    const Point at{std::trunc(local.x * Global.SCALE_WIDTH()), std::trunc(local.y)};
    if (at.x >= LEFT && at.x <= _map->width() - RIGHT && at.y >= TOP && at.y <= _map->height() - BOTTOM)
        UnitsManager::sendLord(at);
}

MapSpace* Battlefield::mapSpace(GridPoint cell) const {
    const auto found = _mapSpaceDic.find(cell);
    return found == _mapSpaceDic.end() ? nullptr : found->second.get();
}

void Battlefield::addMapSpace(GridPoint cell, std::string_view imageKey) {
    // Takes away an earlier space on the same cell first, else it would stay in the container with
    // no entry leading to it.
    removeMapSpace(cell);
    const auto space = make<MapSpace>(cell, imageKey);
    space->visible = !scenes::shows(scenes::CELLS_HIDDEN);  // the answer to a removal may come late
    _cells->addChild(space);
    _mapSpaceDic[cell] = space;
}

void Battlefield::removeMapSpace(GridPoint cell) {
    if (const auto found = _mapSpaceDic.extract(cell)) _cells->removeChild(found.mapped());
}

void Battlefield::updateMapSpace() {
    // Beyond this wave the cells keep whatever state they have.
    if (UserData.maxWaveId > CELLS_OPEN_UNTIL) return;
    for (const auto& [cell, space] : _mapSpaceDic) {
        const auto* opens = GuideLimits.towerOpenInfo.find(cellName(cell));
        if (!opens) continue;
        // Being seen and being usable are separate steps: with showWave 3 and openWave 5, a player
        // whose best wave is 4 sees the cell but cannot build on it. A cell without an entry is
        // left alone.
        space->visible = UserData.maxWaveId >= opens->showWave;
        space->enable(UserData.maxWaveId >= opens->openWave);
    }
}

void Battlefield::setMapSpaceVisible(bool visible) {
    for (const auto& [cell, space] : _mapSpaceDic) space->visible = visible;
    // On the main scene the rules by wave come after the general setting, so they have the last
    // word for the cells they name.
    if (SceneType.curType != SceneType.MAIN) return;
    updateMapSpace();
    GlobalRun::addTimer(GlobalRun::TIMER_BATTLE);
}

void Battlefield::clear() {
    // Cells leave the container and the dictionary together. Backdrop and map picture stay until
    // updateMapImg() loads others.
    _cells->removeChildren();
    _mapSpaceDic.clear();
    _overlay->clear();
}
