/*
 * Keeps a connection to a gateway, cuts what arrives into frames and hands each registered message
 * to receive. After open() and connect(), greet() sends the gateway header, the login and then
 * whatever was queued meanwhile. deliver() acts on the clock: it reconnects when the pause is over
 * and counts a connection as broken after long sleep or silence. A failure ends in broken(), which
 * either plans the next attempt or gives up.
 */
#include "net/messageSocket.h"

#include <algorithm>
#include <utility>

#include "base/clock.h"
#include "base/debugLog.h"
#include "com/zolt/global/gameParam.h"
#include "net/dispatch.h"
#include "net/networkView.h"
#include "runtime/stage.h"

namespace {

constexpr double FIRST_PAUSE = 1'000, LONGEST_PAUSE = 30'000;
// No clock reading reaches infinity, so a time set to this is switched off.
constexpr double NEVER = std::numeric_limits<double>::infinity();

double sleptSoFar() { return worldMilliseconds() - clockMilliseconds(); }

}  // namespace

MessageSocket::MessageSocket(Settings settings)
    : _settings(settings),
      _socket({.connected = [this] { greet(); },
               .data = [this](std::span<const uint8_t> bytes) { read(bytes); },
               .error = [this] { broken(); },
               .closed = [this] { giveUp(); }}) {}

void MessageSocket::open(std::string host, int port, Request login) {
    // Comes first, as it clears _isOpen and the queue, and ends the token by which a running
    // read() knows its connection.
    close();
    _host = std::move(host);
    _port = port;
    _login = {std::move(login)};
    _isOpen = true;
    _wasGreeted = false;
    _pause = 0;
    connect();
}

void MessageSocket::close() {
    _opening.end();
    _socket.close();
    _isOpen = false;
    _messageWaitSendList.clear();
}

void MessageSocket::connect() {
    // Switches off the retry, or deliver() would connect again on each call. The fresh reader
    // forgets half a frame left from the connection before.
    _connectAt = _holdsFrom = NEVER;
    _reader = {};
    _socket.connect(_host, _port);
}

void MessageSocket::greet() {
    std::string header = "tgw_l7_forward\r\nHost: " + _host + ":" + std::to_string(_port) + "\r\n\r\n";
    // Appended by itself, because the zero that ends a literal isn't counted in size() and would
    // not be sent.
    header += '\0';
    _socket.write(std::span(reinterpret_cast<const uint8_t*>(header.data()), header.size()));
    write(_login.front());
    _lastByte = clockMilliseconds();
    _sleptBefore = sleptSoFar();
    _holdsFrom = _lastByte + LONGEST_PAUSE;
    // False at the first greeting after open(), true at each later one, which is a reconnection.
    if (std::exchange(_wasGreeted, true)) NetworkView.outOfStep();  // what was pushed meanwhile is missing
    for (const Request& request : std::exchange(_messageWaitSendList, {})) write(request);
}

void MessageSocket::send(const Request& request) {
    Stage::hasOrdered = true;
    if (_socket.isConnected())
        write(request);
    else if (_isOpen)
        _messageWaitSendList.push_back(request);
}

void MessageSocket::write(const Request& request) { _socket.write(socketFrame(GameParam.sNum, request)); }

void MessageSocket::read(std::span<const uint8_t> bytes) {
    _lastByte = clockMilliseconds();
    _reader.add(bytes);
    // Taken before any handler runs, so that a close() or a new open() within one ends this loop.
    const LifeToken opening = _opening.token();
    try {
        while (auto frame = _reader.next()) {
            ServerMessage* message = MessageRegister::getInstance().getGC_Message(frame->type);
            if (message)
                receive(*message, frame->body, {}, NotOpen::error);
            else
                debugLog("Nothing reads " + std::to_string(frame->type) + " on a socket");
            if (!opening) return;  // its handler has closed the connection
        }
    } catch (const BadFrame& error) {
        debugLog(error.what());
        broken();
    }
}

void MessageSocket::broken() {
    _socket.close();
    if (_settings.reconnects) {
        // _holdsFrom is half a minute after the greeting, and NEVER until then, so an attempt that
        // fails to connect doesn't reset the pause.
        if (clockMilliseconds() >= _holdsFrom) _pause = 0;
        _connectAt = clockMilliseconds() + _pause;
        // Failures in a row wait 0, 1000, 2000, 4000, 8000, 16000 and then 30000 milliseconds
        // each.
        _pause = std::clamp(_pause * 2, FIRST_PAUSE, LONGEST_PAUSE);
        return;
    }
    giveUp();
}

void MessageSocket::giveUp() {
    close();
    // Called after close(), so it may open the connection again; the copy stays intact even if
    // lost is replaced meanwhile.
    if (const Call tell = lost) tell();
}

// The other side has given up by then, which nobody would hear of for half a minute.
bool MessageSocket::hasSleptThrough() const {
    constexpr double LONGEST_SLEEP = 60'000;
    return _socket.isConnected() && sleptSoFar() - _sleptBefore >= LONGEST_SLEEP;
}

bool MessageSocket::isSilent() const {
    return _socket.isConnected() && clockMilliseconds() - _lastByte >= _settings.longestSilence;
}

void MessageSocket::deliver() {
    if (!_isOpen) return;
    if (clockMilliseconds() >= _connectAt) return connect();
    if (hasSleptThrough()) return broken();
    if (isSilent()) _socket.deliver();  // the client may have stood still itself, and what came waits to be read
    if (isSilent()) broken();
}
