/*
 * Draws a button from up to four state pictures and lets pointer events switch between them; where
 * a state has no picture, a colour effect on the whole button stands in. Whether it is enabled
 * depends on the _enable flag and on the lock from off() together, and showEnabled redraws it when
 * that result changes. A ButtonLock gathers the locks of several buttons into one.
 */
#include "ui/component/button.h"

#include "base/during.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/expectedSize.h"
#include "com/zolt/utils/gameTimer.h"
#include "globals/platformParam.h"
#include "net/pressed.h"
#include "ui/component/buttonTab.h"
#include "ui/component/gameTextField.h"
#include "ui/factory/widgetArt.h"
#include "util/colorUtil.h"
#include "util/textStyle.h"

namespace {

void soundClick() {
    constexpr double GAP = 200;
    static GameTimer gap(GAP, 1);
    // A click inside the gap returns before the timer is touched, so fast clicking does not
    // prolong the silence: of clicks at 0, 150 and 250 ms, the first and last sound.
    if (gap.running() || !Button::clickSound) return;
    gap.reset();
    gap.start(wholeRun(), {});
    Button::clickSound();
}

Point centred(const Bitmap& inner, const Bitmap& outer) {
    return {(outer.width() - inner.width()) / 2, (outer.height() - inner.height()) / 2};
}

}  // namespace

ButtonPictures ButtonPictures::named(std::string_view name, std::string_view firstEnding) {
    if (name.empty()) return {};
    const auto ending = [&](std::string_view end) { return std::string(name).append(end); };
    const std::string first = ResourceManager::isExistBitmapData(name) ? std::string(name) : ending(firstEnding);
    const bool isOwn = ResourceManager::isOwn(first);  // then the content's other states belong to another button
    const auto state = [&](std::string_view end) {
        const std::string symbol = ending(end);
        // A state picture counts only if it is own exactly when the first one is. A mismatch is
        // treated as missing, and the colour effects take over.
        const bool belongs = ResourceManager::isExistBitmapData(symbol) && ResourceManager::isOwn(symbol) == isOwn;
        return belongs ? ResourceManager::getBitmapData(symbol) : nullptr;
    };
    const auto up = ResourceManager::getBitmapData(first);
    return {up ? up : plainFace(name), state("_over"), state("_down"), state("_disable")};
}

Button::Button(ButtonPictures pictures, Handler click)
    : clickCallback(std::move(click)), _pictures(std::move(pictures)) {
    mouseChildren = false;
    handCursor = true;
    _bg->picture(_pictures.up);
    addChild(_bg);
    on(mouse::CLICK, [this] { this->click(); });
    on(mouse::OVER, [this] { over(); });
    on(mouse::OUT, [this] { out(); });
    on(mouse::DOWN, [this] { down(); });
    on(mouse::UP, [this] { up(); });
}

void Button::enable(bool on) {
    // Compares the combined state, not the flag: while a lock is held a change is only stored, and
    // its redraw comes with the release.
    const bool was = enable();
    _enable = on;
    if (enable() != was) showEnabled();
}
std::shared_ptr<void> Button::off() {
    if (auto held = _off.lock()) return held;
    const bool was = enable();
    // This pointer does not own the button; its deleter is a hook for the moment the last holder
    // lets go. By then _off has expired, so enable() gives the flag alone. The weak reference
    // allows the button to be destroyed before its lock.
    std::shared_ptr<void> lock(this, [button = Weak<Button>(this)](void*) {
        if (button && button->enable()) button->showEnabled();
    });
    _off = lock;
    if (was) showEnabled();
    return lock;
}

void Button::showEnabled() {
    const bool on = handCursor = enable();
    _bg->picture(on || !_pictures.disable ? _pictures.up : _pictures.disable);
    ColorUtil::nomalLight(*this);
    if (on)
        ColorUtil::setNomalColor(*this);
    else if (!_pictures.disable)
        ColorUtil::setBlackColor(*this);
    if (PlatformParam.device == PlatformParam.D_MOBI) alpha = on ? 1 : Global.ALPHA_DISABLE;
    // ButtonIcon listens for this to change its icon, so it is sent after the new state is in
    // force.
    Event changed("enableChange");
    dispatch(changed);
}

void ButtonLock::add(Button& button) {
    // The list holds weak references, and those to destroyed buttons are swept out here, so that
    // it does not grow as cells are replaced.
    std::erase_if(_buttons, [](const auto& one) { return !one; });
    _buttons.emplace_back(&button);
    if (const auto held = _held.lock()) held->push_back(button.off());
}
std::shared_ptr<void> ButtonLock::off() {
    if (auto held = _held.lock()) return held;
    // The result owns the buttons' locks itself, so they stay closed even if this ButtonLock is
    // destroyed first.
    const auto held = std::make_shared<Held>();
    for (const auto& button : _buttons)
        if (button) held->push_back(button->off());
    _held = held;
    return held;
}

