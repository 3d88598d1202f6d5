#pragma once
#include "ui/kit/movingPanel.h"

// A window that drops in from above the screen and slides out again.
class DropInPanel : public MovingPanel {
public:
    explicit DropInPanel(PanelFlags flags, double rest = 45) : MovingPanel(flags), _rest(rest) {}

protected:
    virtual void landed() {}  // it has come to rest

private:
    void arrive() override;
    void leave() override;
    const double _rest;  // from the upper edge of the screen
};
