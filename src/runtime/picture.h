#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <span>
#include <vector>

#include "runtime/effect.h"
#include "runtime/geometry.h"
#include "runtime/ref.h"

// Premultiplied 0xAARRGGBB, row by row.
struct Pixels {
    int width = 0, height = 0;
    std::vector<uint32_t> argb{};
    Pixels() = default;
    Pixels(int width, int height, uint32_t fill = 0)
        : width(width), height(height), argb(size_t(width) * size_t(height), fill) {}
    uint32_t& at(int x, int y) { return argb[size_t(y) * size_t(width) + size_t(x)]; }
    uint32_t at(int x, int y) const { return argb[size_t(y) * size_t(width) + size_t(x)]; }
};

Pixels decodeImage(std::span<const uint8_t> file);  // PNG or JPEG; empty when damaged or absurdly large
std::vector<uint8_t> encodePng(const Pixels&);
struct ImageSize {
    int width = 0, height = 0;
};
ImageSize imageSize(std::span<const uint8_t> file);  // from its first bytes; 0 when decodeImage() would refuse it there

class CanvasTexture {  // what a renderer keeps with a picture
public:
    virtual ~CanvasTexture() = default;
    virtual bool belongsTo(const void* renderer) const = 0;
};

// Shared pixels. What a file or an effect brings is worked out when it is shown, and let go when it is not for long.
class Picture final : public Counted {
public:
    explicit Picture(Pixels);
    Picture(int width, int height, std::function<Pixels()> decode);
    static Ref<Picture> fromFile(std::vector<uint8_t> file);  // null: no PNG or JPEG

    int width() const { return _width; }
    int height() const { return _height; }
    const Pixels& pixels() const;
    bool opaqueAt(Point) const;  // whether a pixel is drawn there
    bool opaque() const;         // nothing shows through it

    struct Changed {
        Ref<Picture> picture;
        Point offset;  // a glow reaches beyond the picture
    };
    const Changed& with(const Effects&) const;

    mutable std::vector<std::unique_ptr<CanvasTexture>> textures;  // the renderers', after what counts their memory

private:
    int _width, _height;
    mutable Pixels _pixels;
    mutable std::function<Pixels()> _decode;
    mutable std::optional<bool> _opaque;
    mutable std::map<Effects, Changed> _changed;
};
