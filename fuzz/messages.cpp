#include "net/wire/fields.h"

// Bodies of every known message, cut and garbled on their way.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    static const std::vector<int> types = knownLayouts();
    if (size < 2) return 0;
    const auto message = findLayout(types[size_t(data[0] << 8 | data[1]) % types.size()])->make();
    GameByteArray body(std::span(data + 2, size - 2));
    FieldReader reader(body);
    try {
        message->fields(reader);
    } catch (const EndOfData&) {
        return 0;
    }
    GameByteArray written;  // what was read whole can be written again
    FieldWriter writer(written);
    message->fields(writer);
    return 0;
}
