#pragma once
#include <limits>
#include <string>
#include <vector>

#include "net/wire/frame.h"
#include "runtime/socket.h"

// A connection through a gateway, on which the server pushes messages whenever it likes.
class MessageSocket final : public OutsideSource {
public:
    struct Settings {
        bool reconnects = false;  // after an error: at once, then with growing pauses
        double longestSilence = std::numeric_limits<double>::infinity();  // milliseconds; then it counts as broken
    };
    explicit MessageSocket(Settings);

    void open(std::string host, int port, Request login);  // the login goes out before anything else
    void send(const Request&);                             // waits for the connection while there is none yet
    void close();                                          // what was sent still goes out, what arrives is dropped
    bool isOpen() const { return _isOpen; }                // or on the way to it

    Call lost{};  // broken, and not connected again; not called for a close of our own

private:
    void deliver() override;
    bool isSilent() const;
    bool hasSleptThrough() const;
    void connect();
    void greet();
    void read(std::span<const uint8_t>);
    void broken();
    void giveUp();
    void write(const Request&);

    const Settings _settings;
    Socket _socket;
    FrameReader _reader;
    std::string _host;
    int _port = 0;
    std::vector<Request> _login, _messageWaitSendList;
    bool _isOpen = false, _wasGreeted = false;
    double _pause = 0, _connectAt = 0, _lastByte = 0, _sleptBefore = 0;
    double _holdsFrom = 0;  // a connection that has lasted until then is no failure
    Life _opening;          // ends with each close
};
