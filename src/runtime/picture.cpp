/*
 * Decodes PNG and JPEG files into premultiplied ARGB pixels, writes such pixels back as PNG, and
 * applies colour matrices and glows. A Picture either owns fixed pixels or has a function that
 * makes them on demand; the latter can drop pixels and textures and make them anew. Pictures with
 * effects are built the same way: they take the pixels of the picture they come from when they are
 * first needed, and that picture remembers them by their effects.
 */
#include "runtime/picture.h"

#include <algorithm>
#include <csetjmp>
#include <cstdio>
#include <cstring>

#include <jpeglib.h>
#include <png.h>

#include "runtime/renewable.h"

namespace {

// A small file can claim to be a picture that fills the memory.
bool absurd(uint32_t width, uint32_t height) { return width > 16384 || height > 16384 || width * height > 1u << 26; }

// Only chooses the decoder; the library judges the rest of the file. The size is tested first so
// that the bytes looked at exist.
bool isPng(std::span<const uint8_t> file) { return file.size() > 4 && file[0] == 0x89 && file[1] == 'P'; }
bool isJpeg(std::span<const uint8_t> file) { return file.size() > 4 && file[0] == 0xFF && file[1] == 0xD8; }

// Adding 127 rounds to the nearest: 200 at alpha 128 gives (25600 + 127) / 255 = 100. For c up to
// 255 the result never exceeds a, which blending relies on.
uint32_t premultiplied(uint32_t r, uint32_t g, uint32_t b, uint32_t a) {
    const auto part = [a](uint32_t c) { return (c * a + 127) / 255; };
    return a << 24 | part(r) << 16 | part(g) << 8 | part(b);
}

// Reads no more than the header. Freeing the image gives back the reader's state, while width and
// height stay in the struct.
ImageSize pngSize(std::span<const uint8_t> file) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_memory(&image, file.data(), file.size())) return {};
    png_image_free(&image);
    if (absurd(image.width, image.height)) return {};
    return {static_cast<int>(image.width), static_cast<int>(image.height)};
}

Pixels decodePng(std::span<const uint8_t> file) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_memory(&image, file.data(), file.size())) return {};
    // Must come before the buffer below, whose size follows from what the header claims.
    if (absurd(image.width, image.height)) {
        png_image_free(&image);
        return Pixels();
    }
    // Set between the two reading calls: the library then converts whatever the file holds,
    // palette or grey, to four bytes a pixel.
    image.format = PNG_FORMAT_RGBA;
    std::vector<uint8_t> rgba(PNG_IMAGE_SIZE(image));
    if (!png_image_finish_read(&image, nullptr, rgba.data(), 0, nullptr)) {
        png_image_free(&image);
        return Pixels();
    }
    Pixels pixels(static_cast<int>(image.width), static_cast<int>(image.height));
    for (size_t i = 0; i < pixels.argb.size(); ++i) {
        const uint8_t* p = &rgba[4 * i];
        pixels.argb[i] = premultiplied(p[0], p[1], p[2], p[3]);
    }
    return pixels;
}

struct JpegError {
    // Has to be the first member: the library passes back a pointer to it, and the error handler
    // casts that to the whole JpegError to find `escape`.
    jpeg_error_mgr base;
    std::jmp_buf escape;
};

ImageSize jpegSize(std::span<const uint8_t> file) {
    jpeg_decompress_struct jpeg{};
    JpegError error;
    jpeg.err = jpeg_std_error(&error.base);
    // The library's own handler ends the process, and a handler must not return, so this one jumps
    // back to the setjmp.
    error.base.error_exit = [](j_common_ptr c) { std::longjmp(reinterpret_cast<JpegError*>(c->err)->escape, 1); };
    error.base.output_message = [](j_common_ptr) {};
    ImageSize size;
    // Zero at first, not zero after a jump. `size` is assigned after the last call that can jump,
    // so a failure returns it untouched. Both ways lead to the destroy below, which the zeroed
    // struct allows even if creating failed.
    if (!setjmp(error.escape)) {
        jpeg_create_decompress(&jpeg);
        jpeg_mem_src(&jpeg, file.data(), file.size());
        jpeg_read_header(&jpeg, TRUE);
        if (!absurd(jpeg.image_width, jpeg.image_height))
            size = {static_cast<int>(jpeg.image_width), static_cast<int>(jpeg.image_height)};
    }
    jpeg_destroy_decompress(&jpeg);
    return size;
}

