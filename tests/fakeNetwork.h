#pragma once
#include <string>
#include <vector>

#include "net/networkView.h"
#include "net/wire/fields.h"
#include "net/wire/frame.h"
#include "runtime/http.h"

// Stands in for everything behind the program's HTTP requests: a test looks at what was sent and answers when it likes.
class FakeNetwork {
public:
    FakeNetwork() {
        http::useNetwork([this](http::Request request) { open.push_back(std::move(request)); });
    }
    ~FakeNetwork() {  // leaves nothing on its way that the next test would wait for
        while (!open.empty()) answer(0, {.error = "The test is over"});
        http::useNetwork(nullptr);
        NetworkView = {};  // which takes the line for broken by now
    }

    int type(size_t request) const { return readHttpFrame(open.at(request).body)->type; }
    void answer(size_t request, http::Answer answer) {
        const http::Request asked = std::move(open.at(request));
        open.erase(open.begin() + static_cast<std::ptrdiff_t>(request));
        if (asked.life && asked.done) asked.done(std::move(answer));
    }
    void reply(size_t request, const GameByteArray& body) { answer(request, {.status = 200, .body = body.bytes()}); }

    std::vector<http::Request> open;  // in the order of sending
};

// A reply of the game server, put together by hand.
class Reply : public GameByteArray {
public:
    Reply() { writeInt(0); }
    Reply& id(int id) {
        writeShort(id);
        return *this;
    }
    Reply& ints(std::initializer_list<int32_t> values) {
        for (const int32_t value : values) writeInt(value);
        return *this;
    }
    template <class Message>
    Reply& tell(const Message& message) {  // that all went well
        id(Message::type).ints({1000}).writeBytes(bodyOf(message).bytes());
        return *this;
    }
};
