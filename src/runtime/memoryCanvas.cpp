/*
 * Draws boxes and pictures into a pixel buffer with the processor alone, in ARGB whose colours are
 * already multiplied by their alpha. Boxes pass through look.place, become whole pixels and are
 * cut to the open clip. blit then takes the cheapest way that fits: copy for an unchanged size,
 * stretch for an upright change of size, sample for what is turned, or mirrored and resized. Sizes
 * that recur are kept with the picture, so that they too become a copy. Unless opaque pixels
 * simply replace the target, lay and its row forms do the blending.
 */
#include "runtime/memoryCanvas.h"

#include <cstring>

namespace {

// These run for every pixel of every frame, so they must be part of their loops.
#define INNERMOST [[gnu::always_inline]] inline

// Two channels at a time; `by` is 0 to 256.
INNERMOST uint32_t scaled(uint32_t pixel, uint32_t by) {
    // Each channel has eight spare bits above it, and 255 * 256 still fits into sixteen, so
    // neighbours don't disturb each other. Alpha and green are shifted down first and land in
    // place by the multiplication; red and blue are shifted afterwards. 0x80402010 by 128 gives
    // 0x40201008.
    const uint32_t outer = ((pixel >> 8 & 0xFF00FF) * by) & 0xFF00FF00,
                   inner = ((pixel & 0xFF00FF) * by) >> 8 & 0xFF00FF;
    return outer | inner;
}

INNERMOST void lay(uint32_t& below, uint32_t above) {
    // a + (a >> 7) stretches 0..255 to 0..256, so that alpha 255 leaves nothing of what lies below
    // and alpha 0 leaves it whole. The sum can't carry into the next channel as long as no colour
    // in `above` exceeds its alpha.
    const uint32_t a = above >> 24;
    if (a == 255)
        below = above;
    else if (above)
        below = above + scaled(below, 256 - a - (a >> 7));
}

// The same for four pixels at once, in whatever wide registers the processor has.
using Four [[gnu::vector_size(16)]] = uint32_t;
using Channels [[gnu::vector_size(16)]] = uint16_t;

INNERMOST Four fourAt(const uint32_t* pixels) {
    Four four;
    // Rows begin at any pixel, while a Four read through a pointer would have to be aligned to 16
    // bytes.
    std::memcpy(&four, pixels, sizeof four);
    return four;
}

INNERMOST void layFour(uint32_t* to, Four above) {
    // Needs no cases for opaque or empty pixels: a rest of 0 yields `above`, and a rest of 256
    // keeps what is below, as 255 * 256 fits into 16 bits. The rounding is that of lay, so the
    // last pixels of a row, done singly, show no difference.
    const Four a = above >> 24, rest = 256 - a - (a >> 7);
    const auto by = Channels(rest | rest << 16), below = Channels(fourAt(to));
    const Four laid = above + Four(((below >> 8) * by & 0xFF00) | (below & 0xFF) * by >> 8);
    std::memcpy(to, &laid, sizeof laid);
}

void layRow(uint32_t* to, const uint32_t* from, int count) {
    for (; count >= 4; count -= 4, to += 4, from += 4) layFour(to, fourAt(from));
    for (; count > 0; --count) lay(*to++, *from++);
}

void layRow(uint32_t* to, uint32_t colour, int count) {
    for (; count >= 4; count -= 4, to += 4) layFour(to, Four{} + colour);
    for (; count > 0; --count) lay(*to++, colour);
}

INNERMOST uint32_t mixed(uint32_t one, uint32_t other, uint32_t part) {
    constexpr uint32_t PAIR = 0xFF00FF;
    // The two weights add up to 256, so no channel outgrows its sixteen bits. From 0 to 200 with
    // part 64 gives 200 * 64 / 256 = 50.
    const uint32_t outer = ((one >> 8 & PAIR) * (256 - part) + (other >> 8 & PAIR) * part) & ~PAIR;
    return outer | (((one & PAIR) * (256 - part) + (other & PAIR) * part) >> 8 & PAIR);
}

void mixRows(uint32_t* to, const uint32_t* one, const uint32_t* other, uint32_t part, int count) {
    const Channels by = Channels{} + uint16_t(part), rest = 256 - by;
    for (; count >= 4; count -= 4, to += 4, one += 4, other += 4) {
        const auto a = Channels(fourAt(one)), b = Channels(fourAt(other));
        const Channels four = (((a >> 8) * rest + (b >> 8) * by) & 0xFF00) | ((a & 0xFF) * rest + (b & 0xFF) * by) >> 8;
        std::memcpy(to, &four, sizeof four);
    }
    for (; count > 0; --count) *to++ = mixed(*one++, *other++, part);
}

struct Between {
    int one, other;
    uint32_t part;  // of the other, in 256ths
};

// Where the pixels of a stretched line lie among those of the picture.
class Steps {
public:
    // `stretched` must not be 0. Four pixels stretched to eight make a step of half a pixel.
    Steps(int length, int stretched, bool smooth)
        : _last(length - 1), _step((int64_t(length) << 32) / stretched), _smooth(smooth) {}
    INNERMOST Between operator()(int pixel) const {
        // Takes the middle of the target pixel, and for smoothing measures from the middles of the
        // picture's pixels. With 4 stretched to 8, pixel 3 lies at 1.25: pixels 1 and 2, with
        // 64/256 of the latter. Pixel 0 lies at -0.25, which the shift rounds down to -1; the
        // clamps then make both neighbours pixel 0.
        const int64_t at = pixel * _step + _step / 2 - (_smooth ? int64_t(1) << 31 : 0);
        const int one = int(at >> 32);
        return {std::clamp(one, 0, _last), std::min(one + 1, _last), _smooth ? uint32_t(at >> 24 & 255) : 0};
    }

private:
    int _last;
    int64_t _step;  // in 2^-32 of a pixel
    bool _smooth;
};

// The whole steps at which from + i * step lies within [0, limit).
void narrow(double from, double step, double limit, int& first, int& last) {
    // Hardly any movement along this axis: the line lies wholly inside or wholly outside, and a
    // division by the step would be useless.
    if (std::fabs(step) < 1e-12) {
        if (from < 0 || from >= limit) last = first;
        return;
    }
    // `first` is included and `last` is not, hence ceil for both: from -1 in steps of 0.5 below a
    // limit of 4 gives 2 and 10. The range is only ever narrowed, so calls for x and y can follow
    // each other. The bounds of 1e8 keep the conversion to int defined.
    double low = -from / step, high = (limit - from) / step;
    if (low > high) std::swap(low, high);
    first = std::max(first, static_cast<int>(std::ceil(std::max(low, -1e8))));
    last = std::min(last, static_cast<int>(std::ceil(std::min(high, 1e8))));
}

// The sizes in which a picture was drawn of late. They are kept with it, as a renderer's textures are.
struct Sizes final : CanvasTexture {
    struct Size {
        std::array<int, 7> how;  // its part, the size, whether it was smoothed
        Ref<Picture> picture{};
    };
    std::vector<Size> all{};