// Its buffers belong to the caller: a jump back out of the library leaves what is declared here undefined.
bool readJpeg(std::span<const uint8_t> file, Pixels& pixels, std::vector<uint8_t>& row) {
    jpeg_decompress_struct jpeg{};
    JpegError error;
    jpeg.err = jpeg_std_error(&error.base);
    error.base.error_exit = [](j_common_ptr c) { std::longjmp(reinterpret_cast<JpegError*>(c->err)->escape, 1); };
    error.base.output_message = [](j_common_ptr) {};
    // The escape is set before the first call that can fail; any later error lands here, with
    // `pixels` perhaps half filled.
    if (setjmp(error.escape)) {
        jpeg_destroy_decompress(&jpeg);
        return false;
    }
    jpeg_create_decompress(&jpeg);
    jpeg_mem_src(&jpeg, file.data(), file.size());
    jpeg_read_header(&jpeg, TRUE);
    // Must follow the header, which sets the defaults, and precede the start, which fixes the
    // output. The rows then have three bytes a pixel.
    jpeg.out_color_space = JCS_RGB;
    if (absurd(jpeg.image_width, jpeg.image_height)) {
        jpeg_destroy_decompress(&jpeg);
        return false;
    }
    jpeg_start_decompress(&jpeg);
    pixels = Pixels(static_cast<int>(jpeg.output_width), static_cast<int>(jpeg.output_height));
    row.resize(size_t(jpeg.output_width) * 3);
    while (jpeg.output_scanline < jpeg.output_height) {
        uint8_t* line = row.data();
        // Taken before the call, which moves output_scanline on.
        const size_t y = jpeg.output_scanline;
        jpeg_read_scanlines(&jpeg, &line, 1);
        for (size_t x = 0; x < jpeg.output_width; ++x)
            pixels.argb[y * jpeg.output_width + x] = premultiplied(row[3 * x], row[3 * x + 1], row[3 * x + 2], 255);
    }
    jpeg_finish_decompress(&jpeg);
    jpeg_destroy_decompress(&jpeg);
    return true;
}

// A failure midway gives empty pixels, not the rows read so far.
Pixels decodeJpeg(std::span<const uint8_t> file) {
    Pixels pixels;
    std::vector<uint8_t> row;
    return readJpeg(file, pixels, row) ? pixels : Pixels();
}

// The matrix has four rows, for red, green, blue and alpha; each holds four factors and a constant
// to add. It works on plain colours, so the premultiplication is undone first: red 64 at alpha 128
// becomes 127.5. A constant of 20 with factor 1 makes that 147.5, rounded to 148, and
// premultiplying gives 74.
void applyColours(Pixels& pixels, const std::array<float, 20>& m) {
    for (uint32_t& pixel : pixels.argb) {
        const float a = static_cast<float>(pixel >> 24);
        // Avoids dividing by zero. It also means that a constant in the alpha row cannot make
        // empty pixels visible.
        if (a == 0) continue;
        const float in[4] = {static_cast<float>(pixel >> 16 & 255) * 255 / a,
                             static_cast<float>(pixel >> 8 & 255) * 255 / a, static_cast<float>(pixel & 255) * 255 / a,
                             a};
        uint32_t out[4];
        for (size_t row = 0; row < 4; ++row) {
            const float* f = &m[row * 5];
            out[row] = static_cast<uint32_t>(
                std::clamp(f[0] * in[0] + f[1] * in[1] + f[2] * in[2] + f[3] * in[3] + f[4], 0.f, 255.f) + .5f);
        }
        pixel = premultiplied(out[0], out[1], out[2], out[3]);
    }
}

// Three box blurs come close to a bell curve; `radius` is theirs together.
void blur(std::vector<float>& values, int width, int height, double radiusX, double radiusY) {
    std::vector<float> line;
    // Blurs `count` lines of `length` values; `step` leads from value to value and `stride` from
    // line to line, so one routine serves rows and columns. A running sum makes the cost
    // independent of the radius. Beyond the ends counts as 0: radius 1 turns 0 0 3 0 0 into 0 1 1
    // 1 0.
    const auto pass = [&](int count, int length, size_t step, size_t stride, int radius) {
        if (radius < 1) return;
        line.resize(size_t(length));
        for (int n = 0; n < count; ++n) {
            float* at = &values[size_t(n) * stride];
            float sum = 0;
            // Starts before the line so that the window is filled by the time i reaches 0.
            for (int i = -radius; i < length; ++i) {
                if (i + radius < length) sum += at[size_t(i + radius) * step];
                if (i - radius - 1 >= 0) sum -= at[size_t(i - radius - 1) * step];
                if (i >= 0) line[size_t(i)] = sum / static_cast<float>(2 * radius + 1);
            }
            // Written back only now, because the sum still subtracts the old values behind it.
            for (int i = 0; i < length; ++i) at[size_t(i) * step] = line[size_t(i)];
        }
    };
    for (int round = 0; round < 3; ++round) {
        // The three shares add up to int(radius + 1.5): a radius of 4 gives 1, 2 and 2, together
        // 5. That is never more than reach() allows, so no light is cut off at the margin.
        const auto share = [round](double radius) { return (int(radius + 1.5) + round) / 3; };
        pass(height, width, 1, size_t(width), share(radiusX));
        pass(width, height, size_t(width), 1, share(radiusY));
    }
}

