#pragma once
#include "ui/kit/panel.h"

struct TweenTo;

// A window that comes and goes with a movement. It counts as closed, and gives the mask back, as soon as it leaves;
// clear() runs when it is gone, or before it comes back.
class MovingPanel : public BasePanel {
public:
    using BasePanel::BasePanel;
    void open(bool centred) override;
    void close() override;

protected:
    virtual void arrive() = 0;  // it stands in the middle of the screen
    virtual void leave() = 0;   // with leaveTo()
    void leaveTo(double seconds, TweenTo);

private:
    void gone();
    bool _leaves = false;
    Life _leaving;
};
