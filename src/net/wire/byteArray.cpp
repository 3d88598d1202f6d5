/*
 * Turns numbers and texts into big-endian bytes at the end of the buffer, and back again from the
 * cursor. Each read goes through take, which compares the count with the bytes left before it
 * moves the cursor. Texts and longs are built from the same four-byte numbers.
 */
#include "net/wire/byteArray.h"

#include <algorithm>

#include "base/number.h"
#include "base/utf8.h"

void GameByteArray::writeUnsignedInt(uint32_t value) {
    // The highest byte goes first: 258 becomes 00 00 01 02.
    for (int shift = 24; shift >= 0; shift -= 8) _bytes.push_back(static_cast<uint8_t>(value >> shift));
}
void GameByteArray::writeShort(int32_t value) {
    _bytes.push_back(static_cast<uint8_t>(value >> 8));
    _bytes.push_back(static_cast<uint8_t>(value));
}
void GameByteArray::writeLong(Long value) {
    writeUnsignedInt(value.high);
    writeUnsignedInt(value.low);
}
void GameByteArray::writeLongStr(std::string_view decimal) { writeLong(Long::of(toReal(decimal))); }
void GameByteArray::writeString(std::string_view text) {
    writeUnsignedInt(static_cast<uint32_t>(text.size()));
    writeUTFBytes(text);
}
void GameByteArray::writeBytes(std::span<const uint8_t> bytes) {
    _bytes.insert(_bytes.end(), bytes.begin(), bytes.end());
}
void GameByteArray::writeUTFBytes(std::string_view text) { _bytes.insert(_bytes.end(), text.begin(), text.end()); }

// The pointer leads into the buffer itself, so it holds only until the next write, which may move
// the bytes. A count that is too large throws and leaves the cursor in place.
const uint8_t* GameByteArray::take(size_t count) {
    if (count > bytesAvailable()) throw EndOfData();
    const uint8_t* from = _bytes.data() + _position;
    _position += count;
    return from;
}
uint32_t GameByteArray::readUnsignedInt() {
    const uint8_t* b = take(4);
    return uint32_t(b[0]) << 24 | uint32_t(b[1]) << 16 | uint32_t(b[2]) << 8 | b[3];
}
int16_t GameByteArray::readShort() {
    const uint8_t* b = take(2);
    // The cast brings back the sign: FF FE is 65534 and then -2.
    return static_cast<int16_t>(b[0] << 8 | b[1]);
}
Long GameByteArray::readLong() {
    // The high half comes first on the wire, so it has to be read before the low one.
    const uint32_t high = readUnsignedInt();
    return {high, readUnsignedInt()};
}
std::string GameByteArray::readString() { return readUTFBytes(readUnsignedInt()); }
Bytes GameByteArray::readBytes(size_t count) {
    const uint8_t* from = take(count);
    return {from, from + count};
}
std::string GameByteArray::readUTFBytes(size_t count) {
    const uint8_t* from = take(count);
    return utf8::repaired({reinterpret_cast<const char*>(from), count});
}