    // Its address alone is the mark by which these entries are told from those of other renderers,
    // which makes the static_cast below valid.
    static constexpr char OWNER = 0;
    bool belongsTo(const void* renderer) const override { return renderer == &OWNER; }
    static std::vector<Size>& of(const Picture& picture) {
        picture.pixels();  // asked for each time, since a picture that nobody asks for is let go
        auto& kept = picture.textures;
        auto found = std::ranges::find_if(kept, [](const auto& one) { return one->belongsTo(&OWNER); });
        if (found == kept.end()) found = kept.insert(kept.end(), std::make_unique<Sizes>());
        return static_cast<Sizes&>(**found).all;
    }
};

}  // namespace

MemoryCanvas::Area MemoryCanvas::Area::common(const Area& other) const {
    // Areas that don't meet give edges in reverse order, such as left 20 and right 10. Callers
    // must test for this or use loops that then don't run.
    return {std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
            std::min(bottom, other.bottom)};
}

MemoryCanvas::Area MemoryCanvas::rounded(const Box& box) {
    // Halves go up for negative values too (2.5 to 3, -1.5 to -1), so boxes that share an edge
    // share it after rounding. The clamp keeps edges, and the differences between them, within
    // int.
    const auto whole = [](double v) { return static_cast<int>(std::floor(std::clamp(v, -1e8, 1e8) + .5)); };
    return {whole(box.x), whole(box.y), whole(box.right()), whole(box.bottom())};
}

