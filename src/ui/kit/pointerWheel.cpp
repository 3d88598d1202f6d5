/*
 * Lays sectors, prizes, flashes and lamps in a circle and turns a pointer over them by a tween.
 * While it turns, lightPassed() runs at the tween's steps and plays the lamp and the flash under
 * the pointer; at the end the drawn slot's sector is painted as lit and the caller is told.
 * _spinning holds the Life's token from the start of a spin until its end or a reset, so it also
 * goes out with that Life.
 */
#include "ui/kit/pointerWheel.h"

#include <numbers>

#include "com/zolt/utils/tween.h"
#include "ui/panel/midMonth/luckPrizeItem.h"

namespace {

constexpr double TURNS = 3, SECONDS = 3;

Point onCircle(double degrees, double radius) {
    const double angle = degrees * std::numbers::pi / 180;
    // Minus, as y grows downward: 90 degrees at radius 150 gives 150, 0.
    return {radius * std::sin(angle), -radius * std::cos(angle)};
}

void rest(Clip& flash) {
    auto* const inner = flash.child<Clip>("mc");
    (inner ? *inner : flash).gotoAndStop(1);
    flash.visible = !inner;
}

}  // namespace

PointerWheel::PointerWheel(const WheelLook& look) : _look(look), _slots(static_cast<size_t>(look.slots)) {
    const double step = 360.0 / look.slots;
    // A loop of its own, so that the sectors lie beneath the prizes and flashes.
    for (int i = 0; auto& slot : _slots) {
        slot.sector = put(make<View>(), look.rimMoved);
        slot.sector->rotation = angleOf(++i);
    }
    for (int i = 0; auto& slot : _slots) {
        constexpr double HALF = LuckPrizeItem::SIZE / 2;
        slot.prize = put(make<LuckPrizeItem>(), onCircle(angleOf(i + 1), look.prizeRadius) + Point{-HALF, -HALF});
        slot.flash = clip(look.flash, look.rimMoved);
        slot.flash->rotation = step * i++;
        slot.flash->mouseEnabled = slot.flash->mouseChildren = false;
    }
    const int lamps = look.lamps ? look.lamps : look.slots;
    for (int i = 0; i < lamps; ++i) {
        const Point at = look.rimMoved + onCircle(i * 360.0 / lamps, look.lampRadius);
        _lamps.push_back(clip({"YellowBox", "turnPlateNew"}, at));
    }
    _pointer = clip(look.pointer, look.pointerMoved);
    _pointer->mouseEnabled = _pointer->mouseChildren = false;
    reset();
}

PointerWheel::~PointerWheel() = default;

void PointerWheel::fill(int slot, const Prize& prize, int grade) {
    if (!has(slot)) return;
    Slot& place = _slots[static_cast<size_t>(slot - 1)];
    place.prize->update(prize);
    // Another grade, or a prize that leaves the item without data, keeps the slot's former grade,
    // 3 at first.
    if (place.prize->data() && grade >= 3 && grade <= 5) place.grade = grade;
    paint(place, false);
}

void PointerWheel::spin(Life& life, int slot, Call done) {
    stopTweens(*_pointer);
    _spinning = {};
    if (!has(slot)) return done();
    _spinning = life.token();
    // With leastAngle 0 a pointer at -90 counts as 270: for a slot at 90 it then goes to 1170 -
    // 360 = 810, which is 900 degrees on instead of 1260.
    const double wound = _pointer->rotation >= _look.leastAngle ? 0 : 360;
    const auto end = [this, slot, done = std::move(done)] {
        _spinning = {};
        paint(_slots[static_cast<size_t>(slot - 1)], true);
        done();
    };
    tween(life, *_pointer, SECONDS,
          {.rotation = std::trunc(360 * TURNS + angleOf(slot)) - wound, .step = [this] { lightPassed(); }, .end = end});
}

size_t PointerWheel::partUnderPointer(size_t parts) const {
    constexpr double ROUNDING = 1e-6;  // the pointer may rest exactly on the line before its slot
    // Adding 360 brings -90 to 270; of 12 parts that is index 9, hence slot 10.
    const double angle = std::fmod(_pointer->rotation + 360 + ROUNDING, 360);
    return std::min(parts - 1, static_cast<size_t>(angle * static_cast<double>(parts) / 360));
}
int PointerWheel::slotUnderPointer() const { return static_cast<int>(partUnderPointer(_slots.size())) + 1; }

void PointerWheel::lightPassed() {
    _lamps[partUnderPointer(_lamps.size())]->gotoAndPlay(2);
    Clip& flash = *_slots[partUnderPointer(_slots.size())].flash;
    flash.visible = true;
    if (auto* const inner = flash.child<Clip>("mc"))
        inner->gotoAndPlay(1);
    else
        flash.gotoAndPlay(2);
}

void PointerWheel::paint(const Slot& slot, bool lit) {
    if (_look.sector.empty()) return;
    slot.sector->removeChildren();
    const auto piece =
        slot.sector->picture(substitute("{0}_{1}_{2}", {_look.sector, lit ? "over" : "default", slot.grade}));
    // The middle of the lower edge goes to the origin, about which the sector is rotated.
    piece->moveTo({-piece->width() / 2, -piece->height()});
}

void PointerWheel::unlight() {
    for (const auto& slot : _slots) paint(slot, false);
}

void PointerWheel::reset() {
    stopTweens(*_pointer);
    _spinning = {};
    _pointer->rotation = _look.firstAngle;
    for (const auto& lamp : _lamps) lamp->gotoAndStop(1);
    for (const auto& slot : _slots) rest(*slot.flash);
    unlight();
}
