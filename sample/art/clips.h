#pragma once
#include "film.h"
#include "looks.h"

// All that a clip is drawn from.
struct ClipLook {
    ClipLook(std::string_view symbol, const Looks&);
    std::string model, words;
    Look face;  // for one that is an icon of the heads-up layer

    std::string text() const { return model + " " + words + " " + face.text(); }
};

// Draws an animated symbol by its name, with the labels, events and numbers that the game waits for.
Film drawClip(const ClipLook&);
