#include "ui/kit/dropInPanel.h"

#include "com/zolt/utils/tween.h"

void DropInPanel::open(bool) {
    if (_leaves) gone();
    BasePanel::open();
    mouseChildren = true;
    y = -static_cast<int>(frameHeight() - 45);
    tween(shown, *this, 0.7, {.y = _rest, .ease = ease::bounceOut});
}

void DropInPanel::close() {
    if (isMask) UIManager::hideMask();
    isOpened = false;
    mouseChildren = false;
    _leaves = true;
    tween(_leaving, *this, 0.3, {.y = -frameHeight(), .ease = ease::linear, .end = [this] { gone(); }});
}

void DropInPanel::gone() {
    _leaves = false;
    _leaving.end();
    removeFromParent();
    clear();
}
