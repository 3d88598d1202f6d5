/*
 * Keeps pixels together with the canvas that draws into them, so _pixels has to stay declared
 * before _canvas.
 */
#pragma once
#include "runtime/memoryCanvas.h"

// Pixels with a canvas on them.
class Surface {
public:
    Surface(int width, int height, uint32_t fill = 0)
        : _pixels(std::max(1, width), std::max(1, height), fill), _canvas(_pixels) {}
    Canvas& canvas() { return _canvas; }
    const Pixels& pixels() const { return _pixels; }

private:
    Pixels _pixels;
    MemoryCanvas _canvas;
};
