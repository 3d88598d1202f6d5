#pragma once
#include "ui/kit/view.h"

// The faces that a player may put into what he writes. Tells which button he picked: its id is the face's number.
class FaceCanvas final : public View {
public:
    explicit FaceCanvas(Button::Handler picked);
};
