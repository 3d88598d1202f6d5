/*
 * Accepts the clients of two TCP servers, answers their requests and sends them timed pushes.
 * Reading and sending happen in turns: a turn accepts who has come, reads, answers, sends the
 * pushes that are due and erases what is over. Without a driver, turnSockets turns all connections
 * by what has arrived; a driver calls the route with a query that says how much to read from which
 * port. Both ways lead through serve(), which lets in one request at a time and saves the world
 * after it. openSockets must come before all this.
 */
#include "sockets.h"

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>

#include <iostream>
#include <stdexcept>

#include "base/clock.h"
#include "base/number.h"
#include "connection.h"
#include "order.h"
#include "sampleClock.h"
#include "web.h"

namespace {

constexpr std::array SERVERS{SocketServer::game, SocketServer::tournament};
constexpr int LONGEST_ARRIVAL = 2000;  // of a connection that the driver knows to stand

// Indexed by size_t(server), so SERVERS must hold the enum's values in order and without a gap.
std::array<pollfd, SERVERS.size()> listeners{};
std::map<int, Connection> connections;  // by the client's port

// A static inside a function, because it has to stand as soon as the first of those objects
// registers, in whatever order the files are initialized.
auto& served() {  // filled by static objects of other files
    static std::map<std::pair<SocketServer, int>, SocketVisit::Serve> all;
    return all;
}

// One call takes at most one client from each listener, so callers repeat it until it says false.
// `wait` is in milliseconds, and a failing poll counts as nobody new.
bool acceptNew(int wait) {
    if (poll(listeners.data(), listeners.size(), wait) <= 0) return false;
    for (const SocketServer server : SERVERS) {
        const pollfd& listener = listeners[size_t(server)];
        sockaddr_in client{};
        socklen_t size = sizeof client;
        const int descriptor = listener.revents ? accept(listener.fd, reinterpret_cast<sockaddr*>(&client), &size) : -1;
        if (descriptor < 0) continue;
        // try_emplace would leave an older entry under this port as it is, and the system may give
        // a port out again once its former client is gone.
        connections.erase(ntohs(client.sin_port));
        connections.try_emplace(ntohs(client.sin_port), server, descriptor);
    }
    return true;
}

size_t answer(Connection& connection) {  // how many bytes went out
    try {
        while (const auto request = connection.nextRequest()) {
            // A refused login ends the handling of requests, but the pushes and the flush below
            // still follow.
            if (!connection.logIn(*request)) break;
            const auto found = served().find({connection.server, request->type});
            if (found != served().end()) connection.visit(found->second, request->body);
        }
        connection.pushWhatIsDue();
    } catch (const std::exception& error) {
        // An error in one service costs this connection only; the turn goes on with the next.
        std::cerr << "A connection is dropped: " << error.what() << '\n';
        connection.state = Connection::dropped;
    }
    return connection.flush();
}

void runFreely() {
    while (acceptNew(0)) continue;
    for (auto at = connections.begin(); at != connections.end();) {
        Connection& connection = at->second;
        // Asked before reading, so that what a client sent just before it left is still read and
        // answered. If it leaves after this question, a later turn erases it.
        const bool isLeft = connection.isLeft();
        connection.readWhatCame();
        answer(connection);
        at = isLeft || connection.isOver() ? connections.erase(at) : std::next(at);
    }
}

// A driver names each of its connections by its port, with the bytes sent since the last turn or "end". It is told what
// to wait for, a line for each: port, bytes, and 1 if the connection then ends.
std::string runInStep(const std::map<std::string, std::string>& sent) {
    std::string coming;
    for (const auto& [name, count] : sent) {
        // A port not yet known is waited for, up to LONGEST_ARRIVAL after the latest arrival. Once
        // it is known, the wait is 0 and the loop just empties the queue.
        const int port = toInt(name);
        while (acceptNew(connections.contains(port) ? 0 : LONGEST_ARRIVAL)) continue;
        size_t bytes = 0;
        if (const auto found = connections.find(port); found != connections.end()) {
            found->second.read(count == "end" ? SIZE_MAX : size_t(toInt(count)));
            bytes = answer(found->second);
            if (count == "end" || found->second.isOver()) connections.erase(found);
        }
        // "50001 120 0" says that 120 bytes went to port 50001 and that it stands. A port that
        // never arrived gets 0 bytes and a 1.
        coming += name + ' ' + std::to_string(bytes) + (connections.contains(port) ? " 0\n" : " 1\n");
    }
    std::erase_if(connections,  // those of a client that was killed
                  [&](const auto& one) { return !sent.contains(std::to_string(one.first)) && one.second.isLeft(); });
    return coming;
}

const WebRoute turn("control/sockets", [](const WebRequest& request) {
    if (!request.query.empty()) return WebAnswer{.body = runInStep(request.query)};
    runFreely();
    return WebAnswer{};
});

template <Connection::State STATE>
void disturb(const Ordered& ordered) {
    static const std::map<std::string, SocketServer> names{{"game", SocketServer::game},
                                                           {"tournament", SocketServer::tournament}};
    if (!names.contains(ordered.text)) throw std::runtime_error("no such socket: " + ordered.text);
    bool isAny = false;
    for (auto& [port, connection] : connections)
        if (connection.server == names.at(ordered.text) && !connection.isLeft()) {
            // Nothing is erased here, in the middle of the loop; that is left to a turn.
            connection.state = STATE;
            isAny = true;
        }
    if (!isAny) throw std::runtime_error("nobody is connected to the socket: " + ordered.text);
}
const Order orders[]{{"drop", disturb<Connection::dropped>},
                     {"hangUp", disturb<Connection::hungUp>},
                     {"mute", disturb<Connection::mute>}};

}  // namespace