void Button::click() {
    if (!enable()) return;
    const Ref<Button> held = this;  // its handler may take away the window it stands in
    // The click by itself locks nothing: the button goes off only if this function is called, and
    // stays off while its result is held.
    const During now(Pressed, [button = Weak<Button>(this)]() -> std::shared_ptr<void> {
        if (!button || dynamic_cast<ButtonTab*>(button.get())) return {};  // a tab only chooses
        return button->off();
    });
    // Runs a copy, so that a handler may replace clickCallback without destroying itself while it
    // runs.
    if (const Handler handler = clickCallback) handler(*this);
    soundClick();
}

void Button::over() {
    if (enable()) {
        if (_pictures.over)
            _bg->picture(_pictures.over);
        else
            ColorUtil::highLight(*this);
    }
    if (onOverHandler) onOverHandler(*this);
}

void Button::out() {
    if (enable()) {
        ColorUtil::nomalLight(*this);
        _bg->picture(_pictures.up);
        // Undoes the dimming from down(), which is used only where there is no down picture.
        if (!_pictures.down) ColorUtil::setNomalColor(*this);
    }
    if (onOutHandler) onOutHandler(*this);
}

void Button::down() {
    if (!enable()) return;
    _bg->picture(_pictures.down ? _pictures.down : _pictures.up);
    if (!_pictures.down) ColorUtil::setHalfColor(*this, 0.4);
    if (onDownHandler) onDownHandler(*this);
}

void Button::up() {
    if (!enable()) return;
    if (!_pictures.down) ColorUtil::setNomalColor(*this);
    // Returns to the look of over(), not to that of rest, since the pointer is still on the
    // button.
    _bg->picture(_pictures.over ? _pictures.over : _pictures.up);
    if (!_pictures.over) ColorUtil::highLight(*this);
}

void Button::resetBgBitmapData(const ButtonPictures& pictures) {
    const auto take = [this](Ref<Picture>& mine, const Ref<Picture>& given) {
        const bool taken = given && !(_pictures.up && isPlainFace(given));  // for a missing one it keeps what it has
        if (taken) mine = given;
        return taken;
    };
    take(_pictures.over, pictures.over);
    take(_pictures.down, pictures.down);
    const bool newUp = take(_pictures.up, pictures.up), newDisable = take(_pictures.disable, pictures.disable);
    // Only the picture on show is swapped at once; over and down appear with the next pointer
    // event. A disabled button takes the new up only if it has no disable picture, counting one
    // that was just given.
    if (newUp && (enable() || !_pictures.disable)) _bg->picture(_pictures.up);
    if (newDisable && !enable()) _bg->picture(_pictures.disable);
}

void Button::setIcon(const Ref<Picture>& picture, Point at) {
    if (!_icon) addChild(_icon = make<Bitmap>());
    _icon->picture(picture);
    _icon->moveTo(at);
}
void Button::setIcon(const Ref<Picture>& picture) {
    // The picture goes in first, because centring needs its size: an icon 20 wide on a ground 60
    // wide lands at x = 20.
    setIcon(picture, {});
    _icon->moveTo(centred(*_icon, *_bg));
}
void Button::setIcon2(std::string_view symbol, Point moved) {
    if (!symbol.empty()) {
        expectUse(symbol, PictureUse::word);
        setIcon(ResourceManager::getBitmapData(symbol));
        _icon->moveTo(Point{_icon->x, _icon->y} + moved);
    } else if (_icon) {
        _icon->picture({});
    }
}

void Button::label(std::string_view words) {
    constexpr double SIDES = 14;
    if (_label) _label->removeFromParent();
    const auto field = make<GameTextField>();
    field->defaultTextFormat(TextStyle::getTextFormat(0xfff4d0, 12, true));
    TextStyle::addTextFrame(field, 0x3a1a08);  // on phones too: it stands on a light ground
    field->room(0);
    field->mytext(words);
    // Drops the stretch of an earlier label, so that a shorter one lets the button shrink again.
    // With a picture 60 wide and words 70 wide, the ground becomes 84 and the words start at 7.
    _bg->scaleX = 1;
    if (_bg->picture() && _bg->width() < field->width() + SIDES) _bg->width(field->width() + SIDES);
    field->moveTo(
        {std::max(0.0, (_bg->width() - field->width()) / 2), std::max(0.0, (_bg->height() - field->height()) / 2)});
    addChild(field);
    _label = field.get();
}
