#pragma once
#include "com/zolt/global/global.h"
#include "ui/component/backButtton.h"
#include "ui/kit/panel.h"

// A window that fills the screen like a scene, and is left by the back button. Its content is laid out for 980 by 600.
class ScreenWindow : public BasePanel {
public:
    explicit ScreenWindow(PanelFlags flags) : BasePanel(fullScreen(flags)) {}

    void open(bool) override {
        BasePanel::open();
        _bg->x = -x;
        _bg->width(Global.GAME_WIDTH());
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 80 - x, Global.GAME_HEIGHT - 80.0});
    }

private:
    static PanelFlags fullScreen(PanelFlags flags) {
        flags.size = {980, 600};
        flags.close = {""};
        return flags;
    }
};
