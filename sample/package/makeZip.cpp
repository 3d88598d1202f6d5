/*
 * Builds a ZIP archive in memory. Each entry is written to the output as header, name and content,
 * while its directory record grows in a second buffer. That buffer follows after the last entry,
 * and the closing record tells its size and where it starts.
 */
#include "package/makeZip.h"

#include <zlib.h>

namespace {

using Bytes = std::vector<uint8_t>;
// With two bytes, 0x800 becomes 0x00 0x08.
void put(Bytes& to, int bytes, std::initializer_list<size_t> numbers) {  // each with its lowest byte first
    for (const size_t number : numbers)
        for (int i = 0; i < bytes; ++i) to.push_back(static_cast<uint8_t>(number >> 8 * i));
}
// The run of fields that an entry's own header and its directory record share. The size stands
// there twice, as packed and unpacked, which are equal without compression.
void putHeader(Bytes& to, const std::string& name, const std::string& content) {
    constexpr size_t VERSION = 20, UTF8_NAMES = 0x800, STORED = 0, DAY_IN_1980 = 0x21;
    const auto sum = crc32(0, reinterpret_cast<const Bytef*>(content.data()), static_cast<uInt>(content.size()));
    put(to, 2, {VERSION, UTF8_NAMES, STORED, 0, DAY_IN_1980});
    put(to, 4, {sum, content.size(), content.size()});
    put(to, 2, {name.size(), 0});
}

}  // namespace

// Written by hand, stored without compression: the library refuses two entries of one name.
std::vector<uint8_t> makeZip(const std::vector<std::pair<std::string, std::string>>& entries) {
    constexpr size_t ENTRY = 0x04034b50, IN_DIRECTORY = 0x02014b50, END = 0x06054b50;
    Bytes out, directory;
    for (const auto& [name, content] : entries) {
        put(directory, 4, {IN_DIRECTORY});
        put(directory, 2, {20});
        putHeader(directory, name, content);
        put(directory, 2, {0, 0, 0});
        // The place of the entry's own header, so it has to be taken before that header is added
        // to the output.
        put(directory, 4, {0, out.size()});
        directory.insert(directory.end(), name.begin(), name.end());

        put(out, 4, {ENTRY});
        putHeader(out, name, content);
        out.insert(out.end(), name.begin(), name.end());
        out.insert(out.end(), content.begin(), content.end());
    }
    const size_t start = out.size();
    out.insert(out.end(), directory.begin(), directory.end());
    put(out, 4, {END, 0});
    put(out, 2, {entries.size(), entries.size()});
    put(out, 4, {directory.size(), start});
    put(out, 2, {0});
    return out;
}
