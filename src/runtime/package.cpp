/*
 * Turns the bytes of an asset package into a Package and hands out pictures and clips from it by
 * name. PackageReader checks the mark, lets DirectoryReader decode the directory through the field
 * descriptions it shares with the file format, then resolves the symbols in file order, because
 * clips refer back to earlier places and pictures take their bytes one after another. Broken rules
 * are thrown as Damaged from any depth, and Package::read turns that into null and a message.
 */
#include "runtime/package.h"

#include <bit>
#include <cmath>
#include <cstring>
#include <span>
#include <stdexcept>

#include "base/utf8.h"
#include "runtime/packageFile.h"

using namespace package_file;

namespace {

// Both sides are held to 16384 before they are multiplied, so the product is at most 2^28 and fits
// 32 bits. 16384 by 4096 is exactly the largest area.
constexpr uint32_t LARGEST_SIDE = 16384, LARGEST_AREA = 1u << 26;
// MOST_ENTRIES counts the entries of all lists in a file together; MOST_OBJECTS and DEEPEST hold
// for each clip with everything inside it.
constexpr size_t LONGEST_NAME = 200, MOST_ENTRIES = 500'000, MOST_OBJECTS = 5000, DEEPEST = 30;

struct Damaged : std::runtime_error {
    using std::runtime_error::runtime_error;
};
// The text given here is what the caller of Package::read gets as its error.
void demand(bool holds, const char* what) {
    if (!holds) throw Damaged(what);
}

class DirectoryReader final : public Fields {
public:
    explicit DirectoryReader(std::span<const uint8_t> from) : _rest(from) {}
    using Fields::value;
    // 300 stands as the bytes 172 and 2: 172 & 127 gives 44, and 2 << 7 adds 256. The fifth byte
    // is the last one allowed, and its bits beyond the 32nd are dropped.
    void value(uint32_t& field) override {  // seven bits to a byte, the low ones first
        field = 0;
        for (int shift = 0; shift < 35; shift += 7) {
            const uint8_t byte = take(1)[0];
            field |= uint32_t(byte & 127) << shift;
            if (byte < 128) return;
        }
        throw Damaged("a number without an end");
    }
    // Put together from single bytes, lowest first, so the result does not depend on the machine's
    // byte order. Infinities and NaN are refused here, so later arithmetic need not expect them.
    void value(float& field) override {
        const auto bytes = take(4);
        field = std::bit_cast<float>(uint32_t(bytes[0]) | uint32_t(bytes[1]) << 8 | uint32_t(bytes[2]) << 16 |
                                     uint32_t(bytes[3]) << 24);
        demand(std::isfinite(field) && std::abs(field) < 1e6f, "a place beyond all bounds");
    }
    void value(std::string& field) override {
        uint32_t size = 0;
        value(size);
        const auto bytes = take(size);
        field = utf8::repaired({reinterpret_cast<const char*>(bytes.data()), bytes.size()});
    }
    // The argument is the list's present size, which means nothing when reading. The sum runs over
    // all lists, nested ones too, and is checked before the list grows.
    uint32_t count(size_t) override {  // an entry takes a byte or more in the file, and far more in memory
        uint32_t size = 0;
        value(size);
        demand(size <= _rest.size() && (_entries += size) <= MOST_ENTRIES, "a list without measure");
        return size;
    }
    std::span<const uint8_t> rest() const { return _rest; }

private:
    // Each read goes through here. The check has to come first, since cutting a span beyond its
    // end is undefined.
    std::span<const uint8_t> take(size_t size) {
        demand(size <= _rest.size(), "the file ends too early");
        const auto taken = _rest.first(size);
        _rest = _rest.subspan(size);
        return taken;
    }
    std::span<const uint8_t> _rest;
    size_t _entries = 0;
};

}  // namespace

class PackageReader {
public:
    explicit PackageReader(std::vector<uint8_t> file)
        : _file(std::make_shared<const std::vector<uint8_t>>(std::move(file))) {}

    // Symbols without a name are resolved as well: they fill their place in `_parts`, which clips
    // count by, and a picture among them must use up its bytes.
    std::shared_ptr<const Package> read() {
        demand(Package::marks(*_file), "not an asset package");
        DirectoryReader reader(std::span<const uint8_t>(*_file).subspan(sizeof MARK));
        Directory directory;
        directory.fields(reader);
        // What the directory leaves over is the picture files, end to end without any index.
        _pictures = reader.rest();

        auto package = std::make_shared<Package>();
        for (auto& symbol : directory.symbols) {
            demand(symbol.name.size() <= LONGEST_NAME, "a name without measure");
            const Part& part = _parts.emplace_back(resolved(symbol));
            if (symbol.name.empty()) continue;
            // The first symbol of a name wins; later ones remain usable as parts. A text field is
            // not entered under its name and is reached only through clips.
            if (const auto* picture = std::get_if<Ref<Picture>>(&part.is))
                package->_symbols.try_emplace(symbol.name, *picture);
            if (const auto* clip = std::get_if<ClipPart>(&part.is)) package->_symbols.try_emplace(symbol.name, *clip);
        }
        for (auto& [key, text] : directory.texts) package->_texts.try_emplace(std::move(key), std::move(text));
        if (directory.root) {
            // Counted from 1, so that 0 can mean no root: a root of 3 is `_parts[2]`.
            const auto* root =
                directory.root <= _parts.size() ? std::get_if<ClipPart>(&_parts[directory.root - 1].is) : nullptr;
            demand(root, "a root that is no clip");
            package->_root = *root;
        }
        return package;
    }

private:
    using ClipPart = std::shared_ptr<const ClipSymbol>;
    struct Part {
        ClipSymbol::Part is;
        size_t objects = 1, depth = 1;  // what making one of it makes
    };

