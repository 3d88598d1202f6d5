/*
 * Two buttons that act on all heroes or towers at once, and an arrow that folds them in and out.
 * _isOpen, the visibility of both buttons and the picture of the arrow change together in open().
 */
#include "ui/face/towerGroup.h"

#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "globals/userData.h"
#include "ui/common/newGuide.h"
#include "ui/map/allHeroes.h"
#include "ui/map/mapSpace.h"

namespace {

// No hero is left for the place that a lesson points at: its tower stands elsewhere.
void tellLesson() {
    auto& guide = NewGuide::getInstance();
    // An arrow over a map place moves the guide on. Otherwise the lesson ends if the arrow points
    // at something else or the guide is closed; an open guide that points at nothing is left
    // alone.
    if (dynamic_cast<const MapSpace*>(guide.beneathArrow())) return guide.setGuidStep();
    if (guide.pointsAt() || !guide.isOpen()) guide.endLesson();
}

}  // namespace

TowerGroup::TowerGroup() {
    mouseEnabled = false;
    const double left = Global.GAME_WIDTH() - 166.0;
    const auto add = [&](std::string_view look, uint32_t id, Point at, Call press) {
        const auto made = put(make<Button>(ButtonPictures::named(look, "_default"), [press](Button&) { press(); }), at);
        made->id = id;
        return made;
    };
    _arrow = add("button_arrow_R_6", 0, {left + 14, 556}, [this] {
        // In the tutorial this is true whatever the state, so a press cannot fold the buttons.
        open(!_isOpen || UserData.inTutorial());  // it may point at them
    });
    _buildAll = add("button_allbuildBtn", 1, {left, 440}, [] {
        MapManager::getAllHeroToShangZhen();
        tellLesson();
    });
    _dismantleAll = add("button_alldismantleBtn", 2, {left, 496}, MapManager::removeAllTowerToMap);
}

void TowerGroup::open(bool on) {
    _isOpen = _buildAll->visible = _dismantleAll->visible = on;
    _arrow->resetBgBitmapData(
        {ResourceManager::getBitmapData(on ? "button_arrow_R_6_default" : "button_arrow_L_6_default")});
}
