#pragma once
#include <cstdint>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "base/long.h"

class EndOfData : public std::runtime_error {
public:
    EndOfData() : std::runtime_error("End of data") {}
};

using Bytes = std::vector<uint8_t>;

// The big-endian buffer of message bodies: writes go to the end, reads come from the cursor.
class GameByteArray {
public:
    GameByteArray() = default;
    explicit GameByteArray(Bytes bytes) : _bytes(std::move(bytes)) {}
    explicit GameByteArray(std::span<const uint8_t> bytes) : _bytes(bytes.begin(), bytes.end()) {}

    void writeInt(int32_t value) { writeUnsignedInt(static_cast<uint32_t>(value)); }
    void writeUnsignedInt(uint32_t);
    void writeShort(int32_t);  // the low 16 bits
    void writeLong(Long);
    void writeLongStr(std::string_view decimal);
    void writeString(std::string_view);  // a count of UTF-8 bytes, then the bytes
    void writeBytes(std::span<const uint8_t>);
    void writeUTFBytes(std::string_view);

    int32_t readInt() { return static_cast<int32_t>(readUnsignedInt()); }
    uint32_t readUnsignedInt();
    int16_t readShort();
    Long readLong();
    std::string readString();  // invalid UTF-8 comes out as replacement characters
    Bytes readBytes(size_t count);
    std::string readUTFBytes(size_t count);

    size_t length() const { return _bytes.size(); }
    size_t position() const { return _position; }
    void position(size_t at) { _position = std::min(at, _bytes.size()); }
    size_t bytesAvailable() const { return _bytes.size() - _position; }
    const Bytes& bytes() const { return _bytes; }

private:
    const uint8_t* take(size_t count);
    Bytes _bytes;
    size_t _position = 0;
};