    Part resolved(Symbol& symbol) {
        if (symbol.kind == PICTURE) return {picture(symbol)};
        if (symbol.kind == TEXT_FIELD) return {std::make_shared<const ClipText>(std::move(symbol.text))};
        demand(symbol.kind == CLIP, "a symbol of an unknown kind");
        return clip(symbol);
    }

    Ref<Picture> picture(const Symbol& symbol) {
        const auto [width, height, bytes] = std::tuple(symbol.width, symbol.height, symbol.bytes);
        demand(width && height && width <= LARGEST_SIDE && height <= LARGEST_SIDE && width * height <= LARGEST_AREA,
               "a picture without measure");
        demand(bytes <= _pictures.size(), "a picture is cut short");
        // Each picture cuts its bytes off the front, so the next one in the directory begins where
        // this one ended.
        const auto encoded = _pictures.first(bytes);
        _pictures = _pictures.subspan(bytes);
        // `encoded` only points into the file, so the shared `file` is captured to keep those
        // bytes alive for as long as the picture may decode. Width and height are the directory's
        // claim; Picture compares them with the result when it decodes.
        return make<Picture>(int(width), int(height), [file = _file, encoded] { return decodeImage(encoded); });
    }

    // Parts stand before the clip that uses them, so that none can hold itself.
    Part clip(Symbol& symbol) {
        auto clip = std::make_shared<ClipSymbol>(std::move(symbol.clip));
        clip->name = symbol.name;
        Part made;
        size_t heaviest = 1;
        for (const uint32_t place : symbol.parts) {
            // `_parts` holds only symbols already resolved; the clip itself is added after this
            // returns, so neither it nor a later one passes.
            demand(place < _parts.size(), "a clip uses what comes later");
            const Part& part = _parts[place];
            clip->parts.push_back(part.is);
            heaviest = std::max(heaviest, part.objects);
            made.depth = std::max(made.depth, part.depth + 1);
        }
        // An upper bound, as if each slot held the heaviest part: 10 slots and a heaviest part of
        // 20 objects make 1 + 10 * 20 = 201.
        made.objects += clip->slots.size() * heaviest;
        demand(made.objects <= MOST_OBJECTS && made.depth <= DEEPEST, "a clip of too many pieces");
        demand(!clip->frames.empty(), "a clip without frames");
        for (const auto& frame : clip->frames) check(*clip, frame);
        made.is = std::move(clip);
        return made;
    }

    static void check(const ClipSymbol& clip, const ClipSymbol::Frame& frame) {
        // `next` may equal the number of frames, so it is not bounded like an index from 0.
        demand(frame.next <= clip.frames.size(), "a frame that does not exist");
        // Within a frame a slot holds one piece at most, though one part may stand in several
        // slots.
        std::vector<bool> taken(clip.slots.size());
        for (const auto& placed : frame.placed) {
            demand(placed.slot < taken.size() && placed.part < clip.parts.size(), "a piece that does not exist");
            demand(!taken[placed.slot], "a piece at two places");
            taken[placed.slot] = true;
        }
    }

    const std::shared_ptr<const std::vector<uint8_t>> _file;
    std::span<const uint8_t> _pictures;
    std::vector<Part> _parts;
};

// Compares the mark alone and wants at least one byte after it; whether the rest holds together
// shows only in reading.
bool Package::marks(const std::vector<uint8_t>& file) {
    return file.size() > sizeof MARK && std::memcmp(file.data(), MARK, sizeof MARK) == 0;
}

std::shared_ptr<const Package> Package::read(std::vector<uint8_t> file, std::string& error) {
    try {
        return PackageReader(std::move(file)).read();
    } catch (const Damaged& damage) {
        error = damage.what();
        return nullptr;
    }
}

// A name that belongs to a clip gives null as well.
Ref<Picture> Package::picture(std::string_view symbol) const {
    const auto known = _symbols.find(symbol);
    const auto* picture = known == _symbols.end() ? nullptr : std::get_if<Ref<Picture>>(&known->second);
    return picture ? *picture : nullptr;
}

// Each Clip is new, but all made from one symbol share its ClipSymbol, which is const for that
// reason.
Ref<Clip> Package::clip(std::string_view symbol) const {
    const auto known = _symbols.find(symbol);
    const auto* clip =
        known == _symbols.end() ? nullptr : std::get_if<std::shared_ptr<const ClipSymbol>>(&known->second);
    return clip ? make<Clip>(*clip) : nullptr;
}

Ref<Clip> Package::root() const { return _root ? make<Clip>(_root) : nullptr; }
