#pragma once
#include "com/zolt/global/global.h"
#include "runtime/graphics.h"

// Darkens the whole game area, and keeps the pointer from what lies beneath.
inline void drawVeil(Graphics& drawing, double alpha = 0.2) {
    drawing.clear();
    drawing.beginFill(0, alpha);
    drawing.rect({0, 0, double(Global.GAME_WIDTH()), double(Global.GAME_HEIGHT)});
    drawing.endFill();
}