// Each entry is already cut by the one open before, and is in screen pixels, so later changes of
// look.place don't move it.
void MemoryCanvas::clip(const Box& box) { _clips.push_back(rounded(look.place(box)).common(open())); }
bool MemoryCanvas::sees(const Box& box) const { return !rounded(look.place(box.grown(1))).common(open()).empty(); }

void MemoryCanvas::fill(const Box& box, uint32_t rgb, double alpha) {
    const auto a = static_cast<uint32_t>(std::clamp(alpha * look.alpha, 0.0, 1.0) * 255 + .5);
    if (!a || box.empty()) return;
    // Multiplies the colour by its alpha, as lay expects. An alpha of .5 gives a = 128 and a
    // factor of 129, so a channel of 200 becomes 100.
    const uint32_t colour = a << 24 | (scaled(rgb & 0xFFFFFF, a + (a >> 7)) & 0xFFFFFF);
    if (!look.place.upright()) {
        // A turned box is a picture of one pixel, stretched over the box. The alpha is in the
        // colour already, hence the opacity of 256.
        const Matrix toBox{box.width, 0, 0, box.height, box.x, box.y};
        return sample({&colour, 1, 1, 1, a == 255}, toBox.then(look.place), 256, false);
    }
    const Area area = rounded(look.place(box)).common(open());
    for (int y = area.top; y < area.bottom && area.left < area.right; ++y) {
        uint32_t* const row = &_target.argb[size_t(y) * size_t(_target.width)];
        if (a == 255)
            std::fill(row + area.left, row + area.right, colour);
        else
            layRow(row + area.left, colour, area.right - area.left);
    }
}

void MemoryCanvas::blit(const Picture& picture, const Box& source, const Box& target, bool smooth) {
    // Goes to 256 and not 255, since scaled takes 256 as unchanged.
    const auto opacity = static_cast<uint32_t>(std::clamp(look.alpha, 0.0, 1.0) * 256 + .5);
    const Matrix& m = look.place;
    const Area part = rounded(source).common({0, 0, picture.width(), picture.height()});
    if (!opacity || part.empty() || target.empty() || rounded(m(target).grown(1)).common(open()).empty()) return;
    const Sheet sheet = sheetOf(picture, part);
    if (!m.upright()) {
        const Matrix toTarget{target.width / sheet.width, 0, 0, target.height / sheet.height, target.x, target.y};
        return sample(sheet, toTarget.then(m), opacity, smooth);
    }
    // Upright pictures end on whole pixels, so that neighbours meet without a seam.
    const Area at = rounded(m(target));
    if (at.empty()) return;  // narrower than half a pixel
    const bool mirrored = m.a < 0, upsideDown = m.d < 0;
    if (at.width() == sheet.width && at.height() == sheet.height) return copy(sheet, at, mirrored, upsideDown, opacity);
    if (!mirrored && !upsideDown) {
        const Picture* const known = opacity == 256 ? stretched(picture, part, at, smooth) : nullptr;
        if (!known) return stretch(sheet, at, opacity, smooth);
        return copy(sheetOf(*known, {0, 0, at.width(), at.height()}), at, false, false, opacity);
    }
    // Mirroring starts at the far edge and runs back: a sheet 10 wide on 100..120 gets a factor of
    // -2 from 120, so its column 10 falls on 100.
    const double width = double(at.width()) / sheet.width, height = double(at.height()) / sheet.height;
    sample(sheet,
           {mirrored ? -width : width, 0, 0, upsideDown ? -height : height, double(mirrored ? at.right : at.left),
            double(upsideDown ? at.bottom : at.top)},
           opacity, smooth);
}

