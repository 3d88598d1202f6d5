/*
 * Moves bytes between a client's socket and two buffers. What `receive` reads piles up in `_in`
 * until `nextRequest` can cut a whole frame from its front; `visit` runs a handler for the
 * logged-in player and puts the framed messages in `_out`, which `flush` sends. Timed pushes take
 * the same way through `visit`. The caller drives it all, and `state` is shared: once it is
 * `hungUp` or `dropped`, no more requests are cut and no more pushes run.
 */
#include "connection.h"

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <utility>

#include "base/clock.h"

namespace {

constexpr std::string_view MARKER = "KOVA";
constexpr size_t HEADER = 16, PACKET = 64 << 10;
constexpr timeval PATIENCE{.tv_sec = 10, .tv_usec = 0};

Player* playerOf(int32_t uid) {
    const auto found = std::ranges::find(World.players, uid, &Player::uid);
    return found == World.players.end() ? nullptr : &*found;
}

}  // namespace

// Without TCP_NODELAY the kernel may hold back small frames to join them. The two timeouts end a
// blocking `recv` or `send` on a stalled client after ten seconds.
Connection::Connection(SocketServer server, int descriptor) : server(server), _descriptor(descriptor) {
    const int on = 1;
    setsockopt(_descriptor, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
    for (const int wait : {SO_RCVTIMEO, SO_SNDTIMEO})
        setsockopt(_descriptor, SOL_SOCKET, wait, &PATIENCE, sizeof PATIENCE);
}

// A zero linger makes `close` reset the connection and discard unsent bytes, so it must be set
// before `close`. The other states close in the ordinary way.
Connection::~Connection() {
    const linger reset{.l_onoff = 1, .l_linger = 0};
    if (state == dropped) setsockopt(_descriptor, SOL_SOCKET, SO_LINGER, &reset, sizeof reset);
    close(_descriptor);
}

// End of stream, error and timeout all count as 0 bytes, so no caller can tell them apart here.
size_t Connection::receive(size_t most, int flags) {
    Bytes packet(std::min(most, PACKET));
    const ssize_t size = std::max<ssize_t>(recv(_descriptor, packet.data(), packet.size(), flags), 0);
    _in.insert(_in.end(), packet.begin(), packet.begin() + size);
    return size_t(size);
}

void Connection::readWhatCame() {
    while (receive(PACKET, MSG_DONTWAIT)) continue;
}

// Gives up at the first empty read, so fewer than `count` bytes may have come; `nextRequest` then
// finds its frame incomplete.
void Connection::read(size_t count) {
    while (count > 0) {
        const size_t size = receive(count, 0);
        if (!size) return;
        count -= size;
    }
}

bool Connection::isLeft() const {
    pollfd end{_descriptor, POLLRDHUP, 0};
    return poll(&end, 1, 0) > 0;
}

std::optional<Request> Connection::nextRequest() {
    if (!_isGreeted) {  // the gateway's header ends with a zero
        const auto zero = std::ranges::find(_in, 0);
        if (zero == _in.end()) return {};
        // Done once: later zeros belong to the frames and must stay.
        _in.erase(_in.begin(), zero + 1);
        _isGreeted = true;
    }
    if (isOver() || _in.size() < HEADER) return {};
    GameByteArray header(std::span(std::as_const(_in)).first(HEADER));
    header.position(8);  // behind the marker and the server's number
    const int type = header.readInt();
    const int32_t length = header.readInt();
    // The sign is checked before the cast to `size_t` below, where -1 would become a huge length.
    if (length < 0 || !std::equal(MARKER.begin(), MARKER.end(), _in.begin())) {
        state = dropped;
        return {};
    }
    // An unfinished frame stays in `_in` for the next call: a length of 20 needs 36 bytes.
    if (_in.size() < HEADER + size_t(length)) return {};
    const auto body = _in.begin() + HEADER;
    Request request(type, GameByteArray(Bytes(body, body + length)));
    // Only after the body has been copied, since erasing invalidates `body`.
    _in.erase(_in.begin(), body + length);
    return request;
}

// A `_uid` of 0 means that nobody has logged in yet. An unknown player ends in `hungUp`, in which
// `flush` still sends what is queued, unlike `dropped`.
bool Connection::logIn(Request login) {
    if (!_uid && login.body.length() >= sizeof(int64_t)) _uid = int32_t(login.body.readLong().value());
    if (!playerOf(_uid)) state = hungUp;
    return !isOver();
}

void Connection::visit(const SocketVisit::Serve& serve, GameByteArray body) {
    Player* const player = playerOf(_uid);
    if (!player) return;
    GameReply reply;
    SocketVisit visit{{*player, body, reply}, *this};
    serve(visit);
    // Each message gets a frame of its own: marker, length, then the message with its id. One of
    // 10 bytes announces 8.
    for (const auto message : reply.messages()) {
        GameByteArray frame;
        frame.writeUTFBytes(MARKER);
        frame.writeInt(int32_t(message.size() - sizeof(int16_t)));  // the id does not count
        frame.writeBytes(message);
        _out.insert(_out.end(), frame.bytes().begin(), frame.bytes().end());
    }
}

// Pushes are sorted by due time. Each is taken out before it runs, so a handler may call `pushAt`
// for its next turn; the loop then looks at the first entry and the clock again.
void Connection::pushWhatIsDue() {
    while (!isOver() && !_pushes.empty() && _pushes.begin()->first <= epochMilliseconds())
        visit(_pushes.extract(_pushes.begin()).mapped());
}

// `_out` is emptied in every case, so what a `mute` connection would have sent is thrown away, not
// kept for later. A short send leaves a torn frame, so it drops the connection. MSG_NOSIGNAL turns
// a broken pipe into an error instead of a signal that would end the process.
size_t Connection::flush() {
    const Bytes out = std::exchange(_out, {});
    if (out.empty() || state == mute || state == dropped) return 0;
    if (send(_descriptor, out.data(), out.size(), MSG_NOSIGNAL) != ssize_t(out.size())) state = dropped;
    return out.size();
}
