#pragma once
#include "runtime/display.h"

// Turns in the middle of the screen while requests are out. A quick answer never shows it, and it takes no clicks.
class LoadSign final : public Container {
public:
    LoadSign();
    void change(bool busy);

private:
    const Ref<Shape> _wheel = make<Shape>();
    Life _busy;
};