// The wider of the two blurs sets the margin on all four sides.
int reach(const Effect& effect) {  // beyond the picture
    return effect.kind == Effect::Glow ? static_cast<int>(std::ceil(std::max(effect.blurX, effect.blurY))) + 1 : 0;
}

// Takes the alpha of the source as light, blurs it within the larger picture, colours it and lays
// the source on top.
Pixels glowing(const Pixels& source, const Effect& glow, int margin) {
    Pixels out(source.width + 2 * margin, source.height + 2 * margin);
    std::vector<float> light(out.argb.size());
    for (int y = 0; y < source.height; ++y)
        for (int x = 0; x < source.width; ++x)
            light[size_t(y + margin) * size_t(out.width) + size_t(x + margin)] =
                static_cast<float>(source.at(x, y) >> 24) / 255;
    blur(light, out.width, out.height, glow.blurX, glow.blurY);
    for (size_t i = 0; i < light.size(); ++i) {
        // Strength is capped before alpha applies, so it widens the full part of the glow without
        // exceeding alpha: light .25, strength 2 and alpha 1 give 128.
        const auto a = static_cast<uint32_t>(std::min(1.f, light[i] * glow.strength) * glow.alpha * 255 + .5f);
        out.argb[i] = premultiplied(glow.colour >> 16 & 255, glow.colour >> 8 & 255, glow.colour & 255, a);
    }
    for (int y = 0; y < source.height; ++y)
        for (int x = 0; x < source.width; ++x) {
            uint32_t& below = out.at(x + margin, y + margin);
            const uint32_t above = source.at(x, y), rest = 255 - (above >> 24);
            uint32_t mixed = 0;
            // Premultiplied, so what is above is simply added: 64 at alpha 128 over 200 gives 64 +
            // (200 * 127 + 127) / 255 = 164. The min keeps a sum from spilling into the next
            // channel.
            for (int shift = 0; shift < 32; shift += 8)
                mixed |= std::min(255u, (above >> shift & 255) + ((below >> shift & 255) * rest + 127) / 255) << shift;
            below = mixed;
        }
    return out;
}

// Each effect works on the result of the one before, so the order matters. The picture must grow
// by exactly the sum of reach() that Picture::with reckons, or Picture::pixels takes the result
// for damaged.
Pixels changedBy(const Effects& effects, Pixels pixels) {
    for (const Effect& effect : effects) {
        if (effect.kind == Effect::Colours)
            applyColours(pixels, effect.matrix);
        else
            pixels = glowing(pixels, effect, reach(effect));
    }
    return pixels;
}

// Stands before the textures of a picture that can be made again, and goes with it. It is no renderer's.
struct Held final : CanvasTexture {
    explicit Held(std::function<void()> letGo) : memory(std::move(letGo)) {}
    bool belongsTo(const void*) const override { return false; }
    Renewable memory;
};

}  // namespace

// A file of any other kind gives empty pixels.
Pixels decodeImage(std::span<const uint8_t> file) {
    return isPng(file) ? decodePng(file) : isJpeg(file) ? decodeJpeg(file) : Pixels();
}
ImageSize imageSize(std::span<const uint8_t> file) {
    return isPng(file) ? pngSize(file) : isJpeg(file) ? jpegSize(file) : ImageSize();
}

