/*
 * Shows a loaded picture larger than the screen that can be dragged, and reports clicks on its
 * named parts. The picture lies in a ground that takes the mouse: press() notes the place and
 * starts the drag, and click() tells a tap from a pan by the distance moved. Parts can be found by
 * name only once the picture is in; before that house() gives null.
 */
#include "ui/kit/panScene.h"

#include "com/zolt/global/stageContainer.h"
#include "com/zolt/resource/resourcePath.h"
#include "ui/common/newGuide.h"

namespace {

constexpr double STEADY = 8;  // a finger that has moved further has panned, and means no house

}  // namespace

PanScene::PanScene() {
    mask = Box{0, 0, double(Global.GAME_WIDTH()), Global.GAME_HEIGHT};
    _ground->handCursor = true;
    _ground->addChild(_picture);
    addChild(_ground);
    _picture->on(event::COMPLETE, [this] { complete(); });
    _ground->on(mouse::DOWN, [this](Event& event) { press(event); });
    _ground->on(mouse::UP, [this] { released(); });
    _ground->on(mouse::CLICK, [this](Event& event) { click(event); });
}

void PanScene::showPlace(std::string_view package, std::string_view otherwise) {
    load(package, otherwise);
    Stage& stage = Global.stage->stage;
    // Off the stage the ground hears no release, so the drag would go on without this.
    stage.on(mouse::OUT, current, [this, &stage] {
        stage.stopDrag();
        released();
    });
}

void PanScene::load(std::string_view package, std::string_view otherwise) {
    _picture->errorCallback = [this, otherwise = std::string(otherwise), here = current.token()] {
        _picture->clear();  // no plate for a ground
        // The second try gets no substitute of its own, so at most two packages are tried, and
        // none once the scene has been left.
        if (here && !otherwise.empty()) load(otherwise, {});
    };
    _picture->load(ResourcePath.in("", package, ".pkg"));
}

void PanScene::complete() {
    const auto* const place = dynamic_cast<const Container*>(_picture->loaded().get());
    if (!place) return;  // it did not come: the player can still go back
    // With its children deaf, a house is itself the target of a click, and click() can pass on its
    // name.
    for (const auto& child : place->children())
        if (auto* const house = dynamic_cast<Container*>(child.get())) house->mouseChildren = false;
    arrived();
}

void PanScene::clear() { _picture->clear(); }

DisplayObject* PanScene::house(std::string_view name) const {
    const auto* const place = dynamic_cast<const Container*>(_picture->loaded().get());
    return place ? place->child(name) : nullptr;
}

void PanScene::press(const Event& event) {
    // Noted before the check, because click() measures from here even where nothing pans.
    _pressedAt = event.stagePoint;
    if (!pans(*event.target)) return;
    NewGuide::getInstance().panWith(*_ground);
    Global.stage->stage.startDrag(*_ground, _reach);
}

void PanScene::click(const Event& event) {
    const Point moved = event.stagePoint - _pressedAt;
    // The limit grows with the stage: at scale 1 a move of (6, 5), about 7.8, is a tap and (6, 6),
    // about 8.5, is not; at scale 2 the limit is 16.
    if (std::hypot(moved.x, moved.y) <= STEADY * Global.STAGE_SCALE) chosen(event.target->name);
}
