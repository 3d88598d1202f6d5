#pragma once
#include "net/dispatch.h"
#include "net/wire/fields.h"

// A successful message of the game server, handled as if it had just come in.
template <class Message>
void arrives(Message message) {
    GameByteArray reply;
    reply.writeInt(0);
    reply.writeShort(Message::type);
    if (startsWithResult<Message>()) reply.writeInt(1000);
    reply.writeBytes(bodyOf(std::move(message)).bytes());
    receiveAll(reply, {});
}