std::vector<uint8_t> encodePng(const Pixels& pixels) {
    std::vector<uint8_t> rgba;
    rgba.reserve(pixels.argb.size() * 4);
    for (const uint32_t pixel : pixels.argb) {
        const uint32_t a = pixel >> 24;
        // Undoes the premultiplication, rounded, in the order red, green, blue: 64 at alpha 128
        // becomes (16320 + 64) / 128 = 128. Alpha 0 has no colour to recover and writes 0.
        for (const int shift : {16, 8, 0})
            rgba.push_back(static_cast<uint8_t>(a ? std::min(255u, ((pixel >> shift & 255) * 255 + a / 2) / a) : 0));
        rgba.push_back(static_cast<uint8_t>(a));
    }
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = static_cast<png_uint_32>(pixels.width);
    image.height = static_cast<png_uint_32>(pixels.height);
    image.format = PNG_FORMAT_RGBA;
    png_alloc_size_t size = 0;
    // Without a buffer the call only reports the size needed; the second one writes, and the
    // vector is then cut to what was really written.
    if (!png_image_write_to_memory(&image, nullptr, &size, 0, rgba.data(), 0, nullptr)) return {};
    std::vector<uint8_t> file(size);
    if (!png_image_write_to_memory(&image, file.data(), &size, 0, rgba.data(), 0, nullptr)) return {};
    file.resize(size);
    return file;
}

// Sets no kind, so it depends on the one an Effect starts with.
Effect Effect::colours(const std::array<float, 20>& matrix) {
    Effect effect;
    effect.matrix = matrix;
    return effect;
}

Effect Effect::glow(uint32_t colour, double alpha, double blurX, double blurY, double strength) {
    Effect effect;
    effect.kind = Glow;
    effect.colour = colour;
    effect.alpha = static_cast<float>(alpha);
    effect.blurX = static_cast<float>(blurX);
    effect.blurY = static_cast<float>(blurY);
    effect.strength = static_cast<float>(strength);
    return effect;
}

Picture::Picture(Pixels pixels) : _width(pixels.width), _height(pixels.height), _pixels(std::move(pixels)) {}
// The size is known before anything is decoded and stays binding: other dimensions from `decode`
// are replaced by an empty picture of this size.
Picture::Picture(int width, int height, std::function<Pixels()> decode)
    : _width(width), _height(height), _decode(std::move(decode)) {}

Ref<Picture> Picture::fromFile(std::vector<uint8_t> file) {
    const auto [width, height] = imageSize(file);
    if (!width || !height) return {};
    // The function owns the encoded file, so the pixels can be dropped and made again at any time.
    return make<Picture>(width, height, [file = std::move(file)] { return decodeImage(file); });
}

// The reference leads to `_pixels` itself, which letting go empties, so use it at once and ask
// again later.
const Pixels& Picture::pixels() const {
    if (!_decode) return _pixels;  // nothing could bring these back
    // The Held must be the first entry, so a renderer has to ask for the pixels before it adds a
    // texture of its own.
    if (textures.empty())
        textures.push_back(std::make_unique<Held>([this] {
            _pixels = {};
            // Drops the renderers' textures but keeps the Held in front, which owns the very
            // function that is running.
            textures.resize(1);
        }));
    if (_pixels.argb.empty()) _pixels = _decode();
    if (_pixels.width != _width || _pixels.height != _height)
        _pixels = Pixels(_width, _height);  // damaged: shows nothing
    // Reported at each use. The Held in the list stands for the pixels, and each further texture
    // counts as much again: 100 by 100 with one texture is 80000 bytes.
    static_cast<Held&>(*textures.front()).memory.used(_pixels.argb.size() * sizeof(uint32_t) * textures.size());
    return _pixels;
}

bool Picture::opaqueAt(Point p) const {
    // Rounded down, not towards zero, so that -0.5 becomes -1 and falls outside. Points outside
    // are answered without decoding; inside, any alpha above 0 counts.
    const int px = static_cast<int>(std::floor(p.x)), py = static_cast<int>(std::floor(p.y));
    return px >= 0 && py >= 0 && px < _width && py < _height && pixels().at(px, py) >> 24;
}

// Needs the pixels once; the answer is kept even when they are let go.
bool Picture::opaque() const {
    if (!_opaque)
        _opaque =
            std::all_of(pixels().argb.begin(), pixels().argb.end(), [](uint32_t pixel) { return pixel >> 24 == 255; });
    return *_opaque;
}

// Nothing is drawn here: the new picture computes its pixels when first asked. It reads them
// through a plain `this`, so this picture must still exist then. The offset puts the enlarged
// picture back in place: a glow with blur 4 has margin 5, so 100 by 50 becomes 110 by 60 at -5,
// -5.
const Picture::Changed& Picture::with(const Effects& effects) const {
    if (const auto known = _changed.find(effects); known != _changed.end()) return known->second;
    int margin = 0;
    for (const Effect& effect : effects) margin += reach(effect);
    auto changed = make<Picture>(_width + 2 * margin, _height + 2 * margin,
                                 [this, effects] { return changedBy(effects, pixels()); });
    return _changed.emplace(effects, Changed{std::move(changed), {-double(margin), -double(margin)}}).first->second;
}
