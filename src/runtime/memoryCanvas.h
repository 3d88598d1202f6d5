#pragma once
#include <vector>

#include "runtime/canvas.h"
#include "runtime/picture.h"

// Draws into pixels in memory: for pictures of live objects, for a client without a window, and for a machine without
// graphics hardware. Quicker here than a general renderer, and the same picture on every machine.
class MemoryCanvas final : public Canvas {
public:
    explicit MemoryCanvas(Pixels& target) : _target(target) {}
    void fill(const Box&, uint32_t rgb, double alpha) override;
    void clip(const Box&) override;
    void unclip() override { _clips.pop_back(); }
    bool sees(const Box&) const override;

protected:
    void blit(const Picture&, const Box& source, const Box& target, bool smooth) override;

private:
    struct Area {
        int left, top, right, bottom;
        bool empty() const { return left >= right || top >= bottom; }
        Area common(const Area&) const;
        int width() const { return right - left; }
        int height() const { return bottom - top; }
        int64_t pixels() const { return empty() ? 0 : int64_t(width()) * height(); }
    };
    struct Sheet {  // what is copied from: a part of some pixels
        const uint32_t* pixels;
        int stride, width, height;
        bool opaque;
    };
    static Area rounded(const Box&);
    static Sheet sheetOf(const Picture&, const Area& part);
    Area open() const { return _clips.empty() ? Area{0, 0, _target.width, _target.height} : _clips.back(); }
    const Picture* stretched(const Picture&, const Area& part, const Area& at, bool smooth) const;
    void copy(const Sheet&, const Area& at, bool mirrored, bool upsideDown, uint32_t opacity);
    void stretch(const Sheet&, const Area& at, uint32_t opacity, bool smooth);
    void sample(const Sheet&, const Matrix& toScreen, uint32_t opacity, bool smooth);

    Pixels& _target;
    std::vector<Area> _clips;
};
