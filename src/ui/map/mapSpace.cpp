/*
 * Shows a free build cell and reacts to the pointer: it lights up, explains itself in a tooltip,
 * and on a click asks for a hero to man a new tower. Apart from the pointer leaving, it reacts
 * only while MapManager::mayPlace() agrees.
 */
#include "ui/map/mapSpace.h"

#include "base/lang.h"
#include "com/zolt/manager/soundManager.h"
#include "globals/userData.h"
#include "manager/tooltipManager.h"
#include "ui/kit/view.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/panel/tower/towerMenu.h"
#include "util/colorUtil.h"

MapSpace::MapSpace(GridPoint cell, std::string_view imageKey) : cell(cell) {
    addChild(make<Image>("map_space" + std::string(imageKey), Extent{34, 34}));
    handCursor = true;
    onClick([this] { click(); });
    // Centring needs the size, so the picture has to be added first.
    moveTo(cellPoint(cell) - Point{width() / 2, height() / 2});
    on(mouse::OVER, [this] {
        if (MapManager::mayPlace() && _enable) ColorUtil::highLight(*this);
    });
    for (const auto pointer : {mouse::OVER, mouse::MOVE})
        on(pointer, [this] {
            // A closed cell still answers with a tooltip, but with the text about opening it.
            if (MapManager::mayPlace())
                TooltipManager::showTipHtml(*this, getString(_enable ? "tip_setNewTower" : "newGuide_openTower"));
        });
    // Not tied to mayPlace(), which may have changed since the pointer came; otherwise light and
    // tooltip would stay.
    on(mouse::OUT, [this] {
        ColorUtil::nomalLight(*this);
        TooltipManager::closeTip();
    });
}

void MapSpace::enable(bool on) {
    _enable = on;
    ColorUtil::greyUnless(on, *this);
}

void MapSpace::click() {
    // The handler stays attached to a closed cell, so the click itself has to check.
    if (!MapManager::mayPlace() || !_enable || UserData.isInPve) return;
    SoundManager::playAudio("btnOver");
    TowerMenu::askForHero({.cell = cell});
}
