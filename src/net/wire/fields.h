/*
 * Lets the one `fields` function of a message serve both directions: the reader fills the fields
 * from a buffer, the writer appends them to one. Both hold a mere reference, so the buffer must
 * outlive them.
 */
#pragma once
#include "net/wire/byteArray.h"
#include "net/wire/message.h"

// The overrides would hide the base's versions for flags, records and lists; the `using` line
// keeps them callable.
class FieldReader final : public Fields {
public:
    explicit FieldReader(GameByteArray& from) : _from(from) {}
    using Fields::value;
    void value(int32_t& field) override { field = _from.readInt(); }
    void value(Long& field) override { field = _from.readLong(); }
    void value(std::string& field) override { field = _from.readString(); }
    uint32_t count(size_t) override;  // every entry takes four bytes or more
    bool hasList() override;          // the id of a next message would be too large a count

private:
    GameByteArray& _from;
};

class FieldWriter final : public Fields {
public:
    explicit FieldWriter(GameByteArray& to) : _to(to) {}
    using Fields::value;
    void value(int32_t& field) override { _to.writeInt(field); }
    void value(Long& field) override { _to.writeLong(field); }
    void value(std::string& field) override { _to.writeString(field); }
    // Gives back the size it was given, so the base's loop over a list neither shortens nor
    // lengthens it.
    uint32_t count(size_t size) override {
        _to.writeUnsignedInt(static_cast<uint32_t>(size));
        return static_cast<uint32_t>(size);
    }

private:
    GameByteArray& _to;
};

// Works on a copy of its own, because `fields` takes references that can be changed, even for
// writing.
template <class Message>
GameByteArray bodyOf(Message message) {
    GameByteArray body;
    FieldWriter writer(body);
    message.fields(writer);
    return body;
}
