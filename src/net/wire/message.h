#pragma once
#include <algorithm>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "base/long.h"

// Reads, writes, fills with samples or prints, whatever the other end is: one compiled function for each message.
class Fields {
public:
    virtual ~Fields() = default;
    virtual void value(int32_t&) = 0;
    virtual void value(Long&) = 0;
    virtual void value(std::string&) = 0;
    virtual uint32_t count(size_t size) = 0;  // how many entries a list has; bounded by the bytes left
    virtual bool hasList() { return true; }   // whether one can begin here

    void value(bool& flag) {  // an int32 on the wire
        int32_t number = flag;
        value(number);
        flag = number != 0;
    }
    template <class Record>
    void value(Record& record) {
        record.fields(*this);
    }
    template <class Entry>
    void value(std::vector<Entry>& list) {
        const uint32_t size = count(list.size());
        list.resize(std::min<size_t>(list.size(), size));
        for (uint32_t i = 0; i < size; ++i) {  // grows with what is really there
            if (i == list.size()) list.emplace_back();
            value(list[i]);
        }
    }
    template <class... Field>
    void operator()(Field&... field) {
        (value(field), ...);
    }
    template <class Entry>
    void ifSent(std::vector<Entry>& list) {  // the last field of a reply, which not every server sends
        if (hasList())
            value(list);
        else
            list.clear();
    }
};

// A request without fields, or a reply that is its result code alone.
template <int Type>
struct Empty {
    static constexpr int type = Type;
    void fields(Fields&) {}
};

inline constexpr int32_t SUCCESS = 1000;  // the one result code that is no refusal

// Replies start with a result code, which the dispatcher reads; one that does not says so: `hasResult = false`. If its
// code stands further back, it is the field `feedback`.
template <class Message>
constexpr bool startsWithResult() {
    if constexpr (requires { Message::hasResult; })
        return Message::hasResult;
    else
        return true;
}

// Most replies belong to a request by their names or numbers. Another one that may answer it says so: `answers`.
template <class Message>
constexpr int answeredBy() {
    if constexpr (requires { Message::answers; })
        return Message::answers;
    else
        return 0;
}

// Any message, held without knowing its type.
class AnyMessage {
public:
    virtual ~AnyMessage() = default;
    virtual void fields(Fields&) = 0;
    virtual void* data() = 0;         // the message itself
    virtual int32_t* feedback() = 0;  // null: no result code among the fields
};
template <class Message>
class Held final : public AnyMessage {
public:
    void fields(Fields& f) override { message.fields(f); }
    void* data() override { return &message; }
    int32_t* feedback() override {
        if constexpr (requires { message.feedback; })
            return &message.feedback;
        else
            return nullptr;
    }
    Message message{};
};

struct Layout {
    int type = 0;
    bool hasResult = true;
    std::unique_ptr<AnyMessage> (*make)() = nullptr;
    const std::type_info* description = nullptr;
    bool isIgnored = false;  // on purpose, nobody handles it
    int answers = 0;         // a request that has a reply of its own as well

    std::string name() const;  // of its description
};
const Layout* findLayout(int type);
std::vector<int> knownLayouts();
void addLayout(const Layout&);  // throws if its id has another description

template <class Message>
Layout layoutOf(bool isIgnored = false) {
    return {Message::type,
            startsWithResult<Message>(),
            [] { return std::unique_ptr<AnyMessage>(std::make_unique<Held<Message>>()); },
            &typeid(Message),
            isIgnored,
            answeredBy<Message>()};
}

// A handler makes its reply known to the client. The sample services have no handlers: one line in a feature's message
// file lists the replies that they are to fill with sample values.
template <class... Message>
struct Layouts {
    Layouts() { (addLayout(layoutOf<Message>()), ...); }
};

// Replies that are read, so that what follows them is not lost, and that nobody handles. A comment says why.
template <class... Message>
struct Ignored {
    Ignored() { (addLayout(layoutOf<Message>(true)), ...); }
};
