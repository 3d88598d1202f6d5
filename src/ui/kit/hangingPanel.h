#pragma once
#include "ui/kit/dropInPanel.h"

// A window that drops in until its title meets the upper edge of the screen. It slides out again, or is gone at once.
class HangingPanel : public DropInPanel {
public:
    enum Leaves { sliding, atOnce };
    explicit HangingPanel(PanelFlags flags, Leaves leaves = sliding) : DropInPanel(flags, 10), _how(leaves) {}

    void close() override {
        if (_how == atOnce)
            BasePanel::close();
        else
            DropInPanel::close();
    }

private:
    const Leaves _how;
};
