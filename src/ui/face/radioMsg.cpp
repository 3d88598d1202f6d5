/*
 * Runs queued lines through a masked window at a steady speed. addMsg() starts a hidden strip, and
 * next() is called again at the end of each tween until the queue is empty and the strip hides.
 */
#include "ui/face/radioMsg.h"

#include "com/zolt/utils/tween.h"

RadioMsg::RadioMsg(const RadioLook& look) : _look(look) {
    constexpr size_t EDGE = 8;
    mouseEnabled = mouseChildren = visible = false;
    picture(look.background)->resize(look.width, look.height);
    const auto window = put(make<Container>(), {});
    window->mask = Box{EDGE, 0, look.width - 2 * EDGE, look.height};
    _line = text({.size = look.size});
    window->addChild(_line);
}

void RadioMsg::addMsg(std::string html) {
    constexpr size_t MOST = 30;  // more nobody reads
    if (_waiting.size() < MOST) _waiting.push_back(std::move(html));
    if (!visible) next();
}

void RadioMsg::next() {
    constexpr double SPEED = 70;  // in a second
    visible = !_waiting.empty();
    if (!visible) return;
    _line->htmlText(_waiting.front());
    _waiting.pop_front();
    // The time grows with the length: 300 of strip and 120 of text make 420, which takes 6
    // seconds.
    const double way = _look.width + _line->width();
    _line->moveTo({_look.width, (_look.height - _line->height()) / 2});
    tween(_life, *_line, way / SPEED, {.x = -_line->width(), .ease = ease::linear, .end = [this] { next(); }});
}
