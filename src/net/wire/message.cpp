/*
 * Keeps the known layouts in one map by message id, and limits the list sizes that a FieldReader
 * accepts. Layouts are added and never taken out, so a pointer from findLayout stays good while
 * others are added.
 */
#include "net/wire/message.h"

#include <cxxabi.h>

#include <cstdlib>
#include <map>
#include <stdexcept>

#include "net/wire/fields.h"

namespace {

std::map<int, Layout>& layouts() {  // filled by static objects of other files, so made on first use
    static std::map<int, Layout> all;
    return all;
}

}  // namespace

const Layout* findLayout(int type) {
    const auto found = layouts().find(type);
    return found == layouts().end() ? nullptr : &found->second;
}

std::vector<int> knownLayouts() {
    std::vector<int> types;
    for (const auto& [type, layout] : layouts()) types.push_back(type);
    return types;
}

void addLayout(const Layout& layout) {
    // The first layout of an id stays; adding the same message again changes at most isIgnored.
    Layout& known = layouts().try_emplace(layout.type, layout).first->second;
    if (*known.description != *layout.description)
        throw std::logic_error("two descriptions of message " + std::to_string(layout.type) + ": " + known.name() +
                               " and " + layout.name());
    // Once one of them is marked as ignored, the id stays so.
    known.isIgnored |= layout.isIgnored;
}

std::string Layout::name() const {
    // The demangled name is allocated with malloc, hence free. If demangling fails, the raw name
    // is returned.
    const std::unique_ptr<char, void (*)(void*)> plain(
        abi::__cxa_demangle(description->name(), nullptr, nullptr, nullptr), std::free);
    return plain ? plain.get() : description->name();
}

uint32_t FieldReader::count(size_t) {
    const uint32_t size = _from.readUnsignedInt();
    // With 40 bytes left a count of 10 passes and 11 throws, before the list grows.
    if (size > _from.bytesAvailable() / 4) throw EndOfData();
    return size;
}
bool FieldReader::hasList() {
    if (_from.bytesAvailable() < 4) return false;
    const size_t start = _from.position();
    const uint32_t size = _from.readUnsignedInt();
    const bool fits = size <= _from.bytesAvailable() / 4;
    // The cursor goes back, since count has to read the same four bytes again.
    _from.position(start);
    return fits;
}
