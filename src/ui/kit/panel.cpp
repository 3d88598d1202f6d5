/*
 * Builds a window's frame, title and close button from its flags, then puts the window on the
 * panel layer and takes it off again. initUI() has to come first, because centring and the place
 * of the close button measure the ground that updateBg() leaves in _bgBox or in _bg. A press of
 * the close button runs closeHandler(), which goes through UIManager, while open() and close() do
 * the display work.
 */
#include "ui/kit/panel.h"

#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/global.h"
#include "com/zolt/resource/expectedSize.h"
#include "net/occasion.h"
#include "ui/factory/panelBgFactory.h"
#include "util/buttonUtil.h"
#include "util/purse.h"

BasePanel::BasePanel(PanelFlags flags)
    : panelId(flags.panelId), isMask(flags.isMask), isPopType(flags.isPopType), _flags(flags) {}

double BasePanel::frameWidth() const {
    if (_flags.size.width > 0) return _flags.size.width;
    return _bgBox ? _bgBox->width() : _bg->width();
}
double BasePanel::frameHeight() const {
    if (_flags.size.height > 0) return _flags.size.height;
    return _bgBox ? _bgBox->height() : _bg->height();
}

void BasePanel::updateBg() {
    const auto [width, height] = _flags.size;
    if (_flags.picture.empty()) {
        _bgBox = PanelBgFactory::createPanelBg(_flags.frame, width, height);
        return;
    }
    if (_flags.lines) {
        const auto frame = make<View>();
        frame->stretched(_flags.picture, *_flags.lines, {0, 0, width, height});
        _bgBox = frame;
        return;
    }
    if (width > 0) expectSize(_flags.picture, width, height);
    _bg->show(_flags.picture);
    // Without a width, or while there is no picture, the image keeps its own measure.
    if (width <= 0 || !_bg->picture()) return;
    _bg->width(width);  // windows of several sizes share one picture
    _bg->height(height);
}

void BasePanel::initUI() {
    updateBg();
    if (_bgBox)
        addChildAt(_bgBox, 0);
    else
        addChild(_bg);
    if (!_flags.title.empty()) centreAcross(*picture(_flags.title, {0, -10}));
    if (_flags.close.background.empty()) return;
    // A frame 600 wide gets its button at 569, -10 unless the flags name a place.
    const Point corner = _flags.close.at.value_or(Point{frameWidth() - 31, -10});
    _closeButton = button({.at = corner, .background = _flags.close.background}, [this] { closeHandler(); });
}

void BasePanel::centre() {
    x = static_cast<int>((Global.GAME_WIDTH() - static_cast<int>(frameWidth())) * 0.5);
    y = static_cast<int>((Global.GAME_HEIGHT - static_cast<int>(frameHeight())) * 0.5);
}

void BasePanel::centreAcross(DisplayObject& object) const { object.x = (frameWidth() - object.width()) / 2; }

void BasePanel::open(bool centred) {
    // Runs before the window is on display, so a control given to untilTold() is off from the
    // first moment.
    for (const Call& rest : _untold) rest();
    if (centred) centre();
    if (isMask) UIManager::showMask();
    Global.game->panelLayer->addChild(this);
    isOpened = true;
    onHoldingsChange(shown, [this] { countAnew(); });
}

void BasePanel::close() {
    if (isMask) UIManager::hideMask();
    removeFromParent();
    isOpened = false;
    clear();
}

void BasePanel::closeHandler() {
    // Emptied before the call, so it serves one closing and may itself set the callback for the
    // next.
    if (const Call callback = std::exchange(_closeCallback, {})) callback();
    closePanel();
}

void BasePanel::refresh() {
    if (isOpened) anew([this] { askAnew(); });
}

void BasePanel::closePanel() { UIManager::closePanel(*this); }

void BasePanel::resetClosePosition(Point at) {
    if (_closeButton) _closeButton->moveTo(at);
}
