/*
 * Collects the pictures, texts and nested films of one clip, with the frames that place them, and
 * hands the lot to a PackageWriter. Drawings are trimmed and encoded as they are added, so a film
 * keeps file bytes and not pixels. A Part is an index into `_parts`; write passes the parts on in
 * that same order, so the indices stored in the frames stay right. show, stop, next and hold work
 * on the latest frame, so frame has to be called before them.
 */
#include "film.h"

#include <algorithm>
#include <cmath>
#include <mutex>
#include <numbers>

namespace {

// The box around what is drawn at all.
struct Drawn {
    int left, top, right, bottom;
};
Drawn drawn(const Pixels& p) {
    // The box starts inside out, so the first visible pixel sets all four sides. If no pixel is
    // visible, left stays at the width, and a box of one pixel is returned instead of an empty
    // one.
    Drawn box{p.width, p.height, 0, 0};
    for (int y = 0; y < p.height; ++y)
        for (int x = 0; x < p.width; ++x)
            if (p.at(x, y) >> 24)
                box = {std::min(box.left, x), std::min(box.top, y), std::max(box.right, x + 1),
                       std::max(box.bottom, y + 1)};
    return box.left < box.right ? box : Drawn{0, 0, 1, 1};
}

}  // namespace

Film::Part Film::still(const Sketch& sketch, Point origin) { return still(sketch.pixels(), origin); }
Film::Part Film::still(const Pixels& whole, Point origin) {
    const Drawn box = drawn(whole);
    Pixels cut(box.right - box.left, box.bottom - box.top);
    for (int y = 0; y < cut.height; ++y)
        std::copy_n(&whole.argb[size_t(y + box.top) * size_t(whole.width) + size_t(box.left)], cut.width,
                    &cut.at(0, y));
    // The origin came in coordinates of the whole drawing and is now counted from the corner of
    // the cut: (50, 40) with a box from (20, 10) becomes (30, 30).
    _parts.emplace_back(
        Still{cut.width, cut.height, pictureFile(cut), origin - Point{double(box.left), double(box.top)}});
    return Part(_parts.size() - 1);
}
Film::Part Film::part(Film film) {
    _parts.emplace_back(std::make_shared<const Film>(std::move(film)));
    return Part(_parts.size() - 1);
}
Film::Part Film::text(ClipText text) {
    _parts.emplace_back(std::move(text));
    return Part(_parts.size() - 1);
}
uint32_t Film::slot(std::string_view name) {
    _symbol.slots.emplace_back(name);
    return uint32_t(_symbol.slots.size() - 1);
}

Film& Film::frame(std::string_view label, std::vector<std::string> events) {
    _symbol.frames.push_back({.label = std::string(label), .events = std::move(events)});
    return *this;
}
Film& Film::show(Part part, At at, uint32_t slot) {
    const auto* still = std::get_if<Still>(&_parts[part]);
    const Point origin = still ? still->origin : Point{};
    const double angle = at.turn * std::numbers::pi / 180, c = std::cos(angle) * at.scale,
                 s = std::sin(angle) * at.scale;
    ClipSymbol::Placed placed{.slot = slot, .part = part};
    // The origin is scaled and turned before it is taken off, so that this very point lands on
    // (at.x, at.y). With origin (10, 0), scale 1 and a turn of 90, c is 0 and s is 1, so y becomes
    // at.y - 10.
    placed.x = float(at.x - c * origin.x + s * origin.y);
    placed.y = float(at.y - s * origin.x - c * origin.y);
    placed.scaleX = placed.scaleY = float(at.scale);
    placed.rotation = float(at.turn);
    placed.alpha = float(at.alpha);
    _symbol.frames.back().placed.push_back(placed);
    return *this;
}
Film& Film::stop() {
    _symbol.frames.back().stops = 1;
    return *this;
}
Film& Film::next(int frame) {
    _symbol.frames.back().next = uint32_t(frame);
    return *this;
}
// Copies what is placed, but not the label, events, stop or next, which stay with the frame being
// held.
Film& Film::hold(int frames) {
    while (frames--) _symbol.frames.push_back({.placed = _symbol.frames.back().placed});
    return *this;
}
Film& Film::number(std::string_view name, double value) {
    _symbol.numbers.push_back({std::string(name), float(value)});
    return *this;
}

PackageWriter::Part Film::write(PackageWriter& writer, std::string_view name) const {
    std::vector<PackageWriter::Part> parts;
    for (const auto& part : _parts) {
        if (const auto* still = std::get_if<Still>(&part))
            parts.push_back(writer.picture("", still->width, still->height, still->file));
        else if (const auto* text = std::get_if<ClipText>(&part))
            parts.push_back(writer.text(*text));
        else
            parts.push_back(std::get<std::shared_ptr<const Film>>(part)->write(writer, ""));
    }
    return writer.clip(name, _symbol, parts);
}

std::vector<uint8_t> pictureFile(const Pixels& pixels) {
    constexpr size_t LARGE = 40'000;
    if (pixels.argb.size() < LARGE) return encodePng(pixels);
    // Hundreds of windows have the same background, and packing it takes far longer than drawing it.
    static std::mutex guard;
    static std::map<std::pair<int, size_t>, std::vector<uint8_t>> packed;
    const std::string_view bytes(reinterpret_cast<const char*>(pixels.argb.data()), pixels.argb.size() * 4);
    const std::pair key(pixels.width, std::hash<std::string_view>()(bytes));
    {
        const std::lock_guard lock(guard);
        if (const auto known = packed.find(key); known != packed.end()) return known->second;
    }
    const bool opaque = std::ranges::all_of(pixels.argb, [](uint32_t pixel) { return pixel >> 24 == 255; });
    auto file = opaque ? encodeJpeg(pixels) : encodePng(pixels);
    // Encoding ran without the lock, so another thread may have stored the same picture meanwhile;
    // try_emplace then keeps the earlier file and returns that one.
    const std::lock_guard lock(guard);
    return packed.try_emplace(key, std::move(file)).first->second;
}
