#pragma once
#include "ui/kit/panel.h"

// A window that drops in from above the screen and slides out again. It counts as closed as soon as it leaves; clear()
// runs when it is gone, or before it comes back.
class DropInPanel : public BasePanel {
public:
    explicit DropInPanel(PanelFlags flags, double rest = 45) : BasePanel(flags), _rest(rest) {}
    void open(bool centred) override;
    void close() override;

private:
    void gone();
    const double _rest;  // from the upper edge of the screen
    bool _leaves = false;
    Life _leaving;
};
