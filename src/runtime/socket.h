#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <span>
#include <string>

#include "base/life.h"
#include "runtime/outside.h"

// What a connection reports, in the order in which it happens. Each may close the socket, or end it altogether.
struct SocketEvents {
    Call connected{};
    std::function<void(std::span<const uint8_t>)> data{};
    Call error{};   // no connection came about, or it broke
    Call closed{};  // by the other side, in good order
};

class Socket final : public OutsideSource {
public:
    explicit Socket(SocketEvents);
    ~Socket() override;

    void connect(const std::string& host, int port);  // ends what there was
    void write(std::span<const uint8_t>);             // only while connected
    void close();                                     // what was written still goes out; no event follows
    bool isConnected() const { return _descriptor >= 0; }
    bool isConnecting() const { return _connecting != nullptr; }
    void deliver() override;  // what has come so far

    // Of all that are connected, by their own port. A driver learns from it whether bytes are still on their way.
    struct Traffic {
        size_t sent = 0, received = 0;
    };
    static std::map<int, Traffic> traffic();

private:
    class Connecting;
    bool isOut() const override { return isConnecting(); }
    void waitsFor(std::vector<pollfd>&) const override;
    void finishConnecting();
    void read();
    void flush();
    void end(const Call& event);

    std::shared_ptr<const SocketEvents> _events;  // outlives a socket that ends in one of them
    std::unique_ptr<Connecting> _connecting;
    int _descriptor = -1;
    bool _isBroken = false;
    std::vector<uint8_t> _unsent;
    Traffic _traffic;
    Life _connection;
};
