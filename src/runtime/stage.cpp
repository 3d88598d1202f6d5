#include "runtime/stage.h"

#include <cmath>

#include "base/clock.h"
#include "runtime/canvas.h"
#include "runtime/clip.h"
#include "runtime/renewable.h"
#include "runtime/text.h"

namespace {

std::vector<Ref<DisplayObject>> line(DisplayObject* from) {  // the object and all above it
    std::vector<Ref<DisplayObject>> all;
    for (; from; from = from->parent()) all.emplace_back(from);
    return all;
}

Box boxOf(const DisplayObject& object) { return object.toStage()(object.content()); }

void render(const Ref<DisplayObject>& object) {
    if (object->listens(event::RENDER)) {
        Event event(event::RENDER);
        object->dispatch(event);
    }
    if (const auto* container = dynamic_cast<const Container*>(object.get()))
        for (const auto& child : std::vector(container->children())) render(child);
}

}  // namespace

Stage::Stage(double width, double height) : stageWidth(width), stageHeight(height) {}

void Stage::frame() {
    _begun = clockMilliseconds();
    ClipClock::tick();
    Event enter(event::ENTER_FRAME);
    dispatch(enter);
    if (_over && !_touch) hover(at(_pointer));  // a window opens beneath a resting pointer
    if (std::exchange(_renderAsked, false)) ::render(Ref<DisplayObject>(this));
    Renewable::tidy();
}

void Stage::drawOn(Canvas& canvas) const {
    canvas.look = {};
    canvas.detail = detail;
    canvas.fill({0, 0, stageWidth, stageHeight}, color, 1);
    render(canvas);
}

DisplayObject* Stage::at(Point p) {
    DisplayObject* found = under(p);
    return found ? found : this;
}

void Stage::send(std::string_view type, DisplayObject& target, bool bubbles, int delta) {
    Event event(type, {}, bubbles);
    event.stagePoint = _pointer;
    event.delta = delta;
    target.dispatch(event);
}

void Stage::hover(DisplayObject* now) {
    const Ref<DisplayObject> before = _over.lock(), after = now;
    if (before == after) return;
    _over = after;
    const auto left = line(before.get()), entered = line(now);
    const auto within = [](const auto& all, const auto& one) {
        return std::find(all.begin(), all.end(), one) != all.end();
    };
    if (before) send(mouse::OUT, *before);
    for (const auto& object : left)
        if (!within(entered, object)) send(mouse::ROLL_OUT, *object, false);
    if (after) send(mouse::OVER, *after);
    for (auto object = entered.rbegin(); object != entered.rend(); ++object)
        if (!within(left, *object)) send(mouse::ROLL_OVER, **object, false);
}

void Stage::pointerMove(Point p, bool touch) {
    _touch = touch;
    if (p == _pointer && _over) return;
    _pointer = p;
    if (const auto dragged = _dragged.lock(); dragged && dragged->parent()) {
        const Point wanted = dragged->parent()->toLocal(p) - _dragOffset;
        dragged->x = std::clamp(wanted.x, _dragPositions.x, std::max(_dragPositions.x, _dragPositions.right()));
        dragged->y = std::clamp(wanted.y, _dragPositions.y, std::max(_dragPositions.y, _dragPositions.bottom()));
    }
    const Ref<DisplayObject> target = at(p);
    hover(target.get());
    send(mouse::MOVE, *target);
}

void Stage::pointerDown(Point p, bool touch) {
    _touch = touch;
    _pointer = p;
    const Ref<DisplayObject> target = at(p);
    hover(target.get());  // on a touch screen the press is the first that is known of the pointer
    _pressed = target;
    auto* const field = dynamic_cast<TextField*>(target.get());
    focus(field && field->input ? field : nullptr);
    send(mouse::DOWN, *target);
}

void Stage::pointerUp(Point p, bool touch) {
    _touch = touch;
    _pointer = p;
    stopDrag();
    const Ref<DisplayObject> target = at(p), pressed = _pressed.lock();
    _pressed = {};
    send(mouse::UP, *target);
    if (target == pressed) click(*target);
    if (touch) hover(nullptr);
}

