#include "net/wire/message.h"

#include <map>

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

void addLayout(const Layout& layout) { layouts()[layout.type] = layout; }

uint32_t FieldReader::count(size_t) {
    const uint32_t size = _from.readUnsignedInt();
    if (size > _from.bytesAvailable() / 4) throw EndOfData();
    return size;
}
