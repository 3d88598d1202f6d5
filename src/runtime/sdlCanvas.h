#pragma once
#include <memory>

#include "runtime/canvas.h"

struct SDL_Renderer;

std::unique_ptr<Canvas> canvasOn(SDL_Renderer*);  // for graphics hardware; the renderer must outlive it
