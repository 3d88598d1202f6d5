#pragma once
#include "runtime/display.h"

// The small triangle that bobs beneath a finished speech: a click goes on.
class ContinueSign final : public Container {
public:
    ContinueSign();

protected:
    void placed(Stage*) override;

private:
    const Ref<Shape> _arrow = make<Shape>();
    Life _shown;
};
