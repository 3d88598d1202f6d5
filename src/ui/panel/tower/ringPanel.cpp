/*
 * Opens a set of buttons around a battlefield point and shows a building's range while its button
 * is hovered. A derived panel calls empty, then choice for each button, then openAt.
 */
#include "ui/panel/tower/ringPanel.h"

#include "com/zolt/frame.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/utils/tween.h"
#include "data/building.h"
#include "ui/map/battlefield.h"
#include "util/colorUtil.h"

void RingPanel::empty() {
    removeChildren();
    const auto ring = picture("tower_ring");
    // The ring's middle lies on the panel's origin, so growing from scale 0 starts at the chosen
    // point.
    ring->moveTo({-ring->width() / 2, -ring->height() / 2});
}

void RingPanel::openAt(Point centre, double armedAfter) {
    _centre = centre;
    moveTo(battlefield().onScreen(centre));
    UIManager::openPanel(*this, false);
    scale(0);
    tween(shown, *this, 0.3, {.scaleX = 1, .scaleY = 1});
    after(shown, armedAfter, [this] { Global.stage->stage.on(mouse::CLICK, shown, [this] { closePanel(); }); });
}

void RingPanel::choice(Point at, const Choice& look, Call press) {
    const auto made = button({.background = look.picture}, std::move(press));
    made->moveTo(at - Point{made->width() / 2, made->height() / 2});
    tooltip(*made, look.tip, look.tipWidth);
    made->onOverHandler = [this, offers = look.offers, more = look.moreRange](Button& over) {
        // _centre is read at the hover, so choices may be added before openAt sets it.
        ColorUtil::addColorRing(over);
        if (offers) UIManager::showTowerAttackRange(_centre, offers->attackRange + more);
    };
    made->onOutHandler = [](Button& left) {
        ColorUtil::removeColorRing(left);
        UIManager::hideTowerAttackRange();
    };
}
