#pragma once
#include "net/wire/fields.h"

// A reply read from the numbers behind its result code, as a server writes them. A Long is two; an empty text is 0.
template <class Message>
Message readFrom(std::initializer_list<int32_t> numbers) {
    GameByteArray written;
    for (const int32_t number : numbers) written.writeInt(number);
    GameByteArray body(written.bytes());
    FieldReader reader(body);
    Message message;
    message.fields(reader);
    return message;
}
