/*
 * Shows one background part of a skin at a time, picked by the state. The constructor finds a part
 * for each state, then lets pointer events, select() and enabled() change the state through
 * wear(). Text and size changes end in layOut(), which centres the label anew and fits the
 * invisible area that takes the pointer.
 */
#include "component/cbutton.h"

#include "com/zolt/global/global.h"
#include "component/cdomainAccess.h"
#include "manager/tooltipManager.h"
#include "runtime/graphics.h"

namespace {

// Never null, which the constructor relies on: an unknown name gets the default skin, and if that
// is not there either, an empty clip of one frame.
Ref<Clip> skinOf(std::string_view name) {
    auto skin = CdomainAccess::getClass(name);
    if (!skin) skin = CdomainAccess::getClass(CbuttonLook().skin);
    static const auto nothing = std::make_shared<const ClipSymbol>(ClipSymbol{.frames = {{}}});
    return skin ? skin : make<Clip>(nothing);
}

DisplayObject* firstOf(const Clip& skin, std::initializer_list<std::string_view> names) {
    for (const auto name : names)
        if (auto* const part = skin.child(name)) return part;
    return nullptr;
}

}  // namespace

Cbutton::Cbutton(const CbuttonLook& look) : Cbutton(skinOf(look.skin), look) {}

Cbutton::Cbutton(Ref<Clip> skin, const CbuttonLook& look) : _skin(std::move(skin)), _moved(look.moved) {
    handCursor = true;
    _skin->moveTo({});
    addChild(_skin);
    // In the order of State. One part may serve several states: a skin with bg0 and bg1 alone
    // wears bg0 when disabled or pressed and bg1 when selected.
    _parts = {firstOf(*_skin, {"bg0"}), firstOf(*_skin, {"bg1"}), firstOf(*_skin, {"bg2", "bg0"}),
              firstOf(*_skin, {"bg3", "bg1"}), firstOf(*_skin, {"bg4", "bg3", "bg0"})};
    for (auto* const part : _parts)
        if (part && part != _parts[NORMAL]) part->visible = false;

    _label = _skin->child<TextField>("txt");
    if (_label) _label->mouseEnabled = false;
    if (!look.textPicture.empty()) {
        _textImg = ResourceManager::getBitmap(look.textPicture);
        _textImg->mouseEnabled = false;
        addChild(_textImg);
    }
    // Added last, so that it lies above the skin and the picture.
    addChild(_area);
    lable(look.lable);
    // Not spared by the call before it: lable() returns early when the skin has no txt.
    layOut();

    answer(mouse::ROLL_OVER, UP);
    answer(mouse::ROLL_OUT, NORMAL);
    answer(mouse::DOWN, DOWN);
    answer(mouse::UP, UP);
    on(mouse::ROLL_OVER, [this] { TooltipManager::showTipHtml(*this, tips); });
    on(mouse::ROLL_OUT, [this] {
        // Without a tip of its own it must not close one that something else has opened.
        if (!tips.empty()) TooltipManager::closeTip();
    });
}

void Cbutton::answer(std::string_view pointer, State state) {
    on(pointer, [this, state] {
        // A selected or disabled button keeps its look whatever the pointer does.
        if (_enabled && !_select) wear(state);
    });
}

void Cbutton::wear(State state) {
    // Hide first, then show: both states may share one part, which the other order would leave
    // hidden.
    if (_parts[_state]) _parts[_state]->visible = false;
    _state = state;
    if (_parts[_state]) _parts[_state]->visible = true;
}

void Cbutton::select(bool on) {
    _select = on;
    if (_enabled) wear(on ? SELECT : NORMAL);
}
void Cbutton::enabled(bool on) {
    _enabled = mouseEnabled = mouseChildren = on;
    wear(on ? NORMAL : ENABLE);
}

void Cbutton::lable(std::string_view text) {
    if (!_label) return;
    _label->defaultTextFormat({.font = Global.font, .bold = true});
    _label->autoSize(AutoSize::Left);
    _label->text(text);
    layOut();
}

void Cbutton::width(double value) {
    for (auto* const part : _parts)
        if (part) part->width(value);
    layOut();
}
void Cbutton::height(double value) {
    for (auto* const part : _parts)
        if (part) part->height(value);
    layOut();
}

void Cbutton::layOut() {
    const Box area = _parts[NORMAL] ? _parts[NORMAL]->bounds() : Box();
    _area->graphics().clear();
    _area->graphics().beginFill(0, 0);
    _area->graphics().rect(area);
    const auto middle = [&](const DisplayObject& one) {
        // An area 80 wide and a label of 30 give 25, then shifted by _moved.
        return Point{(area.width - one.width()) / 2, (area.height - one.height()) / 2} + _moved;
    };
    if (_label) _label->moveTo(middle(*_label));
    // The picture is centred across only; its height in the button is _moved.y itself.
    if (_textImg) _textImg->moveTo({middle(*_textImg).x, _moved.y});
}
