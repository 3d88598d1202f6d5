#pragma once
#include <memory>

#include "runtime/canvas.h"
#include "runtime/picture.h"

struct SDL_Renderer;

std::unique_ptr<Canvas> canvasOn(SDL_Renderer*);  // the renderer must outlive it

// A canvas in memory: pictures of live objects, and the screen of a client without a window.
class Surface {
public:
    Surface(int width, int height, bool opaque = false);  // opaque: quicker, for a whole screen
    ~Surface();
    Canvas& canvas() { return *_canvas; }
    void clear(uint32_t argb = 0);
    Pixels pixels() const;

private:
    struct Memory;
    std::unique_ptr<Memory> _memory;
    std::unique_ptr<Canvas> _canvas;
};
