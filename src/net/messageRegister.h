#pragma once
#include <any>
#include <functional>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "net/wire/frame.h"

template <class Message>
concept HasFields = requires(Message message, Fields& fields) {
    message.fields(fields);
};

// What a reply answers. A message that the server pushed, or sent along with the answer to something else, answers
// nothing: its handler gets start values.
struct Asked {
    const Request* request = nullptr;
    std::vector<std::any> carried{};  // by each who asked for it

    template <class Question>
    Question as() const {
        if constexpr (HasFields<Question>)
            return fieldsOf<Question>();
        else
            return carriedAs<Question>();
    }

private:
    template <class Message>
    Message fieldsOf() const {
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
    template <class Data>
    Data carriedAs() const {
        for (const std::any& one : carried)
            if (const auto* const data = std::any_cast<Data>(&one)) return *data;
        return {};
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
    int32_t feedback = SUCCESS;  // the result code of the last one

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
    MessageRegister();
    ServerMessage* getGC_Message(int id);  // null: not registered

private:
    std::map<int, ServerMessage> _messageMap;
};