void Stage::click(DisplayObject& target) {
    constexpr double NEXT_PICTURE = 50;  // is begun within so many milliseconds
    const Ref<DisplayObject> held = &target;
    const Click first =
        std::exchange(_lastClick, {held, target.parent(), boxOf(target), _pointer, clockMilliseconds()});
    // What is pressed while a slow machine makes a picture is heard only afterwards: it may be as old as its beginning.
    const double earliest = _begun - first.done;
    const bool isSecond = earliest <= DOUBLE_CLICK, isSame = first.target.get() == &target,
               isDouble = isSecond && isSame;
    const bool isUnseen = earliest <= NEXT_PICTURE;  // no picture had shown yet what the first has done
    if (isSecond && hasOrdered && (isSame || staysAt(first))) {
        _lastClick = first;  // nor does a third one count
        return;
    }
    if (isSecond && !isSame && hasComeBetween(target, first)) {
        _lastClick = isUnseen ? first : Click{};
        return;
    }
    if (isDouble) _lastClick.target = {};  // a third one begins anew
    hasOrdered = false;
    send(mouse::CLICK, target);
    if (isDouble) send(mouse::DOUBLE_CLICK, target);
    _lastClick.done = clockMilliseconds();
}

// The second half of a double click means what the first has met, not what that has uncovered or opened: the home, a
// button beneath the window, the OK of a question. What stands among its like or exactly in its place is meant: the
// next monster, the button of a row that was made anew, that of the next notice.
bool Stage::hasComeBetween(const DisplayObject& target, const Click& first) const {
    return staysAt(first) && boxOf(target) != first.place && !(first.around && first.around->contains(target));
}

bool Stage::staysAt(const Click& first) const {
    constexpr double STEADY = 10;
    const Point moved = _pointer - first.at;
    return std::hypot(moved.x, moved.y) <= STEADY * detail;
}

void Stage::dropPress() {
    _pressed = {};
    stopDrag();
    hover(nullptr);
    send(mouse::UP, *this);
}

void Stage::pointerLeave() {
    hover(nullptr);
    send(mouse::LEAVE, *this, false);
}

void Stage::wheel(Point p, int steps) {
    _pointer = p;
    send(mouse::WHEEL, *Ref<DisplayObject>(at(p)), true, steps);
}

void Stage::keyDown(int code, bool control, bool shift) {
    const Ref<DisplayObject> target = focus() ? focus() : this;
    if (TextField* field = entry()) field->key(code, control, shift);
    Event event(event::KEY_DOWN, {}, true);
    event.keyCode = code;
    event.control = control;
    event.shift = shift;
    target->dispatch(event);
}
void Stage::keyUp(int code, bool control, bool shift) {
    const Ref<DisplayObject> target = focus() ? focus() : this;
    Event event(event::KEY_UP, {}, true);
    event.keyCode = code;
    event.control = control;
    event.shift = shift;
    target->dispatch(event);
}
void Stage::typed(std::string_view text) {
    if (const Ref<TextField> field = entry()) field->typed(text);
}

TextField* Stage::entry() const {
    for (const DisplayObject* at = focus(); at; at = at->parent())
        if (!at->visible) return nullptr;  // the window has put it away while the player was typing
    auto* const field = dynamic_cast<TextField*>(focus());
    return field && field->input ? field : nullptr;
}

Cursor Stage::cursor() const {
    if (cursorHidden) return Cursor::Hidden;
    for (const DisplayObject* at = _over.get(); at; at = at->parent()) {
        if (at->handCursor) return Cursor::Hand;
        const auto* field = dynamic_cast<const TextField*>(at);
        if (field && field->input) return Cursor::Text;
    }
    return Cursor::Arrow;
}

void Stage::focus(DisplayObject* wanted) {
    const Ref<DisplayObject> before = _focus.lock(), after = wanted;
    if (before == after) return;
    _focus = after;
    const auto tell = [](const Ref<DisplayObject>& object, bool on) {
        if (!object) return;
        if (auto* field = dynamic_cast<TextField*>(object.get())) field->focus(on);
        Event event(on ? event::FOCUS_IN : event::FOCUS_OUT, {}, true);
        object->dispatch(event);
    };
    tell(before, false);
    tell(after, true);
}

void Stage::startDrag(DisplayObject& object, const Box& positions) {
    if (!object.parent()) return;
    _dragged = Weak<DisplayObject>(&object);
    _dragOffset = object.parent()->toLocal(_pointer) - Point{object.x, object.y};
    _dragPositions = positions;
}
