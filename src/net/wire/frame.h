#pragma once
#include <optional>
#include <span>
#include <stdexcept>

#include "net/wire/fields.h"

// A request with its fields already written, ready for any transport.
struct Request {
    Request(int type, GameByteArray body) : type(type), body(std::move(body)) {}
    template <class Message>
    requires requires { Message::type; }
    Request(Message message) : type(Message::type), body(bodyOf(std::move(message))) {}

    int type;
    GameByteArray body;
};

// Over HTTP: [int32 length of the whole frame][int16 id][body].
Bytes httpFrame(const Request&);
std::optional<Request> readHttpFrame(std::span<const uint8_t>);  // none: not one whole frame

// Over a socket the client sends "KOVA" [int32 server number][int32 id][int32 length][body] ...
Bytes socketFrame(int serverNumber, const Request&);

// ... and the server [4 bytes][int32 length][int16 id][body].
struct ServerFrame {
    int type = 0;
    GameByteArray body{};
};

// Cuts server frames out of a stream, however its packets fall.
class FrameReader {
public:
    static constexpr int32_t LARGEST_BODY = 8 << 20;

    void add(std::span<const uint8_t> packet);
    std::optional<ServerFrame> next();  // throws BadFrame: the stream can't be read any further

private:
    Bytes _waiting;
    size_t _start = 0;
};

class BadFrame : public std::runtime_error {
public:
    BadFrame() : std::runtime_error("Impossible length of a frame") {}
};
