/*
 * Holds a bounded number whose only store is the text of the input field. Typing and the arrows go
 * through enter, which marks the number as the player's and reports it; the setter value(int)
 * clears that mark and tells nobody. The mark decides in offer whether a suggestion may replace
 * the number.
 */
#include "ui/kit/countField.h"

#include <utility>

#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "events/myEvent.h"
#include "net/occasion.h"
#include "runtime/graphics.h"
#include "ui/component/numberEntry.h"
#include "ui/factory/widgetArt.h"

CountField::CountField(const Look& look, std::function<void(int)> changed)
    : _least(look.least), _most(look.most), _changed(std::move(changed)) {
    constexpr double HEIGHT = 25, ARROW = 24;
    const double left = look.buttons ? ARROW : 0;
    if (look.framed) {
        graphics().line(2, 0xffffff, 0.8);
        graphics().beginFill(0, 1);
        graphics().roundRect({left, 0, look.width, HEIGHT}, 7);
    }
    _input = text(
        {.at = {left, look.framed ? 3.0 : 0.0}, .width = look.width, .size = look.framed ? 11 : 12, .align = "center"});
    _input->mouseEnabled = _input->input = true;
    _input->maxChars = look.digits;
    _input->height(HEIGHT - 4);
    enterNumber(*_input, [this] {
        // Writes the typed number back within its bounds before the event goes out. The arrows
        // call enter without this event.
        enter(value());
        EventManager::dispatchEvent(GameEvent(MyEvent::SILVER_CHANGE));
    });
    value(_least);

    if (!look.buttons) return;
    const auto step = [this](std::string_view own, std::string_view usual, double x, int by) {
        auto pictures = ButtonPictures::named(own);
        // Falls back to the usual picture when the named one is absent or merely a plain face.
        if (!pictures.up || isPlainFace(pictures.up)) pictures = {widgetPicture(usual)};
        put(make<Button>(pictures, [this, by](Button&) { enter(value() + by); }), {x, 2});
    };
    step(look.minus, "component_minus", 0, -1);
    step(look.plus, "component_plus", left + look.width + 4, 1);
}

int CountField::value() const { return toInt(_input->text()); }
void CountField::value(int number) {
    write(number);
    _isEntered = false;
}
void CountField::bounds(int least, int most) {
    _least = least;
    _most = most;
    // Only clamps the present number again; whether the player entered it stays as it was.
    write(value());
}
void CountField::countsOf(int64_t thing) {
    // The same id again leaves the number alone. `_thing` begins at 0, so a first call with 0
    // changes nothing either.
    if (std::exchange(_thing, thing) != thing) value(_least);
}
void CountField::offer(int number) {
    const bool stays = _isEntered && (Occasion.isAnew || isTyping(*_input));
    if (!stays) value(number);
}
// std::clamp needs a lower bound that is not above the upper one. With least 1 and most 0 both
// become 0, and the field shows 0.
void CountField::write(int number) { _input->text(std::to_string(std::clamp(number, std::min(_least, _most), _most))); }
void CountField::enter(int number) {
    write(number);
    _isEntered = true;
    if (_changed) _changed(value());
}
