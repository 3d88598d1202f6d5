/*
 * Gives panels their frame, their centring and the shared steps of opening and closing. Sizes come
 * from _bgBox if there is one, otherwise from _bg, so a background must exist before anything is
 * placed by them. The close button passes through closeHandler and then UIManager.
 */
#include "com/zolt/global/gameLayers.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/panel.h"
#include "util/buttonUtil.h"

BasePanel::BasePanel(PanelFlags flags) : panelId(flags.panelId), isMask(flags.isMask), isPopType(flags.isPopType) {}

double BasePanel::frameWidth() const { return _bgBox ? _bgBox->width() : _bg->width(); }
double BasePanel::frameHeight() const { return _bgBox ? _bgBox->height() : _bg->height(); }

void BasePanel::updateBg() { _bgBox = PanelBgFactory::createPanelBg(3); }

void BasePanel::initUI() {
    updateBg();
    if (_bgBox)
        addChildAt(_bgBox, 0);
    else
        addChild(_bg);
    _closeButton =
        button({.at = {frameWidth() - 31, -10}, .background = ButtonUtil::PanelClose}, [this] { closeHandler(); });
}

void BasePanel::centre() {
    // The cast drops half pixels: 331 spare pixels give 165, not 165.5.
    x = static_cast<int>((Global.GAME_WIDTH() - static_cast<int>(frameWidth())) * 0.5);
    y = static_cast<int>((Global.GAME_HEIGHT - static_cast<int>(frameHeight())) * 0.5);
}

void BasePanel::centreAcross(DisplayObject& object) const { object.x = (frameWidth() - object.width()) / 2; }

void BasePanel::open(bool centred) {
    if (centred) centre();
    if (isMask) UIManager::showMask();
    Global.game->panelLayer->addChild(this);
    isOpened = true;
}

void BasePanel::close() {
    if (isMask) UIManager::hideMask();
    removeFromParent();
    isOpened = false;
    // Runs last, when the panel has already left the layer and is marked as closed.
    clear();
}

void BasePanel::closeHandler() {
    // The callback is taken out of the field before it runs, so it runs once even if it leads back
    // here. Calling closePanel directly does not run it.
    if (const Call callback = std::exchange(_closeCallback, {})) callback();
    closePanel();
}

void BasePanel::closePanel() { UIManager::closePanel(*this); }

void BasePanel::resetClosePosition(Point at) {
    if (_closeButton) _closeButton->moveTo(at);
}
