#pragma once
#include <cstdint>

#include "runtime/effect.h"
#include "runtime/geometry.h"

class Picture;

// Where the display tree is drawn: a window, or a picture in memory. Everything reaches it as pictures and plain boxes,
// since texts and drawings keep themselves as pictures.
class Canvas {
public:
    virtual ~Canvas() = default;

    struct Look {
        Matrix place{};  // to screen pixels
        double alpha = 1;
        Effects effects{};
    };
    Look look{};  // of the object being drawn; a container hands its own on to its children

    // The part `source` of a picture into the box `target` of the object's coordinates, with the effects of the look.
    void picture(const Picture&, const Box& source, const Box& target, bool smooth = true);
    virtual void fill(const Box&, uint32_t rgb, double alpha) = 0;

    // Only what lies within the box, in the object's coordinates, is drawn until the matching release.
    virtual void clip(const Box&) = 0;
    virtual void unclip() = 0;
    virtual bool sees(const Box&) const = 0;  // false: all of it is off the screen

    double detail = 1;  // screen pixels to a logical unit: texts and drawings are made that fine

protected:
    virtual void blit(const Picture&, const Box& source, const Box& target, bool smooth) = 0;
};
