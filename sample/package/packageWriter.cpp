/*
 * Collects symbols, texts and pictures and writes them as one package: the mark, the directory,
 * then the bytes of all pictures. Directory::fields names the fields once for both directions;
 * DirectoryWriter turns them into bytes, and DirectoryReader fills them from a finished package
 * that is to be included. A symbol is known by its place in the directory, and that number is what
 * clips refer to as their parts.
 */
#include "package/packageWriter.h"

#include <bit>
#include <stdexcept>

using namespace package_file;

namespace {

class DirectoryWriter final : public Fields {
public:
    explicit DirectoryWriter(std::vector<uint8_t>& to) : _to(to) {}
    using Fields::value;
    // Writes seven bits per byte, the lowest first, and sets the top bit while more follow. 127
    // takes one byte; 300 becomes 172 and 2.
    void value(uint32_t& field) override {
        uint32_t rest = field;
        for (; rest > 127; rest >>= 7) _to.push_back(static_cast<uint8_t>(rest | 128));
        _to.push_back(static_cast<uint8_t>(rest));
    }
    void value(float& field) override {
        const auto bits = std::bit_cast<uint32_t>(field);
        for (int shift = 0; shift < 32; shift += 8) _to.push_back(static_cast<uint8_t>(bits >> shift));
    }
    void value(std::string& field) override {
        count(field.size());
        _to.insert(_to.end(), field.begin(), field.end());
    }
    // Writes the size it is given and hands it back, whereas the reader ignores its argument and
    // returns the stored one. So one description of a list serves both.
    uint32_t count(size_t size) override {
        auto number = static_cast<uint32_t>(size);
        value(number);
        return number;
    }

private:
    std::vector<uint8_t>& _to;
};

class DirectoryReader final : public Fields {
public:
    explicit DirectoryReader(const std::vector<uint8_t>& from) : _from(from) {}
    using Fields::value;
    // Puts the groups of seven bits together again until a byte has no top bit: 172 and 2 give 44
    // + (2 << 7) = 300.
    void value(uint32_t& field) override {
        field = 0;
        for (uint32_t shift = 0, byte = 128; byte > 127; shift += 7) {
            byte = next();
            field |= (byte & 127) << shift;
        }
    }
    void value(float& field) override {
        uint32_t bits = 0;
        for (int shift = 0; shift < 32; shift += 8) bits |= next() << shift;
        field = std::bit_cast<float>(bits);
    }
    void value(std::string& field) override {
        field.resize(count(0));
        for (char& letter : field) letter = static_cast<char>(next());
    }
    uint32_t count(size_t) override {
        uint32_t number = 0;
        value(number);
        return number;
    }
    // Starts behind the mark. Once the directory is read, it is where the pictures begin.
    size_t position = sizeof MARK;

private:
    // Throws when the bytes end within the directory.
    uint32_t next() { return _from.at(position++); }
    const std::vector<uint8_t>& _from;
};

}  // namespace

// Returns the symbol's place, by which later clips refer to it. Symbols without a name may be
// many, but a name that is taken throws.
PackageWriter::Part PackageWriter::add(Symbol symbol) {
    const auto place = static_cast<Part>(_directory.symbols.size());
    if (!symbol.name.empty() && !_named.try_emplace(symbol.name, place).second)
        throw std::runtime_error("one name for two symbols: " + symbol.name);
    _directory.symbols.push_back(std::move(symbol));
    return place;
}

PackageWriter::Part PackageWriter::picture(std::string_view name, int width, int height, std::vector<uint8_t> file) {
    // The symbol gets only the length of its picture, not its place, so the pictures have to lie
    // in the order of their symbols.
    _pictures.insert(_pictures.end(), file.begin(), file.end());
    return add({.name = std::string(name),
                .kind = PICTURE,
                .width = uint32_t(width),
                .height = uint32_t(height),
                .bytes = uint32_t(file.size())});
}
PackageWriter::Part PackageWriter::clip(std::string_view name, ClipSymbol clip, std::vector<Part> parts) {
    return add({.name = std::string(name), .kind = CLIP, .clip = std::move(clip), .parts = std::move(parts)});
}
PackageWriter::Part PackageWriter::text(ClipText text) { return add({.kind = TEXT_FIELD, .text = std::move(text)}); }

void PackageWriter::include(const std::vector<uint8_t>& file) {
    DirectoryReader reader(file);
    Directory other;
    other.fields(reader);
    // The other package counts its symbols from 0. Behind five symbols that are here already, its
    // part 2 becomes 7.
    const auto first = static_cast<Part>(_directory.symbols.size());
    for (auto& symbol : other.symbols) {
        for (Part& part : symbol.parts) part += first;
        add(std::move(symbol));
    }
    // The root is stored as place plus 1, with 0 for none. Adding the shift keeps that, and a
    // package without a root leaves the present one alone.
    if (other.root) _directory.root = other.root + first;
    _pictures.insert(_pictures.end(), file.begin() + static_cast<std::ptrdiff_t>(reader.position), file.end());
}

std::vector<uint8_t> PackageWriter::file() const {
    std::vector<uint8_t> out(std::begin(MARK), std::end(MARK));
    DirectoryWriter writer(out);
    // The fields are visited through references that can be changed, so this const method passes a
    // copy.
    Directory directory = _directory;
    directory.fields(writer);
    out.insert(out.end(), _pictures.begin(), _pictures.end());
    return out;
}

// The length takes four bytes with the highest first, unlike the numbers in the package: 300 bytes
// start with 0, 0, 1, 44.
std::vector<uint8_t> wrapped(const std::vector<uint8_t>& payload) {
    std::vector<uint8_t> out;
    for (int shift = 24; shift >= 0; shift -= 8) out.push_back(static_cast<uint8_t>(payload.size() >> shift));
    out.insert(out.end(), payload.begin(), payload.end());
    return out;
}