void openSockets() {
    for (pollfd& listener : listeners) {
        sockaddr_in anyPort{};
        anyPort.sin_family = AF_INET;
        anyPort.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        // The port in the address is 0, so the system picks a free one, and portOf asks for it
        // later. Non-blocking, since a client may vanish between poll and accept, which would then
        // hang.
        listener = {socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK, 0), POLLIN, 0};
        if (bind(listener.fd, reinterpret_cast<sockaddr*>(&anyPort), sizeof anyPort) || listen(listener.fd, SOMAXCONN))
            throw std::runtime_error("no port for a socket server");
    }
}

int portOf(SocketServer server) {
    sockaddr_in own{};
    socklen_t size = sizeof own;
    getsockname(listeners[size_t(server)].fd, reinterpret_cast<sockaddr*>(&own), &size);
    return ntohs(own.sin_port);
}

void turnSockets() {
    if (!SampleClock::isDriven()) serve({.path = "control/sockets", .query = {}, .body = {}});
}

void SocketVisit::after(int milliseconds, Serve push) {
    connection.pushAt(epochMilliseconds() + milliseconds, std::move(push));
}

void SocketVisit::every(int milliseconds, Serve push) {
    // Each push orders the next after it has run, so delays add up: with 1000, a push due at 5000
    // but run at 5300 is followed by one at 6300. At least 1, since with 0 the next would be due
    // at the same moment. The lambda uses the visit it is given, as the present one may be gone by
    // then.
    after(std::max(milliseconds, 1), [milliseconds, push](SocketVisit& visit) {
        push(visit);
        visit.every(milliseconds, push);
    });
}

void SocketVisit::hangUp() { connection.state = Connection::hungUp; }

ServesOnSocket::ServesOnSocket(SocketServer server, int request, SocketVisit::Serve serve) {
    // emplace keeps the first service and reports the second, which would otherwise be lost
    // without a word.
    if (!served().emplace(std::pair(server, request), std::move(serve)).second)
        throw std::logic_error("two services on a socket for request " + std::to_string(request));
}

void pushOnSocket(SocketServer server, const SocketVisit::Serve& push) {
    // Due at once, but sent when the connection's turn comes.
    for (auto& [port, connection] : connections)
        if (connection.server == server) connection.pushAt(epochMilliseconds(), push);
}
