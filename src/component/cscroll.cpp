/*
 * Scrolls a target by moving its y against a thumb, whose place is the one record of the position.
 * Arrows, drag, wheel and callers end in place(), which bounds the thumb, moves the target and
 * sends SCROLL. When the target reports an update, refit() works out the share in view, and fit()
 * lays out the bar and places the thumb again within its new limits.
 */
#include "component/cscroll.h"

#include <cmath>

#include "com/zolt/frame.h"
#include "component/cdomainAccess.h"
#include "runtime/stage.h"

constexpr double SMALLEST_THUMB = 30;

Cscroll::Cscroll(std::string_view skin, bool autoHide) : _skin(CdomainAccess::getClass(skin)), _autoHide(autoHide) {
    const auto part = [this](std::string_view name) {
        const Ref<Clip> look = _skin ? _skin->child<Clip>(name) : nullptr;
        const auto button = look ? make<Cbutton>(look, CbuttonLook{}) : make<Cbutton>();
        addChild(button);
        return button;
    };
    // Added before the buttons, so that it lies beneath them.
    if ((_track = _skin ? _skin->child("bg") : nullptr)) addChild(Ref<DisplayObject>(_track));
    _up = part("upbt");
    _down = part("downbt");
    _thumb = part("bt0");
    _up->on(mouse::DOWN, [this] { hold(-1); });
    _down->on(mouse::DOWN, [this] { hold(1); });
    _thumb->on(mouse::DOWN, [this] { drag(); });
    fit();
}

void Cscroll::target(DisplayObject* object) {
    _watching.end();
    _target = object;
    if (!object) return;
    // Where the target stands now is the zero of its scrolling, so it must be in its resting place
    // when it is handed over.
    _rest = object->y;
    object->on(UPDATE_COMPLETE, _watching, [this] { refit(); });
    object->on(mouse::WHEEL, _watching,
               [this](const Event& event) { scrollPosition(scrollPosition() - 5 * event.delta); });
    refit();
}

void Cscroll::height(double value) {
    _height = value;
    fit();
}

// Negative when the target is shorter than the view.
double Cscroll::hidden() const { return _target ? _target->height() - visiHeight : 0; }

void Cscroll::refit() {
    const bool scrolls = hidden() >= 0;
    _thumb->visible = scrolls;
    if (_autoHide) visible = scrolls;
    // A view of 100 onto a target of 400 gives 0.25; with 200 of room between the arrows the thumb
    // becomes 50 high.
    _share = scrolls && _target->height() > 0 ? visiHeight / _target->height() : 1;
    fit();
}

void Cscroll::fit() {
    if (_track) {
        _track->moveTo({(_thumb->width() - _track->width()) / 2, 0});
        _track->height(_height);
    }
    _up->moveTo({});
    _down->moveTo({0, _height - _down->height()});
    _top = _up->height();
    const double room = _height - _up->height() - _down->height();
    _thumb->height(std::max(SMALLEST_THUMB, room * _share));
    // Never above _top: on a very short bar the limits would cross, and clamp() needs them in
    // order.
    _lowest = std::max(_top, _down->y - _thumb->height());
    place(_thumb->y);
}

void Cscroll::place(double thumbY) {
    _thumb->moveTo({0, std::clamp(thumbY, _top, _lowest)});
    const double position = scrollPosition();
    if (_target) _target->y = _rest - position;
    Event scrolled(SCROLL, position);
    dispatch(scrolled);
}

double Cscroll::scrollPosition() const {  // a target that hardly fits leaves the thumb no way to go
    const double way = std::round(_lowest - _top);
    // With a way of 150 and 300 hidden, a thumb 30 below the top means 60. The setter turns this
    // round.
    return hidden() <= 0 || way <= 0 ? 0 : (_thumb->y - _top) * hidden() / way;
}
void Cscroll::scrollPosition(double position) {
    if (hidden() > 0) place(position * std::round(_lowest - _top) / hidden() + _top);
}
void Cscroll::setMaxPoint() { place(_lowest); }

void Cscroll::hold(double step) {
    constexpr int PAUSE = 10;  // frames
    if (!stage()) return;
    place(_thumb->y + step);
    // Shared with drag(), so that a new press ends whatever was still held.
    _held.end();
    everyFrame(_held, [this, step, frames = 0]() mutable {
        // The first step comes with the press; after ten frames of rest it goes on by one step a
        // frame.
        if (++frames > PAUSE) place(_thumb->y + step);
    });
    stage()->on(mouse::UP, _held, [this] { _held.end(); });
}

void Cscroll::drag() {
    if (!stage()) return;
    // Where on the thumb it was gripped; without this its top would jump to the pointer.
    const double grip = mousePoint().y - _thumb->y;
    _held.end();
    stage()->on(mouse::MOVE, _held, [this, grip] { place(mousePoint().y - grip); });
    stage()->on(mouse::UP, _held, [this] { _held.end(); });
}

void Cscroll::placed(Stage* stage) {
    // The release is heard on the stage, so a hold or drag ends when the bar leaves it.
    if (!stage) _held.end();
}
void Cscroll::destroy() {
    _watching.end();
    _held.end();
    _target = {};
    removeFromParent();
}