MemoryCanvas::Sheet MemoryCanvas::sheetOf(const Picture& picture, const Area& part) {
    const Pixels& pixels = picture.pixels();
    // The sheet only points into the picture's pixels. Its stride is the width of the whole
    // picture, however narrow the part.
    return {&pixels.argb[size_t(part.top) * size_t(pixels.width) + size_t(part.left)], pixels.width, part.width(),
            part.height(), picture.opaque()};
}

// What is drawn in another size frame after frame is stretched only once. Null at the first time: what grows or shrinks
// is not worth keeping.
const Picture* MemoryCanvas::stretched(const Picture& picture, const Area& part, const Area& at, bool smooth) const {
    constexpr size_t MOST = 4;
    if (at.common(open()).pixels() * 2 < at.pixels()) return nullptr;  // of a ground that is moved about, little shows
    // Position is left out, so a picture that moves without changing size finds its entry again.
    const std::array<int, 7> how{part.left, part.top, part.right, part.bottom, at.width(), at.height(), smooth};
    auto& known = Sizes::of(picture);
    const auto found = std::ranges::find(known, how, &Sizes::Size::how);
    if (found == known.end()) {
        // The entry that was added first goes, however recently it was used.
        if (known.size() == MOST) known.erase(known.begin());
        known.push_back({how});
        return nullptr;
    }
    // Second request for this size. The recipe draws at the origin of a canvas of its own, so
    // neither the clip nor the place of this call gets into the kept picture. It holds `picture`
    // by reference, whose own list keeps the entry. The pointer returned lasts only while that
    // entry does.
    if (!found->picture)
        found->picture = make<Picture>(at.width(), at.height(), [&picture, part, at, smooth] {
            Pixels pixels(at.width(), at.height());
            MemoryCanvas(pixels).stretch(sheetOf(picture, part), {0, 0, at.width(), at.height()}, 256, smooth);
            return pixels;
        });
    return found->picture.get();
}

void MemoryCanvas::copy(const Sheet& sheet, const Area& at, bool mirrored, bool upsideDown, uint32_t opacity) {
    const Area area = at.common(open());
    for (int y = area.top; y < area.bottom; ++y) {
        const int row = upsideDown ? at.bottom - 1 - y : y - at.top;
        // Column of the first visible pixel. Mirrored on 20..30 with the clip starting at 22, that
        // is 30 - 1 - 22 = 7, the counterpart of column 2.
        const uint32_t* from = sheet.pixels + std::ptrdiff_t(row) * sheet.stride +
                               (mirrored ? at.right - 1 - area.left : area.left - at.left);
        uint32_t* to = &_target.argb[size_t(y) * size_t(_target.width) + size_t(area.left)];
        const int count = area.right - area.left, step = mirrored ? -1 : 1;
        if (opacity == 256 && !mirrored && sheet.opaque)
            std::copy_n(from, std::max(count, 0), to);
        else if (opacity == 256 && !mirrored)
            layRow(to, from, count);
        else if (opacity == 256)
            for (int i = 0; i < count; ++i, from += step) lay(to[i], *from);
        else
            for (int i = 0; i < count; ++i, from += step) lay(to[i], scaled(*from, opacity));
    }
}

