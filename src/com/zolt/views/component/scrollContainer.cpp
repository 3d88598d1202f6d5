/*
 * Scrolls a tall content behind a fixed mask by setting its y to minus the position. The wheel, a
 * drag and outside callers go through scrollPosition(double), which bounds the position, passes it
 * on to the bar and moves the content; the bar's SCROLL event brings its own moves back the other
 * way. A new size goes through layOut(), which ends in updateDisplayList(), and that one must also
 * follow a change of the items, so that bar, mark and position fit the new height.
 */
#include "com/zolt/views/component/scrollContainer.h"

#include "runtime/graphics.h"
#include "runtime/stage.h"

ScrollContainer::ScrollContainer(double viewWidth, double viewHeight, Ref<ScrollBar> bar)
    : _bar(std::move(bar)), _width(viewWidth), _height(viewHeight) {
    addChild(_view);
    _view->addChild(_content);
    _view->addChild(_mark);
    _mark->mouseEnabled = false;
    if (_bar) {
        addChild(_bar);
        _bar->on(ScrollBar::SCROLL, _life, [this](const Event& event) {
            const double way = _bar->maxScrollPosition(), gone = std::any_cast<double>(event.data);
            // By proportion: with a bar's way of 59 and 295 pixels to scroll, a bar at 20 gives
            // 100. A bar without a way would divide by zero.
            _position = way > 0 ? gone / way * maxScrollPosition() : 0;
            _content->y = -_position;
        });
    }
    constexpr double WHEEL = 30;
    on(mouse::WHEEL, [this](const Event& event) { scrollPosition(_position - event.delta * WHEEL); });
    _view->on(mouse::DOWN, [this] { drag(); });
    layOut();
}

void ScrollContainer::layOut() {
    _view->mask = Box{0, 0, _width, _height};
    _view->graphics().clear();
    _view->graphics().beginFill(0, 0);  // so that the gaps between the items scroll too
    _view->graphics().rect(*_view->mask);
    if (_bar) {
        _bar->x = _width;
        _bar->height(_height);
    }
    updateDisplayList();
}
void ScrollContainer::width(double value) {
    _width = value;
    layOut();
}
void ScrollContainer::height(double value) {
    _height = value;
    layOut();
}

double ScrollContainer::maxScrollPosition() const { return std::max(0.0, _content->content().bottom() - _height); }

void ScrollContainer::updateDisplayList() {
    if (_bar) {
        const double most = maxScrollPosition();
        _bar->visible = most > 0;
        // One view's height in pixels of the bar: a way of 59, a view of 100 and 295 to scroll
        // give 20.
        if (most > 0) _bar->page = _bar->maxScrollPosition() * _height / most;
    }
    scrollPosition(_position);
}

void ScrollContainer::scrollPosition(double position) {
    const double most = maxScrollPosition(), wanted = std::clamp(position, 0.0, most);
    if (_bar && most > 0) _bar->scrollPosition(wanted / most * _bar->maxScrollPosition());
    // Set after the bar, whose event has just written a position that went through two divisions;
    // the exact one has to win.
    _position = wanted;
    _content->y = -_position;
    if (!_bar) markPlace();
}

void ScrollContainer::markPlace() {
    constexpr double THICK = 4;
    const double most = maxScrollPosition();
    _mark->graphics().clear();
    if (most <= 0) return;
    // The share of the content that is in view. A view of 100 with 300 more gives 0.25: a mark 25
    // long that starts at 75 when scrolled to the end, so it just touches the bottom.
    const double part = _height / (_height + most);
    _mark->graphics().beginFill(0xffe9b0, 0.6);
    _mark->graphics().rect({_width - THICK, _position * part, THICK, _height * part});
}

void ScrollContainer::drag() {
    if (!stage() || maxScrollPosition() <= 0) return;
    const double pressed = mousePoint().y, from = _position;
    stage()->on(mouse::MOVE, _dragging, [this, pressed, from] {
        constexpr double SLACK = 5;  // a click may tremble
        const double way = mousePoint().y - pressed;
        if (std::abs(way) > SLACK) _content->mouseChildren = false;  // what was pressed shall not take it for a click
        // The flag also remembers that the drag has begun: once past the slack, the content
        // follows even back within it, until the release.
        if (!_content->mouseChildren) scrollPosition(from - way);
    });
    stage()->on(mouse::UP, _dragging, [this] {
        _content->mouseChildren = true;
        _dragging.end();
    });
}
