#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "extremes.h"
#include "net/wire/fields.h"
#include "world.h"

// The answer to one request of the game: messages back to back.
class GameReply {
public:
    GameReply() { _bytes.writeInt(0); }

    // A message by hand, for layouts that the client's own description should be checked against:
    //   reply.message(10802).writeInt(1000);
    GameByteArray& message(int type) {
        _starts.push_back(_bytes.length());
        _bytes.writeShort(type);
        return _bytes;
    }
    template <class Message>
    void add(Message message) {  // successful
        makeExtremeIfOrdered([&](Fields& f) { message.fields(f); });
        auto& body = this->message(Message::type);
        if (startsWithResult<Message>()) body.writeInt(SUCCESS);
        body.writeBytes(bodyOf(std::move(message)).bytes());
    }
    void refuse(int type, int code);
    void lack(int code) { _lack = code; }  // a currency that was too little: a refusal for want of material names it
    void addSample(int type);              // filled from the message's own description; nothing when there is none

    std::string text() const { return {_bytes.bytes().begin(), _bytes.bytes().end()}; }
    std::vector<std::span<const uint8_t>> messages() const;  // each with its id

private:
    GameByteArray _bytes;
    std::vector<size_t> _starts;
    int _lack = 0;
};

struct Visit {
    Player& player;
    GameByteArray& body;  // of the request
    GameReply& reply;

    template <class Request>
    Request asked() {
        Request request;
        FieldReader reader(body);
        request.fields(reader);
        return request;
    }
};

// What the game server does for one request, a static object in the feature's own file. Requests that nobody serves get
// the paired reply with sample values.
struct Serves {
    Serves(int request, std::function<void(Visit&)>);
};

// A question to one of the services beside the game server.
struct SideVisit {
    Player* player;      // null: not logged in
    GameByteArray body;  // from the kind on
    GameReply& reply;

    int32_t number(size_t index) const;  // 0 is the kind; for questions of numbers alone
};

// What a feature's own file answers to one kind of question, a `SideKind`. Whatever nobody serves is not found.
struct ServesSide {
    ServesSide(int kind, std::function<void(SideVisit&)>);
};

int requestId(std::string_view frame);  // 0: no frame
std::string refusal(int request, int code);