// The grounds of windows: most of their rows come of the same two rows of the picture, which are stretched only once.
void MemoryCanvas::stretch(const Sheet& sheet, const Area& at, uint32_t opacity, bool smooth) {
    const Area area = at.common(open());
    if (area.empty()) return;
    const int count = area.right - area.left;
    // Measured over the whole target and not the visible area, so a clip doesn't change which
    // pixels are chosen.
    const Steps across(sheet.width, at.right - at.left, smooth), down(sheet.height, at.bottom - at.top, smooth);
    const auto stretched = [&](int row, std::vector<uint32_t>& into) {
        const uint32_t* const from = sheet.pixels + std::ptrdiff_t(row) * sheet.stride;
        into.resize(size_t(count));
        for (int i = 0; i < count; ++i) {
            const Between place = across(area.left - at.left + i);
            // Opacity goes in here, once for each stretched row, so mixing and laying need not
            // know of it.
            into[size_t(i)] = scaled(mixed(from[place.one], from[place.other], place.part), opacity);
        }
    };
    std::vector<uint32_t> upper, lower, both(static_cast<size_t>(count));
    // No real row is -1, so the first pass stretches its upper row.
    Between last{-1, -1, 0};
    for (int y = area.top; y < area.bottom; ++y) {
        const Between rows = down(y - at.top);
        if (rows.one != last.one) {
            // One row further down, the old lower row is the new upper one. Going from rows 1 and
            // 2 to 2 and 3, only 3 is stretched anew.
            if (rows.one == last.other)
                std::swap(upper, lower);
            else
                stretched(rows.one, upper);
        }
        if (smooth && (rows.one != last.one || rows.other != last.other)) stretched(rows.other, lower);
        // Without smoothing `lower` is never filled. The -1 keeps the swap above from taking it.
        last = smooth ? rows : Between{rows.one, -1, 0};
        if (rows.part) mixRows(both.data(), upper.data(), lower.data(), rows.part, count);
        layRow(&_target.argb[size_t(y) * size_t(_target.width) + size_t(area.left)], (rows.part ? both : upper).data(),
               count);
    }
}

void MemoryCanvas::sample(const Sheet& sheet, const Matrix& toScreen, uint32_t opacity, bool smooth) {
    const Area area = rounded(toScreen(Box{0, 0, double(sheet.width), double(sheet.height)}).grown(1)).common(open());
    // Works backwards: the middle of each screen pixel is carried into the sheet, so a turned
    // picture gets no holes.
    const Matrix back = toScreen.inverse();
    const auto texel = [&](int x, int y) {
        // Smoothing asks for neighbours one pixel beyond the edges, and rounding may step over
        // them; the edge pixel is repeated there.
        return sheet.pixels[std::ptrdiff_t(std::clamp(y, 0, sheet.height - 1)) * sheet.stride +
                            std::clamp(x, 0, sheet.width - 1)];
    };
    for (int y = area.top; y < area.bottom; ++y) {
        const Point start = back(Point{area.left + .5, y + .5});
        int first = 0, last = area.right - area.left;
        // back.a and back.b are the steps in x and y for one pixel to the right. What remains is
        // the stretch of this row that lies on the sheet.
        narrow(start.x, back.a, sheet.width, first, last);
        narrow(start.y, back.b, sheet.height, first, last);
        uint32_t* to = &_target.argb[size_t(y) * size_t(_target.width) + size_t(area.left)];
        const double shift = smooth ? .5 : 0;
        // 1/65536 of a pixel: exact enough over any screen, and no conversion for each pixel.
        int64_t u = std::llround((start.x + first * back.a - shift) * 65536),
                v = std::llround((start.y + first * back.b - shift) * 65536);
        const int64_t du = std::llround(back.a * 65536), dv = std::llround(back.b * 65536);
        for (int i = first; i < last; ++i, u += du, v += dv) {
            // The shift rounds down below zero as well: -0.25 becomes pixel -1 with a weight of
            // 192 for pixel 0.
            const int px = static_cast<int>(u >> 16), py = static_cast<int>(v >> 16);
            uint32_t pixel;
            if (smooth) {
                const auto right = static_cast<uint32_t>(u >> 8 & 255), down = static_cast<uint32_t>(v >> 8 & 255);
                pixel = mixed(mixed(texel(px, py), texel(px + 1, py), right),
                              mixed(texel(px, py + 1), texel(px + 1, py + 1), right), down);
            } else {
                pixel = texel(px, py);
            }
            lay(to[i], opacity == 256 ? pixel : scaled(pixel, opacity));
        }
    }
}
