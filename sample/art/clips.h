#pragma once
#include "film.h"
#include "looks.h"

// Draws an animated symbol by its name, with the labels, events and numbers that the game waits for.
Film drawClip(std::string_view symbol, const Looks&);
