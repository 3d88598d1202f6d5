#pragma once
#include <functional>
#include <map>
#include <memory>
#include <span>
#include <string>

#include "net/wire/frame.h"

// The request that caused a reply, for handlers that must know what was asked. A message that the server pushed, or
// sent along with the answer to something else, has none: its handler gets the request's start values.
struct Asked {
    const Request* request = nullptr;

    template <class Message>
    Message as() const {
        Message message{};
        if (!request || request->type != Message::type) return message;
        GameByteArray body = request->body;  // read anew for every handler
        FieldReader reader(body);
        try {
            message.fields(reader);
        } catch (const EndOfData&) {  // some requests may leave out their last fields
        }
        return message;
    }
};

// Handlers that keep state run before those that show it.
enum class HandlerOrder { state, window };
using MessageHandler = std::function<void(const void* message, const Asked&)>;
void addHandler(int type, HandlerOrder, MessageHandler);
bool hasHandler(int type);

// The one object of a server message, reused for every message of its id.
class ServerMessage {
public:
    explicit ServerMessage(int type);

    const int type;
    int32_t feedback = 1000;  // the result code of the last one

    std::string className() const;
    bool isBuilt() const { return _message != nullptr; }  // its feature has told its fields
    void readMessage(GameByteArray&);                     // throws on damaged data
    void handlerMessage(const Asked&) const;

private:
    bool _hasResult = true;
    std::unique_ptr<AnyMessage> _message;
};

// Finds the object that reads an incoming id. Replies carry no length of their own, so an id that is not registered
// hides whatever follows it.
class MessageRegister {
public:
    static MessageRegister& getInstance();
    explicit MessageRegister(bool horseOpen = true);
    ServerMessage* getGC_Message(int id);  // null: not registered

private:
    std::map<int, ServerMessage> _messageMap;
};
