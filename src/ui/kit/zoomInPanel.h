#pragma once
#include "ui/kit/movingPanel.h"

// A window that grows about the middle of the screen, and shrinks again before it goes.
class ZoomInPanel : public MovingPanel {
public:
    using MovingPanel::MovingPanel;

private:
    void arrive() override;
    void leave() override;
    Point _small;  // where it stands at its least size
};
