/*
 * Reports to the servers what each connection has sent since the last turn, then holds the driver
 * until what they announce in return has happened. turn() reads one entry per port from the answer
 * and watches Socket::traffic() for those bytes or for the close. Both waits go through
 * waitUntil(), which keeps deliveries moving and throws after 60 seconds.
 */
#include "socketPace.h"

#include <chrono>
#include <functional>
#include <optional>
#include <sstream>
#include <stdexcept>
#include <utility>

#include "runtime/http.h"
#include "runtime/socket.h"

namespace {

void waitUntil(const std::function<bool()>& done) {
    const auto limit = std::chrono::steady_clock::now() + std::chrono::seconds(60);
    while (!done()) {
        if (std::chrono::steady_clock::now() > limit)
            throw std::runtime_error("a socket server keeps the driver waiting");
        waitOutside(20);
        deliverOutside();
    }
}

std::string ask(const std::string& address) {
    Life asking;
    std::optional<http::Answer> answer;
    http::get(address, asking, [&](http::Answer given) { answer = std::move(given); });
    waitUntil([&] { return answer.has_value(); });
    if (!answer->ok()) throw std::runtime_error("the socket servers take no turn: " + answer->error);
    return std::string(answer->text());
}

}  // namespace

bool SocketPace::turn(const std::string& services) {
    const auto before = Socket::traffic();
    auto told = std::exchange(_told, {});
    std::string sent;
    for (const auto& [port, count] : told)
        if (!before.contains(port)) sent += '&' + std::to_string(port) + "=end";
    for (const auto& [port, bytes] : before) {
        // A port not told before counts from 0. With 120 bytes told and 150 sent by now, the
        // report says 30.
        sent += '&' + std::to_string(port) + '=' + std::to_string(bytes.sent - told[port]);
        _told[port] = bytes.sent;
    }
    if (sent.empty()) return false;

    std::istringstream coming(ask(services + "control/sockets?" + sent.substr(1)));
    bool isAny = false, ends = false;
    int port = 0;
    for (size_t count = 0; coming >> port >> count >> ends;) {
        if (!before.contains(port)) continue;
        isAny = isAny || count > 0 || ends;
        if (ends) _told.erase(port);
        waitUntil([&] {
            const auto now = Socket::traffic();
            // Counted from before the request, so bytes that arrive while ask() still waits are
            // included. A connection that has vanished ends the wait in any case.
            return !now.contains(port) || (!ends && now.at(port).received >= before.at(port).received + count);
        });
    }
    return isAny;
}
