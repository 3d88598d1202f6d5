/*
 * Puts the headers of both transports before message bodies and takes them off again. An HTTP
 * frame is read in one call and must be whole. Socket packets gather in the FrameReader instead:
 * add appends them, and next cuts off one frame at a call until it returns none.
 */
#include "net/wire/frame.h"

namespace {

constexpr size_t HTTP_HEADER = 6, SERVER_HEADER = 10;

}  // namespace

Bytes httpFrame(const Request& request) {
    GameByteArray frame;
    // The length counts the header as well: a body of 10 bytes gives 16.
    frame.writeInt(static_cast<int32_t>(request.body.length() + HTTP_HEADER));
    frame.writeShort(request.type);
    frame.writeBytes(request.body.bytes());
    return frame.bytes();
}

std::optional<Request> readHttpFrame(std::span<const uint8_t> bytes) {
    GameByteArray frame(bytes);
    // The size is tested first, so that the reads of length and id can't run out of data.
    if (frame.length() < HTTP_HEADER || frame.readUnsignedInt() != frame.length()) return {};
    const int type = frame.readShort();
    return Request(type, GameByteArray(bytes.subspan(HTTP_HEADER)));
}

Bytes socketFrame(int serverNumber, const Request& request) {
    GameByteArray frame;
    frame.writeUTFBytes("KOVA");
    frame.writeInt(serverNumber);
    frame.writeInt(request.type);
    frame.writeInt(static_cast<int32_t>(request.body.length()));
    frame.writeBytes(request.body.bytes());
    return frame.bytes();
}

void FrameReader::add(std::span<const uint8_t> packet) {
    // Frames already handed out are dropped here, not in next, which merely moves `_start`.
    _waiting.erase(_waiting.begin(), _waiting.begin() + static_cast<std::ptrdiff_t>(_start));
    _start = 0;
    _waiting.insert(_waiting.end(), packet.begin(), packet.end());
}

std::optional<ServerFrame> FrameReader::next() {
    const std::span<const uint8_t> rest = std::span(_waiting).subspan(_start);
    if (rest.size() < SERVER_HEADER) return {};
    GameByteArray header(rest.first(SERVER_HEADER));
    header.position(4);
    const int32_t length = header.readInt();
    // Checked before waiting for the body: a negative length would become a huge size below, and
    // the frame would never be complete. `_start` has not moved, so another call throws again.
    if (length < 0 || length > LARGEST_BODY) throw BadFrame();
    const int type = header.readShort();
    const size_t end = SERVER_HEADER + static_cast<size_t>(length);
    // Part of a frame stays for later: a length of 20 needs 30 bytes.
    if (rest.size() < end) return {};

    ServerFrame frame{type, GameByteArray(rest.subspan(SERVER_HEADER, static_cast<size_t>(length)))};
    _start += end;
    return frame;
}
