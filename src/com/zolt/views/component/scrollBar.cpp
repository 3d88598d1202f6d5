/*
 * Turns clicks on two buttons and dragging of a bar into one scroll position. Both ways end in
 * scrollPosition(), which bounds the value, moves the bar and sends SCROLL with it. The position
 * is counted in the bar's own pixels, so listeners have to scale it to their content.
 */
#include "com/zolt/views/component/scrollBar.h"

#include "com/zolt/manager/resourceManager.h"
#include "runtime/graphics.h"
#include "runtime/stage.h"

namespace {

Ref<DisplayObject> track(std::string_view symbol) {
    if (!symbol.empty()) return make<Bitmap>(ResourceManager::getBitmapData(symbol));
    auto groove = make<Shape>();
    groove->graphics().beginFill(0x120b07, 0.7);
    groove->graphics().rect({0, 0, 6, 100});
    return groove;
}
Ref<Button> part(std::string_view symbol) { return make<Button>(ButtonPictures::named(symbol, "_default")); }

}  // namespace

ScrollBar::ScrollBar(const ScrollBarLook& look)
    : upBtn(part(look.up)), downBtn(part(look.down)), bar(part(look.bar)), _track(track(look.track)) {
    // The track goes in first and so lies beneath the buttons and the bar.
    for (const Ref<DisplayObject>& child :
         {_track, Ref<DisplayObject>(upBtn), Ref<DisplayObject>(downBtn), Ref<DisplayObject>(bar)})
        addChild(child);
    upBtn->clickCallback = [this](Button&) { scrollPosition(_scrollPosition - std::min(delta, page)); };
    downBtn->clickCallback = [this](Button&) { scrollPosition(_scrollPosition + std::min(delta, page)); };
    bar->onDownHandler = [this](Button&) { drag(); };
}

void ScrollBar::height(double value) {
    constexpr double BAR_HEIGHT = 27, GAP = 13;
    _track->x = (upBtn->width() - _track->width()) / 2;
    _track->y = upBtn->height() / 2;
    // Runs from the middle of the upper button: at height 200 with a button of 20 it covers 10 to
    // 190.
    _track->height(value - upBtn->height());
    downBtn->y = value - downBtn->height();
    // A very low scroll bar leaves no way to go, and the bound keeps the range from turning
    // negative.
    _maxBarY = std::max(_minBarY, value - BAR_HEIGHT - GAP);
    bar->scaleY = 2;
    bar->moveTo({(upBtn->width() - bar->width()) / 2, _minBarY});
    bar->visible = maxScrollPosition() > 0;
}

void ScrollBar::scrollPosition(double position) {
    _scrollPosition = std::clamp(position, 0.0, maxScrollPosition());
    bar->y = _minBarY + _scrollPosition;
    Event moved(SCROLL, _scrollPosition);
    dispatch(moved);
}

void ScrollBar::drag() {
    if (!stage()) return;
    // Keeps the grip where the bar was seized: with the bar at 40 and the mouse at 50 it is -10,
    // so a mouse at 65 puts the bar at 55.
    const double offset = bar->y - mousePoint().y;
    // Listening on the stage lets the drag go on when the mouse leaves the narrow bar.
    stage()->on(mouse::MOVE, _dragging, [this, offset] { scrollPosition(mousePoint().y + offset - _minBarY); });
    stage()->on(mouse::UP, _dragging, [this] { _dragging.end(); });
}
