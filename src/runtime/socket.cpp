/*
 * A TCP connection that never holds up its caller. connect() starts a transfer, and deliver()
 * takes over its descriptor when it is finished, then reads on later turns. write() queues bytes
 * in _unsent, and flush() passes on what the system accepts, again before each read. Callbacks may
 * close or destroy the socket, so the code holds the events by a shared pointer and checks a token
 * of the connection before it goes on.
 */
#include "runtime/socket.h"

#include <fcntl.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <set>
#include <utility>

#include "runtime/transfer.h"

namespace {

constexpr long LONGEST_CONNECT = 30;  // seconds
constexpr size_t PACKET = 64 << 10;
// With packets of 64 KiB, a turn reads at most 4 MiB.
constexpr int PACKETS_A_TURN = 64;  // the picture goes on, however much arrives

// Nothing is broken: the call would have had to wait, or a signal came between. A later turn tries
// again.
bool isPassing(int error) { return error == EAGAIN || error == EWOULDBLOCK || error == EINTR; }

// Made inside the first socket's constructor, so it also outlives sockets that are static.
std::set<const Socket*>& allSockets() {
    static std::set<const Socket*> all;
    return all;
}

int ownPort(int descriptor) {
    sockaddr_in6 own{};  // the port stands in the same place in both kinds of address
    socklen_t size = sizeof own;
    getsockname(descriptor, reinterpret_cast<sockaddr*>(&own), &size);
    return ntohs(own.sin6_port);
}

}  // namespace

// libcurl finds the address and connects without holding anything up; then the descriptor is ours.
class Socket::Connecting final : public Transfer {
public:
    Connecting(const std::string& host, int port) {
        const bool bare = host.find(':') != std::string::npos;  // an IPv6 address
        set(CURLOPT_URL, ("http://" + (bare ? "[" + host + "]" : host) + ":" + std::to_string(port)).c_str());
        set(CURLOPT_CONNECT_ONLY, 1L);
        set(CURLOPT_PROXY, "");
        set(CURLOPT_NOSIGNAL, 1L);
        set(CURLOPT_TCP_KEEPALIVE, 1L);  // who only listens would never learn that the other side is gone
        set(CURLOPT_TCP_KEEPIDLE, 30L);
        set(CURLOPT_TCP_KEEPINTVL, 5L);
        set(CURLOPT_CONNECTTIMEOUT, LONGEST_CONNECT);
        start();
    }
    // Closes a connection that nobody took, as when close() comes before deliver().
    ~Connecting() override {
        if (_descriptor >= 0) ::close(_descriptor);
    }
    bool isFinished() const { return _finished; }
    int take() { return std::exchange(_descriptor, -1); }  // -1: no connection

private:
    void ended(CURLcode result) override {
        _finished = true;
        curl_socket_t found = CURL_SOCKET_BAD;
        if (result == CURLE_OK) curl_easy_getinfo(handle(), CURLINFO_ACTIVESOCKET, &found);
        // A duplicate, since libcurl closes its own descriptor along with the handle.
        if (found != CURL_SOCKET_BAD) _descriptor = fcntl(found, F_DUPFD_CLOEXEC, 0);
    }
    bool _finished = false;
    int _descriptor = -1;
};

Socket::Socket(SocketEvents events) : _events(std::make_shared<SocketEvents>(std::move(events))) {
    allSockets().insert(this);
}
Socket::~Socket() {
    close();
    allSockets().erase(this);
}

std::map<int, Socket::Traffic> Socket::traffic() {
    std::map<int, Traffic> all;
    for (const Socket* socket : allSockets())
        if (socket->isConnected()) all[ownPort(socket->_descriptor)] = socket->_traffic;
    return all;
}

void Socket::connect(const std::string& host, int port) {
    close();
    _isBroken = false;
    _connecting = std::make_unique<Connecting>(host, port);
}

void Socket::close() {
    // Comes first, so that a read() further up the stack stops after its callback, even if a new
    // connection is open by then.
    _connection.end();
    _connecting.reset();
    if (_descriptor < 0) return;
    flush();
    shutdown(_descriptor, SHUT_WR);
    // Bytes left unread would make the system drop what still has to go out.
    std::vector<uint8_t> rest(PACKET);
    for (int i = 0; i < PACKETS_A_TURN && recv(_descriptor, rest.data(), rest.size(), MSG_DONTWAIT) > 0; ++i) continue;
    ::close(_descriptor);
    _descriptor = -1;
    _unsent.clear();
    _traffic = {};
}

void Socket::write(std::span<const uint8_t> bytes) {
    if (!isConnected()) return;
    _unsent.insert(_unsent.end(), bytes.begin(), bytes.end());
    _traffic.sent += bytes.size();
    // Sends at once if possible. A failure calls no event here; the next read() reports it.
    flush();
}

void Socket::flush() {
    while (!_unsent.empty()) {
        const ssize_t sent = ::send(_descriptor, _unsent.data(), _unsent.size(), MSG_NOSIGNAL | MSG_DONTWAIT);
        if (sent < 0 && !isPassing(errno)) _isBroken = true;  // told only once: reading would find an end in good order
        if (sent <= 0) return;
        // The system may take only a part: of 100 bytes with 60 sent, 40 move to the front.
        _unsent.erase(_unsent.begin(), _unsent.begin() + sent);
    }
}

void Socket::waitsFor(std::vector<pollfd>& wanted) const {
    // Room for writing is asked for only while something waits, or poll would return at once every
    // time.
    if (isConnected())
        wanted.push_back({_descriptor, static_cast<short>(_unsent.empty() ? POLLIN : POLLIN | POLLOUT), 0});
}

void Socket::deliver() {
    if (_connecting && _connecting->isFinished())
        finishConnecting();
    else if (isConnected())
        read();
}

void Socket::finishConnecting() {
    // Taken before the reset, whose destructor would close it.
    _descriptor = _connecting->take();
    _connecting.reset();
    // This copy keeps the callback alive while it runs, even if it destroys the socket.
    const auto events = _events;
    if (const Call& event = isConnected() ? events->connected : events->error) event();
}

void Socket::read() {
    flush();
    const auto events = _events;
    const LifeToken connection = _connection.token();
    std::vector<uint8_t> packet(PACKET);
    for (int i = 0; i < PACKETS_A_TURN; ++i) {
        const ssize_t size = recv(_descriptor, packet.data(), packet.size(), MSG_DONTWAIT);
        // Size 0 is the other side's orderly end, but after a failed send it counts as an error.
        if (size == 0) return end(_isBroken ? events->error : events->closed);
        if (size < 0 && isPassing(errno)) return;
        if (size < 0) return end(events->error);
        _traffic.received += static_cast<size_t>(size);
        if (events->data) events->data(std::span(packet).first(static_cast<size_t>(size)));
        if (!connection) return;  // closed, connected anew, or gone
    }
}

void Socket::end(const Call& event) {
    // Closed first, so that the event may connect anew. Nothing of the socket is touched
    // afterwards, as it may be gone.
    close();
    if (event) event();
}
