/*
 * Picks a table file by the first two bytes of the input, parses the rest as its rows and empties
 * it again.
 */
#include "data/table.h"

// Rows of every game-data file.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    static const std::vector<const TableFile*> files = TableFile::all();
    if (size < 2) return 0;
    const TableFile& file = *files[size_t(data[0] << 8 | data[1]) % files.size()];
    file.parse("\r\n\r\n\r\n\r\n\r\n\r\n\r\n\r\n" + std::string(reinterpret_cast<const char*>(data + 2), size - 2));
    file.clear();
    return 0;
}
